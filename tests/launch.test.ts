import { expect, test } from 'vitest';
import { openGame } from './harness.ts';

test('a new player gets from the first scene into the game', async () => {
  const game = await openGame();
  await game.until('btn_login');
  await game.type('ed_account', 'anna');
  await game.type('ed_password', 'secret');
  await game.tap('btn_login');
  await game.until('btn_start');
  await game.tap('btn_start');
  await game.until(() => game.state().scene === 'Scene_Main');
  expect(game.errors).toEqual([]);
  game.close();
});
