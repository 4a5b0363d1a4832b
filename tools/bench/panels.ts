import { seasonedPlayer } from '../../server/seasonedPlayer.ts';
import { openGame, type PlayedPage } from '../browser.ts';
import { type Measurement, median } from './Measurement.ts';

/** Panels that are measured well, the heaviest of a first look, and how often. */
const HEAVY = 3;
const OPENINGS = 7;
const FRAMES = 240;

/** In the game as it is, on a small window: a machine without a graphics card pays for pixels, which are not meant. */
async function inGame<T>(work: (game: PlayedPage) => Promise<T>): Promise<T> {
  const game = await openGame({ width: 120, height: 260, sharpness: 1 });
  try {
    await seasonedPlayer(game.services, { chapters: 12, items: { 1: 5000, 2: 1000 } });
    await game.enter();
    await game.wait(2);
    return await work(game);
  } finally {
    await game.close();
  }
}

export default [
  {
    name: 'panel.open',
    unit: 'ms',
    /** The heaviest panel. */
    measure: () =>
      inGame(async ({ page }) => {
        const open = (name: string, count: number) =>
          page.evaluate(([name, count]) => interfaceTimes.open(name, count), [name, count] as const);
        const found: { name: string; time: number }[] = [];
        for (const name of await page.evaluate(() => panelTour.names())) {
          found.push({ name, time: Math.min(...(await open(name, 2))) });
        }
        const heavy = found.sort((a, b) => b.time - a.time).slice(0, HEAVY);
        const times: number[] = [];
        for (const { name } of heavy) times.push(median(await open(name, OPENINGS)));
        return Math.max(...times);
      }),
  },
  {
    name: 'list.script',
    unit: 'ms',
    measure: () =>
      inGame(async ({ page }) => median(await page.evaluate((count) => interfaceTimes.scroll(count), FRAMES))),
  },
] satisfies Measurement[];
