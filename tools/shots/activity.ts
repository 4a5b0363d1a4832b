/*
 * Walks through the ball event in a running game and takes a named picture at each stop. The
 * account gets its chapters and items before the game is entered, then the walk goes from the camp
 * through the banner to the event's main screen. Each side page is opened by its tile, pictured
 * and closed again, so the next tap starts from the same screen. The draw comes last, because its
 * floor is played through to the second one.
 */
import { seasonedPlayer } from '../../server/seasonedPlayer.testing.ts';
import type { PlayedPage } from '../browser.ts';

const [DIAMOND, TICKET, COIN] = [2, 10001, 10002];
const DRAW = 'PrefabUI_WuhuiChoujiangPanel';

/** The pages of the ball event, with the tiles on its main screen that open them. */
const PARTS = {
  sign: ['nd_active1', 'PrefabUI_WuhuiSignPanel'],
  shop: ['nd_active2', 'PrefabUI_WuhuiDuiHuanShopPanel'],
  task: ['nd_active3', 'PrefabUI_WuhuiTaskPanel'],
} as const;

/** The ball event with all its pages, starting from the camp, and one floor of its draw. */
export default async function activity(game: PlayedPage, take: (name: string) => Promise<void>): Promise<void> {
  await seasonedPlayer(game.services, { chapters: 12, items: { [DIAMOND]: 1000, [COIN]: 9000, [TICKET]: 40 } });
  await game.enter();
  await game.until('nd_bigActivitys/NewPlayerActivityEntrance');
  await game.wait(2);
  await take('camp');
  await game.until('nd_bigActivitys/ActivityEntrance');
  await game.wait(1);
  await take('banner');
  await game.tap('nd_bigActivitys/ActivityEntrance');
  await game.wait(1.5);
  await take('ball');
  const close = async (panel: string): Promise<void> => {
    // The callback runs inside the page and cannot see this scope, so the panel's name is passed
    // as an argument.
    await game.page.evaluate((name) => panelTour.close(name), panel);
    await game.until(() => !globalThis.game.find('PrefabTip_Loading'));
    await game.wait(1);
  };
  for (const [part, [tile, panel]] of Object.entries(PARTS)) {
    await game.tap(tile);
    await game.wait(1.5);
    await take(part);
    await close(panel);
  }

  await game.tap('nd_active1001');
  await game.wait(1.5);
  await take('draw');
  await game.tap(`${DRAW}/nd_libao`);
  await game.wait(1.5);
  await take('gift');
  await close('PrefabUI_WuhuiLiBaoShopPanel');
  await game.tap(`${DRAW}/btn_rule`);
  await game.wait(1.5);
  await take('rules');
  await game.drag('PrefabUI_WuhuiRulePanel/sc', 0, 700);
  await game.wait(1);
  await take('floors');
  await close('PrefabUI_WuhuiRulePanel');
  await drawFloor(game, take);
}

/** The short moments at which a balloon bursts, and then the one with the premium box. */
async function drawFloor(game: PlayedPage, take: (name: string) => Promise<void>): Promise<void> {
  const at = async (seconds: number, name: string): Promise<void> => {
    // Waiting and slowing down happen in one call inside the page, so no round trip lets a short
    // animation run past the wanted moment. At a thousandth of the speed the picture shows
    // practically that moment. Successive calls add up: 0.9 and then 1 is about 1.9 seconds after
    // the box appears.
    await game.page.evaluate(async (seconds) => {
      await globalThis.game.wait(seconds);
      globalThis.game.speed(0.001);
    }, seconds);
    await take(name);
    await game.speed(1);
  };
  const burst = async (cell: number, luck: number): Promise<void> => {
    // The fixed roll must be in place before the tap, and it stays until the next burst replaces
    // it.
    Object.assign(game.services.world, { random: () => luck });
    await game.tap(`nd_item${cell}`);
  };
  await burst(2, 0.5);
  await at(0.2, 'burst');
  await game.until('PrefabTip_ShowReward/btn_back');
  await game.wait(2);
  await game.tap('PrefabTip_ShowReward/btn_back');
  await game.wait(1);
  await burst(3, 0);
  await at(0.7, 'premium');
  await game.until('PrefabUI_WuhuiBigAwardPanel/nd_box');
  await at(0.9, 'award-box');
  await at(1, 'award-opens');
  await game.until('btn_next', 20);
  await take('award');
  await game.tap('btn_next');
  await at(1.2, 'cover');
  await game.until(() => globalThis.game.find('nd_top/lb_level')?.text === '第2层', 30);
  // The label can already show the second floor while the mask still covers the picture, so both
  // are awaited.
  await game.until(() => !globalThis.game.find('nd_mask/rect'), 30);
  await take('next-floor');
}
