/*
 * Runs a challenge that is redrawn at each new day and played in a fixed order: choose a
 * difficulty, open a run, report its result. Opening a run pays for the attempt and draws two
 * seeds, and the result is settled from the copy of them that the run keeps. A sweep pays the same
 * price but settles at once, as a full clear. Both raise `todayLvl`, the highest floor reached
 * today, which unlocks the sweep and the chests.
 */
import type { game } from '#proto';
import { EGame_StageType } from '#shell/data/GameConsts';
import { EItemID } from '#shell/data/ItemConst';
import { SENIOR_FLOOR } from '#shell/rules/floors';
import { bossLoot, seniorLoot } from '#shell/rules/loot';
import { dailyChallengeRules } from '#shell/rules/modes';
import { DailyChallengeEnemyJson } from '#shell/tables/DailyChallengeEnemyJson';
import { DailyChallengeLevelJson } from '#shell/tables/DailyChallengeLevelJson';
import { DailyChallengeTermJson, type DailyChallengeTermRow } from '#shell/tables/DailyChallengeTermJson';
import { DailyStageDropJson } from '#shell/tables/DailyStageDropJson';
import { DailyStageJson, type DailyStageRow } from '#shell/tables/DailyStageJson';
import type { ItemCount } from '#shell/tables/ItemCount';
import { ETaskCount } from '#shell/tables/OftenTaskJson';
import type { Feature } from '../Feature.ts';
import { type Player, section } from '../Player.ts';
import { must } from '../Refusal.ts';
import { nextMidnight } from '../World.ts';
import { count } from './counts.ts';
import { give, take } from './items.ts';
import { hasBossDropped, lootOf, monstersBorn } from './loot.ts';
import { adDoubling, closeRun, doublingOf, drawSeed, NO_SEEDS, openRun, revival } from './runs.ts';
import { newestStage } from './stage.ts';

/**
 * The quotient is rounded up, so newest stages 1 to 5 give challenge stage 1 and stage 6 gives 2.
 * The last row of the table is the cap.
 */
const CHAPTERS_A_STAGE = 5;
/** The types of the terms that each difficulty adds: 1 helps, 2 hinders. The screen has room for five terms. */
const TERMS = [[1, 2], [2], [1, 2]];

interface Seeds {
  dropSeed: number;
  monsterSeed: number;
}

/** A run keeps its own stage and seeds, because it may end after midnight, when the day's challenge has changed. */
interface Run extends Seeds {
  stage: number;
  revived: boolean;
}

/**
 * `run` and `doubling` are kept apart from `newChallenge`, whose result overwrites the rest at
 * each new day. A run that is open at midnight therefore survives and can still be settled.
 */
const own = section('dailyChallenge', (player) => ({
  ...newChallenge(player),
  run: null as Run | null,
  /** Loot of the last run or sweep that can still be doubled. */
  doubling: [] as ItemCount[],
}));

function newChallenge(player: Player) {
  const { world } = player;
  return {
    todayStage: Math.min(Math.ceil(newestStage(player) / CHAPTERS_A_STAGE), DailyStageJson.jsonData.length),
    todayLvl: 0,
    ...NO_SEEDS,
    monsterOut: world.draw(1, DailyChallengeEnemyJson.jsonData.length),
    difficulty: 0,
    termOfDiff: drawTerms(player),
    unboxMark: [0, 0, 0],
    challenge: 0,
  };
}

/** Draws the terms of each difficulty, without duplicates and without incompatible pairs. */
function drawTerms({ world }: Player): { termId: number[] }[] {
  const drawn: DailyChallengeTermRow[] = [];
  // Incompatibility is checked in both directions, because either row may be the one that lists
  // the other.
  const fits = (row: DailyChallengeTermRow) =>
    !drawn.some((other) => other === row || other.incompatible.includes(row.id) || row.incompatible.includes(other.id));
  // `drawn` is shared by all difficulties, so a term of a later one also has to fit those of the
  // earlier ones.
  return TERMS.map((types) => {
    const terms = types.flatMap((type) => {
      const free = DailyChallengeTermJson.jsonData.filter((row) => row.type === type && fits(row));
      // If no row fits, `free` is empty, the lookup gives undefined and the difficulty gets one
      // term fewer.
      const term = free[world.draw(0, free.length - 1)];
      if (term) drawn.push(term);
      return term?.id ?? [];
    });
    return { termId: terms };
  });
}

function clientState(player: Player) {
  const { run, doubling, ...state } = own(player);
  return { dailyChallenge: { ...state, endTime: nextMidnight(player.today) } };
}

/** Spends an attempt and the stamina, and draws the seeds of the run. */
function pay(player: Player): void {
  const state = own(player);
  must(state.challenge < dailyChallengeRules.triesADay(), '今日次数已用完');
  take(player, EItemID.STAMINA, dailyChallengeRules.staminaCost());
  state.challenge++;
  count(player, ETaskCount.dailyChallenge);
  state.dropSeed = drawSeed(player);
  state.monsterSeed = drawSeed(player);
}

/**
 * Turns a reported result into rewards. The reported floor and kills are limited by what the stage
 * and the monster seed allow; a sweep relies on this too, as it reports far more kills than there
 * are monsters.
 */
function settle(player: Player, stage: DailyStageRow, seeds: Seeds, result: Partial<game.FightResult>): void {
  const state = own(player);
  const drops = DailyStageDropJson.getData(stage.id);
  if (!drops) return;
  const { killNum = 0, seniorDropIndex = 0 } = result;
  // A missing or too low floor counts as 1, and one beyond the stage counts as its last.
  const floor = Math.min(Math.max(1, result.lvl ?? 1), stage.levelNum);
  const seniorFell = result.seniorNum === 1 && floor >= SENIOR_FLOOR;
  const born = monstersBorn(seeds.monsterSeed, floorsBefore(stage, floor));
  count(player, ETaskCount.kills, Math.min(killNum, born));
  // With 41 kills including the senior boss, 40 monsters are left to drop loot. The boss's loot
  // also requires the last floor.
  const loot = lootOf(drops, seeds.dropSeed, {
    // The client's kill count includes the senior boss.
    monsters: Math.min(Math.max(0, killNum - (seniorFell ? 1 : 0)), born),
    boss: hasBossDropped(result) && floor === stage.levelNum ? bossLoot(drops) : null,
    senior: seniorFell ? { loot: seniorLoot(drops), after: Math.max(0, seniorDropIndex - 1) } : null,
  });
  give(player, [...loot, [EItemID.EXP, drops.total_exp]]);
  // The experience is not part of `loot`, so it can't be doubled.
  state.doubling = doublingOf(loot);
  // The seeds differ if the run began before midnight, since the new day has replaced those in the
  // state. Such a run pays its loot but doesn't advance today's floor.
  if (seeds.monsterSeed === state.monsterSeed) state.todayLvl = Math.max(state.todayLvl, floor);
}

/**
 * Returns the spawns of floors 1 to `last`, leaving out the stage's final floor: of 30 floors,
 * `last` 12 gives 12 lists and `last` 30 gives 29. The senior boss's floor keeps an empty list, so
 * that the positions still match the floors.
 */
function floorsBefore({ id, levelNum }: DailyStageRow, last: number): number[][] {
  const ranges = DailyChallengeLevelJson.getDatasByStage(id) ?? [];
  return Array.from({ length: Math.min(last, levelNum - 1) }, (_, index) => {
    const range = ranges.find(({ levels: [first, end] = [0, 0] }) => first <= index + 1 && index + 1 <= end);
    return index + 1 === SENIOR_FLOOR ? [] : (range?.enemyBorn ?? []);
  });
}

/** The daily challenge: a stage of thirty floors with random terms, redrawn every day. */
export const dailyChallenge: Feature = {
  state: clientState,

  newDay(player) {
    Object.assign(own(player), newChallenge(player));
  },

  routes: {
    'GET daily-c': clientState,

    'POST daily-c/difficulty'(player, { diff = 0 }) {
      must(diff >= 1 && diff <= TERMS.length, '请求无法识别');
      // The difficulty may be changed freely until the first attempt is paid for.
      must(own(player).challenge === 0, '今日难度已确定');
      own(player).difficulty = diff;
      return undefined;
    },

    'POST daily-c'(player, { targetStage }) {
      const state = own(player);
      must(targetStage === state.todayStage && state.difficulty > 0, '请先选择难度');
      pay(player);
      // Read after `pay`, which has just drawn the seeds; an earlier copy would hold the old ones.
      const { todayStage: stage, dropSeed, monsterSeed } = state;
      state.run = { stage, dropSeed, monsterSeed, revived: false };
      openRun(player, EGame_StageType.DAILY_CHALLENGE, stage);
      return undefined;
    },

    'POST daily-c/revival': revival((player) => own(player).run),

    'GET daily-c/ad-reward': adDoubling(own),

    'POST daily-c/result'(player, result) {
      const state = own(player);
      const row = DailyStageJson.getData(result.stage ?? 0);
      // The stage is compared with that of the run, not with today's, which may have changed.
      // Without an open run the comparison fails, so a result can't be settled twice.
      must(row && state.run?.stage === row.id, '本次战斗已结算');
      settle(player, row, state.run, result);
      // Must follow `settle`, which compares the run's seed with the one in the state.
      Object.assign(state, NO_SEEDS, { run: null });
      closeRun(player, EGame_StageType.DAILY_CHALLENGE);
      return undefined;
    },

    'POST daily-c/sweep'(player) {
      const row = DailyStageJson.getData(own(player).todayStage);
      must(row && own(player).todayLvl >= row.levelNum, '今日通关后可扫荡');
      pay(player);
      const all = { killNum: 1e6, bossNum: 1, seniorNum: 1, seniorDropIndex: 1 };
      settle(player, row, own(player), { lvl: row.levelNum, ...all });
      return undefined;
    },

    'POST daily-c/open-box'(player, { rewardIdx = 0 }) {
      const state = own(player);
      const row = DailyStageJson.getData(state.todayStage);
      // Before a difficulty is chosen the index is -1, which finds no chests, and the request is
      // refused below.
      const chests = [row?.box_normal, row?.box_hard, row?.box_nightmare][state.difficulty - 1];
      const floor = dailyChallengeRules.chestFloors()[rewardIdx];
      must(chests?.[rewardIdx] && floor && state.todayLvl >= floor, '尚未到达该层');
      must(!state.unboxMark[rewardIdx], '宝箱已领取');
      state.unboxMark[rewardIdx] = 1;
      give(player, chests[rewardIdx]);
      return undefined;
    },
  },
};
