// npm test: runs the static checks and the headless tests in parallel, then the journeys in a real browser. `npm test
// -- NAME...` runs only the tests whose paths contain one of these words.
import { readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { checkNode, fail, install, root, run } from './fresh.js';

let passed = 0;
let failed = 0;

/** A check that passes or fails as a whole. */
async function check(name, ...command) {
  const began = Date.now();
  const ok = await run(...command).then(
    () => true,
    () => false,
  );
  console.log(`${ok ? 'passed' : 'FAILED'}  ${name}  ${((Date.now() - began) / 1000).toFixed(1)} s`);
  if (ok) passed++;
  else failed++;
}

/** Runs the tests of one project of vitest.config.ts, and adds its counts to the totals. */
async function tests(project, words) {
  const file = join('build', `tests-${project}.json`);
  rmSync(join(root, file), { force: true });
  const reporters = ['--reporter=default', '--reporter=json', `--outputFile.json=${file}`];
  const args = ['run', '--project', project, '--passWithNoTests', ...reporters, ...words];
  const ok = await run('vitest', args).then(
    () => true,
    () => false,
  );
  const { numPassedTests = 0, numFailedTests = 0 } = read(join(root, file));
  passed += numPassedTests;
  // A test file that fails to load reports no failed test, so count at least one.
  failed += ok ? 0 : Math.max(1, numFailedTests);
}

function read(file) {
  try {
    return JSON.parse(readFileSync(file, 'utf8'));
  } catch {
    return {};
  }
}

async function main() {
  const words = process.argv.slice(2);
  checkNode();
  await install();
  await check('assets', 'tsx', ['tools/assets/compile.ts']);
  const whole = words.length === 0;
  await Promise.all([
    whole && check('types', 'tsc', ['--noEmit']),
    whole && check('lint', 'biome', ['check', '--error-on-warnings', '.']),
    whole && check('import order', 'tsx', ['--experimental-vm-modules', '--no-warnings', 'tools/importOrder.ts']),
    tests('headless', words),
  ]);
  await tests('journeys', words);
  console.log(`${passed} passed, ${failed} failed`);
  process.exit(failed > 0 ? 1 : 0);
}

main().catch(fail);
