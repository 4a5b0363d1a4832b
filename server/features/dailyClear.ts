/*
 * Lets a player enter a stage for an attempt and stamina, then pays gold and experience when the
 * result arrives. `maxStage` and `star` hold the highest stage reached and its best stars; three
 * stars open the next stage and allow a sweep. Entering stores the stage and a seed, and the
 * result needs both before it clears them.
 */
import { EGame_StageType } from '#shell/data/GameConsts';
import { EItemID } from '#shell/data/ItemConst';
import { dailyClearRules } from '#shell/rules/modes';
import { splitGold } from '#shell/rules/splitGold';
import { DailyClearStageJson, type DailyClearStageRow } from '#shell/tables/DailyClearStageJson';
import { ETaskCount } from '#shell/tables/OftenTaskJson';
import type { Feature } from '../Feature.ts';
import { type Player, section } from '../Player.ts';
import { must } from '../Refusal.ts';
import { nextMidnight } from '../World.ts';
import { count } from './counts.ts';
import { give, take } from './items.ts';
import { closeRun, drawSeed, openRun } from './runs.ts';
import { clearedStages } from './stage.ts';

const MOST_STARS = 3;

const own = section('dailyClear', () => ({
  challenge: 0,
  maxStage: 1,
  star: 0,
  monsterSeed: 0,
  /** Difficulty of the open run, 0 for none. */
  run: 0,
  /** The run has received its extra round of bonuses for an advertisement. */
  hasMoreBonuses: false,
}));

function clientState(player: Player) {
  const { run, hasMoreBonuses, ...state } = own(player);
  return { clearChallenge: { ...state, endTime: nextMidnight(player.today) } };
}

/** Spends an attempt and the stamina. */
function pay(player: Player, id: number): DailyClearStageRow {
  const state = own(player);
  const row = DailyClearStageJson.getData(id);
  // With `maxStage` 4, two stars leave stage 4 as the limit, and three stars open stage 5.
  const open = state.maxStage + (state.star === MOST_STARS ? 1 : 0);
  must(row && id <= open && clearedStages(player) >= row.stage, '难度未解锁');
  must(state.challenge < dailyClearRules.triesADay(), '今日次数已用完');
  take(player, EItemID.STAMINA, dailyClearRules.staminaCost());
  state.challenge++;
  count(player, ETaskCount.dailyClear);
  return row;
}

/**
 * The seed fixes how the stage's gold is split into portions, and the first `kills` of them are
 * paid. Kills beyond the number of portions add nothing.
 */
const goldOf = (row: DailyClearStageRow, seed: number, kills: number): number =>
  splitGold(row, seed)
    .slice(0, Math.max(0, kills))
    .reduce((sum, gold) => sum + gold, 0);

/**
 * Takes the first step whose limit is not exceeded, so the steps must be in ascending order of
 * rounds. Beyond the last limit there is still one star.
 */
function starsFor(rounds: number): number {
  const steps = dailyClearRules.targets();
  return steps.find(([most = 0]) => rounds <= most)?.[1] ?? 1;
}

/** The daily clear: a board to be cleared in few volleys, twice a day. */
export const dailyClear: Feature = {
  state: clientState,

  // Progress and an open run are kept; the count of attempts starts again.
  newDay(player) {
    own(player).challenge = 0;
  },

  routes: {
    'POST clear': clientState,

    'POST clear/enter'(player, { targetStage = 0 }) {
      const state = own(player);
      pay(player, targetStage);
      state.monsterSeed = drawSeed(player);
      state.run = targetStage;
      openRun(player, EGame_StageType.DAILY_CLEAR, targetStage);
      state.hasMoreBonuses = false;
      return undefined;
    },

    /** Allowed once per run, before its result. */
    'GET clear/ad/bonus'(player) {
      const state = own(player);
      must(state.run > 0 && !state.hasMoreBonuses, '本次战斗不能再多选一轮');
      state.hasMoreBonuses = true;
      return undefined;
    },

    'POST clear/result'(player, { stage = 0, killNum = 0, rounds = 0 }) {
      const state = own(player);
      const row = DailyClearStageJson.getData(stage);
      must(row && state.run === stage, '本次战斗已结算');
      // The gold depends on `monsterSeed`, so it has to be paid before the seed is reset.
      give(player, [
        [EItemID.GOLD, goldOf(row, state.monsterSeed, killNum)],
        [EItemID.EXP, row.drop_exp],
      ]);
      Object.assign(state, { run: 0, monsterSeed: 0 });
      closeRun(player, EGame_StageType.DAILY_CLEAR);
      // An incomplete clear or a lower stage has been paid by now, but leaves the progress as it
      // is.
      if (killNum < row.enemy_num || stage < state.maxStage) return undefined;
      // Repeating the highest stage keeps the better stars, while a new stage starts from its own.
      // This compares with the old `maxStage`, so it must come before the assignment.
      state.star = Math.max(stage === state.maxStage ? state.star : 0, starsFor(rounds));
      state.maxStage = stage;
      return undefined;
    },

    'POST clear/sweep'(player, { stage = 0 }) {
      const { maxStage, star } = own(player);
      // Lower stages need no check of their stars, because the next one opened only after three.
      must(stage < maxStage || (stage === maxStage && star === MOST_STARS), '三星通关后可扫荡');
      const { drop_gold, drop_exp } = pay(player, stage);
      give(player, [
        [EItemID.GOLD, drop_gold],
        [EItemID.EXP, drop_exp],
      ]);
      return undefined;
    },
  },
};
