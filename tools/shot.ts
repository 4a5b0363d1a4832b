/**
 * `npm run shot -- NAME...` takes screenshots in a real browser and writes them to `build/shots`. Each name is a script
 * in `tools/shots`; `all` runs every script and also writes contact sheets, `all-1.png` and so on.
 */
import { mkdirSync, readdirSync, readFileSync } from 'node:fs';
import { join, parse } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import { type OpenOptions, openGame, type PlayedPage } from './browser.ts';

/** What a script of `tools/shots` exports. */
export interface Shot {
  /** Plays the game; a last picture is taken when it returns. `take` takes further pictures on the way. */
  default(game: PlayedPage, take: (name: string) => Promise<void>): Promise<void>;
  window?: OpenOptions;
}

const scripts = fileURLToPath(new URL('./shots/', import.meta.url));
const folder = 'build/shots';
/** Real seconds that a script may run without a new picture or a new state of the game. */
const STALL_SECONDS = 60;
/** Pictures on one contact sheet; the browser runs out of memory with all of them on one page. */
const SHEET_SIZE = 30;
const known = readdirSync(scripts)
  .filter((file) => file.endsWith('.ts')) // macOS adds a .DS_Store
  .map((file) => parse(file).name);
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
for (const name of names) await runScript(name);
if (asked.includes('all')) await makeSheets(files);
process.exit(failures > 0 ? 1 : 0);

async function runScript(name: string): Promise<void> {
  const shot: Shot = await import(pathToFileURL(join(scripts, `${name}.ts`)).href);
  const game = await openGame(shot.window);
  let position = 'before its first picture';
  const watchdog = watchProgress(game);
  const take = async (as: string): Promise<void> => {
    const file = join(folder, `${as}.png`);
    await game.picture(file);
    files.push(file);
    console.log(file);
    position = `after ${as}`;
    watchdog.reset();
  };
  try {
    await Promise.race([shot.default(game, (as) => take(`${name}-${as}`)), watchdog.stalled]);
  } catch (error) {
    failures++;
    console.error(`${name} failed ${position}: ${error instanceof Error ? error.message : error}`);
  }
  watchdog.stop();
  await take(name);
  for (const error of game.errors) console.error(`${name}: ${error}`);
  await game.close();
}

/**
 * `stalled` rejects when the game's state only repeats itself, as it does while a script waits for a moment that has
 * passed. A slow machine that still makes progress is given all the time it needs.
 */
function watchProgress(game: PlayedPage): { stalled: Promise<never>; reset(): void; stop(): void } {
  const seen = new Set<string>();
  let state = '';
  let timeout: NodeJS.Timeout;
  const stalled = new Promise<never>((_, reject) => {
    timeout = setTimeout(
      () => reject(new Error(`no progress for ${STALL_SECONDS} s in ${state}`)),
      STALL_SECONDS * 1000,
    );
  });
  const poll = setInterval(async () => {
    state = await game.state().then(JSON.stringify, () => state); // the page may be reloading
    if (!seen.has(state)) timeout.refresh();
    seen.add(state);
  }, 2000);
  return {
    stalled,
    reset: () => void timeout.refresh(),
    stop() {
      clearTimeout(timeout);
      clearInterval(poll);
    },
  };
}

/** Writes contact sheets of the pictures with their names. */
async function makeSheets(pictures: string[]): Promise<void> {
  const game = await openGame({ width: 1500, height: 1000, sharpness: 1 });
  const style =
    'body{margin:8px;font:14px sans-serif}figure{display:inline-block;margin:6px;width:230px;overflow:hidden}img{width:100%}';
  await game.page.goto('about:blank');
  for (let first = 0; first < pictures.length; first += SHEET_SIZE) {
    const cells = pictures.slice(first, first + SHEET_SIZE).map((file) => {
      const data = readFileSync(file).toString('base64');
      return `<figure><img src="data:image/png;base64,${data}"><figcaption>${parse(file).name}</figcaption></figure>`;
    });
    const path = join(folder, `all-${first / SHEET_SIZE + 1}.png`);
    await game.page.setContent(`<style>${style}</style>${cells.join('')}`);
    await game.page.screenshot({ path, fullPage: true });
    console.log(path);
  }
  await game.close();
}
