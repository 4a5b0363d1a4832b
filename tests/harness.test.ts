/*
 * Starts the headless game up to its start button and checks that a tap leaves the census
 * unchanged and a missing button is named in the rejection.
 */
import { expect, test } from 'vitest';
import { openGame } from './harness.ts';

test('the game starts without a screen', async () => {
  const game = await openGame();
  await game.until('btn_start');
  const before = game.census();
  await game.tap('btn_start');
  await game.wait(1);
  expect(game.find('lb_title')?.text).toBe('!');
  expect(game.census()).toEqual(before);
  expect(game.errors).toEqual([]);
  await expect(game.tap('btn_gone')).rejects.toThrow('btn_gone is not there. To be seen: btn_start.');
  game.close();
});
