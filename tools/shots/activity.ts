import { seasonedPlayer } from '../../server/seasonedPlayer.ts';
import type { PlayedPage } from '../browser.ts';

const [DIAMOND, COIN] = [2, 10002];

const PANELS = {
  sign: 'PrefabUI_WuhuiSignPanel',
  task: 'PrefabUI_WuhuiTaskPanel',
  shop: 'PrefabUI_WuhuiDuiHuanShopPanel',
  gift: 'PrefabUI_WuhuiLiBaoShopPanel',
};

/** The ball with all of its parts, from the camp on. */
export default async function activity(game: PlayedPage, take: (name: string) => Promise<void>): Promise<void> {
  await seasonedPlayer(game.services, { chapters: 12, items: { [DIAMOND]: 1000, [COIN]: 9000 } });
  await game.enter();
  await game.until('btn_activity');
  await game.wait(2);
  await take('camp');
  await game.tap('btn_activity');
  await game.wait(1.5);
  await take('ball');
  for (const [part, panel] of Object.entries(PANELS)) {
    await game.tap(`tile_${part}`);
    await game.wait(1.5);
    await take(part);
    await game.page.evaluate((name) => panelTour.close(name), panel);
    await game.wait(0.5);
  }
}
