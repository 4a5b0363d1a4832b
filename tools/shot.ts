/**
 * `npm run shot -- NAME...`: pictures of screens and moments in `build/shots`, reached in a real browser. Each name is a
 * script in `tools/shots`; `all` takes every one, and a sheet with all of them beside.
 */
import { mkdirSync, readdirSync, readFileSync } from 'node:fs';
import { join, parse } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import { type OpenOptions, openGame, type PlayedPage } from './browser.ts';

/** What a script of `tools/shots` exports. */
export interface Shot {
  /** Plays to the moment; the picture is taken when it is done. `take` takes one more on the way. */
  default(game: PlayedPage, take: (name: string) => Promise<void>): Promise<void>;
  window?: OpenOptions;
}

const scripts = fileURLToPath(new URL('./shots/', import.meta.url));
const folder = 'build/shots';
const known = readdirSync(scripts).map((file) => parse(file).name);
const asked = process.argv.slice(2);
const names = asked.includes('all') ? known : asked;
const unknown = names.filter((name) => !known.includes(name));

if (names.length === 0 || unknown.length > 0) {
  if (unknown.length > 0) console.error(`There is no ${unknown.join(', ')}.`);
  console.log(`Pictures: all, ${known.join(', ')}`);
  process.exit(unknown.length > 0 ? 1 : 0);
}

mkdirSync(folder, { recursive: true });
const files: string[] = [];
let failures = 0;
for (const name of names) {
  const shot: Shot = await import(pathToFileURL(join(scripts, `${name}.ts`)).href);
  const game = await openGame(shot.window);
  const take = async (as: string): Promise<void> => {
    const file = join(folder, `${as}.png`);
    await game.picture(file);
    files.push(file);
    console.log(file);
  };
  try {
    await shot.default(game, (as) => take(`${name}-${as}`));
  } catch (error) {
    failures++;
    console.error(`${name}: ${error instanceof Error ? error.message : error}`);
  }
  await take(name);
  for (const error of game.errors) console.error(`${name}: ${error}`);
  await game.close();
}
if (asked.includes('all')) await makeSheet(files);
process.exit(failures > 0 ? 1 : 0);

/** One picture of all, small, with their names. */
async function makeSheet(pictures: string[]): Promise<void> {
  const game = await openGame({ width: 1500, height: 1000, sharpness: 1 });
  const cells = pictures.map((file) => {
    const data = readFileSync(file).toString('base64');
    return `<figure><img src="data:image/png;base64,${data}"><figcaption>${parse(file).name}</figcaption></figure>`;
  });
  const style =
    'body{margin:8px;font:14px sans-serif}figure{display:inline-block;margin:6px}img{width:230px;display:block}';
  await game.page.setContent(`<style>${style}</style>${cells.join('')}`);
  await game.page.screenshot({ path: join(folder, 'all.png'), fullPage: true });
  console.log(join(folder, 'all.png'));
  await game.close();
}
