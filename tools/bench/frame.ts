import { inGame } from '../inGame.ts';
import { runPage } from '../runPage.ts';
import { type Measurement, median } from './Measurement.ts';

const FRAMES = 240;

/** Milliseconds of script per frame for a scene like a full battle, drawn by the engine and directly with PixiJS. */
let both: Promise<{ engine: number; pixi: number }> | undefined;

/** Measures both alternately, so that they see the same load of the machine. */
async function measureBoth(): Promise<{ engine: number; pixi: number }> {
  return runPage(fileOf('page.ts'), async (page) => {
    const engine: number[] = [];
    const pixi: number[] = [];
    for (let i = 0; i < 3; i++) {
      engine.push(await page.evaluate(() => benchFrames('engine')));
      pixi.push(await page.evaluate(() => benchFrames('pixi')));
    }
    return { engine: median(engine), pixi: median(pixi) };
  });
}

const fileOf = (name: string): URL => new URL(`./frame/${name}`, import.meta.url);
const frames = () => {
  both ??= measureBoth();
  return both;
};

export default [
  {
    name: 'frame.script',
    unit: 'ms',
    measure: () =>
      inGame(async (game) => {
        await game.tap('btn_goFight');
        await game.until(() => (globalThis.game.state().battle as { isWaiting: boolean }).isWaiting, 60);
        return median(await game.page.evaluate((count) => FullBattle.frames(count), FRAMES));
      }),
  },
  {
    name: 'engine.vs.pixi',
    unit: 'ratio',
    measure: async () => {
      const { engine, pixi } = await frames();
      return engine / pixi;
    },
  },
] satisfies Measurement[];
