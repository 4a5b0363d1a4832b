import { expect, test } from 'vitest';
import { runPage } from '../../tools/runPage.ts';

test('a picture that was changed step by step is the same as one drawn anew', async () => {
  const program = new URL('./drawing/page.ts', import.meta.url);
  const wrong = await runPage(program, (page) => page.evaluate(() => drawAtRandom(7, 150)));
  expect(wrong).toEqual([]);
});
