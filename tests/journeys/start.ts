import { afterAll, expect, test } from 'vitest';
import { openGame } from '../../tools/browser.ts';

const game = await openGame();
afterAll(() => game.close());

test('the page opens, draws and answers a tap', async () => {
  await game.until('btn_start');
  await game.tap('btn_start');
  await game.until(() => globalThis.game.find('lb_title')?.text === '!');
  expect(game.errors).toEqual([]);
});
