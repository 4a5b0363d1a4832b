// Install and build steps shared by the npm scripts. Plain JavaScript, because it runs before anything is installed.
import { spawn } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = dirname(dirname(fileURLToPath(import.meta.url)));

const NODE = [20, 19];

/** Arguments with which Node.js runs the installed tools. Windows cannot start their commands without a shell. */
const TOOLS = {
  biome: ['node_modules/@biomejs/biome/bin/biome'],
  tsc: ['node_modules/typescript/bin/tsc'],
  tsx: ['--import', 'tsx'],
  'tsx watch': ['node_modules/tsx/dist/cli.mjs', 'watch'],
  vite: ['node_modules/vite/bin/vite.js'],
  vitest: ['node_modules/vitest/vitest.mjs'],
};

const SETTINGS = { cwd: root, stdio: ['ignore', 'inherit', 'inherit'] };

/** Runs an installed tool in the project folder. Rejects when it fails. */
export const run = (tool, args) => finish(start(tool, args), `${tool} ${args.join(' ')}`);

/** Starts an installed tool in the project folder and returns its process. */
export function start(tool, args, options = {}) {
  const env = { ...process.env, ...options.env };
  return spawn(process.execPath, [...TOOLS[tool], ...args], { ...SETTINGS, ...options, env });
}

function finish(child, command) {
  return new Promise((done, fail) => {
    child.on('error', fail);
    child.on('exit', (code) => (code === 0 ? done() : fail(new Error(`${command}: failed`))));
  });
}

export function checkNode() {
  const { platform, arch, versions } = process;
  const [major, minor] = versions.node.split('.').map(Number);
  if (major < NODE[0] || (major === NODE[0] && minor < NODE[1]))
    throw new Error(`This is Node.js ${versions.node}; the game needs ${NODE.join('.')} or newer.`);
  // The database has no package for the others. Windows on ARM runs x64 programs, too.
  if (platform === 'win32' && arch !== 'x64')
    throw new Error(`This is the ${arch} version of Node.js; on Windows the game needs the x64 version.`);
}

/** Installs the packages, unless they were already installed from this `package-lock.json`. */
export async function install() {
  const lock = createHash('sha1')
    .update(readFileSync(join(root, 'package-lock.json')))
    .digest('hex');
  const stamp = join(root, 'node_modules', '.installed');
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === lock) return;
  const fresh = !existsSync(join(root, 'node_modules'));
  console.log('installing packages');
  // npm is a script that Windows starts only in a shell.
  const command = `npm ${fresh ? 'ci' : 'install'} --no-audit --no-fund --loglevel=error`;
  await finish(spawn(command, { ...SETTINGS, shell: true }), command);
  writeFileSync(stamp, lock);
}

/** Compiles the changed files of `assets` into `build/assets`. */
export const compileAssets = () => run('tsx', ['tools/assets/compile.ts']);

/** Builds the page that the server serves. `mode` is 'production' or 'developer' (see server/pages.ts). */
export const buildPage = (mode) => run('vite', ['build', '--mode', mode, '--logLevel', 'warn']);

/** Prints the error's message without a stack trace, and exits. */
export function fail(error) {
  console.error(error instanceof Error ? error.message : error);
  process.exit(1);
}
