/**
 * Loads the game's tables and word list into `#shell/tables` and `TrieUtil`, so that client and server use the same
 * data.
 */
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

// Suppresses the debug line that is logged for each table.
const { debug } = console;
console.debug = () => {};
initTableJsons(Object.fromEntries(tables));
console.debug = debug;

const words = new URL('../assets/gameResource/jsons/trie.ts', import.meta.url);
if (existsSync(words)) TrieUtil.init((await import(words.href)).default);
