/*
 * Turns one bonus table row into something the player can draw, read and pick. The level set
 * through setLv selects the values and the card text, and resetWeith turns level, quality and team
 * membership into a stored weight that getWeith returns. On a pick, selected applies the effect
 * first and then reports it to the pool it shares with other bonuses. The effects themselves live
 * in that pool and in the combo, skill and game data singletons, not in the bonus.
 */
import { type EFlag_Type, EGame_StageType } from '#shell/data/GameConsts';
import { GameData } from '#shell/data/GameData';
import type { BonusRow } from '#shell/tables/BonusJson';
import { Language } from '#shell/text/Language';
import { ComboManager } from '../core/ComboManager.ts';
import type { BonusAllData } from './BonusAllData.ts';
import { AWAKE_LEVEL } from './BulletInfo.ts';
import type { HeroInfo } from './HeroInfo.ts';
import { HeroManager } from './HeroManager.ts';
import { HeroSkillManager } from './HeroSkillManager.ts';

export enum EBonus_Type {
  combo = 'combo',
  flagDamage = 'flagDamage',
  swordMagic = 'swordMagic',
  attribute = 'attribute',
  killEnemy = 'killEnemy',
  comboSale = 'comboSale',
  comboDouble = 'comboDouble',
  magicDmg = 'magicDmg',
  addAtkBySword = 'addAtkBySword',
  superSword = 'superSword',
  superAttack = 'superAttack',
  superHp = 'superHp',
  superRecoveHp = 'superRecoveHp',
  superFriend = 'superFriend',
  superBody = 'superBody',
  killEnemyDouble = 'killEnemyDouble',
  /** A blessing: shares the effect of a hero's bullet with all bullets. */
  HERO_EXTENDS = 'heroExtends',
}

export const BonusConst = {
  /** Up to this chapter, blessings of heroes outside the team are offered as previews. */
  SHOW_UNLOCK_INFO_MAXSTAGE: 5,
} as const;

/** Multipliers of a bonus's draw weight. */
const UPGRADE = 3;
/**
 * Applies to quality 2 while the pool's getIsJingtongFirst holds for the bonus.
 */
const MASTERY = 20;
const TEASER = 200;

/** One bonus of the run: its table row, the level currently offered, and the effect of picking it. */
export class BonusInfo {
  /** The level offered, 1 to 3. */
  lv = 1;
  /**
   * Cached, so it stays 0 until resetWeith runs and goes stale when the level or the team changes.
   */
  private weight = 0;

  constructor(
    readonly conf: BonusRow,
    private readonly pool: BonusAllData,
  ) {}

  get id(): number {
    return this.conf.id;
  }

  /**
   * The cast checks nothing: a row with an unknown type matches no case in apply and has no
   * effect.
   */
  get type(): EBonus_Type {
    return this.conf.type as EBonus_Type;
  }

  setLv(level: number): void {
    this.lv = level;
  }

  /** The values in force at the offered level. */
  getEffectValues(): readonly number[] {
    // Levels count from 1, so level 2 reads effect2. A level outside 1 to 3 yields an empty list,
    // which apply treats as zeros.
    return [this.conf.effect1, this.conf.effect2, this.conf.effect3][this.lv - 1] ?? [];
  }

  /** The hero that grants this blessing. */
  get hero(): HeroInfo | null {
    // For a blessing, subType holds the hero's id; other types use that column differently, hence
    // the null.
    return this.type === EBonus_Type.HERO_EXTENDS
      ? HeroManager.getInstance().getInfoById(Number(this.conf.subType))
      : null;
  }

  /** False for a blessing whose hero is not in the team. */
  isCanGet(): boolean {
    // A hero that can't be found counts as index 0, and so as outside the team.
    return this.type !== EBonus_Type.HERO_EXTENDS || (this.hero?.teamIndex ?? 0) > 0;
  }

  // ---- the draw ----------------------------------------------------------------------------------------------------

  resetWeith(): void {
    // The first matching factor wins and they never multiply each other. With a table weight of
    // 10, a preview gets 2000, a quality 1 bonus 10 at level 1 and 30 from level 2.
    const { quality, weight } = this.conf;
    let factor = 1;
    if (!this.isCanGet()) factor = TEASER;
    else if (quality === 1 && this.lv > 1) factor = UPGRADE;
    else if (quality === 2 && this.pool.getIsJingtongFirst(this)) factor = MASTERY;
    this.weight = factor * weight;
  }

  getWeith(): number {
    return this.weight;
  }

  /** Priority for auto battle's pick. */
  qulityLv(): number {
    if (!this.isCanGet()) return 0; // a preview would waste the pick
    // Quality 1 scores its level, 1 to 3, while quality 2 scores 4 and quality 3 scores 5, so even
    // a level 3 bonus of quality 1 ranks below them.
    return this.conf.quality === 1 ? this.lv : this.conf.quality + 2;
  }

  // ---- the card ----------------------------------------------------------------------------------------------------

  getName(): string {
    return Language.getStrByStr(this.conf.name);
  }

  getIcon(): string {
    return this.conf.icon;
  }

  /** Quality of its frame. */
  get bgQuality(): number {
    // Above quality 1, a blessing takes its hero's quality and a bonus without a hero gets 3.
    return this.conf.quality === 1 ? 1 : (this.hero?.quality ?? 3);
  }

  /** `bulletLv`: describes a blessing at that level of the hero's bullet. */
  getDesc(level = this.lv, bulletLv?: number): string {
    const text = [this.conf.desc1, this.conf.desc2, this.conf.desc3][level - 1] ?? '';
    const bullet = this.hero?.bullet;
    // A bulletLv below AWAKE_LEVEL is raised to it, since the special effect starts there; 0 or no
    // bulletLv uses the current value. A value of 250 per mille fills p0 with "25%" and v0 with
    // 250.
    const value = bulletLv
      ? bullet?.getEffectValueByLv(Math.max(bulletLv, AWAKE_LEVEL))
      : bullet?.getEffectAdditionValue();
    return Language.getStrByStr(text, value === undefined ? undefined : { p0: `${value / 10}%`, v0: value });
  }

  // ---- the pick ----------------------------------------------------------------------------------------------------

  selected(): void {
    // Picking a preview changes nothing and is not reported to the pool.
    if (!this.isCanGet()) return;
    this.apply(this.getEffectValues());
    this.pool.gotBonus(this);
    if (this.conf.quality === 2) this.pool.doneJingtongFirst(this);
  }

  /**
   * The meaning of subType depends on the type: an id, an element flag or an attribute name.
   * Missing values count as 0.
   */
  private apply(values: readonly number[]): void {
    const { pool } = this;
    const target = this.conf.subType;
    const flag = target as EFlag_Type;
    const [first = 0, second = 0] = values;
    const skills = HeroSkillManager.getInstance();
    switch (this.type) {
      case EBonus_Type.combo:
        // Level 1 creates the combo; later levels just change the interval of the existing one.
        if (this.lv === 1) ComboManager.getInstance().newComboById(Number(target), first);
        else ComboManager.getInstance().setInterval(Number(target), first);
        break;
      case EBonus_Type.comboDouble:
        pool.addComboDouble(first);
        break;
      case EBonus_Type.comboSale:
        pool.addComboSale(first);
        break;
      case EBonus_Type.flagDamage:
        pool.addIceZeroRotaAdd(second);
        pool.refreshData_FlagAttack(flag, first);
        break;
      case EBonus_Type.magicDmg:
        pool.addIceZeroRotaAdd(second);
        pool.refreshData_MagicAttack(flag, first);
        break;
      case EBonus_Type.swordMagic:
        this.enchant(Number(target), first, second);
        break;
      case EBonus_Type.superSword:
        GameData.getInstance().addBullet(Number(target), first);
        break;
      case EBonus_Type.addAtkBySword:
        // Pays for the swords already owned, for example 5 × 4 = 20 with four of them, then
        // registers the amount per sword. Swords enchanted later are reported by enchant.
        pool.refreshAttackADDSword(first * GameData.getInstance().currentData.getMagicSwordBulletNum());
        pool.refreshAddAtkBySword(first);
        break;
      case EBonus_Type.attribute:
        if (target === 'attack') pool.refreshAttackADD(first);
        else if (target === 'hp') pool.refreshHpADD(first);
        else if (target === 'recoverHp') pool.refreshRecoverHp(first);
        else if (target === 'friendDmg') pool.refreshHeroSkillValue(first);
        break;
      case EBonus_Type.killEnemy:
        pool.refreshKillEnemy(flag, values);
        break;
      case EBonus_Type.killEnemyDouble:
        pool.refreshKillEnemyDoubleAttack(first);
        break;
      case EBonus_Type.superAttack:
        pool.refreAttack_Super(first);
        break;
      case EBonus_Type.superHp:
        // Passes a copy, so changes to the list can't reach the shared table row.
        skills.setGuruoArr([...values]);
        break;
      case EBonus_Type.superRecoveHp:
        skills.setSmzqValue([...values]);
        break;
      case EBonus_Type.superFriend:
        skills.setMqhzArr([...values]);
        break;
      case EBonus_Type.superBody:
        pool.setSuperBody(true);
        break;
      case EBonus_Type.HERO_EXTENDS:
        if (this.hero?.bullet) pool.addBulletEffect(this.hero.bullet);
        break;
    }
  }

  /** Gives enchanted swords, or turns plain ones into them. */
  private enchant(sword: number, given: number, turned: number): void {
    const data = GameData.getInstance();
    // With given 2 the player gains two swords and turned is ignored. With given 0 and turned 3,
    // three are taken away before three of the new kind are added.
    if (given <= 0) data.subBullet(turned);
    const count = given > 0 ? given : turned;
    data.addBullet(sword, count);
    this.pool.checkAddAtkBySword(count);
  }

  /** Whether the bonus is offered in this mode. */
  isFor(mode: EGame_StageType): boolean {
    return mode !== EGame_StageType.HOME && this.conf.StageType.includes(mode);
  }
}
