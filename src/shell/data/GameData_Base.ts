/*
 * Works out attack, hit points, chances and a power score for a battle mode from parts that
 * `battleSources` supplies. `resetAttribute` sums the attribute sources into one map and reloads
 * the attack and hit-point parts; the getters combine those parts with the map on every call.
 * `reset` only marks the parts stale. `getAttack`, `getHp` and the base and hero getters reload
 * stale parts first, while the others read the parts as they stand and rely on an earlier reload.
 */
import { eventer } from '../events/eventer.ts';
import { GameEvent } from '../events/GameEvent.ts';
import { type AttributeMap, battleSources } from './battleSources.ts';
import { EAttribute, EFlag_Type } from './GameConsts.ts';
import { SeedRandom } from './SeedRandom.ts';

/** Bullet id of the plain sword. */
const SWORD = 0;
const BASE_ATTACK = 100;
const BASE_HP = 500;
const MAX_GOLD = 1e33;
/** In per mille. */
const MAX_DODGE = 850;
/**
 * Upper limit of the share that a block takes off, in per mille.
 */
const MAX_BLOCK = 900;

/**
 * Physics and All have no entry, so `getFlagDamageAdd` gives only the heroes' part for them.
 */
const FLAG_ATTRIBUTE: { readonly [K in EFlag_Type]?: EAttribute } = {
  Ice: EAttribute.iceDmgAdd,
  Wind: EAttribute.windDmgAdd,
  Fire: EAttribute.fireDmgAdd,
  Lightning: EAttribute.lightningDmgAdd,
};

/**
 * Holds the own bullets only; those of the heroes are dealt again by `resetBulletByHero`.
 */
export interface BattleSection {
  gold: number;
  bullets: number[];
}

/**
 * Battle data of one game mode: the run's gold and bullets, the main hero's values, and the random stream for combat
 * rolls. Attack and hit points are cached in components, which `reset` marks stale. Formulas use floating point in the
 * written order: ceil(100 × 1.09) is 110.
 */
export class GameData_Base {
  gold = 0;
  /** The player's own bullets in launch order. */
  bullets: number[] = [];
  /** Bullets of the team's heroes, launched after the own ones. */
  bulletsByHero: number[] = [];

  /**
   * Starting value of the own attack. It reaches the formulas only when `resetAttack` copies it to
   * `playerAttack`.
   */
  private attackBase = BASE_ATTACK;
  private hpBase = BASE_HP;
  /** -1: the attack parts are stale. */
  private playerAttack = -1;
  /** -1: the hit-point parts are stale. */
  private playerHp = -1;
  private heroAttack = 0;
  private heroHp = 0;
  private heroFlagDamage: ReadonlyMap<EFlag_Type, number> = new Map();
  private trainAttack = 0;
  private trainHp = 0;
  /** Percent. */
  private trainAttackRate = 0;
  private trainHpRate = 0;
  private altarAttack = 0;
  private altarHp = 0;
  /**
   * Percent, converted from the per mille of `bonusAttack()`.
   */
  private bonusAttackRate = 0;
  /**
   * Percent as supplied, with no conversion, unlike the attack bonus.
   */
  private bonusHpRate = 0;
  private skillHpRate = 0;
  /** In per mille. */
  private buffAttack = 0;
  private damageAdd = 0;
  /**
   * Sums over all attribute sources as of the last `resetAttribute`; `reset` leaves them alone.
   */
  private attributes: AttributeMap = {};
  /**
   * Starts from a random whole number from 0 to 9999 until `setFinghtSeed` replaces it.
   */
  private readonly fight = new SeedRandom(Math.floor(Math.random() * 10000));

  // ---- recomputing -------------------------------------------------------------------------------------------------

  resetAttribute(): void {
    const sum: { [K in EAttribute]?: number } = {};
    for (const source of battleSources.attributes) {
      // Equal keys from different sources add up: crit 300 from one and 200 from another give 500.
      for (const [key, value] of Object.entries(source()) as [EAttribute, number][]) sum[key] = (sum[key] ?? 0) + value;
    }
    this.attributes = sum;
    // Both part loads follow the new sums, so the next getter sees attributes and parts of the
    // same moment.
    this.resetAttack();
    this.resetHp();
  }

  resetAttack(): void {
    // Overwriting -1 is what marks the attack parts as fresh.
    this.playerAttack = this.attackBase;
    this.heroAttack = battleSources.teamAttack();
    this.heroFlagDamage = battleSources.heroFlagDamage();
    this.trainAttack = battleSources.talent('attack');
    this.trainAttackRate = battleSources.talent('attackRate');
    this.altarAttack = battleSources.altarAttack();
    this.bonusAttackRate = battleSources.bonusAttack() / 10;
  }

  resetHp(): void {
    this.playerHp = this.hpBase;
    this.heroHp = battleSources.teamHp();
    this.trainHp = battleSources.talent('hp');
    this.trainHpRate = battleSources.talent('hpRate');
    this.altarHp = battleSources.altarHp();
    this.bonusHpRate = battleSources.bonusHp();
    this.skillHpRate = battleSources.heroSkillHp() / 10;
  }

  /** Called when a mode starts: the values from heroes, training and the run are recomputed on next use. */
  reset(): void {
    // The getters reload on seeing -1, so the zeros below only stand in until then. The bases, the
    // altar parts, gold and bullets are kept; `resetBaseAttribute` restores the bases.
    this.playerAttack = -1;
    this.playerHp = -1;
    this.buffAttack = 0;
    this.heroAttack = 0;
    this.heroHp = 0;
    this.trainAttack = 0;
    this.trainHp = 0;
    this.trainAttackRate = 0;
    this.trainHpRate = 0;
    this.bonusAttackRate = 0;
    this.bonusHpRate = 0;
    this.skillHpRate = 0;
  }

  // ---- attack and hit points ---------------------------------------------------------------------------------------

  getAttack(): number {
    this.freshAttack();
    // The flat parts are added first, then multiplied by two separate factors. With flat parts of
    // 200, a training rate of 20 and an `attackRate` of 500 (5 percent), the first factor is 1.25;
    // a bonus rate of 50 makes the second 1.5, and the result is 375.
    const attack = Math.ceil(
      (this.playerAttack + this.heroAttack + this.trainAttack + this.altarAttack + this.total(EAttribute.attack)) *
        (1 + (this.trainAttackRate + this.total(EAttribute.attackRate) / 100) / 100) *
        (1 + this.bonusAttackRate / 100),
    );
    // The buff applies to the rounded attack and is rounded up by itself: 375 with a buff of 100
    // gains ceil(37.5) = 38 and becomes 413.
    return this.buffAttack === 0 ? attack : attack + Math.ceil((attack * this.buffAttack) / 1000);
  }

  getHp(): number {
    this.freshHp();
    // The run bonus and the hero skill share one factor, so they add up instead of multiplying: 20
    // and 30 percent turn 500 into 750.
    return Math.ceil(
      (this.playerHp + this.heroHp + this.trainHp + this.altarHp + this.total(EAttribute.hp)) *
        (1 + (this.trainHpRate + this.total(EAttribute.hpRate) / 100) / 100) *
        (1 + (this.bonusHpRate + this.skillHpRate) / 100),
    );
  }

  /** The base to which the attack bonuses of a run apply. */
  getBonusAttackAddBase(): number {
    // Leaves out the attribute map and the run's own bonuses, so earlier bonuses do not enlarge
    // the base of later ones.
    return Math.ceil(
      (this.playerAttack + this.heroAttack + this.trainAttack + this.altarAttack) * (1 + this.trainAttackRate / 100),
    );
  }

  /** Attack of the main hero without the team. */
  getSingleAttack(): number {
    // Reads the cached parts without reloading them, so the parts must have been loaded since the
    // last `reset`.
    return this.playerAttack + this.trainAttack + this.altarAttack + this.total(EAttribute.attack);
  }

  getSingleHp(): number {
    return this.playerHp + this.trainHp + this.altarHp + this.total(EAttribute.hp);
  }

  getAllBaseAttack(): number {
    return Math.ceil(this.getSingleAttack() + this.heroAttack);
  }

  getAllBaseHp(): number {
    return Math.ceil(this.getSingleHp() + this.heroHp);
  }

  getBaseAttack(): number {
    this.freshAttack();
    return this.playerAttack;
  }

  getHeroAttack(): number {
    this.freshAttack();
    return this.heroAttack;
  }

  getBaseHp(): number {
    this.freshHp();
    return this.playerHp;
  }

  getHeroHp(): number {
    this.freshHp();
    return this.heroHp;
  }

  getJitanAttack(): number {
    // The value of the last `resetAttack`, or 0 before the first; `reset` does not clear it.
    return this.altarAttack;
  }

  getJitanHp(): number {
    return this.altarHp;
  }

  // ---- chances and shares, in per mille ----------------------------------------------------------------------------

  getCrite(): number {
    // Attributes are hundredths of a percent, so dividing by 10 gives per mille: 1250 is 12.5
    // percent and becomes 125.
    return this.total(EAttribute.crit) / 10;
  }

  getCritDamage(): number {
    // A critical hit starts from 1300 per mille; an attribute sum of 2000 adds 200 and gives 1500.
    return 1300 + this.getCritDamageAdd();
  }

  getCritDamageAdd(): number {
    return this.total(EAttribute.critDamageAdd) / 10;
  }

  getmeleeMissOdds(uncapped = false): number {
    return this.dodge(EAttribute.meleeMissOdds, uncapped);
  }

  getrangeMissOdds(uncapped = false): number {
    return this.dodge(EAttribute.rangedMissOdds, uncapped);
  }

  getMeleeBlockingOdds(): number {
    return this.total(EAttribute.meleeBlockingOdds) / 10;
  }

  getRangedBlockingOdds(): number {
    return this.total(EAttribute.rangedBlockingOdds) / 10;
  }

  getMeleeBlockingValue(): number {
    // Blocking starts from 200 per mille. An added 750 would make 950 and is cut to 900.
    return Math.min(MAX_BLOCK, 200 + this.getMeleeBlockingValueAdd());
  }

  getRangedBlockingValue(): number {
    return Math.min(MAX_BLOCK, 200 + this.getRangedBlockingValueAdd());
  }

  getMeleeBlockingValueAdd(): number {
    return this.total(EAttribute.meleeBlockingValueAdd) / 10;
  }

  getRangedBlockingValueAdd(): number {
    return this.total(EAttribute.rangedBlockingValueAdd) / 10;
  }

  getLeechOdds(): number {
    return this.total(EAttribute.leechOdds) / 10;
  }

  /** In millionths of the attack, as `getLeechValueAdd`. */
  getLeechValue(): number {
    return this.getLeechValueAdd() + 500;
  }

  getLeechValueAdd(): number {
    // Not divided by 10 like its neighbours, so callers must scale it differently, as `score`
    // does.
    return this.total(EAttribute.leechValueAdd);
  }

  getRecoverHp(): number {
    return this.total(EAttribute.recoverHp) / 10;
  }

  getFrozeOddAdd(): number {
    return this.total(EAttribute.frozenOdds) / 10;
  }

  getFlagDamageAdd(flag: EFlag_Type): number {
    const attribute = FLAG_ATTRIBUTE[flag];
    // The heroes' part is already per mille, the attribute is converted: 50 from heroes and an
    // `iceDmgAdd` of 300 give 80.
    return (this.heroFlagDamage.get(flag) ?? 0) + (attribute ? this.total(attribute) / 10 : 0);
  }

  getDamageAdd(): number {
    return this.damageAdd;
  }

  setBuffDamageAdd(value: number): void {
    // Adds to the current value in spite of the name; pass the negative amount to take a buff
    // back.
    this.damageAdd += value;
  }

  /** Bonus picks offered at the start of a run. */
  getFistBonusTimes(): number {
    return battleSources.talent('bonus');
  }

  /** The values that the attribute panels list, in display order. */
  getAllAttrShowMap(): Map<EAttribute, number> {
    // A Map iterates in insertion order, so moving an entry moves it in the panels. The dodge odds
    // are the capped ones, and `leechValueAdd` is not in per mille.
    return new Map<EAttribute, number>([
      [EAttribute.crit, this.getCrite()],
      [EAttribute.critDamageAdd, this.getCritDamageAdd()],
      [EAttribute.meleeMissOdds, this.getmeleeMissOdds()],
      [EAttribute.rangedMissOdds, this.getrangeMissOdds()],
      [EAttribute.meleeBlockingOdds, this.getMeleeBlockingOdds()],
      [EAttribute.rangedBlockingOdds, this.getRangedBlockingOdds()],
      [EAttribute.meleeBlockingValueAdd, this.getMeleeBlockingValueAdd()],
      [EAttribute.rangedBlockingValueAdd, this.getRangedBlockingValueAdd()],
      [EAttribute.leechOdds, this.getLeechOdds()],
      [EAttribute.leechValueAdd, this.getLeechValueAdd()],
      [EAttribute.recoverHp, this.getRecoverHp()],
    ]);
  }

  // ---- the run -----------------------------------------------------------------------------------------------------

  /** Adds a per-mille attack buff for the run; a negative value removes it. */
  setBuffAttackAdd(value: number): void {
    this.buffAttack += value;
  }

  addAttackBase(value: number): void {
    // Shows in `getAttack` only after the next `resetAttack`, because the cached `playerAttack`
    // keeps the old base.
    this.attackBase += value;
  }

  addHpBase(value: number): void {
    this.hpBase += value;
  }

  resetBaseAttribute(): void {
    this.attackBase = BASE_ATTACK;
    this.hpBase = BASE_HP;
  }

  addGold(count: number): void {
    this.gold = Math.min(MAX_GOLD, this.gold + count);
  }

  subGold(count: number): void {
    // There is no lower limit here, so the caller has to keep `count` within the balance.
    this.gold -= count;
  }

  /** Deals the bullets of a new run. */
  refreshBulletsByStartGame(): void {
    if (battleSources.isGuideLevel()) {
      // The guide level starts with a single sword, without the training bonus, and does not deal
      // the heroes' bullets.
      this.bullets = [SWORD];
      return;
    }
    this.dealSwords(3);
  }

  resetBulletByHero(): void {
    this.bulletsByHero = battleSources.heroBullets();
  }

  /** Makes every own bullet a sword again. */
  resetBullet(): void {
    // Keeps the number of own bullets and leaves those of the heroes unchanged.
    this.bullets.fill(SWORD);
    eventer.emit(GameEvent.EVENT_BULLET_CHANGE, 1);
  }

  addBullet(id: number): void {
    // Emits no event; `GameData.addBullet` does so once after adding the whole batch.
    this.bullets.push(id);
  }

  getSwordBulletNum(): number {
    return this.bullets.filter((id) => id === SWORD).length;
  }

  /** Number of element swords. */
  getMagicSwordBulletNum(): number {
    return this.bullets.filter((id) => id > 100).length;
  }

  /** The next roll of the battle, in [min, max). */
  getFinghtRandom(min = 0, max = 1): number {
    return this.fight.range(min, max);
  }

  setFinghtSeed(seed: number): void {
    this.fight.seed = seed;
  }

  getSaveObj(): BattleSection {
    // The array is copied so that bullets added later do not change a section already handed out.
    return { gold: this.gold, bullets: [...this.bullets] };
  }

  setSaveObj(section?: BattleSection): void {
    // Without a saved section the mode keeps the values it has.
    if (!section) return;
    this.gold = section.gold;
    this.bullets.push(...section.bullets);
  }

  /** The power score computed locally. It is only logged next to the server's value. */
  get score(): number {
    // One point of attack weighs as much as five hit points. The last two terms add the percentage
    // rates: a base attack of 200 at a rate of 25 percent adds 5 × 200 × 25 / 100 = 250.
    const base =
      5 * this.getSingleAttack() +
      this.getSingleHp() +
      battleSources.trainScore() +
      battleSources.teamScore() +
      battleSources.beastScore() +
      battleSources.fashionScore() +
      (5 * this.getAllBaseAttack() * (this.trainAttackRate + this.total(EAttribute.attackRate) / 100)) / 100 +
      (this.getAllBaseHp() * (this.trainHpRate + this.total(EAttribute.hpRate) / 100)) / 100;
    const flags = [EFlag_Type.Ice, EFlag_Type.Fire, EFlag_Type.Wind, EFlag_Type.Lightning];
    // Divided by 4 below, this is the average over the four elements: 200 per mille of ice alone
    // raises the boost by 0.05.
    const flagDamage = flags.reduce((sum, flag) => sum + this.getFlagDamageAdd(flag) / 1000, 0);
    // Each share becomes a fraction before weighting. The leech value is divided by 10000 because
    // its getter returns the raw sum; a raw 1000 thus counts 0.1, as it does for blocking. Dodge
    // is taken uncapped, so odds above 850 still raise the score.
    const boost =
      1 +
      flagDamage / 4 +
      0.5 *
        (this.getMeleeBlockingValueAdd() / 1000 +
          this.getLeechValueAdd() / 10000 +
          this.getRangedBlockingValueAdd() / 1000) +
      (0.5 * this.getCrite()) / 1000 +
      (0.25 * this.getCritDamageAdd()) / 1000 +
      (0.5 * this.getMeleeBlockingOdds()) / 1000 +
      (0.5 * this.getRangedBlockingOdds()) / 1000 +
      (0.5 * this.getLeechOdds()) / 1000 +
      (0.25 * this.getRecoverHp()) / 1000 +
      this.getmeleeMissOdds(true) / 1000 +
      this.getrangeMissOdds(true) / 1000;
    return Math.ceil(base * boost);
  }

  /** Deals `count` swords plus the training bonus, and the heroes' bullets. */
  protected dealSwords(count: number): void {
    // The sum is used as an array length, so it must be a whole number of at least 0. A count of 3
    // with a training bonus of 2 gives five swords.
    this.bullets = new Array<number>(count + battleSources.talent('bulletNum')).fill(SWORD);
    this.resetBulletByHero();
  }

  private total(key: EAttribute): number {
    // An attribute that no source supplies counts as 0.
    return this.attributes[key] ?? 0;
  }

  private dodge(key: EAttribute, uncapped: boolean): number {
    const odds = this.total(key) / 10;
    // A raw sum of 9000 is 900 per mille, which is cut to 850 unless `uncapped` is set.
    return uncapped ? odds : Math.min(MAX_DODGE, odds);
  }

  private freshAttack(): void {
    if (this.playerAttack === -1) this.resetAttack();
  }

  private freshHp(): void {
    if (this.playerHp === -1) this.resetHp();
  }
}
