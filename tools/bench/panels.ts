/*
 * Measures the interface inside a running game: the opening time of the slowest panel, and the
 * script time of scrolling a list. Both figures call interfaceTimes in the page.
 */
import { inGame } from '../inGame.ts';
import { type Measurement, median } from './Measurement.ts';

/** How many of the slowest panels of a first pass are measured again, and how often. */
const HEAVY = 3;
const OPENINGS = 7;
const FRAMES = 240;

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
          // The faster of two openings counts, so that one-time work at the first opening does not
          // make a panel look heavy.
          found.push({ name, time: Math.min(...(await open(name, 2))) });
        }
        const heavy = found.sort((a, b) => b.time - a.time).slice(0, HEAVY);
        const times: number[] = [];
        for (const { name } of heavy) times.push(median(await open(name, OPENINGS)));
        // The largest of the medians, so a single slow opening does not decide the figure.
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
