import { openGame } from '../browser.ts';
import type { Measurement } from './Measurement.ts';

/** Bytes over the wire, packed as the browser asks for them, until the launch scene stands in a fresh browser. */
async function measure(): Promise<number> {
  const game = await openGame({ sharpness: 1 });
  try {
    return await game.page.evaluate(() => {
      const loaded = ['navigation', 'resource'].flatMap((type) => performance.getEntriesByType(type));
      return (loaded as PerformanceResourceTiming[]).reduce((sum, { transferSize }) => sum + transferSize, 0);
    });
  } finally {
    await game.close();
  }
}

export default [{ name: 'first.bytes', unit: 'bytes', measure }] satisfies Measurement[];
