/*
 * Collects a run's combat statistics and turns them into a text report and the rows of the
 * statistics panel. The `anal…` methods add each event to running totals and to maps keyed by
 * flag, magic type, skill or hero. `printAll` passes the counters to `runReport`, while
 * `getShowListData` combines the hero maps with the bullets in `GameData`. `reset` starts a run
 * from empty counters and the current attack; saving and loading carry the same counters across
 * sessions.
 */
import { downloadText } from '#engine';
import { GameData } from '#shell/data/GameData';
import { Consts } from '#shell/launch/Consts';
import { HeroJson } from '#shell/tables/HeroJson';
import { type DamageOpt, ILevelAnalyDamageType } from '../heroes/DamageOpt.ts';
import { HeroManager } from '../heroes/HeroManager.ts';
import { runReport } from './runReport.ts';

type Sums = Record<string, number>;

/** The counters of one run; each is saved under its own name. */
export class RunCounters {
  baseAttack = 0;
  totalDamage = 0;
  flagDamageMap: Sums = {};
  magicDamageMap: Sums = {};
  heroSkillTotalDamage = 0;
  heroSkillDamageMap: Sums = {};
  beastSkillTotalDamage = 0;
  beastSkillDamageMap: Sums = {};
  fashionSkillTotalDamage = 0;
  fashionSkillDamageMap: Sums = {};
  enemyDieDamageMap: Sums = {};
  heroBulletDamageMap: Sums = {};
  /**
   * Key 0 holds the damage of fashion skills, which is credited to the main hero.
   */
  heroId2SkillDamageMap: Sums = {};
  heroId2AddHpMap: Sums = {};
  heroId2ShieldMap: Sums = {};
  maxCombo = 0;
  totalCombo = 0;
  comboTimes = 0;
  bulletNum = 0;
  bulletTotalHitNum = 0;
  heroBulletNum = 0;
  heroBulletTotalHitNum = 0;
  bulletNumFlagMap: Sums = {};
  totalAddHp = 0;
  heroAddHp = 0;
  leechHp = 0;
  flagTriggerMap: Sums = {};
}

export interface StageAnalyticRow {
  /** 0 is the main hero. */
  heroId: number;
  bulletDamage: number;
  /** The skill's damage or, for a support skill, its healing plus shielding. */
  skillDamage: number;
  /** 1 damage, 2 support. */
  skillType: 1 | 2;
  /**
   * Bullets in the run's list, not the shots counted by `RunCounters.bulletNum`.
   */
  bulletNum: number;
  /** The values at which the bullet bar and the skill bar are full. */
  max1: number;
  max2: number;
}

const SKILL_NAMES: Partial<Record<ILevelAnalyDamageType, string>> = {
  [ILevelAnalyDamageType.heroSkill]: '伙伴',
  [ILevelAnalyDamageType.beastSkill]: '神兽',
};

/**
 * A missing key starts at 0, so maps need no preparation.
 */
const add = (sums: Sums, key: string | number, value: number): void => {
  sums[key] = (sums[key] ?? 0) + value;
};

/** All of the main hero's bullets (id 0, and 100 upwards when enchanted) are counted under 0. */
const bulletKey = (id = 0): number => (id >= 100 ? 0 : id);

/** Collects the statistics of a run. */
export class AnalyticsForLevel extends RunCounters {
  /** The report of the last finished run, kept for download in developer builds. */
  #report: { name: string; text: string } | null = null;

  /**
   * Loading a save with just the attack sets every other counter back to its default. The report
   * is not a counter and has to be dropped separately.
   */
  reset(): void {
    this.setSaveObj({ baseAttack: GameData.getInstance().getAttack() });
    this.#report = null;
  }

  /**
   * The total and the flag map grow for every type before the switch, so damage that lacks a magic
   * type or skill id still counts there.
   */
  analBulletDamage(amount: number, opt: DamageOpt): void {
    this.totalDamage += amount;
    add(this.flagDamageMap, opt.flag, amount);
    switch (opt.type) {
      case ILevelAnalyDamageType.bullet:
        add(this.heroBulletDamageMap, bulletKey(opt.heroId), amount);
        break;
      case ILevelAnalyDamageType.magic:
        if (!opt.magic) console.warn('要统计的魔法伤害 -- 没有传魔法类型 opt.magic');
        else add(this.magicDamageMap, opt.magic, amount);
        // Magic damage dealt by a bullet enters both the magic map and the bullet map, so adding
        // up the two would count it twice.
        if (opt.magic && opt.isBullet) add(this.heroBulletDamageMap, bulletKey(opt.heroId), amount);
        break;
      case ILevelAnalyDamageType.EnemyDie:
        add(this.enemyDieDamageMap, opt.flag, amount);
        break;
      default:
        this.skillDamage(amount, opt);
    }
  }

  /**
   * The total of the skill's kind grows even without a skill id; just the breakdowns are skipped,
   * with a warning. Types other than partner and beast skills are counted as fashion skills.
   */
  private skillDamage(amount: number, { type, skillId }: DamageOpt): void {
    if (type === ILevelAnalyDamageType.heroSkill) {
      this.heroSkillTotalDamage += amount;
      if (skillId) this.addForHero(this.heroId2SkillDamageMap, skillId, amount);
      if (skillId) add(this.heroSkillDamageMap, skillId, amount);
    } else if (type === ILevelAnalyDamageType.beastSkill) {
      this.beastSkillTotalDamage += amount;
      if (skillId) add(this.beastSkillDamageMap, skillId, amount);
    } else {
      this.fashionSkillTotalDamage += amount;
      if (skillId) add(this.fashionSkillDamageMap, skillId, amount);
      if (skillId) add(this.heroId2SkillDamageMap, 0, amount);
    }
    if (!skillId) console.warn(`要统计${SKILL_NAMES[type] ?? '时装'}技能伤害没有传技能id`);
  }

  /**
   * Amounts whose skill belongs to no hero are left out of the hero map.
   */
  private addForHero(sums: Sums, skillId: number, amount: number): void {
    const heroId = HeroJson.getHeroIdBySkillId(skillId);
    if (heroId) add(sums, heroId, amount);
  }

  /** Type 2: a partner's skill; 3: lifesteal. */
  analAddHp(amount: number, { type, skillId }: { type: number; skillId?: number }): void {
    this.totalAddHp += amount;
    if (type === 2) this.heroAddHp += amount;
    if (type === 2 && skillId) this.addForHero(this.heroId2AddHpMap, skillId, amount);
    if (type === 3) this.leechHp += amount;
  }

  analUseShield(amount: number, { type, skillId }: { type: number; skillId?: number }): void {
    // Shielding has no overall total; other types leave no trace.
    if (type === 2 && skillId) this.addForHero(this.heroId2ShieldMap, skillId, amount);
  }

  analCombo(count: number): void {
    this.comboTimes++;
    this.totalCombo += count;
    this.maxCombo = Math.max(this.maxCombo, count);
  }

  /** Type 1: the main hero's, 2: a partner's. */
  analBulletNum({ type, flag }: { type: 1 | 2; flag: string }): void {
    if (type === 2) this.heroBulletNum++;
    else {
      this.bulletNum++;
      add(this.bulletNumFlagMap, flag, 1);
    }
  }

  analBulletHitNum(type: 1 | 2): void {
    if (type === 1) this.bulletTotalHitNum++;
    else this.heroBulletTotalHitNum++;
  }

  analBulletFlagTriggerTimes(flag: string): void {
    add(this.flagTriggerMap, flag, 1);
  }

  /** Writes the run's report to the developer log. */
  printAll(id: number): void {
    const lines = runReport(id, this);
    for (const line of lines) console.debug(line);
    // Builds without the developer flag log the lines but keep no report, so `isShowDownLoad`
    // stays false.
    if (Consts.IS_GM) this.#report = { name: `关卡${id}统计.txt`, text: lines.join('\n') };
  }

  isShowDownLoad(): boolean {
    return this.#report !== null;
  }

  downloadTxt(): void {
    try {
      if (this.#report) downloadText(this.#report.name, this.#report.text);
    } catch (error) {
      console.warn('下载统计txt失败 ', error);
    }
  }

  /** One row per team member: the main hero first, then by descending contribution. */
  getShowListData(): StageAnalyticRow[] {
    const bullets: Sums = {};
    for (const id of GameData.getInstance().getTotalBullets()) add(bullets, bulletKey(id), 1);
    const row = (heroId: number): StageAnalyticRow => {
      // Any healing or shielding makes the row a support row and hides its damage: 300 shielding,
      // 200 healing and 900 damage give 500 with type 2.
      const help = (this.heroId2ShieldMap[heroId] ?? 0) + (this.heroId2AddHpMap[heroId] ?? 0);
      return {
        heroId,
        bulletDamage: this.heroBulletDamageMap[heroId] ?? 0,
        skillDamage: help > 0 ? help : (this.heroId2SkillDamageMap[heroId] ?? 0),
        skillType: help > 0 ? 2 : 1,
        bulletNum: bullets[heroId] ?? 0,
        max1: 0,
        max2: 0,
      };
    };
    const main = row(0);
    // Keeps `top` at 1 or more, so the bars never get a maximum of 0 in a run without damage.
    main.bulletDamage ||= 1;
    const partners = HeroManager.getInstance()
      .getTeamHeros()
      .map((hero) => row(hero.id));
    // Sorting the partners alone keeps the main hero first whatever his share.
    const rows = [main, ...partners.sort((a, b) => b.bulletDamage + b.skillDamage - a.bulletDamage - a.skillDamage)];
    const top = Math.max(...rows.map((one) => Math.max(one.bulletDamage, one.skillDamage)));
    const support = rows.reduce((sum, one) => sum + (one.skillType === 2 ? one.skillDamage : 0), 0);
    // Support bars are scaled to twice the team's support: amounts of 300 and 100 give a maximum
    // of 800, and a lone supporter fills exactly half. All other bars share `top`.
    return rows.map((one) => ({ ...one, max1: top, max2: one.skillType === 2 ? 2 * support : top }));
  }

  getSaveObj(): RunCounters {
    // The spread takes the counter fields but not the private report. The copy is shallow, so its
    // maps are still the live ones.
    return { ...this };
  }

  setSaveObj(save?: Partial<RunCounters>): void {
    // Fresh counters go in first, so fields that the save lacks become 0 or an empty map instead
    // of keeping the previous run's values. Without a save this clears everything.
    Object.assign(this, new RunCounters(), save);
  }
}
