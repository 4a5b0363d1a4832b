import { afterEach, expect, test } from 'vitest';
import { director, type Node, touches } from '#engine';
import { PrefabUI_SubActivityDuiHuanItem } from '#features/activity/PrefabUI_SubActivityDuiHuanItem';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { ui } from '#ui/panels/ui';
import { seasonedPlayer } from '../server/seasonedPlayer.ts';
import { openGame, type PlayedGame } from './harness.ts';

const { WuhuiVoucher: TICKET, WuhuiCoin: COIN, DIAMOND } = EItemID;
/** Vouchers that call guardian beasts. */
const SUMMON = 9;

let game: PlayedGame;

afterEach(() => {
  expect(game.errors).toEqual([]);
  game.close();
});

const isOpen = (panel: string) => () => ui.openNames.includes(panel);
const text = (name: string) => game.find(name)?.text.trim();
const held = (id: number): number => ItemManager.getInstance().getNum(id);

/** The third day of a run. */
const WEDNESDAY = new Date(2026, 0, 14, 9).getTime();
/** Two minutes before its end. */
const SUNDAY_NIGHT = new Date(2026, 0, 18, 23, 58).getTime();

async function enter(chapters = 10, now = WEDNESDAY): Promise<void> {
  game = await openGame({ now });
  await seasonedPlayer(game.services, { chapters, items: { [DIAMOND]: 1000, [COIN]: 3000 } });
  await game.enter();
  await game.wait(2);
}

async function openPart(tile: string, panel: string): Promise<void> {
  await game.tap(tile);
  await game.until(isOpen(panel));
  await game.wait(0.5);
}

/** What a step brings of an item, once its reward was shown and taken. */
async function gain(id: number, step: () => Promise<void>): Promise<number> {
  const before = held(id);
  await step();
  await game.until(isOpen('PrefabTip_ShowReward'));
  await game.wait(2);
  await game.tap('PrefabTip_ShowReward/btn_back');
  await game.wait(1);
  return held(id) - before;
}

test('a player who has come far enough finds the ball at the camp, and everything in it', async () => {
  await enter();
  expect(game.find('btn_activity/red_activity')).toBeTruthy();
  await game.tap('btn_activity');
  await game.until(isOpen('PrefabUI_WuhuiMainPanel'));
  await game.wait(0.5);
  expect([text('tile_sign/lb_name'), text('tile_sign/lb_leftTime')]).toEqual(['签到好礼', '进行中']);
  expect(game.find('tile_shop/red')).toBeNull(); // coins are saved until the last day

  await openPart('tile_sign', 'PrefabUI_WuhuiSignPanel');
  expect(await gain(TICKET, () => game.tap('nd_item1/img_touch'))).toBe(5);
  expect([game.find('nd_item1/nd_got'), game.find('nd_item2/light')]).toEqual([expect.anything(), null]);
  ui.close('PrefabUI_WuhuiSignPanel');
  await game.wait(0.5);
  expect(game.find('tile_sign/red')).toBeNull();

  await openPart('tile_task', 'PrefabUI_WuhuiTaskPanel');
  expect(text('PrefabUI_WuhuiTaskPanel/lb_leftTime')).toMatch(/^剩余时间: 4天/);
  await game.tap('PrefabUI_WuhuiSwitchItem'); // the first day
  await game.wait(0.5);
  // All that are done, with one touch: the player is here, has won battles and gained coins.
  expect(await gain(TICKET, () => game.tap('btn_recive'))).toBe(5);
  expect([text('lb_totalPoint'), game.find('btn_recive')]).toEqual(['35', null]);
  ui.close('PrefabUI_WuhuiTaskPanel');
  await game.wait(0.5);

  await openPart('tile_gift', 'PrefabUI_WuhuiLiBaoShopPanel');
  expect(await gain(TICKET, () => game.tap('PrefabUI_WuhuiLiBaoItem'))).toBe(1);
  expect(game.find('PrefabUI_WuhuiLiBaoItem/btn_videoAd')).toBeTruthy();
  ui.close('PrefabUI_WuhuiLiBaoShopPanel');
  await game.wait(0.5);

  await openPart('tile_shop', 'PrefabUI_WuhuiDuiHuanShopPanel');
  expect([held(COIN), text('PrefabUI_WuhuiDuiHuanShopPanel/nd_currencys')]).toEqual([3000, '3000']);
});

test('coins buy what they are enough for, until the ball is over', async () => {
  await enter(10, SUNDAY_NIGHT);
  await game.until('btn_activity/red_activity');
  await game.tap('btn_activity');
  await game.until('tile_shop/red');
  await openPart('tile_shop', 'PrefabUI_WuhuiDuiHuanShopPanel');
  const list = game.find('PrefabUI_WuhuiDuiHuanShopPanel/sc_items');
  expect(list?.text).toContain('限购: 1/1');
  const rows = (director.scene as Node).getAll(PrefabUI_SubActivityDuiHuanItem);
  const { x, y } = (rows[5] as PrefabUI_SubActivityDuiHuanItem).node.toWorld();
  touches.tap(x, y);
  await game.until(isOpen('PrefabTip_Buy'));
  await game.wait(0.5);
  await game.tap('PrefabTip_Buy/btn_add');
  expect(await gain(SUMMON, () => game.tap('btn_sure'))).toBe(2);
  expect([held(COIN), text('PrefabUI_WuhuiDuiHuanShopPanel/nd_currencys')]).toEqual([600, '600']);

  await game.wait(120);
  await game.until(() => text('ConfirmPrefab/lb_text') === '活动已结束!');
  await game.tap('btn_yes');
  await game.wait(1);
  expect(ui.openNames).toEqual([]);
});

test('who has not come far enough sees nothing of it', async () => {
  await enter(8);
  expect(game.find('btn_activity')).toBeNull();
});
