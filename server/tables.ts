/** Hands the game's own data to its readers (`#shell/tables`, `TrieUtil`): the server's rules are read from the same rows. */
import { existsSync, readdirSync } from 'node:fs';
import { initTableJsons } from '#shell/tables/store';
import { TrieUtil } from '#shell/text/TrieUtil';
import { type Table, tableJson } from '../tools/assets/table.ts';

const folder = new URL('../assets/gameResource/tableJsons/', import.meta.url);

const files = readdirSync(folder).filter((file) => /^[A-Z].*\.ts$/.test(file));
const tables = await Promise.all(
  files.map(async (file) => {
    const module: { default: Table } = await import(new URL(file, folder).href);
    return [file.slice(0, -'.ts'.length), tableJson(module.default)];
  }),
);

// The game names every table on the console as it reads it; here that would drown what matters.
const { debug } = console;
console.debug = () => {};
initTableJsons(Object.fromEntries(tables));
console.debug = debug;

const words = new URL('../assets/gameResource/jsons/trie.ts', import.meta.url);
if (existsSync(words)) TrieUtil.init((await import(words.href)).default);
