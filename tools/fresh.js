// Install and build steps shared by the npm scripts. Plain JavaScript, because it runs before anything is installed.
import { spawn } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = dirname(dirname(fileURLToPath(import.meta.url)));

const NODE = [20, 19];

/** Runs a command in the project folder, with the installed tools on the PATH. Rejects when it fails. */
export function run(command, args, options = {}) {
  return new Promise((done, fail) => {
    const child = start(command, args, options);
    child.on('error', fail);
    child.on('exit', (code) => (code === 0 ? done() : fail(new Error(`${command} ${args.join(' ')}: failed`))));
  });
}

/** Starts a command and returns its process. */
export function start(command, args, options = {}) {
  const windows = process.platform === 'win32';
  const path = [join(root, 'node_modules', '.bin'), process.env.PATH].join(windows ? ';' : ':');
  const env = { ...process.env, PATH: path, ...options.env };
  return spawn(command, args, { cwd: root, stdio: ['ignore', 'inherit', 'inherit'], shell: windows, ...options, env });
}

export function checkNode() {
  const [major, minor] = process.versions.node.split('.').map(Number);
  if (major > NODE[0] || (major === NODE[0] && minor >= NODE[1])) return;
  throw new Error(`This is Node.js ${process.versions.node}; the game needs ${NODE.join('.')} or newer.`);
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
  await run('npm', [fresh ? 'ci' : 'install', '--no-audit', '--no-fund', '--loglevel=error']);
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
