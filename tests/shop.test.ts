import { afterEach, expect, test } from 'vitest';
import { ShopManager } from '#features/shop/ShopManager';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { ui } from '#ui/panels/ui';
import { seasonedPlayer } from '../server/seasonedPlayer.ts';
import { openGame, type PlayedGame } from './harness.ts';

const { DIAMOND, HeroUpCoin: CONES, GOLD } = EItemID;

let game: PlayedGame;

afterEach(() => {
  expect(game.errors).toEqual([]);
  game.close();
});

async function enter(): Promise<void> {
  game = await openGame();
  await seasonedPlayer(game.services, { chapters: 12, items: { [DIAMOND]: 1000 } });
  await game.enter();
}

const isOpen = (panel: string) => () => ui.openNames.includes(panel);
const held = (id: number): number => ItemManager.getInstance().getNum(id);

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

test('the shop sells for nothing, for an advertisement and for diamonds', async () => {
  await enter();
  await game.tap('btn_shop');
  await game.until(isOpen('PrefabUI_ShopPanel'));
  await game.wait(1);
  await game.tap('tab_1');
  expect(await gain(DIAMOND, () => game.tap('nd_free'))).toBe(10);
  expect(await gain(DIAMOND, () => game.tap('nd_adFree'))).toBe(10);
  expect(game.find('lb_none')?.text).toBe('已售罄');
  expect(await gain(CONES, () => game.tap('nd_adFree'))).toBe(2000);

  const diamonds = held(DIAMOND);
  await game.tap('nd_cost1');
  await game.until(isOpen('PrefabTip_Buy'));
  await game.wait(0.5);
  await game.type('PrefabTip_Buy/ed_num', '99');
  expect(await gain(GOLD, () => game.tap('PrefabTip_Buy/btn_sure'))).toBe(1000);
  expect(held(DIAMOND)).toBe(diamonds - 100);
  expect(ShopManager.getInstance().isDailyRed()).toBe(false);
});
