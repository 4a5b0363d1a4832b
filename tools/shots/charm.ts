/*
 * Gives a player plenty of charm, then opens two panels directly through panelTour instead of
 * walking there through the camp. Taps inside each panel lead to its second picture.
 */
import { seasonedPlayer } from '../../server/seasonedPlayer.testing.ts';
import type { PlayedPage } from '../browser.ts';

const CHARM = 10004;

/** The uses of charm at the ball event: the ranking and the steps of the pass. */
export default async function charm(game: PlayedPage, take: (name: string) => Promise<void>): Promise<void> {
  // The name goes in as an argument because the inner function runs in the browser, where
  // variables of this script don't exist.
  const close = (name: string) => game.page.evaluate((name) => panelTour.close(name), name);
  await seasonedPlayer(game.services, { chapters: 12, items: { [CHARM]: 2600 } });
  await game.enter();
  await game.wait(2);
  await game.page.evaluate(() => panelTour.open('PrefabUI_WuhuiRankPanel'));
  await game.wait(2);
  await take('places');
  await game.tap('nd_tabs/tab_2');
  await game.wait(1);
  await take('rewards');
  await close('PrefabUI_WuhuiRankPanel');
  await game.page.evaluate(() => panelTour.open('PrefabUI_WuhuiZhanlingPanel'));
  await game.wait(1.5);
  await take('pass');
  await game.tap('btn_buy');
  await game.wait(1);
  await take('offer');
}
