/*
 * Plays the main features through the server's routes and checks the state that comes back to the
 * player. The small tables below are installed first, and many of the expected numbers follow from
 * them. Before each test a new in-memory server gets a fixed clock and a seeded random stream, so
 * results repeat and time passes only when a test moves the clock. The helpers after the setup
 * send one request each; a refused request has a reply without `data`, which is how most refusals
 * are recognised here.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { game } from '#proto';
import { EItemID } from '#shell/data/ItemConst';
import { SeedRandom } from '#shell/data/SeedRandom';
import { HOUR } from '#shell/rules/durations';
import { bossLoot } from '#shell/rules/loot';
import { DailyChallengeTermJson } from '#shell/tables/DailyChallengeTermJson';
import { DailyClearStageJson } from '#shell/tables/DailyClearStageJson';
import { EquipmentJson, type EquipmentRow } from '#shell/tables/EquipmentJson';
import { StageDropJson, type StageDropRow } from '#shell/tables/StageDropJson';
import { initTableJsons } from '#shell/tables/store';
import { createServer, type Services } from '../createServer.ts';
import { TestPlayer } from '../TestPlayer.testing.ts';
import { lootOf } from './loot.ts';

const { BLUECOIN, DIAMOND, ExploreGem2, GOLD, HeroUpCoin } = EItemID;

/** Rules are tested on small tables of their own, so that no change of balance breaks a test. */
initTableJsons(
  Object.fromEntries(
    Object.entries({
      Stage: [
        { id: 1, levelNum: 15, cage: [1, 10, 5] },
        { id: 2, levelNum: 20, cage: [] },
        { id: 3, levelNum: 20, cage: [] },
      ],
      // Every floor spawns one monster for certain and a second by chance.
      Level: [1, 2].map((stage) => ({ id: stage, stage, levels: [1, 20], enemyBorn: [1000, 500] })),
      Stage_Drop: [1, 2].map((id) => ({
        id,
        ...{ total_exp: 250, total_songguo: 308, total_lankuang: 100, total_gold: 90 },
        ...{ songguo: 1.4, songguoRate: 100, lankuang: 1, langkuangRate: 50, gold: 2, goldRate: 50 },
        ...{ shengxing: 1, shengxingRate: 0, ptXunbao: 1, ptXunbaoRate: 0, jyXunbao: 1, jyXunbaoRate: 0 },
        ...{ dsXunbao: 1, dsXunbaoRate: 0, boss_songguo: 60, boss_lankuang: 20, boss_gold: 30, boss_shengxing: 0 },
        ...{
          bossPtXunbao: [0, 0, 1],
          bossJyXunbao: [],
          bossDsXunbao: [],
          bossEquipmentDrop: [],
          bossEquipmentRate: [],
        },
      })),
      StageBox: [1, 2, 3].map((id) => ({
        id,
        level: [10, 20],
        items: [
          [[11, 6]],
          [
            [11, 6],
            [DIAMOND, 20],
          ],
        ],
      })),
      StageMeritBox: [
        { id: 1, merit: 10, items: [[GOLD, 300]] },
        { id: 2, merit: 10, items: [] },
      ],
      MajorUp: [1, 2, 3, 4].map((id) => ({ id, exp: id < 4 ? 100 * id : 0, reward: [[DIAMOND, id]] })),
      Box: [
        { id: 200001, type: 1, items: [GOLD, DIAMOND], weight: [1, 0], item_num: [10, 5] },
        { id: 200003, type: 2, items: [GOLD, DIAMOND], weight: [], item_num: [10, 5] },
      ],
      Item: [
        EItemID.EXP,
        GOLD,
        DIAMOND,
        BLUECOIN,
        EItemID.SYNKARYON,
        HeroUpCoin,
        200001,
        200003,
        103001,
        103002,
        EItemID.TowerVoucher,
      ].map((id) => ({
        id,
        name: `道具${id}`,
      })),
    }).map(([name, rows]) => [name, [{ client_key: 'id' }, ...rows]]),
  ),
);

let services: Services;
let player: TestPlayer;

// The stream is created anew for each test, so the draws of one test do not shift those of the
// next, and a test gives the same result alone as in the whole suite.
beforeEach(async () => {
  const stream = new SeedRandom(1);
  const random = () => stream.random();
  services = createServer({ data: ':memory:', now: () => Date.UTC(2026, 5, 1, 12), developer: true, random });
  player = await new TestPlayer(services).enter();
});

const give = (...items: [id: number, num: number][]) =>
  player.post('bag/dev/give', game.GiveItem.create({ items: items.map(([id, num]) => ({ id, num })) }));
const enter = (stage: number) =>
  player.post('stage/enter', game.EnterStage.create({ targetStage: stage, targetLvl: 1 }));
/**
 * Sends only what the client claims about a run. The server decides what to believe, which is why
 * tests can pass absurd numbers here.
 */
const finish = (result: Partial<game.FightResult>) => player.post('fight/result', game.FightResult.create(result));
const openChest = (stage: number, floor: number) =>
  player.post('stage/open/box', game.EnterStage.create({ targetStage: stage, targetLvl: floor }));
/**
 * Type 1 pays with diamonds and type 2 stands for a watched ad, each with its own daily limit.
 */
const recover = (reType: number) => player.post('stamina/recover', game.StaminaRecover.create({ reType }));

describe('stamina', () => {
  it('is spent by runs, regenerates with time and stops at its maximum', async () => {
    // Puts the tutorial behind the player. Without this step the sixth run would not be refused,
    // as the test about new players below shows with eight runs.
    await player.post('guide', game.GuideRecord.create({ clientStep: 100000 }));
    for (let run = 0; run < 5; run++) expect((await enter(1)).data).toBeDefined();
    expect(await enter(1)).toMatchObject({ code: 1, msg: expect.stringContaining('不足') });
    // Five runs have used up all 50 points, so a run costs 10. One point returns every 360
    // seconds, which makes 50 * 360 seconds until full.
    expect(player.state.stamina).toMatchObject({ stamina: 0, nextFullAt: services.world.now() + 50 * 360 });
    // After 719 seconds one interval is complete and 359 seconds of the next have passed. Reading
    // the state must keep that remainder, because one more second has to complete the second
    // point.
    services.world.moveClock(719);
    expect((await player.get('stamina')).data?.stamina?.stamina).toBe(1);
    services.world.moveClock(1);
    expect((await player.get('stamina')).data?.stamina?.stamina).toBe(2);
    // Ten hours would bring 100 points, but regeneration stops at 50.
    services.world.moveClock(HOUR * 10);
    expect((await player.get('stamina')).data?.stamina?.stamina).toBe(50);
  });

  it('can be bought above the maximum, a limited number of times per day, for diamonds or ads', async () => {
    expect((await recover(1)).data).toBeUndefined();
    await give([DIAMOND, 1000]);
    for (let buy = 0; buy < 5; buy++) await recover(1);
    for (let ad = 0; ad < 3; ad++) await recover(2);
    // Five purchases add 30 each and three ads 10 each, so 50 becomes 230. The purchases cost 60
    // diamonds each, which leaves 700 of 1000.
    expect(player.state.stamina).toMatchObject({ stamina: 50 + 5 * 30 + 3 * 10, dailyBuy: 5, dailyAd: 3 });
    expect(player.held(DIAMOND)).toBe(700);
    expect([(await recover(1)).data, (await recover(2)).data]).toEqual([undefined, undefined]);
    services.world.moveClock(24 * HOUR);
    // A new day resets both counters but takes nothing away: the 230 points above the maximum are
    // kept, and one purchase makes them 260.
    expect((await recover(1)).data?.stamina).toMatchObject({ stamina: 260, dailyBuy: 1, dailyAd: 0 });
  });

  it('never keeps a new player out of the first chapter', async () => {
    for (let run = 0; run < 8; run++) expect((await enter(1)).data).toBeDefined();
  });
});

describe('a chapter run', () => {
  it('pays the loot of its seeds and kills once, whatever the client claims', async () => {
    await enter(1);
    // Eight floors can hold 16 monsters at most, so neither the 1000 kills nor the listed gold may
    // be believed.
    const result = { stage: 1, lvl: 8, killNum: 1000, dropItems: [{ id: GOLD, num: 99999 }] };
    await finish(result);
    const [cones, ore] = [player.held(HeroUpCoin), player.held(BLUECOIN)];
    // Eight floors have spawned a monster each, and up to eight more by chance.
    expect(cones).toBeGreaterThanOrEqual(Math.ceil(8 * 1.4));
    // At 1.4 cones a kill, 16 kills give 22.4, rounded up to 23. With one ore and two gold a kill
    // at most, the limits below are 16 and 32.
    expect(cones).toBeLessThanOrEqual(Math.ceil(16 * 1.4));
    expect(ore).toBeLessThanOrEqual(16);
    expect(player.held(GOLD)).toBeLessThanOrEqual(32);
    expect(player.state.stageInfo).toMatchObject({ maxStage: 1, maxLvl: 8 });
    // The run was closed by the first result, so repeating the same message is refused and adds
    // nothing.
    expect(await finish(result)).toMatchObject({ code: 1, msg: expect.any(String) });
    expect(player.held(HeroUpCoin)).toBe(cones);
  });

  it('draws its loot in the same order as the client', () => {
    const row = StageDropJson.getData(1) as StageDropRow;
    const rates = { songguoRate: 50, langkuangRate: 50, goldRate: 50, shengxingRate: 5000, ptXunbaoRate: 5000 };
    // In these lists the position drawn is the number of stones: [50, 50] gives none or one, and
    // [0, 1] always gives one. An empty list takes no number from the stream, so the boss uses
    // three.
    const boss = { boss_shengxing: 5000, bossPtXunbao: [50, 50], bossJyXunbao: [0, 1], bossDsXunbao: [] };
    const drops = { ...row, ...rates, jyXunbaoRate: 5000, dsXunbaoRate: 5000, ...boss };
    // For the first monster 25, 34 and 12 are below 50 and give cones, gold and an ExploreGem3;
    // for the second, 21 and 41 give an ExploreGem3 and an ExploreGem4. The boss adds 60 cones, 20
    // ore, 30 gold, a star coin for 29 and a third ExploreGem3. Cones make 60 + 1.4, rounded up to
    // 62. One extra or missing draw would shift all later results.
    const loot = lootOf(drops, 1, { monsters: 2, boss: bossLoot(drops) });
    // The stream of seed 1 in hundredths: 25 54 34 95 76 12 90, 70 77 51 78 68 21 41, and for the boss 29 40 1.
    expect(Object.fromEntries(loot)).toEqual({
      ...{ [HeroUpCoin]: 62, [BLUECOIN]: 20, [GOLD]: 32, [EItemID.HeroStarCoin]: 1 },
      ...{ [EItemID.ExploreGem3]: 3, [EItemID.ExploreGem4]: 1 },
    });
  });

  it('drops equipment with a random main value, unidentified when it has random attributes', async () => {
    const row = StageDropJson.getData(1) as StageDropRow;
    // The first and third chances are certain and the second is zero, so exactly two pieces drop.
    // The rate row starts with the level, 10, and puts all its weight on a single quality.
    const sure = { ...row, bossEquipmentDrop: [10000, 0, 10000], bossEquipmentRate: [[10, 0, 1, 0, 0, 0]] };
    // The loot also contains coins; ids without an equipment row become empty lists and vanish in
    // the flattening.
    const pieces = lootOf(sure, 5, { monsters: 0, boss: bossLoot(sure) }).flatMap(
      ([id]) => EquipmentJson.getData(id) ?? [],
    );
    expect(pieces.map(({ level, quality, groupId }) => [level, quality, groupId])).toEqual([
      [10, 1, 0],
      [10, 1, 0],
    ]);
    const [{ id, mainValue }] = pieces as [EquipmentRow];
    // Two pieces of the same id do not stack. Each becomes an entry with its own entity id,
    // counted from 1, and its own main value within the range of the row.
    await give([id, 1], [id, 1]);
    const found = player.state.equipmentBag?.items ?? [];
    expect(found.map(({ entityId, itemId, identification }) => [entityId, itemId, identification])).toEqual([
      [1, id, 1],
      [2, id, 1],
    ]);
    for (const piece of found) {
      expect(piece.mainValue).toBeGreaterThanOrEqual(mainValue[0]);
      expect(piece.mainValue).toBeLessThanOrEqual(mainValue[1]);
    }
  });

  it('frees the caged hero, opens the next chapter and pays the first clear', async () => {
    await enter(1);
    // With no kills claimed, what the player holds afterwards comes from the boss, the cage and
    // the first clear alone.
    await finish({ stage: 1, lvl: 15, killNum: 0, bossNum: 1, getHero: true });
    // `maxLvl` counts floors of the chapter in `maxStage`, so it falls back to 0 when the next
    // chapter opens.
    expect(player.state.stageInfo).toMatchObject({ maxStage: 2, maxLvl: 0, getHeroIds: [1] });
    expect(player.state.heroList?.list).toEqual([{ heroId: 1, level: 1, star: 0 }]);
    expect(player.state.teamInfo?.list[0]).toEqual({ index: 1, heroId: 1, unlock: true, teamId: 1 });
    // Ten shards, one of which unlocked the hero; the boss's loot, and 100 gold for the first clear.
    expect([103001, HeroUpCoin, BLUECOIN, ExploreGem2, GOLD].map((id) => player.held(id))).toEqual([9, 60, 20, 2, 130]);
    // The chapter pays 250 experience. Level 1 takes 100 of it, and the remaining 150 do not reach
    // the 200 that level 2 needs.
    expect(player.state.major).toMatchObject({ lvl: 2, exp: 150 });
  });

  it.each([
    ['won when the revive has removed the cage', false, 2],
    ['not won when the hero falls again before the cage is open', true, 1],
  ])('after a revive and the death of the boss is %s', async (_, lost, maxStage) => {
    await enter(1);
    await player.post('stage/revival', game.ReqRevival.create({ reType: 2 }));
    // `getHero` is missing in both cases. After a revive the death of the boss is enough to win,
    // unless the client reports the run as lost.
    await finish({ stage: 1, lvl: 15, bossNum: 1, lost });
    expect(player.state.stageInfo?.maxStage).toBe(maxStage);
  });

  it('is not won while the cage is closed, or before the last floor', async () => {
    await enter(1);
    // The last floor is reached and the boss is dead, but without a revive the hero has to be
    // freed too. The floor still counts as reached.
    await finish({ stage: 1, lvl: 15, bossNum: 1 });
    expect(player.state.stageInfo).toMatchObject({ maxStage: 1, maxLvl: 15 });
    await enter(1);
    // The reverse case: the hero is freed and kept, but floor 14 of 15 does not complete the
    // chapter.
    await finish({ stage: 1, lvl: 14, bossNum: 1, getHero: true });
    expect(player.state.stageInfo).toMatchObject({ maxStage: 1, getHeroIds: [1] });
  });

  it('can be revived once and its loot doubled once', async () => {
    await give([DIAMOND, 120]);
    const revive = () => player.post('stage/revival', game.ReqRevival.create({ reType: 1 }));
    // There is no run to revive yet, so this must be refused without taking diamonds. Of the 120,
    // only the one accepted revive takes 50.
    expect((await revive()).data).toBeUndefined();
    await enter(1);
    await revive();
    expect((await revive()).data).toBeUndefined();
    expect(player.held(DIAMOND)).toBe(70);
    await finish({ stage: 1, lvl: 15, killNum: 0, bossNum: 1, getHero: true });
    await player.get('stage/ad/double');
    expect((await player.get('stage/ad/double')).data).toBeUndefined();
    // Doubling raises the cones from 60 to 120 and the ore from 20 to 40. Gold stays at the 130 of
    // a single clear.
    expect([HeroUpCoin, BLUECOIN, GOLD].map((id) => player.held(id))).toEqual([120, 40, 130]);
    expect(player.state.stamina?.adClaimAll).toBe(1);
  });

  it('opens each chest once and then offers those of the next chapter', async () => {
    await enter(1);
    await finish({ stage: 1, lvl: 10 });
    // Only floor 10 has been reached, so the chest of floor 20 is still closed.
    expect((await openChest(1, 20)).data).toBeUndefined();
    await openChest(1, 10);
    expect((await openChest(1, 10)).data).toBeUndefined();
    expect(player.state.stageInfo).toMatchObject({ boxStage: 1, unboxStage: [1, 0] });
    await enter(1);
    await finish({ stage: 1, lvl: 15, bossNum: 1, getHero: true });
    // Chapter 1 has just 15 floors, so no run reaches floor 20. Winning the chapter is what opens
    // this chest.
    await openChest(1, 20);
    // Opening the second chest moves the offer to chapter 2 and clears both marks.
    expect(player.state.stageInfo).toMatchObject({ boxStage: 2, unboxStage: [0, 0] });
    const { data } = await player.get('merit-box');
    // The two chests gave 6 merit each. The first merit box takes 10 of the 12, and the 2 left are
    // too few for the second box.
    expect(data?.stageMeritBox).toEqual({ merit: 2, boxId: 2, claimed: false });
    expect((await player.get('merit-box')).data).toBeUndefined();
  });

  it('keeps the chests of an unreached chapter closed', async () => {
    await player.post('stage/sweep/gm', game.Sweep.create({ stage: 1 }));
    await openChest(1, 10);
    await openChest(1, 20);
    await player.post('stage/enter', game.EnterStage.create({ targetStage: 2, targetLvl: 1 }));
    await finish({ stage: 2, lvl: 20 }); // lost to the boss
    await openChest(2, 10);
    await openChest(2, 20);
    expect(player.state.stageInfo).toMatchObject({ maxStage: 2, maxLvl: 20, boxStage: 3 });
    // The player has reached floor 20, but in chapter 2. Comparing floors without the chapter
    // would open this chest as well.
    expect((await openChest(3, 10)).data).toBeUndefined();
  });
});

describe('the other battle modes', () => {
  // Sweeps the chapters one after another, starting at the one the player has reached, because
  // some modes stay locked until a later chapter.
  const reach = async (stage: number) => {
    for (let next = player.state.stageInfo?.maxStage ?? 1; next < stage; next++) {
      await player.post('stage/sweep/gm', game.Sweep.create({ stage: next, times: 1 }));
    }
  };

  it('tower: costs a voucher per attempt, with a chest on every tenth floor', async () => {
    const climb = (stageId: number) => player.post('endless-tower/enter', game.ReqTower.create({ stageId, boxId: 1 }));
    const settle = (msg: number) => player.post('endless-tower/settle', game.ReqTowerSettle.create({ msg }));
    // A result without an attempt is refused.
    expect((await settle(1)).data).toBeUndefined();
    await climb(1);
    // Only the result 1 is a win. This attempt leaves the player on floor 1, but its voucher is
    // spent.
    await settle(4);
    expect(player.state.endlessTower).toMatchObject({ lvl: 1, voucher: 5 });
    // The 5 vouchers left and these 10 make 15. The nine climbs below use one each, so 6 remain.
    await give([EItemID.TowerVoucher, 10]);
    for (let floor = 1; floor < 10; floor++) {
      await climb(floor);
      await settle(1);
    }
    expect((await settle(1)).msg).toBe('本次战斗已结算');
    // Floor 10 holds a chest instead of a fight. Opening it leads on to floor 11, and costs no
    // voucher.
    expect((await climb(10)).data).toBeUndefined();
    const before = player.held(GOLD);
    await player.get('endless-tower/box');
    expect(player.state.endlessTower).toMatchObject({ lvl: 11, voucher: 6 });
    expect(player.held(GOLD)).toBeGreaterThan(before);
    expect((await player.get('endless-tower/box')).data).toBeUndefined();
  });

  it('daily clear: twice a day, with gold by kills and stars by turns', async () => {
    const clear = (stage: number) => player.post('clear/enter', game.EnterStage.create({ targetStage: stage }));
    const finish = (killNum: number, rounds: number) =>
      player.post('clear/result', game.ClearResult.create({ stage: 1, killNum, rounds }));
    const sweep = () => player.post('clear/sweep', game.Sweep.create({ stage: 1 }));
    // The mode is locked at first and opens once chapter 3 has been reached.
    expect((await clear(1)).data).toBeUndefined();
    await reach(3);
    const { enemy_num = 0, drop_gold = 0 } = DailyClearStageJson.getData(1) ?? {};
    const before = player.held(GOLD);
    const more = () => player.get('clear/ad/bonus');
    // The bonus needs a run in progress, and each run grants it once.
    expect((await more()).data).toBeUndefined();
    await clear(1);
    expect([(await more()).data !== undefined, (await more()).data]).toEqual([true, undefined]);
    await finish(enemy_num, 3);
    expect(player.held(GOLD)).toBe(before + drop_gold);
    // Three rounds earn two stars, and two rounds earn three in the second run below.
    expect(player.state.clearChallenge).toMatchObject({ maxStage: 1, star: 2, challenge: 1 });
    expect([(await finish(enemy_num, 1)).data, (await sweep()).data]).toEqual([undefined, undefined]);
    await clear(1);
    await finish(enemy_num, 2);
    expect(player.state.clearChallenge?.star).toBe(3);
    // Both attempts of the day are used, and sweeps draw on the same number. The next day a sweep
    // succeeds and counts as the first attempt.
    expect((await sweep()).msg).toContain('次数');
    services.world.moveClock(24 * HOUR);
    expect((await sweep()).data?.clearChallenge?.challenge).toBe(1);
  });

  it('daily challenge: new every day, with compatible terms and chests by floor', async () => {
    const { todayStage, termOfDiff = [] } = player.state.dailyChallenge ?? {};
    const terms = termOfDiff.flatMap(({ termId }) => termId.map((id) => DailyChallengeTermJson.getData(id)));
    expect(terms).toHaveLength(5);
    // Compares each term with all five, so two terms that exclude each other would be found in
    // whichever row the exclusion is written.
    for (const term of terms) expect(terms.some((other) => term?.incompatible.includes(other?.id ?? 0))).toBe(false);
    const start = () => player.post('daily-c', game.EnterStage.create({ targetStage: todayStage, targetLvl: 1 }));
    const finish = (result: Partial<game.FightResult>) =>
      player.post('daily-c/result', game.FightResult.create({ stage: todayStage, ...result }));
    const chest = (rewardIdx: number) =>
      player.post('daily-c/open-box', game.DailyChallengeReward.create({ rewardIdx }));
    const choose = (diff: number) => player.post('daily-c/difficulty', game.DailyChallengeDiff.create({ diff }));

    // A run cannot start before a difficulty has been chosen, and once it has started the
    // difficulty is fixed for the day.
    expect((await start()).data).toBeUndefined();
    await choose(2);
    await start();
    expect((await choose(1)).data).toBeUndefined();
    await finish({ lvl: 20, killNum: 30, seniorNum: 1, seniorDropIndex: 12 });
    // The run is already settled, so floor 30 must not count. That is why the third chest below
    // stays closed.
    expect((await finish({ lvl: 30, bossNum: 1 })).data).toBeUndefined();
    for (const index of [0, 1, 2]) await chest(index);
    expect(player.state.dailyChallenge).toMatchObject({ todayLvl: 20, unboxMark: [1, 1, 0], challenge: 1 });
    expect((await chest(0)).data).toBeUndefined();
    // One run costs 20 of the 50 points; the refused start has cost nothing.
    expect(player.state.stamina?.stamina).toBe(30);

    await start();
    services.world.moveClock(24 * HOUR);
    // A run that crosses midnight pays its loot, but does not count for the new day's chests.
    const cones = player.held(HeroUpCoin);
    await finish({ lvl: 30, killNum: 30, bossNum: 1 });
    expect(player.held(HeroUpCoin)).toBeGreaterThan(cones);
    expect(player.state.dailyChallenge).toMatchObject({ todayLvl: 0, difficulty: 0, unboxMark: [0, 0, 0] });
  });
});

describe('the player', () => {
  it('gains several levels at once, is rewarded for each, and stops at the last', async () => {
    await give([EItemID.EXP, 350]);
    // Of 350 experience, level 1 takes 100 and level 2 takes 200, which leaves 50. Both steps
    // happen within one gift, and each pays the reward of the level that was left.
    expect(player.state.major).toMatchObject({ lvl: 3, exp: 50 });
    expect(player.held(DIAMOND)).toBe(1 + 2);
    await give([EItemID.EXP, 10_000]);
    // Level 4 is the last row of the table, so the surplus raises the level no further.
    expect(player.state.major?.lvl).toBe(4);
  });

  it('needs a unique name without markup characters', async () => {
    const other = await new TestPlayer(services, 'other').enter();
    const rename = (who: TestPlayer, name: string) => who.post('rename/rename', game.ReqName.create({ name }));
    for (const name of ['', '八个字的名字太长', 'a_b', '<b>', 'a b', '勇者2']) {
      // The name is passed as the message of the assertion, so a failure tells which one was
      // accepted.
      expect((await rename(player, name)).data, name).toBeUndefined();
    }
    // This character is invisible although Unicode classes it as a letter. The name must therefore
    // be treated like an empty one, with the same message.
    expect((await rename(player, '\u3164')).msg).toBe((await rename(player, '')).msg);
    expect((await rename(player, '小明')).data?.respName).toEqual({ name: '小明', reNum: 1 });
    expect((await rename(other, '小明')).data).toBeUndefined();
    // The first change was free, and later ones cost 300 diamonds.
    expect((await rename(player, '小红')).msg).toContain('不足');
    await give([DIAMOND, 300]);
    await rename(player, '小红');
    expect(player.held(DIAMOND)).toBe(0);
    // Changing a name releases the old one, so another player can take it now.
    expect((await rename(other, '小明')).data).toBeDefined();
  });
});

describe('heroes', () => {
  const levelUp = (heroId: number) => player.post('hero/lvl/up', game.ReqHeroLevelUp.create({ heroId }));
  // Option 2 seats a hero and option 3 empties a seat.
  const change = (opt: number, index: number, heroId: number) =>
    player.post('team/change', game.ReqPosChange.create({ opt, index, heroId, teamId: 1 }));
  const seats = () => player.state.teamInfo?.list.map(({ heroId }) => heroId).slice(0, 3);

  it('are unlocked by their first shard and upgraded for shards and coins', async () => {
    // One of the six shards unlocks the hero. The other five and the 100 coins are the exact price
    // of level 2, so a second upgrade must fail.
    await give([103001, 6], [HeroUpCoin, 100]);
    const power = player.state.combat ?? 0;
    await levelUp(1);
    expect(player.state.heroList?.list).toEqual([{ heroId: 1, level: 2, star: 0 }]);
    expect([player.held(103001), player.held(HeroUpCoin)]).toEqual([0, 0]);
    expect(player.state.combat).toBeGreaterThan(power);
    expect((await levelUp(1)).data).toBeUndefined();
    expect((await levelUp(99)).data).toBeUndefined();
  });

  it('occupy one unlocked team slot each', async () => {
    await give([103001, 1], [103002, 1]);
    expect(seats()).toEqual([1, 2, 0]);
    // Hero 1 moves to the second seat: hero 2 loses it, and the first seat stays empty, because
    // the two do not swap.
    await change(2, 2, 1);
    expect(seats()).toEqual([0, 1, 0]);
    // The third seat is still locked, and in the next line hero 5 is not owned.
    expect((await change(2, 3, 2)).data).toBeUndefined();
    expect((await change(2, 1, 5)).data).toBeUndefined();
    await change(3, 2, 0);
    expect(seats()).toEqual([0, 0, 0]);
    const line = (...heroes: number[]) => heroes.map((heroId, place) => ({ teamId: 1, heroId, index: place + 1 }));
    await player.post('team/auto', game.ReqTeamAuto.create({ siteList: line(2, 1) }));
    expect(seats()).toEqual([2, 1, 0]);
    // A line-up that names the same hero twice is refused as a whole.
    expect((await player.post('team/auto', game.ReqTeamAuto.create({ siteList: line(2, 2) }))).data).toBeUndefined();
  });
});

describe('the camp', () => {
  const recruit = (time = 1) => player.post('hero/recruit', game.ReqRecruit.create({ poolId: 1, time }));
  const gacha = (request: Partial<game.ReqGacha> = {}) => player.post('hero/gacha', game.ReqGacha.create(request));
  const learn = (t: number) => player.post('train/upgrade', game.ReqTrainUp.create({ t }));

  it('offers three heroes, and the first recruit can be raised to level 5 at once', async () => {
    // This is the exact price of three recruits, so both currencies must end at 0.
    await give([GOLD, 100], [DIAMOND, 73 + 219]);
    await gacha();
    const offer = player.state.respGacha;
    expect(new Set(offer?.heroPoolIdList).size).toBe(3);
    await recruit();
    expect(player.state.teamInfo?.list[0]?.heroId).toBe(2);
    // The shards and coins of the first recruit pay for exactly four upgrades, with nothing left
    // over.
    for (let step = 0; step < 4; step++) await player.post('hero/lvl/up', game.ReqHeroLevelUp.create({ heroId: 2 }));
    expect(player.state.heroList?.list).toEqual([{ heroId: 2, level: 5, star: 0 }]);
    expect([player.held(103002), player.held(HeroUpCoin)]).toEqual([0, 0]);

    // Only two heroes of the offer are left, so three at once are refused.
    expect((await recruit(3)).data).toBeUndefined();
    await recruit();
    const { data } = await recruit();
    // The third recruit empties the offer. The reply carries the finished one in `gachaTemp`, with
    // its three places taken, next to the new one in `respGacha`.
    expect(data?.gachaTemp).toMatchObject({ siteRecruit: [1, 1, 1], heroPoolIdList: offer?.heroPoolIdList });
    expect(data?.respGacha).toMatchObject({ siteRecruit: [0, 0, 0], recruitCount: 3 });
    expect([player.held(GOLD), player.held(DIAMOND)]).toEqual([0, 0]);
  });

  it('keeps the offer until its time is up, unless it is replaced for diamonds or an ad', async () => {
    await give([DIAMOND, 10]);
    await gacha();
    const first = player.state.respGacha?.refreshAt ?? 0;
    // The offer has not run out after 1501 seconds, so asking again returns it with the same
    // deadline.
    services.world.moveClock(1501);
    await gacha();
    expect(player.state.respGacha?.refreshAt).toBe(first);
    // Replacing the offer early costs one diamond. Ads do it three times, and the fourth is
    // refused.
    await gacha({ gacha: true });
    expect(player.held(DIAMOND)).toBe(9);
    for (let ad = 0; ad < 3; ad++) await gacha({ gacha: true, isAdRefresh: true });
    expect((await gacha({ gacha: true, isAdRefresh: true })).data).toBeUndefined();
    services.world.moveClock(1800);
    await gacha();
    // A deadline is counted from the moment an offer is drawn. The last one is drawn 1501 + 1800
    // seconds after the first, so its deadline is later by the same amount.
    expect(player.state.respGacha?.refreshAt).toBe(first + 1501 + 1800);
  });

  it('guarantees a quality after a number of recruits', async () => {
    await give([GOLD, 1e6], [DIAMOND, 1e6]);
    await gacha();
    // The loops watch the state instead of counting recruits, and would not end if a recruit were
    // refused.
    while ((player.state.respGacha?.stageCount ?? 0) < 10) await recruit();
    await gacha({ gacha: true });
    expect(player.state.respGacha?.lockQuality).toBe(2);
    while (player.state.respGacha?.stage === 1) await recruit();
    expect(player.state.respGacha).toMatchObject({ stage: 2, stageCount: 0 });
  });

  it('teaches talents in order, for ore or cores, up to the level of the player', async () => {
    await give([BLUECOIN, 1000], [EItemID.SYNKARYON, 5]);
    const power = player.state.combat ?? 0;
    for (let talent = 0; talent < 3; talent++) await learn(1);
    // There is ore left for a fourth lesson, as the 850 below show. The refusal names the player
    // level that is needed.
    expect((await learn(1)).msg).toContain('2级');
    await learn(2);
    expect(player.state.trainingInfo).toEqual({ normal: 3, special: 1 });
    expect([player.held(BLUECOIN), player.held(EItemID.SYNKARYON)]).toEqual([850, 4]);
    // Twice 10 attack, 100 hit points, and a third team slot.
    expect(player.state.combat).toBe(power + 2 * 50 + 100 + 1000);
    expect(player.state.teamInfo?.list[2]?.unlock).toBe(true);
  });
});

describe('items', () => {
  const open = (boxId: number, randCount: number, selectMap: Record<string, number> = {}) =>
    player.post('box', game.BoxOpenCnd.create({ boxId, randCount, selectMap }));

  it('come out of boxes by weight or by choice, and a used-up box is sent with count 0', async () => {
    await give([200001, 3], [200003, 4]);
    await open(200001, 3);
    // The weights [1, 0] rule out diamonds, so three boxes give 3 * 10 gold.
    expect([player.held(GOLD), player.held(200001)]).toEqual([30, 0]);
    expect(player.state.bagAll?.bagMap[0]?.items).toContainEqual({ id: 200001, num: 0 });
    // The first choice covers one box instead of four, the second adds up to four with a negative
    // count, and the third names a position that the box does not have. None of them may use up a
    // box.
    const wrong: Record<string, number>[] = [{ 0: 1 }, { 0: 5, 1: -1 }, { 7: 4 }];
    for (const choice of wrong) expect((await open(200003, 4, choice)).data).toBeUndefined();
    await open(200003, 4, { 0: 1, 1: 3 });
    // One box adds 10 gold to the 30 held, and three give 5 diamonds each.
    expect([player.held(GOLD), player.held(DIAMOND)]).toEqual([40, 15]);
    expect((await open(200003, 1, { 0: 1 })).data).toBeUndefined();
  });

  it('are given once per gift code', async () => {
    const redeem = (code: string) => player.post('gift-code', game.ReqGiftCode.create({ codeList: [code] }));
    await redeem('VOLLEY666');
    expect(player.held(DIAMOND)).toBe(100);
    expect([(await redeem('VOLLEY666')).data, (await redeem('nothing')).data]).toEqual([undefined, undefined]);
  });

  it('accumulate while the player is away, for up to eight hours, and come from sweeps', async () => {
    expect((await player.post('afk', game.AfkResult.create())).data).toBeUndefined();
    services.world.moveClock(HOUR);
    const { data } = await player.get('afk');
    // A GET only shows what has gathered, and a POST collects it. The chapter's 308 cones stand
    // for ten hours, so one hour gives 30.8, rounded down.
    expect(data?.afkResult?.rewardItems).toContainEqual({ id: HeroUpCoin, num: 30 });
    services.world.moveClock(20 * HOUR);
    await player.post('afk', game.AfkResult.create());
    // Of the 21 hours away, eight count: 308 * 0.8 is 246.4, rounded down to 246, and 100 * 0.8 is
    // 80 ore.
    expect([HeroUpCoin, BLUECOIN].map((id) => player.held(id))).toEqual([246, 80]);
    for (let sweep = 0; sweep < 3; sweep++) await player.post('afk/sweep', game.AfkResult.create());
    expect((await player.post('afk/sweep', game.AfkResult.create())).data).toBeUndefined();
    // Three sweeps a day pay the full 100 ore each and cost 10 stamina each.
    expect(player.held(BLUECOIN)).toBe(80 + 3 * 100);
    expect(player.state.stamina?.stamina).toBe(20);
  });
});

it("stores the tutorial's step and flags independently", async () => {
  await player.post('guide', game.GuideRecord.create({ clientStep: 3001, step: 1, subStep: 1 }));
  // Sends the flags without a step. A field missing from a request must leave the stored value
  // alone, so step 3001 survives.
  await player.post('guide', game.GuideRecord.create({ clientJson: '{"guideBeast":1}' }));
  expect((await player.post('guide', game.GuideRecord.create({ clientJson: 'no json' }))).data).toBeUndefined();
  await player.post('new-player/max', game.ReqNewPlayerMax.create({ maxStep: 300 }));
  // The highest step never falls, so 200 after 300 changes nothing.
  await player.post('new-player/max', game.ReqNewPlayerMax.create({ maxStep: 200 }));
  // Entering again checks what the server has stored, not what the earlier replies left in the
  // client's state.
  await player.enter();
  expect(player.state.guideRecord).toEqual({ clientStep: 3001, clientJson: '{"guideBeast":1}', newPlayerMaxStep: 300 });
});
