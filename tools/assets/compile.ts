/*
 * Runs the asset build from the command line, once or, with `--watch`, again after changes. A
 * single run ends early if the stamp is fresh, otherwise builds under the lock and turns errors
 * into exit code 1. Watch mode compiles nothing itself: it spawns this script without the flag, so
 * the child takes the single-run path.
 */
import { spawn } from 'node:child_process';
import { existsSync, watch } from 'node:fs';
import { join, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';
import { withLock } from './lock.ts';
import { isFresh } from './stamp.ts';

const root = resolve(fileURLToPath(import.meta.url), '../../..');

if (process.argv.includes('--watch')) watchSources();
else process.exitCode = await compile();

async function compile(): Promise<number> {
  if (isFresh(root)) return 0;
  if (!existsSync(join(root, 'build/cache/assets'))) console.log('assets: the first time takes a minute');
  const { build } = await import('./build.ts'); // the drawing libraries take a while to load
  let began = 0;
  const result = await withLock(join(root, 'build/cache/lock'), async () => {
    // Set inside the lock, so the reported time leaves out the wait for another process.
    began = performance.now();
    return isFresh(root) ? null : build(root); // another process may have built meanwhile
  });
  if (!result) return 0;
  const { errors, assets } = result;
  const seconds = ((performance.now() - began) / 1000).toFixed(2);
  for (const problem of errors) console.error(`✗ ${problem}`);
  if (errors.length) console.error(`assets: ${errors.length} errors, the rest is written (${seconds} s)`);
  else console.log(`assets: ${assets} compiled in ${seconds} s`);
  return errors.length ? 1 : 0;
}

/** Compiles now and after every change, each time in a new process so that the modules are evaluated again. */
function watchSources(): void {
  let running = false;
  let again = false;
  const run = (): void => {
    if (running) {
      // One flag is enough: however many changes arrive during a run, a single further run picks
      // them up.
      again = true;
      return;
    }
    running = true;
    again = false;
    const child = spawn(process.execPath, [...process.execArgv, fileURLToPath(import.meta.url)], { stdio: 'inherit' });
    child.on('close', () => {
      running = false;
      if (again) run();
    });
  };
  let soon: NodeJS.Timeout | undefined;
  for (const folder of ['assets', 'tools/assets', 'engine', 'src'].map((name) => join(root, name)).filter(existsSync)) {
    watch(folder, { recursive: true }, () => {
      clearTimeout(soon);
      // Each event restarts the 50 ms, so a burst of changes starts one run.
      soon = setTimeout(run, 50);
    });
  }
  run();
}
