import { game } from '#proto';
import { EGame_StageType } from '#shell/data/GameConsts';
import { EItemID } from '#shell/data/ItemConst';
import { SENIOR_FLOOR } from '#shell/rules/floors';
import { bossLoot, chapterSeniorLoot } from '#shell/rules/loot';
import { staminaRule } from '#shell/rules/stamina';
import { HeroJson } from '#shell/tables/HeroJson';
import type { ItemCount } from '#shell/tables/ItemCount';
import { LevelJson, type LevelRow } from '#shell/tables/LevelJson';
import { ETaskCount } from '#shell/tables/OftenTaskJson';
import { StageBoxJson } from '#shell/tables/StageBoxJson';
import { StageDropJson } from '#shell/tables/StageDropJson';
import { StageJson, type StageRow } from '#shell/tables/StageJson';
import type { Feature } from '../Feature.ts';
import { type Player, section } from '../Player.ts';
import { must } from '../Refusal.ts';
import { count, measure } from './counts.ts';
import { isInFirstChapter } from './guide.ts';
import { give, held, take } from './items.ts';
import { hasBossDropped, lootOf, monstersBorn } from './loot.ts';
import { adDoubling, closeRun, doublingOf, drawSeed, NO_SEEDS, openRun, revival } from './runs.ts';

interface Run {
  stage: number;
  revived: boolean;
  /** Entered without the full stamina price. */
  isFree?: boolean;
}

/** The reward for first clearing chapter 1: enough for the first recruit and the first special talent. */
const FIRST_CLEAR: ItemCount[] = [
  [EItemID.GOLD, 100],
  [EItemID.SYNKARYON, 1],
];

const runCost = () => staminaRule('runCost');

const own = section('stage', () => ({
  maxStage: 1,
  maxLvl: 0,
  /** The last chapter is cleared, which `maxStage` cannot express. */
  isThrough: false,
  ...NO_SEEDS,
  boxStage: 1,
  unboxStage: [0, 0],
  getHeroIds: [] as number[],
  run: null as Run | null,
  /** Loot of the last run that can still be doubled. */
  doubling: [] as ItemCount[],
}));

export const newestStage = (player: Player): number => own(player).maxStage;
/** The number of cleared chapters. */
export const clearedStages = (player: Player): number => own(player).maxStage - 1 + Number(own(player).isThrough);
export const newestFloor = (player: Player): number => own(player).maxLvl;

measure(ETaskCount.chapter, clearedStages);

/** Pays a run's loot and records its progress. The client's claims are capped by what the tables allow. */
function settle(player: Player, stage: StageRow, result: game.FightResult): void {
  const state = own(player);
  const drops = StageDropJson.getData(stage.id);
  const floor = Math.min(Math.max(1, result.lvl ?? 1), stage.levelNum);
  const bossFell = result.bossNum === 1 && floor === stage.levelNum;

  const [caged = 0, shards = 0, cageFloor = 0] = stage.cage;
  const waiting = caged > 0 && !state.getHeroIds.includes(caged);
  const freed = waiting && result.getHero === true && floor >= cageFloor;
  // Killing the boss while the cage is still closed does not win the run, unless a revive has removed the cage.
  const cleared = bossFell && !result.lost && (!waiting || freed || state.run?.revived === true);

  // Free runs can be repeated without limit, so they pay only for the one clear that ends them.
  if (drops && (cleared || !state.run?.isFree)) {
    const monsters = Math.min(result.killNum ?? 0, monstersBorn(state.monsterSeed, floorsBefore(stage, floor)));
    count(player, ETaskCount.kills, monsters);
    const seniorFell = stage.senior_id > 0 && result.seniorNum === 1 && floor >= SENIOR_FLOOR;
    const after = Math.max(0, (result.seniorDropIndex ?? 0) - 1);
    const loot = lootOf(drops, state.dropSeed, {
      monsters,
      boss: hasBossDropped(result) && floor === stage.levelNum ? bossLoot(drops) : null,
      senior: seniorFell ? { loot: chapterSeniorLoot(drops), after } : null,
    });
    give(player, [...loot, [EItemID.EXP, drops.total_exp]]);
    state.doubling = doublingOf(loot);
  }
  if (freed) {
    state.getHeroIds.push(caged);
    const hero = HeroJson.getData(caged);
    if (hero) give(player, [[hero.partId, shards]]);
  }
  if (stage.id === state.maxStage) advance(player, floor, cleared);
}

/** The spawn chances of each floor up to `last`; boss floors spawn no ordinary monsters. */
function floorsBefore({ id, levelNum, senior_id }: StageRow, last: number): number[][] {
  const ranges = LevelJson.getStageLevels(id) ?? [];
  return Array.from({ length: Math.min(last, levelNum - 1) }, (_, index) => {
    if (senior_id > 0 && index + 1 === SENIOR_FLOOR) return [];
    const holds = ({ levels: [first = 0, end = first] }: LevelRow) => first <= index + 1 && index + 1 <= end;
    return (ranges.find(holds) ?? ranges[0])?.enemyBorn ?? [];
  });
}

function advance(player: Player, floor: number, cleared: boolean): void {
  const state = own(player);
  state.maxLvl = Math.max(state.maxLvl, floor);
  if (!cleared) return;
  state.isThrough = state.maxStage >= lastStage();
  if (state.isThrough) return;
  if (state.maxStage === 1) give(player, FIRST_CLEAR);
  state.maxStage++;
  state.maxLvl = 0;
}

const lastStage = (): number => StageJson.jsonData.at(-1)?.id ?? 1;

/** The chapters: runs, progress and chests. */
export const stage: Feature = {
  state(player) {
    const { run, doubling, isThrough, ...stageInfo } = own(player);
    return { stageInfo: { ...stageInfo, cleared: clearedStages(player) } };
  },

  routes: {
    'POST stage/enter'(player, { targetStage = 0 }) {
      const state = own(player);
      must(targetStage >= 1 && targetStage <= state.maxStage, '章节未解锁');
      // A new player may enter the first chapter without stamina, because the tutorial cannot continue otherwise.
      const isNew = state.maxStage === 1 && isInFirstChapter(player);
      const cost = isNew ? Math.min(runCost(), held(player, EItemID.STAMINA)) : runCost();
      take(player, EItemID.STAMINA, cost);
      state.dropSeed = drawSeed(player);
      state.monsterSeed = drawSeed(player);
      state.run = { stage: targetStage, revived: false, isFree: cost < runCost() };
      openRun(player, EGame_StageType.NORMAL, targetStage);
      count(player, ETaskCount.stageRuns);
      return undefined;
    },

    'POST fight/result'(player, result) {
      const state = own(player);
      const row = StageJson.getData(result.stage ?? 0);
      must(row && state.run?.stage === result.stage, '本次战斗已结算');
      settle(player, row, result);
      Object.assign(state, NO_SEEDS, { run: null });
      closeRun(player, EGame_StageType.NORMAL);
      return undefined;
    },

    'POST stage/revival': revival((player) => own(player).run),

    'GET stage/ad/double': adDoubling(own),

    'POST stage/open/box'(player, { targetStage, targetLvl = 0 }) {
      const state = own(player);
      const row = StageBoxJson.getData(state.boxStage);
      const chest = row?.level.indexOf(targetLvl) ?? -1;
      must(targetStage === state.boxStage && row?.items[chest] && !state.unboxStage[chest], '宝箱已领取');
      // A player who has reached the boss without beating it is already shown the next chapter's chests.
      const reached = state.boxStage === state.maxStage ? state.maxLvl : 0;
      must(state.maxStage > state.boxStage || reached >= targetLvl, '尚未到达该层');
      give(player, row.items[chest]);
      state.unboxStage[chest] = 1;
      if (state.unboxStage.every((opened) => opened === 1)) {
        state.boxStage++;
        state.unboxStage = row.level.map(() => 0);
      }
      return undefined;
    },

    /** Clears a chapter without playing it. */
    'POST stage/sweep/gm'(player, { stage: id = 0 }) {
      const row = StageJson.getData(id);
      must(row && id <= own(player).maxStage, '章节未解锁');
      const getHero = row.cage.length > 0;
      settle(player, row, game.FightResult.create({ stage: id, lvl: row.levelNum, killNum: 1e6, bossNum: 1, getHero }));
      return undefined;
    },
  },
};
