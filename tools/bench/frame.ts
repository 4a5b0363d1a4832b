import { runPage } from '../runPage.ts';
import { type Measurement, median } from './Measurement.ts';

/** Milliseconds of script for a frame of the full battle, drawn by the engine and straight on PixiJS. */
let both: Promise<{ engine: number; pixi: number }> | undefined;

/** In turns, so that a busy moment of the machine meets both. */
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
  { name: 'frame.script', unit: 'ms', measure: async () => (await frames()).engine },
  {
    name: 'engine.vs.pixi',
    unit: 'ratio',
    measure: async () => {
      const { engine, pixi } = await frames();
      return engine / pixi;
    },
  },
] satisfies Measurement[];
