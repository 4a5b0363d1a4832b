/*
 * Walks through the developer tools in one session: giving an item, giving equipment, then the two
 * editors. Each step starts from the state the one before left, so the order of taps matters.
 * Fixed waits give the screens time to settle before a picture.
 */
import { seasonedPlayer } from '../../server/seasonedPlayer.testing.ts';
import type { PlayedPage } from '../browser.ts';

/** The developer switches in the camp and in battle, their effects, and the two editors. */
export default async function developer(game: PlayedPage, take: (name: string) => Promise<void>): Promise<void> {
  await seasonedPlayer(game.services, { chapters: 12 });
  // The switch is part of the address, so the page is opened again with it before the game is
  // entered.
  await game.open(`${game.page.url()}?developer`);
  await game.enter();
  await game.wait(1);
  await game.tap('btnGM');
  await game.wait(0.3);
  await take('panel');
  await game.tap('btn_addItem');
  await game.wait(0.5);
  await game.type('ed_addItemNum', '1');
  await game.tap('ed_itemId');
  await game.wait(0.3);
  await take('items');
  await game.tap('nd_option');
  await game.tap('Panel/btn_queding');
  await game.wait(2);
  await take('gained');
  // Clears the windows left by the item step, so that the next tap meets the camp and its buttons.
  await game.page.evaluate(() => panelTour.closeAll());
  await game.wait(0.5);
  await game.tap('btn_addEquipment');
  await game.wait(0.5);
  await game.tap('btn_menuQuality');
  await game.wait(0.3);
  await take('equipment');
  await game.page.evaluate(() => panelTour.closeAll());
  await game.wait(0.5);
  await game.tap('btn_bianji');
  await game.wait(0.5);
  await game.drag('cell10', 300, -100);
  await take('clear');
  await game.tap('btn_close');
  await game.wait(0.5);
  // The first editor has been closed by now, and the way to the second leads through btnGM again.
  await game.tap('btnGM');
  await game.tap('btn_bianjitower');
  await game.wait(0.5);
  await game.type('ed_import', '10003');
  await game.tap('btn_import');
  await game.wait(0.5);
  await take('tower');
  await game.tap('btn_test');
  await game.wait(6);
}
