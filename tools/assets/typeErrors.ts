import { execFile } from 'node:child_process';
import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';

const compiler = fileURLToPath(new URL('../../node_modules/typescript/bin/tsc', import.meta.url));
const LINE = /^(assets\/[^(]+)\((\d+),\d+\): error TS\d+: (.+)$/gm;

/** Type-checks the sources, to find such errors as an unknown table column or block property. */
export async function typeErrors(root: string): Promise<{ file: string; reason: string }[]> {
  if (!existsSync(join(root, 'tsconfig.json'))) return [];
  const told = await new Promise<string>((done) => {
    const flags = ['--noEmit', '--pretty', 'false'];
    // The exit code also covers errors in other code, so only the output is used.
    execFile(process.execPath, [compiler, ...flags], { cwd: root, maxBuffer: 2 ** 26 }, (_failure, text) => done(text));
  });
  return [...told.matchAll(LINE)].map(([, file = '', line, reason]) => ({ file, reason: `line ${line}: ${reason}` }));
}
