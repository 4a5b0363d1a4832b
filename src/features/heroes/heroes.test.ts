/*
 * Checks the tavern, the training camp and the forms of bullets and skills against the
 * configuration read from the build folder. That configuration is loaded once, while the managers
 * and the clock are set up anew before each test. A test then plays the server: it emits messages
 * through `push`, which the managers take in, and compares what their queries return. Expected
 * prices, levels and sums therefore depend on the loaded tables as well as on the code, and a
 * change of either can break a test.
 */
import { readFile } from 'node:fs/promises';
import { beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { BonusManager } from '#battle/heroes/BonusManager';
import { BulletManager } from '#battle/heroes/BulletManager';
import { HeroManager } from '#battle/heroes/HeroManager';
import { EGuideStep } from '#battle/levels/GuideConst';
import { GuideManager } from '#battle/levels/GuideManager';
import { LevelManager } from '#battle/levels/LevelManager';
import '#battle/levels/registerModes';
import { clock, files, ManualTime } from '#engine';
import type { MessageName } from '#proto';
import { game } from '#proto';
import { GameData } from '#shell/data/GameData';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { eventer } from '#shell/events/eventer';
import { resetAllSingle } from '#shell/events/singleton';
import { ServeTimeUtils } from '#shell/net/ServeTimeUtils';
import { LoaderManager } from '#ui/assets/LoaderManager';
import { HeroSummonData } from './HeroSummonData.ts';
import { formAtLevel, heroForm } from './heroForms.ts';
import { starLook } from './heroLooks.ts';
import { TrainManager } from './TrainManager.ts';

/**
 * Server time in seconds. Offers set their end relative to it, so the time left is exact in every
 * run.
 */
const NOW = 1_700_000_000;

beforeAll(async () => {
  vi.spyOn(console, 'log').mockReturnValue();
  files.source = { read: (address) => readFile(new URL(`../../../build/${address}`, import.meta.url)) };
  await LoaderManager.getInstance().loadConf();
});

// The order matters: the singletons are reset before `getInstance` is called on any of them, and
// old listeners are cleared before `parseConf` runs, so a push reaches only the managers of the
// current test.
beforeEach(() => {
  resetAllSingle();
  eventer.clear();
  clock.source = new ManualTime(0);
  ServeTimeUtils.Instance.initServeTime(NOW);
  GameData.getInstance().init();
  for (const manager of [ItemManager, BulletManager, HeroManager, BonusManager, TrainManager, HeroSummonData]) {
    manager.getInstance().parseConf();
  }
});

/**
 * Emits a message under its own name, as if it had come from the server. Typing the parameter of
 * `create` as `never` lets every message class fit, at the price that the fields of `init` are not
 * checked against the message.
 */
const push = (message: { name: MessageName; create(init: never): object }, init: object): void =>
  eventer.emit(message.name, message.create(init as never));
/**
 * Diamonds fall back to 0 unless given, so a test that names only gold does not keep diamonds from
 * an earlier call.
 */
const hold = (gold: number, diamond = 0): void => push(game.GameResource, { gold, diamond });
/**
 * The spy sits on the current GameData instance, so it has to be set within the test, after the
 * reset.
 */
const setLevel = (level: number): void =>
  void vi.spyOn(GameData.getInstance(), 'getPlayerLevel').mockReturnValue(level);

describe('the tavern', () => {
  const tavern = () => HeroSummonData.getInstance();
  // By default nobody is recruited yet and half an hour is left. Fields in `more` replace the
  // defaults whole, so a changed list must be given with all three places.
  const offer = (more: Partial<game.RespGacha> = {}): void =>
    push(game.RespGacha, {
      stage: 1,
      heroPoolIdList: [2, 4, 7],
      siteRecruit: [0, 0, 0],
      sitePiece: [3, 6, 9],
      refreshAt: NOW + 1800,
      ...more,
    });

  // The recruit number is one more than the places taken, wherever they are: `[1, 0, 1]` makes the
  // next one the third. With all three taken it stays at 3, and so does the price.
  test.each([
    { recruited: [0, 0, 0], price: { id: EItemID.GOLD, num: 100 }, times: 1 },
    { recruited: [1, 0, 0], price: { id: EItemID.DIAMOND, num: 73 }, times: 2 },
    { recruited: [1, 0, 1], price: { id: EItemID.DIAMOND, num: 219 }, times: 3 },
    { recruited: [1, 1, 1], price: { id: EItemID.DIAMOND, num: 219 }, times: 3 },
  ])('asks $price.num for recruit $times', ({ recruited, price, times }) => {
    offer({ siteRecruit: recruited });
    expect([tavern().getConst(), tavern().getTimes()]).toEqual([price, times]);
  });

  // The end equals the present moment, so the boundary itself already counts as over. `getTimes`
  // still includes the recruit made and gives 2, while `getTimesByEndTime` starts again at 1; the
  // price goes with the latter, and a refresh is free.
  test('an offer whose time is up counts as a new one', () => {
    offer({ siteRecruit: [1, 0, 0], refreshAt: NOW });
    expect(tavern().getConst()).toEqual({ id: EItemID.GOLD, num: 100 });
    expect([tavern().getTimes(), tavern().getTimesByEndTime(), tavern().getRefreshCost().num]).toEqual([2, 1, 0]);
  });

  // The costs fit one diamond for each started 300 seconds, with a cap of 6: 301 seconds round up
  // to 2, and 9000 would otherwise give 30.
  test.each([
    [1800, 6],
    [9000, 6],
    [301, 2],
    [300, 1],
    [1, 1],
  ])('%i seconds before its end a new offer costs %i', (left, num) => {
    offer({ refreshAt: NOW + left });
    expect(tavern().getRefreshCost()).toEqual({ id: EItemID.DIAMOND, num });
  });

  test('reports the progress to the guaranteed hero, and high-quality heroes on offer', () => {
    offer({ stage: 2, stageCount: 4 });
    expect(tavern().getStageInfo()).toEqual({ quality: 3, lockQuality: 0, cur: 4, max: 15 });
    expect(tavern().ishasHightQuality()).toBe(true);
    // Entry 9 stands at the place already taken, so it no longer counts. In the next offer it
    // moves to a free place and counts again.
    offer({ siteRecruit: [1, 0, 0], heroPoolIdList: [9, 2, 5] });
    expect(tavern().ishasHightQuality()).toBe(false);
    offer({ siteRecruit: [1, 0, 0], heroPoolIdList: [2, 9, 5] });
    expect(tavern().ishasHightQuality()).toBe(true);
  });

  test('shows its badge when the next recruit is affordable, and is suggested after a loss', () => {
    const { level_normal } = LevelManager.getInstance();
    hold(500);
    expect([tavern().isRed(), tavern().checkNeedGuideByFall()]).toEqual([false, false]);
    offer({ recruitCount: 19 });
    expect([tavern().isRed(), tavern().checkNeedGuideByFall()]).toEqual([false, true]);
    // Gold and offer are the same as in the check before, so the badge appears through the stage
    // reached alone.
    level_normal.maxStage = 2;
    expect(tavern().isRed()).toBe(true);
    hold(499);
    expect(tavern().checkNeedGuideByFall()).toBe(false);
    // Asking for 5 results in a multiple of 3. Three recruits at 100 gold cost 300, which 499
    // covers and 299 does not.
    tavern().changeMultiple(5);
    expect([tavern().multiple, tavern().isRed()]).toEqual([3, true]);
    hold(299);
    expect(tavern().isRed()).toBe(false);
    // At this tutorial step the badge shows although 299 gold is still too little.
    GuideManager.getInstance().guideStep = EGuideStep.GuideUnlockHeroSummon;
    expect(tavern().isRed()).toBe(true);
  });
});

describe('the training camp', () => {
  const camp = () => TrainManager.getInstance();
  const learn = (normal: number, special = 0): void => push(game.TrainingInfo, { normal, special });
  // Lists what can be learned in the order of `infos`, the normal step of an entry before its
  // special one. That is why 'special 1' comes before 'normal 4' below: it belongs to an earlier
  // entry.
  const learnable = () =>
    camp().infos.flatMap((info) => [
      ...(info.isCanActiveNormal() ? [`normal ${info.normalConfig.id}`] : []),
      ...(info.isCanActiveSpecial() ? [`special ${info.specialConfig?.id}`] : []),
    ]);

  test.each([
    { learned: [0, 0], level: 1, next: ['normal 1', 'special 1'] },
    { learned: [3, 0], level: 1, next: ['special 1'] }, // normal 4 is of level 2
    { learned: [3, 0], level: 2, next: ['special 1', 'normal 4'] },
    { learned: [300, 2], level: 100, next: ['special 3'] },
    { learned: [300, 30], level: 100, next: [] },
  ])('after $learned a player of level $level can learn $next', ({ learned: [normal = 0, special], level, next }) => {
    setLevel(level);
    learn(normal, special);
    expect(learnable()).toEqual(next);
  });

  test('adds up what was learned', () => {
    learn(3, 7);
    learn(4); // an absent chain stays as it is
    const sums = (['attack', 'hp', 'attackRate', 'bulletNum', 'bonus'] as const).map((type) =>
      camp().getAttribute(type),
    );
    expect(sums).toEqual([30, 100, 5, 4, 1]);
    expect(camp().score).toBe(6000);
  });

  // Places count from 1. Both the first two places and place 9, which lies past the last one with
  // a level, give 0, so 0 alone does not tell these cases apart.
  test('returns the level at which each team slot opens', () => {
    expect([1, 2, 3, 4, 5, 6, 7, 8, 9].map((place) => camp().getTeamIndexLv(place))).toEqual([
      0, 0, 1, 3, 10, 17, 30, 40, 0,
    ]);
  });

  test('shows its badge only after the tutorial has introduced it', () => {
    // The coins are present in both checks, so only the guide step can switch the badge.
    push(game.BagAll, { bagMap: { 0: { items: [{ id: EItemID.BLUECOIN, num: 50 }] } } });
    const guide = GuideManager.getInstance();
    guide.guideStep = EGuideStep.GuideUnlockTrain;
    expect(camp().getRed()).toBe(false);
    guide.guideStep = EGuideStep.GuideTrainUpgrade;
    expect(camp().getRed()).toBe(true);
  });
});

describe('forms of bullets and skills', () => {
  // Any hero of the quality will do, as the expectations below depend on quality alone. The error
  // names the quality if the tables hold no such hero.
  const hero = (quality: number) => {
    const found = HeroManager.getInstance().data_all.infos.find((info) => info.quality === quality);
    if (!found) throw new Error(`no hero of quality ${quality}`);
    return found;
  };

  // One count of levels runs through the normal and the awakened stages, and quality decides how
  // they alternate. Bullet level 3 is the third normal stage at quality 1 but the second at
  // quality 3; at quality 4, level 4 is the second awakened stage and level 5 returns to the
  // normal form.
  test.each([
    { kind: 'bullet', quality: 1, level: 3, isAwake: false, stage: 3 },
    { kind: 'bullet', quality: 2, level: 2, isAwake: true, stage: 1 },
    { kind: 'bullet', quality: 3, level: 3, isAwake: false, stage: 2 },
    { kind: 'bullet', quality: 4, level: 4, isAwake: true, stage: 2 },
    { kind: 'bullet', quality: 4, level: 5, isAwake: false, stage: 3 },
    { kind: 'skill', quality: 1, level: 3, isAwake: true, stage: 1 },
    { kind: 'skill', quality: 3, level: 5, isAwake: false, stage: 3 },
  ] as const)('level $level of a $kind of quality $quality', ({ kind, quality, level, isAwake, stage }) => {
    const found = formAtLevel(hero(quality), kind, level);
    expect([found.form.isAwake, found.stage]).toEqual([isAwake, stage]);
  });

  test('open at the levels of the hero', () => {
    const opens = (quality: number, kind: 'bullet' | 'skill', isAwake: boolean) => {
      const { stages, opensAt } = heroForm(hero(quality), kind, isAwake);
      return stages.map(opensAt);
    };
    expect(opens(1, 'bullet', false)).toEqual([1, 40, 80]);
    expect(opens(3, 'bullet', true)).toEqual([20, 60]);
    expect([opens(2, 'skill', false), opens(3, 'skill', false)]).toEqual([
      [5, 30, 90],
      [10, 30, 90],
    ]);
  });

  test('stars change their colour every five', () => {
    // These stars sit on the edges of a colour. For 5, floor(4 / 5) + 1 = 1 and the remainder 0
    // becomes five icons; for 6, floor(5 / 5) + 1 = 2 with one icon.
    expect([1, 5, 6, 15].map(starLook).map(({ icon, count }) => `${icon} x${count}`)).toEqual([
      'hero_star_1 x1',
      'hero_star_1 x5',
      'hero_star_2 x1',
      'hero_star_3 x5',
    ]);
  });
});
