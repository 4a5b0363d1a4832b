/*
 * Measures how long a new player needs from opening the page to the main scene, as the median of
 * several runs, each with its own browser and services.
 */
import { openGame } from '../browser.ts';
import { type Measurement, median } from './Measurement.ts';

const RUNS = 3;

/** Milliseconds from opening the page in a fresh browser until a new player is in the game. */
async function play(): Promise<number> {
  const game = await openGame({ sharpness: 1 });
  try {
    await game.until('btn_login', 60);
    await game.type('ed_account', 'anna');
    await game.type('ed_password', 'secret');
    await game.tap('btn_login');
    await game.until('btn_start', 60);
    await game.tap('btn_start');
    await game.until(() => globalThis.game.state().scene === 'Scene_MainGame', 60);
    // The page's clock starts with its navigation, so launching the browser and starting the
    // server are not counted.
    return await game.page.evaluate(() => performance.now());
  } finally {
    await game.close();
  }
}

export default [
  {
    name: 'main.time',
    unit: 'ms',
    async measure() {
      const times: number[] = [];
      for (let run = 0; run < RUNS; run++) times.push(await play());
      return median(times);
    },
  },
] satisfies Measurement[];
