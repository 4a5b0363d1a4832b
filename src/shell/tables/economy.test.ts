/*
 * Checks the balance of the game data by arithmetic. One test walks a simulated new player through
 * seven days, feeding it the targets of the daily tasks and comparing what it gathers with costs
 * from other tables; the remaining tests compare tables directly. An import fills the shared store
 * before the first test, so the tables may be read only inside the tests and the functions they
 * call. The player keeps its state between days, so the days must run in order.
 */
import { beforeAll, describe, expect, it } from 'vitest';
import { levelAtChapter, typicalPlayer } from '../../../assets/gameResource/tableJsons/_economy.ts';
import { EItemID } from '../data/ItemConst.ts';
import { Explore_Select_Hero_Max_Num } from '../rules/exploration.ts';
import { isChestFloor } from '../rules/floors.ts';
import { isUnlocked } from '../rules/goods.ts';
import { heroPower } from '../rules/heroStrength.ts';
import { meetsRule } from '../rules/unlockRules.ts';
import { AdventureJson } from './AdventureJson.ts';
import { AdvReputationJson } from './AdvReputationJson.ts';
import { AltarLvlJson } from './AltarLvlJson.ts';
import { DailyClearStageJson } from './DailyClearStageJson.ts';
import { EndlessTowerJson } from './EndlessTowerJson.ts';
import { EquipmentJson } from './EquipmentJson.ts';
import { HeroJson } from './HeroJson.ts';
import { HeroUpgradeJson } from './HeroUpgradeJson.ts';
import { MajorUpJson } from './MajorUpJson.ts';
import { ETaskCount, OftenTaskJson } from './OftenTaskJson.ts';
import { RankedJson } from './RankedJson.ts';
import { RankRewardJson } from './RankRewardJson.ts';
import { ShopItemJson } from './ShopItemJson.ts';
import { StageDropJson, type StageDropRow } from './StageDropJson.ts';
import { StageJson } from './StageJson.ts';
import { SysJson } from './SysJson.ts';
import { SystemUnlockJson, type SystemUnlockRow } from './SystemUnlockJson.ts';
import { TrainNormalJson } from './TrainNormalJson.ts';
import { TrainSpecialJson } from './TrainSpecialJson.ts';

const sum = (values: readonly number[]): number => values.reduce((total, value) => total + value, 0);

/** The targets of the new-player tasks up to a day, by the server's counter: stamina, levels and so on. */
const COUNTS = { stamina: 2, training: 4, chapter: 15, playerLevel: 21 };

/**
 * Takes the last match in file order, so the rows have to be sorted by day. A day without its own
 * target inherits the latest earlier one: with targets on days 1 and 3, day 2 gets that of day 1.
 * Without a match the goal is 0.
 */
function goal(day: number, counts: keyof typeof COUNTS): number {
  const tasks = OftenTaskJson.getDatasByType(3) ?? [];
  return tasks.findLast((row) => (row.day ?? 0) <= day && row.recordType === COUNTS[counts])?.target ?? 0;
}

/** Idle time per day; idle rewards are a tenth of a run per hour. */
const IDLE_HOURS = 16;

/** Pine cones from chests and gifts, on top of those from runs. */
const CHESTS = 1.5;

/** Pine cones that the balancing expects the team to have spent by a chapter. */
function teamCost(chapter: number): number {
  const { partners, heroLevel } = typicalPlayer(levelAtChapter(chapter));
  const bought = HeroUpgradeJson.jsonData.filter((row) => row.level <= heroLevel);
  return partners * bought.reduce((sum, row) => sum + row.lvCoin, 0);
}

/**
 * Cones and ore only pile up; spending is never deducted. They must therefore be compared with the
 * total costs since day 1, not with those of a single day.
 */
class Newcomer {
  chapter = 1;
  level = 1;
  cones = 0;
  ore = 0;
  private exp = 0;

  /** Spends the stamina on chapters, each a new one up to the last, and keeps some for the day's clear-outs. */
  playDay(stamina: number, lastChapter: number): void {
    const clears = SysJson.int(9, 1);
    // Only whole runs count: at 10 stamina a run with 2 set aside, 125 stamina gives 12.5 - 2 =
    // 10.5, and the loop plays 10. The remainder is not carried over.
    for (let runs = stamina / SysJson.int(3, 1) - clears; runs >= 1; runs--) {
      this.earn(StageDropJson.getData(this.chapter), 1);
      this.chapter = Math.min(lastChapter, this.chapter + 1);
    }
    // The clear-outs use the last board whose chapter already lies behind the player. If there is
    // none, they yield no experience.
    const board = DailyClearStageJson.jsonData.findLast((row) => row.stage < this.chapter);
    this.learn(clears * (board?.drop_exp ?? 0));
    // 16 hours at a tenth of a run each make 1.6 runs, paid at the chapter reached after the day's
    // play.
    this.earn(StageDropJson.getData(this.chapter), IDLE_HOURS / 10);
  }

  private earn(run: StageDropRow | undefined, times: number): void {
    this.cones += (run?.total_songguo ?? 0) * times;
    this.ore += (run?.total_lankuang ?? 0) * times;
    this.learn((run?.total_exp ?? 0) * times);
  }

  private learn(exp: number): void {
    this.exp += exp;
    // The need is read again after each level, because one gain can span several: with needs of
    // 100 and 150, 300 experience lifts level 1 to level 3 and leaves 50.
    for (let need = this.expNeeded; this.exp >= need; need = this.expNeeded) {
      this.exp -= need;
      this.level++;
    }
  }

  private get expNeeded(): number {
    // `||` treats a need of 0 like a missing row. Both become infinity, which ends the loop in
    // `learn` at the top level.
    return MajorUpJson.getData(this.level)?.exp || Number.POSITIVE_INFINITY;
  }
}

describe('the economy', () => {
  beforeAll(() => import('../../../server/tables.ts'));

  it('lets a new player reach the goals of the first week, no sooner and no later', () => {
    const player = new Newcomer();
    for (let day = 1; day <= 7; day++) {
      // Stamina targets are running totals, so a day gets the difference from the day before:
      // totals of 100 and 250 leave 150 for day 2.
      player.playDay(goal(day, 'stamina') - (day > 1 ? goal(day - 1, 'stamina') : 0), goal(day, 'chapter'));
      expect(Math.abs(player.level - goal(day, 'playerLevel')), `level ${player.level} on day ${day}`).toBeLessThan(3);
      expect(teamCost(player.chapter), `team on day ${day}`).toBeLessThan(player.cones * CHESTS);
      const talents = TrainNormalJson.jsonData.slice(0, goal(day, 'training'));
      expect(player.ore, `ore on day ${day}`).toBeGreaterThan(talents.reduce((sum, row) => sum + row.cost, 0) * 0.9);
    }
    const hero35 = HeroUpgradeJson.jsonData.filter((row) => row.level <= 35);
    expect(player.cones).toBeGreaterThan(2 * hero35.reduce((sum, row) => sum + row.lvCoin, 0) * 0.9);
  });

  it('sets no server-wide target that is out of reach', () => {
    // Board 2 holds chapter targets and board 4 ranked tiers. Below, the highest target of each
    // has to equal the end of its table, so one step too few fails as well as one too many.
    const [chapters, tiers] = [2, 4].map((board) =>
      Math.max(...RankRewardJson.jsonData.filter(({ rankId }) => rankId === board).map(({ target }) => target)),
    );
    const tasks = OftenTaskJson.jsonData.filter(({ recordType }) => recordType === ETaskCount.towerFloor);
    expect(chapters).toBe(StageJson.jsonData.length);
    expect(tiers).toBe(Math.max(...RankedJson.jsonData.map(({ ranked }) => ranked)));
    expect(Math.max(...tasks.map(({ target }) => target))).toBeLessThan(EndlessTowerJson.jsonData.length);
  });

  it('asks for nothing that a fully grown player cannot have', () => {
    const grown = HeroUpgradeJson.jsonData.at(-1) ?? { level: 0, star: 0 };
    const powers = HeroJson.jsonData.map((hero) => heroPower(hero, grown)).sort((a, b) => b - a);
    const [chapters, level] = [StageJson.jsonData.length, MajorUpJson.jsonData.length];
    const reputations = AdvReputationJson.jsonData;
    const tasks = (counter: ETaskCount) =>
      OftenTaskJson.jsonData.filter(({ recordType }) => recordType === counter).map(({ target }) => target);
    const playerLevels = [
      ...reputations.map(({ needLv }) => needLv),
      ...[...TrainNormalJson.jsonData, ...TrainSpecialJson.jsonData].map((row) => row.need_lvl),
      ...EquipmentJson.jsonData.map((row) => row.level),
      ...tasks(ETaskCount.playerLevel),
    ];
    const asked: [what: string, values: number[], most: number][] = [
      [
        'power of three heroes',
        AdventureJson.jsonData.map(({ needPower }) => needPower),
        sum(powers.slice(0, Explore_Select_Hero_Max_Num)),
      ],
      ['exploration level', AdventureJson.jsonData.map(({ advLv }) => advLv), reputations.at(-1)?.advLv ?? 0],
      ['player level', playerLevels, level],
      ['chapter', [...DailyClearStageJson.jsonData.map(({ stage }) => stage), ...tasks(ETaskCount.chapter)], chapters],
      ['altar rank', tasks(ETaskCount.altarRank), AltarLvlJson.jsonData.at(-1)?.rank ?? 0],
    ];
    for (const [what, values, most] of asked) expect(Math.max(...values), what).toBeLessThanOrEqual(most);

    // The endless server day keeps waiting time from counting as a barrier.
    const progress = { stage: chapters, floor: 0, level, serverDay: Number.POSITIVE_INFINITY };
    const isOpen = ({ unlockArr }: SystemUnlockRow) => unlockArr.every((rule) => meetsRule(progress, rule));
    expect(SystemUnlockJson.jsonData.filter((row) => !isOpen(row))).toEqual([]);
    expect(ShopItemJson.jsonData.filter((row) => !isUnlocked(row, chapters, level))).toEqual([]);
  });

  it('lets the tower pay for the whole altar, with a little more on every floor', () => {
    const stones = EndlessTowerJson.jsonData.map(
      ({ items }) => items.find(([id]) => id === EItemID.SiritStone)?.[1] ?? 0,
    );
    const levels = AltarLvlJson.jsonData.filter(({ id }) => id > 1);
    expect(sum(stones)).toBeGreaterThanOrEqual(sum(levels.map(({ cost }) => cost ?? 0)));
    const ordinary = stones.filter((_, i) => !isChestFloor(i + 1));
    for (const [i, count] of ordinary.slice(90).entries()) {
      // Entry i of the slice is entry 90 + i of the full list, so its predecessor is 89 + i. After
      // 100 stones the next ordinary floor may give 100 to 114.
      const before = ordinary[89 + i] ?? 0;
      expect(count, `${count} after ${before}`).toBeGreaterThanOrEqual(before);
      expect(count / before, `${count} after ${before}`).toBeLessThan(1.15);
    }
  });

  it('has no wall: every chapter is harder than the one before, and never twice as hard', () => {
    const chapters = StageJson.jsonData;
    for (const column of ['hp_start', 'hp_end', 'attack_end', 'boss_attack'] as const) {
      for (let i = 2; i < chapters.length; i++) {
        // A value missing in the current chapter counts as 0, so the growth is 0 and the check
        // fails. After 1000, anything from 1000 to 1999 passes.
        const growth = (chapters[i]?.[column] ?? 0) / (chapters[i - 1]?.[column] ?? 1);
        expect(growth, `${column} of chapter ${i + 1}`).toBeGreaterThanOrEqual(1);
        expect(growth, `${column} of chapter ${i + 1}`).toBeLessThan(2);
      }
    }
  });
});
