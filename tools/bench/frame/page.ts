import { median } from '../Measurement.ts';
import { startEngine } from './engineBattle.ts';
import { startPixi } from './pixiBattle.ts';

/** Draws one frame of 1/60 second. */
export interface Drawn {
  draw(): void;
  close(): void;
}

const STEADY = 60;
const MEASURED = 60;

declare global {
  var benchFrames: (kind: 'engine' | 'pixi') => Promise<number>;
}

/** Median milliseconds of script per frame, once the number of floating numbers is steady. */
globalThis.benchFrames = async (kind) => {
  const parent = document.getElementById('game') as HTMLElement;
  const drawn = await (kind === 'engine' ? startEngine(parent) : startPixi(parent));
  const times: number[] = [];
  for (let i = 0; i < STEADY + MEASURED; i++) {
    await new Promise(requestAnimationFrame);
    const from = performance.now();
    drawn.draw();
    if (i >= STEADY) times.push(performance.now() - from);
  }
  drawn.close();
  return median(times);
};
