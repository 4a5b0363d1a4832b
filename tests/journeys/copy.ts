/*
 * Checks, in one browser shared by the file, that a tap on the copy button really puts the
 * player's id on the clipboard. The proof is a paste into an input, whose value must equal the
 * text of the id label.
 */
import { afterAll, expect, test } from 'vitest';
import { seasonedPlayer } from '../../server/seasonedPlayer.testing.ts';
import type { Found } from '../../src/dev/GameHandle.ts';
import { openGame } from '../../tools/browser.ts';
import { Touchscreen } from '../../tools/Touchscreen.ts';

// A phone opens the game at an address in its network, where browsers have no `navigator.clipboard`.
const game = await openGame({ host: '192.168.0.2', width: 240, height: 520, sharpness: 1 });
const { page } = game;
const phone = new Touchscreen(game);
afterAll(() => game.close());

test("a phone copies the player's id", async () => {
  await seasonedPlayer(game.services);
  await game.enter();
  await phone.tap('nd_player');
  await game.until('uid_copy');
  await game.wait(1);
  await phone.tap('uid_copy');
  await game.until(() => globalThis.game.find('PrefabTip_Text')?.text === '复制成功');

  await phone.tap('ed_codeNum');
  // The paste goes to the focused element, so the input must have the focus first.
  await page.waitForSelector('input:focus');
  await page.keyboard.press('Control+V');
  const { text } = (await game.find('lb_uid')) as Found;
  expect(await page.inputValue('input')).toBe(text);
});
