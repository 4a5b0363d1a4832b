/*
 * Runs the two checks of the page program in a browser and compares what they return.
 */
import { expect, test } from 'vitest';
import { runPage } from '../../tools/runPage.ts';

const program = new URL('./drawing/page.ts', import.meta.url);

test('a scene that was changed step by step looks the same as after a full redraw', async () => {
  // The seed 7 fixes the sequence of choices over 150 frames, so a reported frame can be replayed.
  const wrong = await runPage(program, (page) => page.evaluate(() => drawAtRandom(7, 150)));
  expect(wrong).toEqual([]);
});

test('a camera draws its branch on a picture that a panel shows, and not on the screen', async () => {
  const seen = await runPage(program, (page) => page.evaluate(() => drawOnPanel()));
  expect(seen).toEqual({ onPanel: 'red green blue black black', after: 'red green blue black red' });
});
