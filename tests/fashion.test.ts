/*
 * Plays the fashion screens of the headless game from wearing to slot handling. A test first calls
 * `enter`, which prepares an account directly on the in-process services and only then logs the
 * client in, so the game starts from that state. From there the tests drive panels by taps and
 * compare what the screen shows with what `FashionManager`, `battleHooks` and the player data
 * hold. The shared `game` is replaced by `enter` and closed after the test, so the helpers work
 * only once `enter` has finished.
 */
import { afterEach, expect, test } from 'vitest';
import { battleHooks } from '#battle/core/battleHooks';
import { director, Node } from '#engine';
import type { FashionInfo } from '#features/fashion/FashionInfo';
import { FashionManager } from '#features/fashion/FashionManager';
import { PrefabUI_FashionSkillEquipItem } from '#features/fashion/PrefabUI_FashionSkillEquipItem';
import { game as message } from '#proto';
import { GameData } from '#shell/data/GameData';
import { ItemManager } from '#shell/data/ItemManager';
import { dispose } from '#shell/events/Disposable';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { DAY } from '#shell/rules/durations';
import { visibleRedPoint } from '#ui/badges/visibleRedPoint';
import { ui } from '#ui/panels/ui';
import { seasonedPlayer } from '../server/seasonedPlayer.testing.ts';
import { panelTour } from '../src/dev/panelTour.ts';
import { openGame, type PlayedGame } from './harness.ts';

/** The universal upgrade item, and the item of the lightning ninja. */
const [ANY, NINJA_ITEM] = [430000, 430002];
/**
 * Fashion 2 brings avatar 2002 and bullet 201; the first test meets all three ids.
 */
const [NINJA, NINJA_AVATAR, LIGHTNING_SWORD] = [2, 2002, 201];

let game: PlayedGame;

/**
 * Prepares the account, then logs in. The first test passes 0 as `guideFashion` and is led by the
 * guide; the others pass 1 and play without it. Fashions in `owned` are bought with `items`, so
 * their items have to be among them.
 */
async function enter(
  items: Record<number, number>,
  guideFashion: number,
  owned: number[] = [],
  daysLater = 0,
): Promise<void> {
  game = await openGame();
  const player = await seasonedPlayer(game.services, { chapters: 20, items });
  const clientJson = JSON.stringify({ guideBeast: 99, guideEquipment: 99, guideExplore: 99, guideFashion });
  await player.post('guide', message.GuideRecord.create({ clientJson }));
  // One request after the other, after the items have been granted, since each fashion is paid
  // from them.
  for (const fashionId of owned) await player.post('fashion/fashionUp', message.ReqFashionId.create({ fashionId }));
  game.services.world.moveClock(daysLater * DAY);
  await game.enter();
  // These are seconds of game time, which pass as fast as frames are computed.
  await game.wait(2);
  panelTour.closeAll(); // the home pop-ups
  await game.wait(0.5);
}

afterEach(() => {
  // Reported errors are only collected by the harness and do not throw, so this check is what
  // makes them fail a test.
  expect(game.errors).toEqual([]);
  game.close();
});

/**
 * Waits first, because a tap on a node that is not there is rejected.
 */
async function guided(): Promise<void> {
  await game.until('PrefabsGame_GuideTouchView/nd_touch');
  await game.tap('PrefabsGame_GuideTouchView/nd_touch');
}

/**
 * Clicks through a conversation until it is gone. While the plot has no `guide_bg` it only waits;
 * the half second also lets frames run, without which the plot could not move on.
 */
async function listen(): Promise<void> {
  await game.until('PrefabsGame_GuidePlot');
  while (game.find('PrefabsGame_GuidePlot')) {
    if (game.find('PrefabsGame_GuidePlot/guide_bg')) await game.tap('PrefabsGame_GuidePlot/rect');
    await game.wait(0.5);
  }
}

test('the guide wears a fashion and equips its skill, and the fashion can then be upgraded', async () => {
  await enter({ [ANY]: 1, [NINJA_ITEM]: 1 }, 0);
  const player = GameData.getInstance();
  const fashions = FashionManager.getInstance();
  const ninja = fashions.getFashionInfoByFashionId(NINJA) as FashionInfo;
  // Taken before the forced tap that unlocks the fashion, to measure the gain of 100 below.
  const attack = player.getAttack();
  ui.open({ panel: 'PrefabUI_MythicalBeastPanel', data: { selectTabIndex: 2 } });
  await guided();
  await game.until('PrefabUI_FashionUnlockSuccessPanel');
  expect([ninja.fashionStarLevel, player.getAttack(), player.isUnlockAvatar(NINJA_AVATAR)]).toEqual([
    1,
    attack + 100,
    true,
  ]);
  await game.wait(1);
  ui.close('PrefabUI_FashionUnlockSuccessPanel');
  await listen();
  // Taken between unlocking and wearing, so the rise checked below comes after the second forced
  // tap.
  const { score } = player;
  await guided();
  await listen();
  await game.wait(1);
  expect([battleHooks.upFashionId(), battleHooks.upFashionBulletId()]).toEqual([NINJA, LIGHTNING_SWORD]);
  expect(player.score).toBeGreaterThan(score);
  await guided(); // open the slots, select the first, equip the skill
  await guided();
  await guided();
  await game.until(() => fashions.isEquipFashionSkill(NINJA));
  await game.wait(1);
  await game.tap('btn_back');
  await game.tap('btn_return');
  await game.wait(1);
  expect([ui.hasOpen('PrefabUI_FashionSkillPanel'), game.find('PrefabsGame_GuideTouchView')]).toEqual([false, null]);

  // Its own item is used up, so the universal one pays.
  await game.tap('btn_levelUp');
  await game.wait(0.5);
  await game.tap('btn_starLvUp');
  await game.until('PrefabUI_FashionStarLevelUpSuccess');
  // Star 1 to 2 raises the bullet to level 2 as well and brings the universal item from 1 to 0.
  expect([ninja.fashionStarLevel, ninja.bullet?.lv, ItemManager.getInstance().getNum(ANY)]).toEqual([2, 2, 0]);
  await game.wait(1);
  // The score in `currentData` can be fractional; the player's own is that value rounded up.
  expect(Math.ceil(player.currentData.score)).toBe(player.score);
  ui.close('PrefabUI_FashionStarLevelUpSuccess');
  await game.wait(0.5);
  await game.tap('btn_takeOff');
  await game.wait(0.5);
  // 0 stands for no fashion worn.
  expect(battleHooks.upFashionId()).toBe(0);
});

test('a locked fashion hides its skill behind a lock, and each badge follows its own condition', async () => {
  await enter({}, 1, [], 2);
  // Bare nodes outside the scene, named after the badge conditions: can be unlocked, needs
  // wearing, can gain a star, has a skill to equip. `visibleRedPoint` switches `active` on them,
  // so the conditions can be read without finding the real badges.
  const nodes = ['时装可解锁', '时装需要穿戴', '时装可升星', '时装可装备技能'].map((name) => new Node(name));
  const bindings = nodes.map((node) => visibleRedPoint(node.name, node));
  // Lists the lit badges in the order of `nodes`, after time for the conditions to be evaluated
  // again.
  const badges = async (): Promise<string[]> => {
    await game.wait(1.5);
    return nodes.filter(({ active }) => active).map(({ name }) => name);
  };
  ui.open({ panel: 'PrefabUI_MythicalBeastPanel', data: { selectTabIndex: 2 } });
  expect(await badges()).toEqual([]);
  expect([game.find('nd_skillLock')?.text, game.find('lb_skillName')]).toEqual([
    expect.stringContaining('解锁后获得技能'),
    null,
  ]);
  expect(game.find('lb_attrVal')?.text).toBe('300');

  // Two pieces: one is spent on unlocking, the other keeps the star badge lit afterwards.
  ItemManager.getInstance().reqAddItem(430001, 2);
  expect(await badges()).toEqual(['时装可解锁']);
  await game.tap('btn_unlock');
  expect(await badges()).toEqual(['时装需要穿戴', '时装可升星', '时装可装备技能']);
  ui.close('PrefabUI_FashionUnlockSuccessPanel');
  await game.wait(0.5);
  await game.tap('btn_wear');
  // Wearing clears only its own badge; the star and the skill are still open.
  expect(await badges()).toEqual(['时装可升星', '时装可装备技能']);
  expect([game.find('nd_skillLock'), game.find('lb_skillState')?.text]).toEqual([null, '未装备']);

  await ui.open('PrefabUI_FashionAllAttrPanel');
  await game.wait(0.5);
  // With a single fashion owned, the total equals the 300 that its own page showed while it was
  // locked.
  expect(game.find('PrefabUI_FashionAllAttrPanel/lb_attrVal')?.text).toBe('300');
  // The bindings were made by the test and not by a panel, so the test releases them.
  dispose(bindings);
});

test('a slot offers only elements that are in no other slot, and asks before replacing its own', async () => {
  const [FIRE, WIND] = [1, 3];
  await enter({ 430001: 1, [NINJA_ITEM]: 1, 430003: 1 }, 1, [FIRE, NINJA, WIND]);
  const slots = () => FashionManager.getInstance().getSkillSlotFashionSkills();
  // `hasSkillForSlot` counts slots from 1, while the event in `choose` counts from 0: after slot 0
  // is filled, the answer for 1 turns false.
  const marked = () => [1, 2, 3].map((slot) => FashionManager.getInstance().hasSkillForSlot(slot));
  // One pair per visible row: is "take off" shown, is "equip" shown. Rows that are hidden in the
  // tree are left out, as `getAll` alone does not tell them apart.
  const candidates = () =>
    (director.scene as Node)
      .getAll(PrefabUI_FashionSkillEquipItem)
      .filter(({ node }) => node.activeInTree)
      .map(({ button }) => [button.parent?.find('btn_takeOff')?.active, button.active]);
  const choose = async (slot: number) => {
    eventer.emit(GameEvent.EVENT_READY_EQUIP_FASHION, slot);
    await game.wait(0.2);
  };
  const answer = async (button: string) => {
    await game.until(`ConfirmPrefab/${button}`);
    await game.wait(0.5);
    await game.tap(`ConfirmPrefab/${button}`);
  };
  ui.open('PrefabUI_FashionSkillPanel');
  await game.until('skillPosList');
  await game.wait(0.5);
  await choose(0);
  expect([candidates().length, marked()]).toEqual([3, [true, true, true]]);
  await game.tap('fashionSkillList/btn_equip');
  await game.wait(1);
  expect([slots(), marked()]).toEqual([
    [[FIRE], [], []],
    [false, true, true],
  ]);
  await choose(1);
  // The fire skill sits in slot 0, so slot 1 offers the two others, both to equip and neither to
  // take off.
  expect(candidates()).toEqual([
    [false, true],
    [false, true],
  ]);
  await choose(0);
  expect(candidates()[0]).toEqual([true, false]);
  // The first row now shows "take off" instead of "equip", so this tap reaches the next row, the
  // ninja. That would replace the fire skill, hence the question.
  await game.tap('fashionSkillList/btn_equip');
  await answer('btn_no');
  await game.wait(1);
  // Refusing leaves the slot as it was.
  expect(slots()).toEqual([[FIRE], [], []]);
  await game.tap('fashionSkillList/btn_equip');
  await answer('btn_yes');
  await game.wait(1);
  expect(slots()).toEqual([[NINJA], [], []]);
  await game.tap('fashionSkillList/btn_takeOff');
  await game.wait(1);
  expect(slots()).toEqual([[], [], []]);
});
