/*
 * Plays whole runs through the server's routes, as a client would, and checks what they pay and
 * unlock. Each test gets a new in-memory server and player, enters a mode, reports a result of its
 * own choosing, and compares item counts or player state afterwards. Some results claim more than
 * they should earn, to show that the server decides the loot. An answer without data counts as a
 * refusal.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { game } from '#proto';
import { EItemID } from '#shell/data/ItemConst';
import { SeedRandom } from '#shell/data/SeedRandom';
import { DailyStageDropJson } from '#shell/tables/DailyStageDropJson';
import { type DropRow, StageDropJson, type StageDropRow } from '#shell/tables/StageDropJson';
import { StageJson, type StageRow } from '#shell/tables/StageJson';
import { createServer } from '../createServer.ts';
import { TestPlayer } from '../TestPlayer.testing.ts';

const { BLUECOIN, GOLD, HeroUpCoin } = EItemID;

let player: TestPlayer;

beforeEach(async () => {
  // The seeded stream and the fixed time make the drops the same on every execution.
  const stream = new SeedRandom(1);
  const random = () => stream.random();
  const services = createServer({ data: ':memory:', now: () => Date.UTC(2026, 5, 1, 12), developer: true, random });
  player = await new TestPlayer(services).enter();
});

afterEach(() => vi.restoreAllMocks());

const enter = () => player.post('stage/enter', game.EnterStage.create({ targetStage: 1 }));
const finish = (result: Partial<game.FightResult>) =>
  player.post('fight/result', game.FightResult.create({ stage: 1, ...result }));
/**
 * The order matters: callers unpack by position, and `slice(1)` drops the gold to leave ore and
 * pine cones.
 */
const coins = (): number[] => [GOLD, BLUECOIN, HeroUpCoin].map((item) => player.held(item));

it('pays a first-chapter run that was entered without stamina only if it clears the chapter', async () => {
  // Five entries use up the stamina, so the run after them is entered without any.
  for (let run = 0; run < 5; run++) await enter();
  const before = [coins(), player.state.major];
  await enter();
  await finish({ lvl: 15, killNum: 100, bossNum: 1 }); // the cage is still closed
  expect([coins(), player.state.major]).toEqual(before);
  expect((await player.get('stage/ad/double')).data).toBeUndefined();

  await enter();
  // Only `getHero` differs from the unpaid result above, so it alone makes this run a clear that
  // pays and opens chapter 2.
  await finish({ lvl: 15, killNum: 100, bossNum: 1, getHero: true });
  expect([player.state.stageInfo?.maxStage, player.held(HeroUpCoin) > 0]).toEqual([2, true]);
  expect((await enter()).data).toBeUndefined();
});

it("pays a chapter's senior boss its fixed loot and nothing of the boss's", async () => {
  const stage = { ...(StageJson.getData(1) as StageRow), senior_id: 51, levelNum: 20 };
  const drops = StageDropJson.getData(1) as StageDropRow;
  // The mock returns this row for any id, while the expected loot comes from another table and
  // stays real.
  vi.spyOn(StageJson, 'getData').mockReturnValue(stage);
  await enter();
  await finish({ lvl: 15, seniorNum: 1, seniorDropIndex: 1 });
  // Compares totals, not gains, so the new player must own no ore or cones before the run.
  expect(coins().slice(1)).toEqual([drops.senior_lankuang, drops.senior_songguo]);
});

it.each([
  ['stage/enter', 'fight/result', 15, StageDropJson],
  ['daily-c', 'daily-c/result', 30, DailyStageDropJson],
])('pays the loot of a boss that has split once, and only on its floor: %s', async (entry, result, floor, drops) => {
  await player.post('daily-c/difficulty', game.DailyChallengeDiff.create({ diff: 1 }));
  const run = async (lvl: number): Promise<number[]> => {
    const before = coins();
    await player.post(entry, game.EnterStage.create({ targetStage: 1 }));
    // `bossDrop` claims 99, yet the boss's loot is expected exactly once.
    await player.post(result, game.FightResult.create({ stage: 1, lvl, bossDrop: 99, lost: true }));
    return coins()
      .map((count, i) => count - (before[i] ?? 0))
      .slice(1);
  };
  const { boss_lankuang, boss_songguo } = drops.getData(1) as DropRow;
  expect([await run(floor - 1), await run(floor)]).toEqual([
    [0, 0],
    [boss_lankuang, boss_songguo],
  ]);
  // Both runs were lost, so even reaching the boss's floor must not open the next chapter.
  expect(player.state.stageInfo?.maxStage).toBe(1);
});

it('sweeps a daily challenge that was cleared today, and doubles its ore and pine cones once', async () => {
  const sweep = () => player.post('daily-c/sweep', game.Req.create());
  await player.post('daily-c/difficulty', game.DailyChallengeDiff.create({ diff: 1 }));
  await player.post('daily-c', game.EnterStage.create({ targetStage: 1 }));
  expect((await sweep()).data).toBeUndefined();
  await player.post('daily-c/result', game.FightResult.create({ stage: 1, lvl: 30 }));
  // Counted after the clear, so that later differences hold the sweep's gain alone.
  const [, ore = 0, cones = 0] = coins();
  await sweep();
  const [gold = 0, sweptOre = 0, sweptCones = 0] = coins();
  expect(sweptCones - cones).toBeGreaterThan(DailyStageDropJson.getData(1)?.boss_songguo ?? 0);
  expect((await sweep()).msg).toContain('次数');

  await player.get('daily-c/ad-reward');
  // With 100 ore before the sweep and 150 after it, doubling pays the 50 again: 2 * 150 - 100 =
  // 200. Gold is not doubled.
  expect(coins()).toEqual([gold, 2 * sweptOre - ore, 2 * sweptCones - cones]);
  expect((await player.get('daily-c/ad-reward')).data).toBeUndefined();
});
