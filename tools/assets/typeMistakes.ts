import { execFile } from 'node:child_process';
import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';

const compiler = fileURLToPath(new URL('../../node_modules/typescript/bin/tsc', import.meta.url));
const LINE = /^(assets\/[^(]+)\((\d+),\d+\): error TS\d+: (.+)$/gm;

/** What the types of the sources forbid: a column that its table does not have, a property that its block does not take. */
export async function typeMistakes(root: string): Promise<{ file: string; reason: string }[]> {
  if (!existsSync(join(root, 'tsconfig.json'))) return [];
  const told = await new Promise<string>((done) => {
    const flags = ['--noEmit', '--pretty', 'false'];
    // It fails for any mistake, those of other code too; here its words count.
    execFile(process.execPath, [compiler, ...flags], { cwd: root, maxBuffer: 2 ** 26 }, (_failure, text) => done(text));
  });
  return [...told.matchAll(LINE)].map(([, file = '', line, reason]) => ({ file, reason: `line ${line}: ${reason}` }));
}
