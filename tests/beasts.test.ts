/*
 * Plays the beast altar in a running game: its tutorial, levels, seats, battle skills and summons.
 * Each test calls `enter`, which opens a game, writes a history for the account on the server and
 * only then logs in, so the client loads the prepared state. From there a test taps nodes by name,
 * or sends requests through the managers where the taps are not the point, and compares the screen
 * with what the managers hold. The open game is shared through `game`, and the hook after each
 * test checks its error list and closes it.
 */
import { afterEach, expect, test } from 'vitest';
import { CellManager } from '#battle/core/CellManager';
import type { GameCell } from '#battle/core/GameCell';
import { EnemyConst } from '#battle/enemies/EnemyConst';
import { BeastSkillManager } from '#battle/heroes/BeastSkillManager';
import { HeroManager } from '#battle/heroes/HeroManager';
import { GuideManager } from '#battle/levels/GuideManager';
import type { Node } from '#engine';
import { BeastManager } from '#features/beasts/BeastManager';
import { game as message } from '#proto';
import { GameData } from '#shell/data/GameData';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { MythicalBeastSkillJson, type MythicalBeastSkillRow } from '#shell/tables/MythicalBeastSkillJson';
import { ui } from '#ui/panels/ui';
import { seasonedPlayer } from '../server/seasonedPlayer.testing.ts';
import { openGame, type PlayedGame } from './harness.ts';
import { playRun } from './playRun.ts';
import { touchField } from './touchField.ts';

/** Brings a new player to level 7, where the altar opens. */
const TO_LEVEL_7 = 1000;
/**
 * Beast ids. The items that beasts are made from are numbered 104000 plus the id, so 104001
 * belongs to beast 1 and 104011 to beast 11.
 */
const [EAGLE, DRAGON] = [1, 11];
/** Skill of a beast that helps the main hero. */
const SIGHT = 5;

/**
 * Set by `enter`. A test that skipped `enter` would leave `afterEach` looking at the game of the
 * test before.
 */
let game: PlayedGame;

afterEach(() => {
  // Errors that the game collected fail the test even when its own expectations held.
  expect(game.errors).toEqual([]);
  game.close();
});

/**
 * A function, so the instance is looked up when a test asks for it and not while the module loads,
 * before a game is open.
 */
const beasts = () => BeastManager.getInstance();

/**
 * `items` maps item ids to counts and is spread last, so an EXP entry in it would replace the
 * level 7 default. `flags` is the JSON text of the tutorial progress. Its default of 4 is the step
 * at which the battle test below finds the beast tutorial complete.
 */
async function enter(items: Record<number, number>, flags = '{"guideBeast":4}'): Promise<void> {
  game = await openGame();
  const player = await seasonedPlayer(game.services, { chapters: 3, items: { [EItemID.EXP]: TO_LEVEL_7, ...items } });
  await player.post('guide', message.GuideRecord.create({ clientJson: flags }));
  await game.enter();
}

/** Taps what the tutorial points at. */
async function follow(): Promise<void> {
  // There may be no finger on screen between two steps, hence the wait before the tap.
  await game.until('PrefabsGame_GuideTouchView/nd_touch');
  await game.tap('PrefabsGame_GuideTouchView/nd_touch');
}

/**
 * Taps through a dialogue of unknown length. It first waits for the words, since the loop would
 * otherwise end at once if they had not appeared yet. The pause gives the dialogue time to close
 * before it is looked up again.
 */
async function listen(): Promise<void> {
  const words = 'PrefabsGame_GuidePlot/rect';
  await game.until(words);
  while (game.find(words)) {
    await game.tap(words);
    await game.wait(0.5);
  }
}

test('without a voucher the tutorial forces nothing, and it starts when one arrives', async () => {
  await enter({}, '{"guideBeast":1,"guideEquipment":1}');
  for (const panel of ['PrefabUI_MythicalBeastPanel', 'PrefabUI_MythicalSummonPanel'] as const) {
    await ui.open(panel);
    // Two seconds give a tutorial view the time to appear. An empty list straight after opening
    // would prove little.
    await game.wait(2);
    expect(ui.openNames.filter((name) => name.startsWith('PrefabsGame_Guide'))).toEqual([]);
  }
  ui.closeAllUI();
  ItemManager.getInstance().reqAddItem(EItemID.SummonVouchers, 1);
  await game.wait(1);
  // The voucher came while the game was running, so the tutorial check is called by hand once the
  // item has had a second to arrive.
  GuideManager.getInstance().checkSysGuide();
  await follow();
  await game.until('PrefabUI_MythicalBeastPanel');
});

test('the tutorial leads from the first voucher to a beast on the altar', async () => {
  // The calls below follow the script of the tutorial step by step. Words and fingers are
  // different nodes, so swapping `listen` and `follow` would wait for something that does not
  // come.
  await enter({ [EItemID.SummonVouchers]: 1 }, '{"guideBeast":1,"guideEquipment":1}');
  await follow(); // to the statue in the camp
  await game.until('PrefabUI_MythicalBeastPanel');
  await listen();
  await follow();
  await game.until('PrefabUI_MythicalSummonPanel');
  await follow();
  await game.until('PrefabTip_ShowBeastSummon');
  await game.wait(4);
  await game.tap('PrefabTip_ShowBeastSummon/btn_back');
  await game.wait(1);
  await game.tap('PrefabUI_MythicalSummonPanel/btn_close');
  await follow();
  await game.until('PrefabUI_MythicalBeastDetailPanel');
  await follow();
  await game.until('PrefabUI_MythicalBeastUnlockTip');
  await game.wait(1);
  await game.tap('PrefabUI_MythicalBeastUnlockTip/mask');
  await follow();
  await listen();
  // `site` holds a beast id for each seat, and 0 for one that was emptied. Above 0 means that the
  // tutorial really seated a beast.
  expect(beasts().alterInfo.site[0]).toBeGreaterThan(0);
  // Step 3 ends the part at the altar. Step 4 is reached in battle, as the battle test shows.
  expect(GuideManager.getInstance().beastGuideStep).toBe(3);
  expect(game.find('PrefabUI_MythicalBeastDetailPanel')).toBeNull();
});

test('altar levels strengthen the hero and lead to a rank-up', async () => {
  await enter({ [EItemID.SiritStone]: 20_000, [EItemID.SoulStone]: 80 });
  // Taken before the first level, so the 1200 at the end covers the levels and the rank-up
  // together.
  const attack = GameData.getInstance().currentData.getSingleAttack();
  ui.open('PrefabUI_MythicalBeastPanel');
  await game.until('btn_levelUp');
  // Goes by the level in the manager and not by a count of taps, so the start level need not be
  // known.
  while (beasts().alterInfo.lvl !== 50) {
    await game.tap('btn_levelUp');
    await game.wait(0.1);
  }
  expect([game.find('btn_levelUp'), game.find('lb_jitanLv')?.text]).toEqual([null, '50/50']);
  await game.tap('btn_StarUp');
  await game.until('PrefabUI_JiTanUpTip');
  // The rank-up raises `stage` and leaves `lvl` at 50. The first two seats now read 0, so they can
  // be filled.
  expect(beasts().alterInfo).toMatchObject({ lvl: 50, stage: 2, site: [0, 0, -1] });
  expect(GameData.getInstance().currentData.getSingleAttack() - attack).toBe(1200);
});

test('beasts are seated and taken down, one by one and as a line-up', async () => {
  await enter({ 104001: 120, 104008: 40 });
  for (const id of [1, 8]) beasts().reqBeastSynthesis(id);
  ui.open('PrefabUI_MythicalBeastPanel');
  await game.until('nd_pit1');
  await game.wait(0.5);
  await game.tap('nd_pit1');
  await game.until('PrefabUI_BeastSellectUpTip');
  await game.wait(0.5);
  // Two beasts are owned, and the item found under this name has to be the one of beast 8, as the
  // next wait demands.
  await game.tap('PrefabUI_BeastSellectItem');
  await game.tap('btnOK');
  await game.until(() => beasts().alterInfo.site[0] === 8);
  await game.wait(0.5);
  // The same pit now leads elsewhere: empty, it opened the choice of beasts, and occupied, it
  // opens the details with the button to take the beast down.
  await game.tap('nd_pit1');
  await game.until('PrefabUI_MythicalBeastDetailPanel');
  await game.wait(0.5);
  await game.tap('btn_down');
  await game.until(() => beasts().alterInfo.site[0] === 0);
  await game.wait(0.5);
  await game.tap('PrefabUI_MythicalBeastItem');
  await game.until('btn_lvUp');
  await game.wait(0.5);
  await game.tap('btn_lvUp');
  await game.wait(1);
  expect([beasts().getBeastInfo(1)?.lv, game.find('PrefabUI_MythicalBeastDetailPanel/lb_level')?.text]).toEqual([
    2,
    '2级',
  ]);
});

test('each beast of the altar can be used once in battle, on the target that the player picks', async () => {
  const stones = { [EItemID.SiritStone]: 20_000, [EItemID.SoulStone]: 80 };
  await enter({ 104001: 30, 104011: 30, ...stones }, '{"guideBeast":3,"guideEquipment":1}');
  // Sends one request per missing level, 49 for an altar at level 1. The order of the requests
  // matters: the rank-up needs level 50, and the beasts must exist before they are seated.
  for (let lvl = beasts().alterInfo.lvl ?? 1; lvl < 50; lvl++) beasts().reqAltarLvUp();
  beasts().reqAltarRankUp();
  for (const id of [EAGLE, DRAGON]) beasts().reqBeastSynthesis(id);
  beasts().reqAltarSite([EAGLE, DRAGON], [0, 1]);
  // The last of the unawaited requests is the one to wait for. Seat 1 is the second seat, which
  // the rank-up made usable.
  await game.until(() => beasts().getBeastSite(DRAGON) === 1);
  await game.tap('btn_goFight');
  const battle = () => game.state().battle as { floor: number; isWaiting: boolean };
  await playRun(game, () => battle().floor >= 3 && battle().isWaiting);
  const skills = BeastSkillManager.getInstance();
  expect(GuideManager.getInstance().beastGuideStep).toBe(4); // the tutorial is complete

  await game.tap('skill0/img_use');
  expect(game.find('lb_beastSkillName')?.text).toBe('灵鹰');
  // While the eagle's skill is waiting for its target, a tap on the other skill only cancels it.
  // Choosing the dragon takes the second tap below.
  await game.tap('skill1/img_use'); // goes back
  expect(game.find('GameUI_BeastSkill/nd_touch')).toBeNull();

  await game.tap('skill1/img_use');
  const cell = CellManager.getInstance().getCellByIndex(3, 7) as GameCell;
  // The cell has to be empty now, or the enemy found in it later would not prove that the skill
  // put it there.
  expect(cell.enemy).toBeNull();
  touchField(cell.pos_X, cell.pos_Y);
  await game.until(() => skills.isUsedSkill(DRAGON));
  expect(cell.enemy?.data.id).toBe(EnemyConst.ENEMY_ID_Tuteng);
  await game.until(() => battle().isWaiting);
  // The dragon's icon is gone because its skill was spent. The eagle's is still there, since its
  // skill was cancelled and not used.
  expect([game.find('skill0/icon') !== null, game.find('skill1/icon')]).toEqual([true, null]);

  // The main hero is raised above the dimming mask and then returned.
  const hero = HeroManager.getInstance().mainHero?.node as Node;
  // The altar seats only beasts 1 and 11, so the skill of beast 5 is started through its event.
  // The checks after it do not wait, which means that the hero must change parents within the call
  // itself.
  eventer.emit(
    GameEvent.EVENT_BEASTSKILL_START,
    MythicalBeastSkillJson.getData(SIGHT) as MythicalBeastSkillRow,
    '墨舞',
  );
  expect(hero.parent?.name).toBe('nd_mask_mainHero');
  touchField(hero.x, hero.y + 40);
  expect([hero.parent?.name, game.find('GameUI_BeastSkill/nd_touch')]).toEqual(['layer_hero', null]);
  await game.until(() => skills.isUsedSkill(SIGHT));
});

test('five summons cost five vouchers and show their result', async () => {
  // One voucher more than needed, so that a price of five can be told from taking all that is
  // there.
  await enter({ [EItemID.SummonVouchers]: 6 });
  await ui.open('PrefabUI_MythicalSummonPanel');
  await game.wait(1);
  const vouchers = () => ItemManager.getInstance().getNum(EItemID.SummonVouchers);
  const before = vouchers();
  await game.tap('btn_five');
  await game.until('PrefabTip_ShowBeastSummon');
  expect(before - vouchers()).toBe(5);
});

test('an advertisement pays the free voucher of the day', async () => {
  await enter({});
  await ui.open('PrefabUI_MythicalSummonPanel');
  await game.wait(1);
  const vouchers = () => ItemManager.getInstance().getNum(EItemID.SummonVouchers);
  const before = vouchers();
  await game.tap('btn_free');
  await game.takeReward();
  expect(vouchers()).toBeGreaterThan(before);
});
