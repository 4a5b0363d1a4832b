import { GameData } from '#shell/data/GameData';
import { HeroJson } from '#shell/tables/HeroJson';
import { type DamageOpt, ILevelAnalyDamageType } from '../heroes/DamageOpt.ts';
import { HeroManager } from '../heroes/HeroManager.ts';
import { runReport } from './runReport.ts';

type Sums = Record<string, number>;

/** Sums of one run, by what caused them; stored with the run as they are. */
const freshSums = () => ({
  baseAttack: 0,
  totalDamage: 0,
  flagDamageMap: {} as Sums,
  magicDamageMap: {} as Sums,
  heroSkillTotalDamage: 0,
  heroSkillDamageMap: {} as Sums,
  beastSkillTotalDamage: 0,
  beastSkillDamageMap: {} as Sums,
  fashionSkillTotalDamage: 0,
  fashionSkillDamageMap: {} as Sums,
  enemyDieDamageMap: {} as Sums,
  heroBulletDamageMap: {} as Sums,
  heroId2SkillDamageMap: {} as Sums,
  heroId2AddHpMap: {} as Sums,
  heroId2ShieldMap: {} as Sums,
  maxCombo: 0,
  totalCombo: 0,
  comboTimes: 0,
  bulletNum: 0,
  bulletTotalHitNum: 0,
  heroBulletNum: 0,
  heroBulletTotalHitNum: 0,
  bulletNumFlagMap: {} as Sums,
  totalAddHp: 0,
  heroAddHp: 0,
  leechHp: 0,
  flagTriggerMap: {} as Sums,
});

export type AnalysSave = ReturnType<typeof freshSums>;

export interface StageAnalyticRow {
  /** 0 is the main hero. */
  heroId: number;
  bulletDamage: number;
  /** Damage of its skill, or what it healed and shielded. */
  skillDamage: number;
  /** 1 damage, 2 support. */
  skillType: 1 | 2;
  bulletNum: number;
  /** What fills the bars. */
  max1: number;
  max2: number;
}

const add = (sums: Sums, key: string | number, value: number): void => {
  sums[key] = (sums[key] ?? 0) + value;
};

/** The main hero's bullets count together, whatever enchants them. */
const bulletKey = (id = 0): number => (id >= 100 ? 0 : id);

/** Counts what happens in a run. */
export class AnalyticsForLevel {
  sums = freshSums();

  reset(): void {
    this.sums = { ...freshSums(), baseAttack: GameData.getInstance().getAttack() };
  }

  analBulletDamage(amount: number, opt: DamageOpt): void {
    const { sums } = this;
    sums.totalDamage += amount;
    add(sums.flagDamageMap, opt.flag, amount);
    switch (opt.type) {
      case ILevelAnalyDamageType.bullet:
        add(sums.heroBulletDamageMap, bulletKey(opt.heroId), amount);
        break;
      case ILevelAnalyDamageType.magic:
        if (!opt.magic) console.warn('要统计的魔法伤害 -- 没有传魔法类型 opt.magic');
        else add(sums.magicDamageMap, opt.magic, amount);
        if (opt.magic && opt.isBullet) add(sums.heroBulletDamageMap, bulletKey(opt.heroId), amount);
        break;
      case ILevelAnalyDamageType.EnemyDie:
        add(sums.enemyDieDamageMap, opt.flag, amount);
        break;
      default:
        this.skillDamage(amount, opt);
    }
  }

  private skillDamage(amount: number, { type, skillId }: DamageOpt): void {
    const { sums } = this;
    if (type === ILevelAnalyDamageType.heroSkill) {
      sums.heroSkillTotalDamage += amount;
      if (skillId) this.addForHero(sums.heroId2SkillDamageMap, skillId, amount);
      if (skillId) add(sums.heroSkillDamageMap, skillId, amount);
    } else if (type === ILevelAnalyDamageType.beastSkill) {
      sums.beastSkillTotalDamage += amount;
      if (skillId) add(sums.beastSkillDamageMap, skillId, amount);
    } else {
      sums.fashionSkillTotalDamage += amount;
      if (skillId) add(sums.fashionSkillDamageMap, skillId, amount);
      if (skillId) add(sums.heroId2SkillDamageMap, 0, amount);
    }
    if (!skillId) console.warn('要统计技能伤害没有传技能id', type);
  }

  private addForHero(sums: Sums, skillId: number, amount: number): void {
    const heroId = HeroJson.getHeroIdBySkillId(skillId);
    if (heroId) add(sums, heroId, amount);
  }

  /** Type 2: a partner's skill; 3: lifesteal. */
  analAddHp(amount: number, { type, skillId }: { type: number; skillId?: number }): void {
    const { sums } = this;
    sums.totalAddHp += amount;
    if (type === 2) sums.heroAddHp += amount;
    if (type === 2 && skillId) this.addForHero(sums.heroId2AddHpMap, skillId, amount);
    if (type === 3) sums.leechHp += amount;
  }

  analUseShield(amount: number, { type, skillId }: { type: number; skillId?: number }): void {
    if (type === 2 && skillId) this.addForHero(this.sums.heroId2ShieldMap, skillId, amount);
  }

  analCombo(count: number): void {
    this.sums.comboTimes++;
    this.sums.totalCombo += count;
    this.sums.maxCombo = Math.max(this.sums.maxCombo, count);
  }

  /** Type 1: the main hero's, 2: a partner's. */
  analBulletNum({ type, flag }: { type: 1 | 2; flag: string }): void {
    if (type === 2) this.sums.heroBulletNum++;
    else {
      this.sums.bulletNum++;
      add(this.sums.bulletNumFlagMap, flag, 1);
    }
  }

  analBulletHitNum(type: 1 | 2): void {
    if (type === 1) this.sums.bulletTotalHitNum++;
    else this.sums.heroBulletTotalHitNum++;
  }

  analBulletFlagTriggerTimes(flag: string): void {
    add(this.sums.flagTriggerMap, flag, 1);
  }

  /** Tells the developer how the run went. */
  printAll(id: number): void {
    for (const line of runReport(id, this.sums)) console.debug(line);
  }

  /** One row for each hero of the team: the main hero first, then by what they did. */
  getShowListData(): StageAnalyticRow[] {
    const { sums } = this;
    const bullets: Sums = {};
    for (const id of GameData.getInstance().getTotalBullets()) add(bullets, bulletKey(id), 1);
    const row = (heroId: number): StageAnalyticRow => {
      const help = (sums.heroId2ShieldMap[heroId] ?? 0) + (sums.heroId2AddHpMap[heroId] ?? 0);
      return {
        heroId,
        bulletDamage: sums.heroBulletDamageMap[heroId] ?? 0,
        skillDamage: help > 0 ? help : (sums.heroId2SkillDamageMap[heroId] ?? 0),
        skillType: help > 0 ? 2 : 1,
        bulletNum: bullets[heroId] ?? 0,
        max1: 0,
        max2: 0,
      };
    };
    const main = row(0);
    main.bulletDamage ||= 1;
    const partners = HeroManager.getInstance()
      .getTeamHeros()
      .map((hero) => row(hero.id));
    const rows = [main, ...partners.sort((a, b) => b.bulletDamage + b.skillDamage - a.bulletDamage - a.skillDamage)];
    const top = Math.max(...rows.map((one) => Math.max(one.bulletDamage, one.skillDamage)));
    const support = rows.reduce((sum, one) => sum + (one.skillType === 2 ? one.skillDamage : 0), 0);
    return rows.map((one) => ({ ...one, max1: top, max2: one.skillType === 2 ? 2 * support : top }));
  }

  getSaveObj(): AnalysSave {
    return this.sums;
  }

  setSaveObj(save?: Partial<AnalysSave>): void {
    this.sums = { ...freshSums(), ...save };
  }
}
