/*
 * Plays the bag, box and equipment panels the way a player does, by tapping nodes by name, and
 * then reads the managers to see what came of it. `enter` opens a game, gives a new player level
 * 10 and the chosen items, and stores the game in the shared `game`. The hook after each test
 * reads that variable, so a test calls `enter` before anything else. Taps follow a wait for the
 * panel or button they need, often with a short pause on top.
 */
import { afterEach, expect, test } from 'vitest';
import { GuideManager } from '#battle/levels/GuideManager';
import { EquipmentManager } from '#features/items/EquipmentManager';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { bagCells } from '#shell/rules/bagCells';
import { ui } from '#ui/panels/ui';
import { seasonedPlayer } from '../server/seasonedPlayer.testing.ts';
import { openGame, type PlayedGame } from './harness.ts';

/** Brings a new player to level 10, where equipment begins. */
const TO_LEVEL_10 = 2500;
const [BOX, CHOICE_BOX, HERO_CARD] = [200001, 200003, 200007];
/** Of level 10: a plain sword and boots, an unknown sword, a fine helmet. */
const [SWORD, BOOTS, UNKNOWN_SWORD, FINE_HELMET] = [300001, 300003, 300073, 300221];

/**
 * Replaced by each `enter`; the hook below checks and closes whichever game was opened last.
 */
let game: PlayedGame;

afterEach(() => {
  // Errors the game recorded fail a test even when its own expectations held.
  expect(game.errors).toEqual([]);
  game.close();
});

async function enter(...items: number[]): Promise<void> {
  game = await openGame();
  // Gives one of each: BOX and CHOICE_BOX become { 200001: 1, 200003: 1 }. An id passed twice
  // would still count once.
  const given = Object.fromEntries(items.map((id) => [id, 1]));
  // The services must hold the player's items before `game.enter()`, which starts play with them.
  await seasonedPlayer(game.services, { chapters: 4, items: { [EItemID.EXP]: TO_LEVEL_10, ...given } });
  await game.enter();
}

/**
 * A function and not a value, so that `game.until` sees the current list at each check.
 */
const worn = () =>
  EquipmentManager.getInstance()
    .getEquipedList()
    .map(({ configId }) => configId);

test('random and choice boxes are opened from the bag', async () => {
  await enter(BOX, CHOICE_BOX);
  const gold = ItemManager.getInstance().getNum(EItemID.GOLD);
  await game.tap('btn_Bag');
  await game.until('PrefabUI_BagPanel');
  await game.wait(0.5);
  // The first item found is the choice box, though it was given second. Once it is used up, the
  // same name finds the random box.
  await game.tap('PrefabUI_BagItem');
  await game.until('PrefabUI_BoxChoosePanel');
  await game.wait(0.5);
  await game.tap('PrefabUI_BoxChoosePanel/btn_open');
  // Nothing is chosen yet, so the tap on the open button must leave the panel standing.
  expect(game.find('PrefabUI_BoxChoosePanel')).toBeTruthy();
  await game.tap('PrefabUI_BoxChooseItem/btn_add');
  await game.tap('PrefabUI_BoxChoosePanel/btn_open');
  await game.takeReward();
  // Compared before the random box is opened, so that its reward cannot enter the sum.
  expect(ItemManager.getInstance().getNum(EItemID.GOLD)).toBe(gold + 200);
  await game.tap('PrefabUI_BagItem');
  await game.until('PrefabUI_BoxRandomPanel');
  await game.wait(0.5);
  await game.tap('PrefabUI_BoxRandomPanel/btn_open');
  await game.takeReward();
  expect([BOX, CHOICE_BOX].map((box) => ItemManager.getInstance().getNum(box))).toEqual([0, 0]);
});

test('the tutorial leads from an unidentified piece to a worn one', async () => {
  await enter(UNKNOWN_SWORD);
  GuideManager.getInstance().reqDoUnlockSystemGuide('guideEquipment', 0);
  ui.open('PrefabUI_EquipmentPanel');
  // The first guided tap leads to the check panel and the second to the detail panel; the third,
  // after the loop, puts the piece on.
  for (const panel of ['PrefabUI_EquipmentCheckPanel', 'PrefabUI_EquipmentDetailPanel']) {
    await game.until('PrefabsGame_GuideTouchView/nd_touch');
    await game.tap('PrefabsGame_GuideTouchView/nd_touch');
    await game.until(panel);
  }
  await game.until('PrefabsGame_GuideTouchView/nd_touch');
  await game.tap('PrefabsGame_GuideTouchView/nd_touch');
  await game.until(() => worn().length > 0);
  await game.wait(1);
  expect([worn(), GuideManager.getInstance().equipmentGuideStep]).toEqual([[UNKNOWN_SWORD], 1]);
  expect(game.find('PrefabUI_EquipmentDetailPanel')).toBeNull();
});

test('the best pieces are equipped at once, one is taken off, and the rest is dismantled after confirmation', async () => {
  await enter(SWORD, BOOTS, FINE_HELMET);
  ui.open('PrefabUI_EquipmentPanel');
  await game.until('btn_quickEquip');
  await game.tap('btn_quickEquip');
  // Two of the three pieces end up worn. Taking off the one in `slot_4` leaves the sword, and two
  // spare pieces to dismantle.
  await game.until(() => worn().length === 2);
  await game.tap('slot_4');
  await game.until('btn_off');
  await game.wait(0.5);
  await game.tap('btn_off');
  await game.until(() => worn().length === 1);
  await game.wait(0.5);
  expect(worn()).toEqual([SWORD]);

  EquipmentManager.getInstance().setbatchDelSelectedIdx(0, 4);
  await game.tap('btn_bag');
  await game.until('btn_del');
  await game.wait(0.5);
  await game.tap('btn_del');
  await game.until('btn_menuType');
  await game.wait(0.5);
  await game.tap('btn_menuType');
  await game.wait(0.2);
  await game.tap('PrefabUI_EquipmentOptionItem');
  // The labels mean "mythic and below" and "no limit", so both spare pieces fall under the choice.
  expect(['lb_selectQuality', 'lb_selectType'].map((name) => game.find(name)?.text)).toEqual(['神话及以下', '不限']);
  await game.tap('btn_queding');
  await game.until('ConfirmPrefab');
  await game.wait(0.5);
  await game.tap('btn_yes');
  await game.takeReward();
  // The worn sword survives the batch; the boots and the helmet are gone.
  expect(
    EquipmentManager.getInstance()
      .getAllList()
      .map(({ configId }) => configId),
  ).toEqual([SWORD]);
});

test('a hero card shows its shard and then the new hero', async () => {
  await enter(HERO_CARD);
  await game.tap('btn_Bag');
  await game.until('PrefabUI_BagPanel');
  await game.wait(0.5);
  await game.tap('PrefabUI_BagItem');
  await game.wait(1);
  // A choice may be offered here, and then something must be picked before the box opens.
  if (game.find('PrefabUI_BoxChooseItem')) await game.tap('PrefabUI_BoxChooseItem/btn_add');
  await game.tap('btn_open');
  await game.takeReward();
  await game.until(() => ui.openNames.includes('HeroSummonShow'));
});

test('a bag cell is bought at its price', async () => {
  await enter(SWORD);
  const { currency, price } = bagCells();
  const items = ItemManager.getInstance();
  // With three times the price in hand, a double charge would show as a remainder that is one
  // price too low.
  items.reqAddItem(currency, 3 * price);
  await ui.open('PrefabUI_BagAddPosPanel');
  await game.wait(1);
  const [cells, money] = [EquipmentManager.getInstance().packItemNum, items.getNum(currency)];
  await game.tap('btn_sure');
  await game.wait(1);
  expect([EquipmentManager.getInstance().packItemNum, items.getNum(currency)]).toEqual([cells + 1, money - price]);
});

test('a locked piece is kept; unlocked again, it is dismantled from its card', async () => {
  await enter(SWORD);
  const pieces = () => EquipmentManager.getInstance().getAllList();
  const tap = async (button: string): Promise<void> => {
    await game.tap(button);
    await game.wait(1);
  };
  await ui.open({ panel: 'PrefabUI_BagPanel', data: { tabSelectIdx: 1 } });
  await game.wait(1);
  await tap('PrefabUI_BagEquipmentItem/EquipmentIcon');
  // Taps whichever of the two buttons is present, so the same call locks and later unlocks.
  const toggleLock = () => tap(game.find('btn_lock') ? 'btn_lock' : 'btn_unlock');
  await toggleLock();
  await tap('btn_fenjie');
  // One entry proves that the piece is still owned, and `false` that a locked piece does not count
  // as spare.
  expect(pieces().map(({ isSpare }) => isSpare)).toEqual([false]);
  await toggleLock();
  await game.tap('btn_fenjie');
  await game.takeReward();
  expect(pieces()).toEqual([]);
});
