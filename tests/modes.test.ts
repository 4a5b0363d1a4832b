/*
 * Plays the endless tower, the daily clear and the daily challenge from their screens to the
 * payout. `enter` prepares a player on the server, starts the game and opens the screen of a mode;
 * progress that would take long to play is posted to the server before the game logs in, so that
 * the game loads it like any other. The tests then drive the screens by taps, let `playRun` fight,
 * and compare the state of the battle and the bag before and after. Both the game and the server's
 * clock belong to one test alone.
 */
import { afterEach, describe, expect, test } from 'vitest';
import { AutoManager } from '#battle/core/AutoManager';
import { EGameControl_Step } from '#battle/core/EGameControl_Step';
import { GameControl } from '#battle/core/GameControl';
import { EnemyManager } from '#battle/enemies/EnemyManager';
import { BonusManager } from '#battle/heroes/BonusManager';
import { HeroManager } from '#battle/heroes/HeroManager';
import { LevelManager } from '#battle/levels/LevelManager';
import { director, program } from '#engine';
import { PrefabUI_StageItem } from '#features/modes/PrefabUI_StageItem';
import { ShopManager } from '#features/shop/ShopManager';
import { game as proto } from '#proto';
import { EItemID, EItemJumpId } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { DAY } from '#shell/rules/durations';
import { isChestFloor } from '#shell/rules/floors';
import { wholeCount } from '#shell/rules/loot';
import { DailyClearStageJson } from '#shell/tables/DailyClearStageJson';
import { StageJson } from '#shell/tables/StageJson';
import { ui } from '#ui/panels/ui';
import { goToSource } from '#ui/tips/goToSource';
import { typicalPlayer } from '../assets/gameResource/tableJsons/_economy.ts';
import { seasonedPlayer } from '../server/seasonedPlayer.testing.ts';
import type { TestPlayer } from '../server/TestPlayer.testing.ts';
import { becomePlayer } from '../tools/chapters/becomePlayer.ts';
import { openGame, type PlayedGame } from './harness.ts';
import { playRun } from './playRun.ts';

let game: PlayedGame;

afterEach(() => {
  // Errors that the game collected fail a test even when its own checks pass.
  expect(game.errors).toEqual([]);
  game.close();
});

/**
 * The tests wait for `isWaiting`, the aim phase, before they compare or disturb a battle.
 */
interface Battle {
  mode: string;
  floor: number;
  isWaiting: boolean;
  hp: number;
  target: { x: number; y: number } | null;
}

/**
 * Reads the state anew at each call, so conditions that are polled see it change.
 */
const battle = (): Battle => game.state().battle as Battle;
const owned = (item: EItemID): number => ItemManager.getInstance().getNum(item);
/**
 * Does nothing while there is no main hero, so callers wait for the aim phase first.
 */
const fall = () => HeroManager.getInstance().mainHero?.beAttack(1e9);

/** Logs in and opens a mode's screen, as an item's source tip does. */
async function enter(
  mode: EItemJumpId,
  prepare?: (player: TestPlayer) => Promise<unknown>,
  chapters = 12,
): Promise<void> {
  game = await openGame();
  const player = await seasonedPlayer(game.services, { chapters });
  // Runs before the game logs in; what it changes on the server is there when the game loads the
  // player.
  await prepare?.(player);
  await game.enter();
  becomePlayer(typicalPlayer(20), 1);
  goToSource(mode, true);
}

/** Wins the tower's floors below `floor` on the server. */
const climbTo = (floor: number) => async (player: TestPlayer) => {
  // A voucher for each floor up to and including `floor`. The loop uses one less, so climbTo(5)
  // wins floors 1 to 4 and leaves a voucher for the battle on floor 5.
  await player.post('bag/dev/give', proto.GiveItem.create({ items: [{ id: EItemID.TowerVoucher, num: floor }] }));
  for (let stageId = 1; stageId < floor; stageId++) {
    // The chest of such a floor is collected before the climb goes on.
    if (isChestFloor(stageId)) await player.get('endless-tower/box');
    await player.post('endless-tower/enter', proto.ReqTower.create({ stageId }));
    await player.post('endless-tower/settle', proto.ReqTowerSettle.create({ msg: 1 }));
  }
};

describe('the endless tower', () => {
  const tower = () => LevelManager.getInstance().level_tower;

  test('pays a won floor and enters the next one automatically, for a voucher each', async () => {
    await enter(EItemJumpId.Tower);
    await game.until('btn_enter');
    const [soul, vouchers] = [owned(7), owned(EItemID.TowerVoucher)];
    await game.tap('btn_enter');
    await game.until(() => battle().mode === 'tower' && battle().isWaiting, 20);
    // `stage` is the floor being fought on and `floor` the next one to beat. They part after a
    // win: `floor` is 2 at once, `stage` only when the next battle has begun.
    expect([tower().stage, game.find('lb_chapter')?.text]).toEqual([1, '试炼塔第1层']);
    await playRun(game, () => game.find('btn_next'), 600);
    expect([tower().floor, owned(7) > soul]).toEqual([2, true]);
    await game.until(() => battle().mode === 'tower' && battle().isWaiting, 30);
    // Both vouchers count from before the first tap: one for floor 1, one for the automatic entry
    // to floor 2.
    expect([tower().stage, owned(EItemID.TowerVoucher)]).toEqual([2, vouchers - 2]);
  });

  test('a defeat costs only the voucher, and leads back to the same floor', async () => {
    await enter(EItemJumpId.Tower);
    await game.until('btn_enter');
    await game.tap('btn_enter');
    await game.until(() => battle().mode === 'tower' && battle().isWaiting, 20);
    fall();
    await game.until('btn_again', 20);
    expect(game.find('lb_level')?.text).toBe('第1回合失败');
    await game.tap('btn_again');
    await game.until(() => battle().mode === 'tower' && battle().isWaiting, 20);
    fall();
    await game.until('btn_again', 20);
    await game.tap('PrefabUI_GameOver_Tower/btn_backHome');
    await game.until('btn_enter', 20);
    // `floor` still 1 shows that neither defeat moved the player on or back.
    expect([tower().floor, battle().mode]).toEqual([1, 'home']);
  });

  test('adds monsters to a boss floor every turn, and turns them berserk in the end', async () => {
    await enter(EItemJumpId.Tower, climbTo(5));
    becomePlayer(typicalPlayer(1), 1);
    await game.tapEach('btn_enter');
    await playRun(game, () => battle().mode === 'tower' && battle().isWaiting, 30);
    const enemies = EnemyManager.getInstance();
    // Holds the monsters themselves, so any that joins later is told apart by identity, even if it
    // is of the same kind.
    const first = new Set(enemies.getAllMonster());
    // The hero has to outlast ten turns against a boss, which this much health ensures.
    HeroManager.getInstance().mainHero?.data.resetHp(1e12, 1e12);
    await playRun(game, () => game.find('PrefabUI_KuangbaoTip'), 600);
    const monsters = enemies.getAllMonster();
    // `floor` of the battle counts its turns, unlike `floor` of the tower, so berserk is reached
    // in turn 11 on tower floor 5.
    expect([battle().floor, game.find('lb_ceng2')?.text]).toEqual([11, '狂暴中']);
    expect(monsters.some((monster) => !first.has(monster))).toBe(true);
    // Lists the monsters that are not berserk, so a failure shows which. The check before it has
    // made sure that there are monsters at all.
    expect(monsters.filter(({ data }) => data.kuangbao <= 1)).toEqual([]);
    // Auto battle would carry the hero on by itself; that he is still at HERO_MOVE five seconds
    // later shows that the tap reached the pause button.
    AutoManager.getInstance().setAuto(true);
    await game.tap('btn_pause'); // the banner lets touches through
    await game.wait(5);
    expect([game.find('PrefabUI_KuangbaoTip'), battle().isWaiting]).toEqual([null, false]);
    expect(GameControl.getInstance().step).toBe(EGameControl_Step.HERO_MOVE);
  });

  test('has auto battle in the last chapter, from floor 200 on', async () => {
    // All chapters but the last are cleared, so the player stands in the last one, with 200 tower
    // floors won.
    await enter(EItemJumpId.Tower, climbTo(201), StageJson.jsonData.length - 1);
    becomePlayer(typicalPlayer(95), 1);
    await game.tapEach('btn_enter', 'btn_auto');
    await game.until('btn_next', 120);
    expect(tower().floor).toBe(202);
  });

  test('has a chest instead of a battle on the tenth floor', async () => {
    // Wins floors 1 to 9, which leaves the chest floor as the next.
    await enter(EItemJumpId.Tower, climbTo(10));
    await game.until('PrefabUI_TowerItem1/nd_box');
    expect(game.find('btn_enter')).toBeNull();
    expect(await game.gain(EItemID.DIAMOND, () => game.tapEach('PrefabUI_TowerItem1/nd_box'))).toBe(50);
    await game.until('btn_enter', 20);
    // Taking the chest is enough to pass floor 10, so the count stands at 11.
    expect(game.find('lb_box')?.text).toBe('11/20');
  });

  test.each([
    ['btn_hero', 'PrefabUI_HeroPanel'],
    ['btn_heroSummon', 'HeroSummonPanel'],
    ['btn_train', 'PrefabUI_TrainingCampMainPanel'],
  ])('after a defeat, %s leads to the camp and opens %s', async (button, panel) => {
    await enter(EItemJumpId.Tower);
    await game.tapEach('btn_enter');
    await game.until(() => battle().mode === 'tower' && battle().isWaiting, 20);
    fall();
    await game.tapEach(`nd_goUp/${button}`);
    await game.wait(3);
    await game.tapEach(`${panel}/btn_back`);
    await game.wait(4);
    // No panel is left open and the fight button shows, so the player is back in the camp.
    expect([game.state().panels, game.find('btn_goFight') !== null]).toEqual([[], true]);
  });

  test('resumes at the last aim phase after a restart', async () => {
    await enter(EItemJumpId.Tower);
    await game.until('btn_enter');
    await game.tap('btn_enter');
    await playRun(game, () => battle().floor >= 2 && battle().isWaiting, 120);
    // Copied before the restart, because `battle` reads the live state.
    const { mode, floor, target } = battle();
    program.restart();
    await game.enter();
    await game.until('btn_yes');
    await game.wait(0.5);
    await game.tap('btn_yes');
    // Health above 0 shows that the hero is back too, not only the phase.
    await game.until(() => battle().isWaiting && battle().hp > 0, 20);
    expect(battle()).toMatchObject({ mode, floor, target });
  });
});

describe('the daily clear', () => {
  const clear = () => LevelManager.getInstance().level_DailyClear;
  // Adds up levels instead of counting entries, so a bonus taken twice counts as two.
  const taken = (): number =>
    BonusManager.getInstance()
      .data_all.getGotBoundIds()
      .reduce((sum, [, level]) => sum + level, 0);
  const pick = async (round: string): Promise<void> => {
    // The label tells the mode's own rounds from other bonus choices, which `playRun` deals with
    // until the label appears.
    await playRun(game, () => game.find('txtTimer')?.text === round, 20); // talents bring bonuses of their own
    await game.wait(0.3);
    await game.tap('btnSelect');
  };
  // Starts the program again and accepts the offer to go on with the battle.
  const reload = async (): Promise<void> => {
    program.restart();
    await game.enter();
    await game.tapEach('btn_yes');
  };

  test('starts with three rounds of bonuses, and pays for the kills of up to eight volleys', async () => {
    await enter(EItemJumpId.DailyClear);
    await game.until('btn_start');
    await game.wait(0.5);
    const [gold, tries] = [owned(EItemID.GOLD), clear().getHasTimes()];
    await game.tap('btn_start');
    await pick('(1/3)');
    const atFirst = taken();
    await game.tap('btnNext');
    await pick('(2/3)');
    // The restart falls between `btnSelect` and `btnNext`, and the game comes back to the same
    // round instead of skipping it.
    await reload();
    await pick('(2/3)');
    await game.tap('btnNext');
    await pick('(3/3)');
    await game.tap('btnAgain'); // one round more for an advertisement
    // Lets the count reach 9 before the restart; the extra round then brings it to 12.
    await game.until(() => taken() - atFirst === 9);
    await reload();
    await pick('(3/3)');
    expect(game.find('btnAgain')).toBeNull();
    await game.tap('btnStart');
    expect(taken() - atFirst).toBe(12);
    await playRun(game, () => game.find('PrefabUI_GameOver_DailyClear/btn_backHome'), 600);
    const shown = clear().getCurrRound();
    expect([owned(EItemID.GOLD) > gold, clear().getHasTimes(), shown <= 8]).toEqual([true, tries - 1, true]);
    await game.tap('btn_backHome');
    await game.until('btn_start', 20);
  });
});

test('clearing the last chapter opens the last daily clear and the last chapter gift', async () => {
  const CHAPTER_GIFT = 20014;
  const climbAll = async (player: TestPlayer): Promise<void> => {
    await player.post('bag/dev/give', proto.GiveItem.create({ items: [{ id: EItemID.DIAMOND, num: 20_000 }] }));
    // Fails here if the purchase is refused, instead of later at the check of the gift.
    expect((await player.post('shop/buy', proto.ShopBuy.create({ itemId: CHAPTER_GIFT, num: 1 }))).data).toBeDefined();
    // Clears all stages but the last, each with its full number of enemies in one round, so the
    // last is the one that opens.
    for (const { id, enemy_num } of DailyClearStageJson.jsonData.slice(0, -1)) {
      await player.post('clear/enter', proto.EnterStage.create({ targetStage: id }));
      await player.post('clear/result', proto.ClearResult.create({ stage: id, killNum: enemy_num, rounds: 1 }));
      // The tries are limited per day, so each stage gets a day of its own.
      game.services.world.moveClock(DAY);
    }
  };
  await enter(EItemJumpId.DailyClear, climbAll, StageJson.jsonData.length);
  expect(ShopManager.getInstance().getShopInfo(CHAPTER_GIFT)?.isUnlock()).toBe(true);
  await game.tapEach('btn_start');
  await game.until(() => battle().mode === 'dailyClear', 20);
  expect(LevelManager.getInstance().level_DailyClear.stage).toBe(DailyClearStageJson.jsonData.length);
});

test('a daily clear with three stars is swept for its gold until the tries are used up', async () => {
  await enter(EItemJumpId.DailyClear, async (player) => {
    await player.post('clear/enter', proto.EnterStage.create({ targetStage: 1 }));
    await player.post('clear/result', proto.ClearResult.create({ stage: 1, killNum: 100, rounds: 2 }));
  });
  // Read after `enter`, so the gold of the prepared clear does not count as gold of the sweep.
  const gold = owned(EItemID.GOLD);
  await game.tapEach('btn_shaodang');
  await game.takeReward();
  // Notices of a higher level or a new feature may follow the reward, and have to be gone before
  // the next tap.
  await playRun(game, () => !game.find('PrefabUI_PlayerUpgradeTip') && !game.find('PrefabTip_SystemUnlock'), 30);
  expect(owned(EItemID.GOLD) - gold).toBeGreaterThanOrEqual(150);
  // The prepared clear and the first sweep have used up the day's tries, so this one only brings
  // the message.
  await game.tapEach('btn_shaodang');
  await game.until('lb_txt');
  expect(game.find('lb_txt')?.text).toBe('今日次数已用完');
});

describe('the daily challenge', () => {
  const challenge = () => LevelManager.getInstance().level_dailyChallenge;

  test('is entered from the hub with a difficulty; a win opens the chests and the sweep', async () => {
    game = await openGame();
    // Does without `enter`, because this test comes in through the hub's list and not through a
    // source tip.
    await seasonedPlayer(game.services, { chapters: 12, items: { [EItemID.EXP]: 1e6 } });
    game.services.world.moveClock(DAY);
    await game.enter();
    becomePlayer(typicalPlayer(40), 1);
    ui.open('PrefabUI_StagePanel');
    await game.until('nd_chollenge');
    for (const { node } of director.scene?.getAll(PrefabUI_StageItem) ?? []) {
      // Only the row with an active `nd_chollenge` is renamed, which makes the path
      // `challengeRow/btn_go` unambiguous.
      if (node.find('nd_chollenge')?.active) node.name = 'challengeRow'; // the rows share one name
    }
    await game.tapEach('challengeRow/btn_go');
    await game.until('PrefabUI_DailyChallenge');
    expect([challenge().proxy?.difficulty, game.find('lb_requireLevel1')?.text]).toEqual([1, '10']);
    await game.tapEach('btn_start', 'bt_yes');
    await playRun(game, () => game.find('btn_backHome'));
    // The button home alone would not prove a win.
    expect(game.find('title_success')).not.toBeNull();
    await game.tapEach('btn_backHome');
    expect(await game.gain(EItemID.DIAMOND, () => game.tapEach('nd_box1'))).toBe(60);
    expect(game.find('lb_requireLevel1')).toBeNull();
    expect(await game.gain(EItemID.HeroUpCoin, () => game.tapEach('btn_sweep'))).toBeGreaterThan(0);
    expect(game.find('nd_tomorrow')).not.toBeNull();
  });

  test('keeps its terms when a push has none', async () => {
    await enter(EItemJumpId.DailyChallenge);
    await game.until('btn_start');
    const terms = challenge().getTermIds(3);
    challenge().refreshInfo(proto.DailyChallenge.create());
    // The length of 5 rules out that two empty lists are compared.
    expect([challenge().getTermIds(3), terms.length]).toEqual([terms, 5]);
  });

  test('keeps its difficulty after the first start, revives once, and pays exactly what was dropped', async () => {
    await enter(EItemJumpId.DailyChallenge);
    await game.until('btn_right');
    await game.wait(0.5);
    await game.tap('btn_right');
    await game.until(() => game.find('lb_difficul2'));
    await game.wait(0.5);
    await game.tap('btn_start');
    await game.until('bt_yes');
    await game.wait(0.5);
    await game.tap('bt_yes');
    await playRun(game, () => game.find('PrefabTip_Bonus/buff1'), 300); // the bonus choice shows the terms
    await playRun(game, () => battle().mode === 'dailyChallenge' && battle().floor >= 17 && battle().isWaiting, 900);
    // Difficulty 2 was chosen by the tap on `btn_right`; a start that fell back to the first would
    // show 1 and other terms.
    expect([challenge().run.difficulty, challenge().activeTermIds]).toEqual([2, challenge().getTermIds(2)]);
    fall();
    await game.until('PrefabUI_Continue_Normal/btn_ads', 20);
    await game.wait(1);
    await game.tap('btn_ads');
    await game.until(() => battle().hp > 0, 20);
    const coins = [EItemID.BLUECOIN, EItemID.HeroUpCoin, EItemID.GOLD];
    // Counted after the revival and before the second defeat, since the drops are paid only when
    // the run ends.
    const before = coins.map(owned);
    // The second defeat leads straight to the final screen, without another offer to continue.
    fall();
    await playRun(game, () => game.find('PrefabUI_GameOver_DailyChallange/btn_backHome'), 60);
    const { dropMap, killSeniorNum } = challenge().run;
    expect(killSeniorNum).toBe(1);
    // What the bag gained must equal the run's own record of drops, in whole numbers, with 0 for a
    // coin that never dropped.
    expect(coins.map((coin, i) => owned(coin) - (before[i] ?? 0))).toEqual(
      coins.map((coin) => wholeCount(dropMap[coin] ?? 0)),
    );
    expect(challenge().proxy?.todayLvl).toBe(challenge().data.currentLevel);
    await game.wait(0.5);
    await game.tap('PrefabUI_GameOver_DailyChallange/btn_backHome');
    await game.until('btn_start', 20);
    // The arrow to another difficulty is gone once a run was started, and one try is left.
    expect([game.find('btn_right'), challenge().getHasTimes()]).toEqual([null, 1]);
  });
});
