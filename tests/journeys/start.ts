import { afterAll, expect, test } from 'vitest';
import { openGame } from '../../tools/browser.ts';

const game = await openGame();
afterAll(() => game.close());

test('a new player opens the page, logs in and plays', async () => {
  await game.until('btn_login');
  await game.type('ed_account', 'anna');
  await game.type('ed_password', 'secret');
  await game.tap('btn_login');
  await game.until('btn_start');
  await game.tap('btn_start');
  await game.until(() => globalThis.game.state().scene === 'Scene_Main', 60);
  expect(game.errors).toEqual([]);
});
