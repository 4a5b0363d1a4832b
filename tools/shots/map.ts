/*
 * Follows one path through the map, from the idle rewards over the islands into chapter 5, then
 * opens the map panel directly for the walk.
 */
import { seasonedPlayer } from '../../server/seasonedPlayer.testing.ts';
import type { PlayedPage } from '../browser.ts';

/** The world map: idle rewards, the islands, and the walk to a newly unlocked chapter. */
export default async function map(game: PlayedPage, take: (name: string) => Promise<void>): Promise<void> {
  const { page, services } = game;
  await seasonedPlayer(services, { chapters: 12 });
  // Five hours and 700 seconds pass, 18700 in all, before the player enters, so time away has
  // built up for the idle rewards.
  services.world.moveClock(5 * 3600 + 700);
  await game.enter();
  await game.tap('nd_zhangjie');
  await game.wait(2);
  await take('idle');
  await game.tap('btn_down');
  await game.wait(0.6);
  await take('islands');
  await game.drag('ScrollView', 0, 500, 0.3);
  await game.wait(1.5);
  await game.tap('flag_5');
  await game.wait(1);
  await take('chapter');
  await game.tap('btn_go');
  await game.wait(1.2);
  await take('name');
  await game.wait(5);
  await game.tap('btn_stageBox');
  await game.wait(1);
  await take('chests');
  // Closes the chests first, so the walk is seen without them.
  await page.evaluate(() => panelTour.closeAll());
  await page.evaluate(() => panelTour.open('Prefab_MapNormal', { type: 1 }));
  await game.wait(2);
  await take('walk');
  await game.until('img_qizi');
  await game.wait(0.25);
}
