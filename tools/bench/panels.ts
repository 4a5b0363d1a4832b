import { seasonedPlayer } from '../../server/seasonedPlayer.ts';
import { openGame, type PlayedPage } from '../browser.ts';
import { type Measurement, median } from './Measurement.ts';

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
    /** The panel that takes longest. */
    measure: () =>
      inGame(async ({ page }) => {
        let worst = 0;
        for (const name of await page.evaluate(() => panelTour.names())) {
          const times = await page.evaluate(([name, count]) => interfaceTimes.open(name, count), [
            name,
            OPENINGS,
          ] as const);
          if (process.env.VERBOSE) console.log(name, median(times).toFixed(1));
          worst = Math.max(worst, median(times));
        }
        return worst;
      }),
  },
  {
    name: 'list.script',
    unit: 'ms',
    measure: () =>
      inGame(async ({ page }) => median(await page.evaluate((count) => interfaceTimes.scroll(count), FRAMES))),
  },
] satisfies Measurement[];
