/*
 * Plays the camp, the world map and the chests of the chapters. Each test calls `enter`, which
 * builds a server with a fixed clock, writes the past of an account, moves the clock on by the
 * time away, and then opens a game on that server and logs in. The order matters: time that passes
 * after the history was written is what the idle rewards are paid for. Tests then walk between
 * camp, battle and map, and compare what is on screen with the level, map and item managers. Some
 * change the window size, which is shared and has to be put back.
 */
import { afterEach, describe, expect, onTestFinished, test } from 'vitest';
import { GameScene } from '#battle/core/GameScene';
import { goToStage } from '#battle/hud/UI_GameBottom';
import { EGuideStep } from '#battle/levels/GuideConst';
import { LevelManager } from '#battle/levels/LevelManager';
import { Camera, type Node, program, screen } from '#engine';
import { MapManager } from '#features/map/MapManager';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { DAY, HOUR } from '#shell/rules/durations';
import { ui } from '#ui/panels/ui';
import { typicalPlayer } from '../assets/gameResource/tableJsons/_economy.ts';
import { createServer } from '../server/createServer.ts';
import { type Past, seasonedPlayer } from '../server/seasonedPlayer.testing.ts';
import type { Found } from '../src/dev/GameHandle.ts';
import { becomePlayer } from '../tools/chapters/becomePlayer.ts';
import { openGame, type PlayedGame } from './harness.ts';

/**
 * A fixed moment given to both the server and the game, so that elapsed hours and the change of
 * day do not depend on when the tests run.
 */
const START = Date.UTC(2026, 0, 5, 4);

let game: PlayedGame;

afterEach(() => {
  expect(game.errors).toEqual([]);
  game.close();
});

/** Logs in to the camp of an account with a history, `away` seconds after its last visit. */
async function enter(past: Past, away = 0): Promise<void> {
  // The data is kept in memory, so no account carries over from one test to another.
  const services = createServer({ data: ':memory:', developer: true, now: () => START });
  await seasonedPlayer(services, past);
  // Comes after the history, so that `away` counts as absence. With `3 * HOUR` the map later shows
  // a time that starts with 03:00.
  services.world.moveClock(away);
  game = await openGame({ now: START, services });
  await game.enter();
}

/** Taps a button as soon as nothing covers it any more. */
async function tapSoon(name: string): Promise<void> {
  // `tapPoint` throws while the button is covered or not there. Turning that into null keeps the
  // wait going, for up to 20 seconds, where the exception would end it.
  await game.until(() => {
    try {
      return game.tapPoint(name);
    } catch {
      return null;
    }
  }, 20);
  await game.tap(name);
  await game.wait(0.3);
}

/**
 * Takes a single argument, so it can be handed to `map`, which also passes an index.
 */
const seen = (name: string): boolean => game.find(name) !== null;

describe('the camp', () => {
  test('unveils the tavern in the second chapter and leads into it', async () => {
    await enter({ chapters: 1, guideStep: EGuideStep.GuideUnlockHeroSummon });
    await game.until('nd_touch', 20); // the finger on the new building
    // A building and its lock are never expected together: the tavern is open and has no lock,
    // while the training camp shows only its lock.
    expect(['jiuguan', 'jiuguan_lock', 'xunlianying', 'xunlianying_lock'].map(seen)).toEqual([
      true,
      false,
      false,
      true,
    ]);
    await game.tap('nd_touch');
    await game.until('HeroSummonPanel');
  });

  test('leaves nothing open behind a screen with a single tab', async () => {
    await enter({ chapters: 3 });
    await game.tap('xunlianying');
    await game.until('PrefabUI_TrainPanel');
    await game.wait(1);
    await game.tap('btn_back');
    // Waits for the list of open panels itself, since a panel could be left in it without being
    // visible.
    await game.until(() => ui.openNames.length === 0);
  });

  test('is left and reached again, however often the window is resized during the walk', async () => {
    await enter({ chapters: 2 });
    // Changes the height every 0.3 seconds, 1500 on even steps and 1625 on odd ones, until the
    // walk has arrived or 30 steps, about 9 seconds, are over.
    const until = async (arrived: () => boolean): Promise<void> => {
      for (let steps = 0; !arrived() && steps < 30; steps++) {
        screen.resize(750, steps % 2 ? 1625 : 1500);
        await game.wait(0.3);
      }
      // Restored before the expectation, so that a failed walk does not pass an odd size on to the
      // next test.
      screen.resize(750, 1625);
      expect(arrived()).toBe(true);
    };
    const field = () => GameScene.getInstance()?.lineManager.node as Node;
    // The field counts as seen when it lies less than 500 from the middle of the screen. At a
    // height of 1625 the middle is 812.5, so its y must be between 312.5 and 1312.5.
    const isFieldSeen = (): boolean => Math.abs(Camera.screenPositionOf(field()).y - screen.size.height / 2) < 500;
    await game.tap('btn_goFight');
    await until(() => seen('btn_pause'));
    expect(isFieldSeen()).toBe(true);
    LevelManager.getInstance().startLevel_NormalBack();
    await until(() => seen('btn_goFight'));
    expect(isFieldSeen()).toBe(false);
    // The camp must also take touches again, not merely be in view.
    await game.tap('jiuguan');
  });

  test.each([
    [
      'ranked match',
      ['btn_rankCompe', 'btn_enter', 'btn_pause', 'btn_giveUpNormal', 'btn_yes', 'btn_back', 'btn_back'],
    ],
    ['skill preview', ['btn_firstPay', 'tab_3', 'PrefabUI_ShopFirstPay/mask']],
  ])('is complete after a %s that was opened while the heroes walked in', async (_name, buttons) => {
    await enter({ chapters: 12, items: { [EItemID.EXP]: 1e6 }, offers: true }, 3 * DAY);
    becomePlayer(typicalPlayer(40), 1); // a whole team, which takes longer to walk in
    await tapSoon('PrefabUI_ShopFirstPay/mask');
    // Starts the walk into the camp. The buttons are then tapped as soon as they can be reached,
    // so that the other screen opens while the heroes are still on their way.
    await goToStage(12);
    for (const button of buttons) await tapSoon(button);
    // Time for the interrupted walk to end before the camp is judged.
    await game.wait(5);
    expect(['btn_goFight', 'nd_zhangjie', 'btn_stageBox'].map(seen)).toEqual([true, true, true]);
    await game.tap('layer_camp/hero');
    await game.until('PrefabUI_HeroPanel');
  });

  test('shows the unlock condition of a locked building', async () => {
    await enter({ chapters: 1 });
    await game.until('shenxiang_lock');
    await game.tap('shenxiang_lock');
    await game.until('lb_txt');
    expect(game.find('lb_txt')?.text).toBe('玩家达到7级开启');
  });
});

describe('the map', () => {
  test('pays the idle rewards, and sweeps while there are sweeps left', async () => {
    await enter({ chapters: 4 }, 3 * HOUR);
    const cones = () => ItemManager.getInstance().getNum(EItemID.HeroUpCoin);
    const before = cones();
    await game.tap('nd_zhangjie');
    await game.until('btn_get');
    await game.wait(0.5);
    expect(game.find('lb_time')?.text).toMatch(/^03:00:/);
    // Read before the button is tapped, because collecting empties the list. The exact sum is
    // compared with the items below.
    const found = MapManager.getInstance().proxy.rewardItems.find(({ id }) => id === EItemID.HeroUpCoin)?.num ?? 0;
    await game.tap('btn_get');
    await game.until('PrefabTip_ShowReward');
    expect(found).toBeGreaterThan(0);
    expect(cones()).toBe(before + found);
    expect([game.find('lb_none')?.text, MapManager.getInstance().isRed]).toEqual(['暂无奖励', false]);
    // A pass first closes the reward window of the claim before it and then sweeps. Three sweeps
    // count down to 0/3, and the fourth attempt, after the loop, brings only a message.
    for (const left of ['2/3', '1/3', '0/3']) {
      await game.takeReward();
      await game.tap('btn_sweep');
      await game.until('PrefabTip_ShowReward');
      expect(game.find('lb_times')?.text).toBe(left);
    }
    await game.takeReward();
    await game.tap('btn_sweep');
    await game.until('lb_txt');
    expect(game.find('lb_txt')?.text).toBe('游历次数不足');
  });

  test('takes the camp to another chapter', async () => {
    await enter({ chapters: 12 });
    await game.tap('nd_zhangjie');
    await game.until('btn_down');
    await game.wait(0.5);
    await game.tap('btn_down');
    await game.wait(0.5);
    await game.tap('flag_5'); // chapter 12
    await game.until('btn_go');
    await game.wait(0.3);
    await game.tap('btn_go');
    await game.until('lb_name');
    expect(game.find('lb_name')?.text).toContain('第12章');
    await game.until('btn_goFight', 10);
    const level = LevelManager.getInstance().level_normal;
    expect([level.stage, GameScene.getInstance()?.sceneId]).toEqual([12, 3]);
    // The chapter is already cleared, so a dialog suggests the newest one.
    await game.tap('btn_goFight');
    await game.until('bt_go');
    await game.wait(0.3);
    await game.tap('tog_noShow');
    await game.tap('bt_go');
    // Both are needed: the stage may change before the walk is over, and the fight button belongs
    // to the camp at its end.
    await game.until(() => level.stage === 13 && game.find('btn_goFight'), 20);
    // Back to a cleared chapter, where the dialog would come up again if the tick against showing
    // it had been forgotten.
    level.setStage(12);
    await game.tap('btn_goFight');
    await game.until(() => (game.state().battle as { mode: string }).mode === 'normal', 20);
    expect([level.stage, game.find('PrefabTip_FightOldStage')]).toEqual([12, null]);
  });

  test('keeps the chosen chapter over a restart, and leads back to the hero and to the newest chapter', async () => {
    await enter({ chapters: 12 });
    // Waits for a button and then lets its panel settle for 0.7 seconds, so a list of names can
    // lead through several screens.
    const tap = async (...buttons: string[]): Promise<void> => {
      for (const button of buttons) {
        await game.until(button, 10);
        await game.wait(0.7);
        await game.tap(button);
      }
    };
    // Restarts the program and logs in again, so the chapter it returns was loaded anew. It waits
    // for the camp first, since a restart during the walk would test something else.
    const chapterAfterRestart = async (): Promise<number> => {
      await game.until('btn_goFight', 10);
      program.restart();
      await game.enter();
      return LevelManager.getInstance().level_normal.stage;
    };
    await tap('nd_zhangjie', 'btn_down', 'flag_5', 'btn_go');
    await game.until('lb_name');
    expect(await chapterAfterRestart()).toBe(12);

    await tap('nd_zhangjie', 'btn_down', 'btn_backtop');
    await game.tap('Prefab_MapNormal/btn_back'); // before the chapter's pop-up
    await game.wait(1);
    // A pop-up that was still due when the map closed must not open over the camp.
    expect(game.find('PrefabUI_StageEnemy')).toBeNull();

    await tap('nd_zhangjie', 'btn_down');
    // Scrolls far enough from the hero for the button that leads back to him. That button has to
    // vanish once he is reached.
    for (let i = 0; i < 3; i++) await game.drag('Prefab_MapNormal/ScrollView', 0, 600);
    await tap('btn_goHero1');
    await game.until(() => !game.find('btn_goHero1'), 2);
    // Leads to the newest chapter, which is 13 when 12 are cleared.
    await tap('btn_backtop', 'btn_go');
    await game.until('PrefabUI_StageNameShow');
    expect(await chapterAfterRestart()).toBe(13);
  });

  test('shows the last island whole below the title', async () => {
    screen.resize(750, 1334);
    // Registered before anything can fail, so the window gets its size back in either case.
    onTestFinished(() => screen.resize(750, 1625));
    await enter({ chapters: 70 });
    await game.tap('nd_zhangjie');
    await game.until('btn_down');
    await game.wait(0.5);
    await game.tap('btn_down');
    await game.drag('Prefab_MapNormal/ScrollView', 0, -500);
    await game.wait(1);
    const title = game.find('Prefab_MapNormal/title') as Found;
    const island = game.find('nd_7/img_unlock') as Found;
    // y grows upwards, so the island's top edge must lie under the title's bottom edge. A title
    // centred at 600 and 100 high ends at 550: an island 200 high fits when centred at 440, with
    // its top at 540, but not at 460, where the top is 560.
    expect(island.y + island.height / 2).toBeLessThan(title.y - title.height / 2);
    await game.tap('flag_7');
    await game.until('PrefabUI_StageEnemy');
  });

  test('walks to the chapter that has just opened, and on into its camp', async () => {
    await enter({ chapters: 7 }); // the next tile of the map
    // The account can already play chapter 8. Standing in 7 and going on makes the game walk
    // there.
    LevelManager.getInstance().level_normal.setStage(7);
    LevelManager.getInstance().gotoNextStage();
    await game.until(() => LevelManager.getInstance().level_normal.stage === 8, 20);
    expect(game.find('Prefab_MapNormal')).toBeNull();
    await game.until('btn_goFight', 20);
  });
});

test('the chests of a chapter are opened one by one, and then those of the next one come', async () => {
  await enter({ chapters: 2 });
  await game.tap('btn_stageBox');
  await game.until('btn_get');
  expect(game.find('lb_stage')?.text).toBe('章节1');
  for (const chest of [1, 2]) {
    await game.wait(0.4);
    await game.tap('btn_get');
    await game.until('PrefabTip_ShowReward');
    // Each chest pays one merit and the account starts with none, so the total equals the number
    // of the chest.
    expect(ItemManager.getInstance().getNum(EItemID.Merit)).toBe(chest);
    await game.takeReward();
  }
  await game.until(() => game.find('lb_stage')?.text === '章节2');
});

test('the merit box is opened for ten merit, and shows its contents when merit is short', async () => {
  // Enough for two openings, 29 to 19 to 9. The third finds less than ten and shows the contents
  // without taking merit.
  await enter({ chapters: 2, items: { [EItemID.Merit]: 29 } });
  await game.tap('btn_stageBox');
  await game.until('btn_bigBox');
  await game.wait(0.5);
  const open = () => game.tap('btn_bigBox');
  // The elements are evaluated in order, so the label is read after the gold has come in.
  expect([await game.gain(EItemID.GOLD, open), game.find('lb_zxNum')?.text]).toEqual([300, '19']);
  expect(await game.gain(EItemID.DIAMOND, open)).toBe(100);
  await open();
  await game.until('PrefabTip_BoxRewards');
  expect(game.find('lb_zxNum')?.text).toBe('9');
});
