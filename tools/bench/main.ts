/**
 * `npm run bench` prints every figure on a line as `name value unit`. `npm run bench -- NAME...` measures only the
 * figures with these names, or those of the files in this folder with these names.
 */
import { readdirSync } from 'node:fs';
import { join, parse } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import type { Measurement } from './Measurement.ts';

const folder = fileURLToPath(new URL('.', import.meta.url));
const asked = new Set(process.argv.slice(2));
const known: string[] = [];
let failures = 0;

for (const file of readdirSync(folder).filter((name) => /^[a-z][\w-]*\.ts$/.test(name) && name !== 'main.ts')) {
  const list: Measurement[] = (await import(pathToFileURL(join(folder, file)).href)).default;
  const wholeFile = asked.size === 0 || asked.has(parse(file).name);
  for (const { name, unit, measure } of list) {
    known.push(name);
    if (!wholeFile && !asked.has(name)) continue;
    try {
      console.log(`${name} ${rounded(await measure())} ${unit}`);
    } catch (error) {
      failures++;
      console.error(`${name}: ${error instanceof Error ? error.message : error}`);
    }
  }
  if (wholeFile) known.push(parse(file).name);
}
const unknown = [...asked].filter((name) => !known.includes(name));
if (unknown.length > 0) console.error(`There is no ${unknown.join(', ')}. Figures: ${known.join(', ')}`);
process.exit(failures > 0 || unknown.length > 0 ? 1 : 0);

function rounded(value: number): number {
  return Number(value.toPrecision(3));
}
