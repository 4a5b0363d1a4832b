/*
 * Carries a monster from setup to death: table stats, hits, buffs, movement hooks, health bar and
 * save data. A subclass calls `initAs` from `init`; `resetEnemy` then loads the table row that the
 * stat setters scale by, and `ready` shows the result. A hit is turned into final damage in
 * `beAttack` and taken off in `subHp`, which either lets the behavior react or reports the kill
 * and calls `die`. Both `die` and `doOut` end in `leave`. The health bar is a separate node, so it
 * has to be moved, hidden and destroyed along with the monster.
 */
import { instantiate, type Node, type Prefab, tween, tweens } from '#engine';
import { EDamage_Direction, EFlag_Type } from '#shell/data/GameConsts';
import { GameData } from '#shell/data/GameData';
import { EnemyJson, type EnemyRow } from '#shell/tables/EnemyJson';
import { Language } from '#shell/text/Language';
import { playSound } from '#ui/audio';
import { chance } from '../core/chance.ts';
import { EAttackType } from '../core/EAttackType.ts';
import type { GameCell } from '../core/GameCell.ts';
import { GameScene } from '../core/GameScene.ts';
import { doOneSkillAttack } from '../core/GameUtil.ts';
import { ShowTextManager } from '../core/ShowTextManager.ts';
import { timeBySpeed } from '../core/SpeedManager.ts';
import { BonusManager } from '../heroes/BonusManager.ts';
import type { Bullet } from '../heroes/Bullet.ts';
import { EBeastSkillType } from '../heroes/beasts/BeastSkillConst.ts';
import { type DamageOpt, ILevelAnalyDamageType } from '../heroes/DamageOpt.ts';
import { EEffect_Type } from '../heroes/EEffect_Type.ts';
import { EffecManager } from '../heroes/EffecManager.ts';
import { EHero_SkillEffect } from '../heroes/HeroConsts.ts';
import { HeroManager } from '../heroes/HeroManager.ts';
import { ELevelTermEffectType } from '../levels/ELevelTermEffectType.ts';
import { LevelManager } from '../levels/LevelManager.ts';
import { Enemy_Base, type EnemySave } from './Enemy_Base.ts';
import { Enemy_HPBar } from './Enemy_HPBar.ts';
import type { BuffValues, EnemyBuff, EnemyBuffSave } from './EnemyBuff.ts';
import { EnemyBuffs, textCellOf } from './EnemyBuffs.ts';
import { EEnemy_Buff, type EEnemy_Type, EEnemyMoveType } from './EnemyConst.ts';
import { type BehaviorSave, MonsterBehavior } from './MonsterBehavior.ts';
import { middleOf, showEffectOn } from './showEffectOn.ts';

export interface MonsterSave extends EnemySave {
  frameId: number;
  hp_total: number;
  /**
   * The base value, before the row's percentage and the level term are applied.
   */
  original_hp: number;
  hp_current: number;
  attack: number;
  original_attack: number;
  original_monster_attack: number;
  behavior: BehaviorSave;
  isBorn: boolean;
  isOwnerBoss: boolean;
  isSenior: boolean;
  buffIdIndex: number;
  /**
   * Freeze resistance in per mille, kept between 0 and 1000 by `doRound`.
   */
  frozenAntibody: number;
  /**
   * 1 if it froze this round, 2 if it resisted, -1 once `doRound` has counted it.
   */
  frozenAntibodyTempFlag?: number;
  buffs: EnemyBuffSave[];
}

/** What a super attack multiplies the damage by. */
const SUPER = 100;
/** Freeze resistance (per mille) gained after a round in which it froze, and lost after one in which it resisted. */
const ANTIBODY = { froze: 700, resisted: 350 } as const;
/** Seconds after the scroll at which burning ground strikes. */
const GROUND_FIRE_SECONDS = 0.5;
/** Height of the disarming flash above the anchor, by the number of cells. */
const DISARM_HEIGHT: Record<number, number> = { 1: 40, 4: 80, 9: 140 };
/** Opacity of an invisible monster's health bar. */
const INVISIBLE_BAR_OPACITY = 120;
/** Distance from the anchor down to the health bar, by the number of cells. */
const BAR_DEPTH: Record<number, number> = { 1: 38, 4: 38, 9: 132 };

/** Base class of all monsters. */
export class Enemy_Monster extends Enemy_Base {
  /**
   * Null if the kind has no bar prefab, and again after the bar is destroyed, so every use has to
   * allow for null.
   */
  hpBar: Enemy_HPBar | null = null;
  shodow: Node | null = null;
  /** Its row of the monster table. */
  c!: EnemyRow;
  behavior!: MonsterBehavior;
  /** The node that holds its figure, with the origin at its feet. */
  body!: Node;
  private readonly buffs = new EnemyBuffs(this);
  /** Its original parents and position while it is in a highlight node. */
  private home: { parent: Node; x: number; y: number; barParent: Node | null } | null = null;

  /** Sets its kind and size and creates its health bar. */
  protected initAs(type: EEnemy_Type, cellCount: number, bar: Prefab | undefined): void {
    this.data.type = type;
    this.data.cellCount = cellCount;
    // A node that has no behavior component yet gets one here.
    this.behavior = this.node.getOrAdd(MonsterBehavior);
    this.shodow = this.node.find('shodow');
    // A prefab without a `body` child animates the whole node instead.
    this.body = this.node.child('body') ?? this.node;
    // The bar is only created here; `resetEnemy` adds it to the scene.
    this.hpBar = bar ? instantiate(bar).get(Enemy_HPBar) : null;
  }

  /** Sets the monster up from its row of the `Enemy` table. */
  resetEnemy(id: number): void {
    this.data.id = id;
    this.reset();
    const row = EnemyJson.getData(this.data.id);
    if (!row) throw new Error(`no monster ${this.data.id} in the table`);
    this.c = row;
    // These factors are per mille by damage flag: 0 makes it immune, 500 halves the damage, and a
    // flag without an entry leaves it unchanged.
    for (const [flag, perMille] of row.bodyFlag ?? []) this.data.beAttackFlagMul[flag] = perMille;
    // `isJump` reads the row, so `c` must be set by now. A monster of four cells never counts as a
    // jumper, whatever its move type.
    this.data.isJumpEnemy = this.isJump() && this.data.cellCount !== 4;
    this.behavior.reset(this);
    if (this.hpBar) GameScene.getInstance()?.addHpBar(this.hpBar);
  }

  /**
   * Scales the base by the row's percentage, rounds up, applies the level term in per mille and
   * fills the monster up. A base of 250 with `mult_hp` 150 gives 375, and a term of 200 raises
   * that to 450. The term's step isn't rounded, so the total may be fractional. The row must be
   * loaded first.
   */
  setTotalHp(hp: number): void {
    const { data } = this;
    data.original_hp = hp;
    data.hp_total = Math.ceil((hp * this.c.mult_hp) / 100);
    const add = this.term(ELevelTermEffectType.EnemyTotalHp);
    if (add) data.hp_total *= (1000 + add) / 1000;
    this.setHp(data.hp_total);
  }

  /**
   * Keeps the base and scales it by the row's percentage, rounded up: 15 with `mult_att` 130 gives
   * 19.5, so 20.
   */
  setAttack(attack: number): void {
    this.data.original_attack = attack;
    this.data.attack = Math.ceil((attack * this.c.mult_att) / 100);
  }

  /** Shows the monster, once its values are set or restored. */
  ready(): void {
    this.setHp(this.data.hp_current);
    this.behavior.readyClip(this.data.frameId);
  }

  /**
   * Every change of hit points in this class goes through here, which keeps the bar in step with
   * the data. Callers do the clamping.
   */
  private setHp(hp: number): void {
    const { data } = this;
    data.hp_current = hp;
    this.hpBar?.setlHp(hp, data.hp_total, data.isOwnerBoss);
  }

  /**
   * Reads one of the current level's modifiers. Callers treat 0 as no modifier.
   */
  protected term(key: ELevelTermEffectType): number {
    return LevelManager.getInstance().currentLevel.getTermEffectValue(key);
  }

  // ---- hits and heals ----------------------------------------------------------------------------------------------

  override beAttack(
    hit: number,
    opt: DamageOpt,
    _source: Bullet | null = null,
    direction = EDamage_Direction.mind,
    attackType = EAttackType.NORMAL,
    textSize?: number,
    quiet = false,
    _cell?: GameCell,
  ): boolean {
    const { data } = this;
    if (data.isDie) return false;
    const texts = ShowTextManager.getInstance();
    // The behavior may reduce a hit by its direction. A result of 0 counts as blocked and returns
    // before any statistics, life steal or loss of hit points.
    let damage = this.behavior.getRealDamage(hit, direction);
    if (damage === 0) {
      if (this.cell) texts.showDamage_Miss(this.cell);
      playSound('hitShield', false, 100);
      return false;
    }
    if (!quiet) playSound('effect_hitwall', false, 100);
    damage = this.applyTerms(damage, opt, direction);
    const isSuper = isSuperAttack(opt);
    if (isSuper) damage *= SUPER;

    // Without a cell for the text the hit still counts; only the number isn't shown.
    const at = textCellOf(this);
    const ownFactor = data.beAttackFlagMul[opt.flag];
    // An explicit 0 means immune, while undefined means that the row says nothing about this flag,
    // so the two must not be merged into one falsy check.
    if (ownFactor === 0) {
      if (at) texts.showLabelText(at, Language.getStrByStr('免疫'), textSize ?? 22, '#ffffff');
      return false;
    }
    // The own factor comes first and the weakness builds on its result, each rounded up. A hit of
    // 101 with a factor of 500 becomes 51, and a weakness of 300 adds 16, which makes 67.
    if (ownFactor !== undefined) damage = Math.ceil((damage * ownFactor) / 1000);
    const weakness = data.buffBeFlagAddMap[opt.flag] ?? 0;
    if (weakness > 0) damage += Math.ceil((damage * weakness) / 1000);

    // The statistics count only the hit points that are really lost, so this must come before
    // `subHp` changes them. The text below shows the full damage, overkill included.
    recordDamage(Math.min(damage, data.hp_current), opt);
    if (at) texts.showDamageByType(attackType, at, damage, textSize, isSuper || attackType === EAttackType.CRIT);
    // Life steal is rolled only here, after the early returns, so a blocked or immune hit heals
    // nobody.
    if (opt.isMainHeroBullet) leech();
    this.subHp(damage);
    return damage > 0;
  }

  /** Applies the level's terms and the marked debuff to a hit. */
  private applyTerms(hit: number, opt: DamageOpt, direction: EDamage_Direction): number {
    // Both terms are added up before they are applied, in per mille. A skill hit of 200 with terms
    // of 100 and 50 gains 30 and becomes 230; a marked debuff of 500 then adds 115, which makes
    // 345.
    const ofSkills = opt.type === ILevelAnalyDamageType.heroSkill ? this.term(ELevelTermEffectType.HeroSkillAdd) : 0;
    let damage = hit + Math.floor(((this.term(ELevelTermEffectType.DamageAdd) + ofSkills) * hit) / 1000);
    if (this.data.biaojiValue > 0) damage += Math.floor((this.data.biaojiValue * damage) / 1000);
    // For a hit from behind, a nonzero term replaces the damage computed above instead of adding
    // to it. A term of 0 falls through to the computed damage.
    return (direction === EDamage_Direction.back && this.term(ELevelTermEffectType.backDamage)) || damage;
  }

  /**
   * Reaching exactly 0 kills. The stored value never goes below 0 here, but the decision uses the
   * unclamped rest.
   */
  subHp(amount: number): void {
    const left = this.data.hp_current - amount;
    this.setHp(Math.max(0, left));
    if (left > 0) {
      this.behavior.doBeAttack();
      return;
    }
    // The kill is reported before `die` clears its cells. Leaving the field or a direct call of
    // `die` doesn't pass here and so isn't reported by this method.
    LevelManager.getInstance().doMonsterKilled(this);
    this.die();
  }

  /**
   * Healing stops at the total, and the effect plays even if it was already full. The dead can't
   * be healed.
   */
  override addHp(amount: number): void {
    const { data } = this;
    if (data.isDie) return;
    this.setHp(Math.min(data.hp_total, data.hp_current + amount));
    showEffectOn(this, EEffect_Type.EnemyAddHp);
  }

  // ---- buffs -------------------------------------------------------------------------------------------------------

  override addBuff(type: EEnemy_Buff, rounds = 1, values: BuffValues = []): void {
    this.buffs.add(type, rounds, values);
  }

  removeBuff(buff: EnemyBuff): void {
    this.buffs.remove(buff);
  }

  /** A disarmed monster hits itself instead of attacking. */
  doJiaoxieBuff(perMille: number): void {
    if (!this.cell) return;
    const height = DISARM_HEIGHT[this.data.cellCount] ?? 40;
    EffecManager.getInstance().showEffect_ByType(EEffect_Type.BuffJiaoxie2, this.node.x, this.node.y + height, 1);
    doOneSkillAttack(this.cell, EHero_SkillEffect.Skill_Fuyingshu, EFlag_Type.Lightning, perMille);
    // One self-inflicted hit uses up the disarming, including several buffs of that type at once.
    for (const buff of this.buffs.ofType(EEnemy_Buff.JiaoXie)) this.removeBuff(buff);
  }

  /**
   * Lets the buffs take their round, then settles the freeze resistance. Two rounds of freezing
   * from 0 give 700 and then 1000, since 1400 is capped; a resisted round after that leaves 650.
   * Resetting the flag keeps a round from being counted twice. The returned seconds come from the
   * buffs.
   */
  override doRound(): number {
    const seconds = this.buffs.doRound();
    const { data } = this;
    if (data.frozenAntibodyTempFlag === 1) data.frozenAntibody = Math.min(1000, data.frozenAntibody + ANTIBODY.froze);
    if (data.frozenAntibodyTempFlag === 2) data.frozenAntibody = Math.max(0, data.frozenAntibody - ANTIBODY.resisted);
    data.frozenAntibodyTempFlag = -1;
    return seconds;
  }

  // ---- on the move -------------------------------------------------------------------------------------------------

  isJump(): boolean {
    return this.c.moveType !== EEnemyMoveType.walk;
  }

  /** A jumper plays its jump even if it lands on its own cell. */
  override get isLeaving(): boolean {
    return super.isLeaving || (this.data.isJumpEnemy && this.isCanMove());
  }

  override moveY(progress: number): void {
    super.moveY(progress);
    if (this.isLeaving && this.data.isJumpEnemy) this.behavior.doJump();
  }

  /**
   * A jumper skips the base class's travel and leaves its motion to the behavior, which draws the
   * move of walkers too.
   */
  protected override travel(progress: number): void {
    if (!this.data.isJumpEnemy) super.travel(progress);
    this.behavior.drawMove(progress);
  }

  override resetCell(): void {
    super.resetCell();
    if (!this.data.isDie) this.behavior.endMove();
  }

  override doMoveEnd(): number {
    return this.behavior.checkBehaviorByRound();
  }

  /**
   * Returns true if a strike was scheduled. Only the first burning cell counts, so a large monster
   * standing on several is struck once.
   */
  override cellFlag(): boolean {
    const burning = this.getMyCells().find((cell) => cell.FireTimes > 0);
    if (!burning || !this.data.canBeAdditionAttack()) return false;
    // Read now, because the cell may have changed by the time the delayed strike runs.
    const damage = burning.FireValue;
    this.behavior.later(GROUND_FIRE_SECONDS, () => {
      playSound('lianjihuo', false, 60);
      this.beAttack(damage, GROUND_FIRE, null, EDamage_Direction.mind, EAttackType.FIRE);
    });
    return true;
  }

  /** Sets off every mine under it. */
  override cellDilei(): boolean {
    const mines = this.getMyCells().filter((cell) => cell.getDileiValue() > 0);
    // The list is complete before the first explosion, so the result tells whether there were
    // mines, whatever the explosions do.
    for (const mine of mines) this.explode(mine, false);
    return mines.length > 0;
  }

  override checkAttack(): boolean {
    return this.behavior.checkAttack();
  }

  // ---- the end -----------------------------------------------------------------------------------------------------

  override doOut(): void {
    // Removes it without the death effect and without the behavior's death check.
    if (!this.data.isDie) this.leave();
  }

  /**
   * Plays the effect, clears its cells, lets the behavior handle the death and then leaves. The
   * effect is moved by `middleOf` to the middle of the occupied cells, at double size for four
   * cells. Monsters of nine cells get no effect here.
   */
  override die(quiet = false, sound = true): void {
    if (this.data.isDie) return;
    const { cellCount } = this.data;
    if (cellCount < 9) {
      const middle = middleOf(cellCount);
      EffecManager.getInstance().showEffect_ByType(
        EEffect_Type.EnemyDie,
        this.node.x + middle,
        this.node.y + middle,
        cellCount === 4 ? 2 : 1,
      );
    }
    this.clearCell();
    this.behavior.checkDie(quiet, sound);
    this.leave();
  }

  /**
   * The common end of `doOut` and `die`. The bar isn't a child of the monster's node, so it would
   * stay on screen if it weren't destroyed here.
   */
  protected override leave(): void {
    this.destroyHpBar();
    this.behavior.clear();
    super.leave();
  }

  /** A short squash-and-stretch fade. */
  override showDie(): void {
    // The stretch factors are multiplied by the figure's own scale, so a resized figure keeps its
    // proportions. The tween runs on the figure, but its end destroys the whole node.
    const { node, body } = this;
    const { scale } = body;
    tweens.stopTarget(node);
    tween(body)
      .to(timeBySpeed(0.09), { scaleX: 1.25 * scale, scaleY: 0.6 * scale, opacity: 200 })
      .to(timeBySpeed(0.08), { scaleX: 0.2 * scale, scaleY: 1.5 * scale, opacity: 0 })
      .call(() => node.destroy())
      .start();
  }

  override clear(): void {
    this.destroyHpBar();
    this.behavior.clear();
    super.clear();
  }

  /**
   * Setting the field to null turns later calls for the bar into no-ops, so `clear` may follow
   * `leave`.
   */
  private destroyHpBar(): void {
    this.hpBar?.node.destroy();
    this.hpBar = null;
  }

  // ---- display ------------------------------------------------------------------------------------------------------

  override syncHpBarPos(): void {
    const { cellCount } = this.data;
    this.hpBar?.node.setPosition(this.node.x + middleOf(cellCount), this.node.y - (BAR_DEPTH[cellCount] ?? 0));
  }

  hideHpBar(): void {
    if (this.hpBar) this.hpBar.node.active = false;
  }

  /**
   * The bar is moved before it appears, since it may have been hidden while the monster moved. Its
   * opacity is set again from the current invisibility.
   */
  showHpBar(): void {
    if (!this.hpBar) return;
    this.syncHpBarPos();
    this.hpBar.node.active = true;
    this.setHpBarAlpha(this.data.isInvisible ? INVISIBLE_BAR_OPACITY : 255);
  }

  setHpBarAlpha(opacity: number): void {
    if (this.hpBar) this.hpBar.node.opacity = opacity;
  }

  hideShodow(): void {
    if (this.shodow) this.shodow.active = false;
  }

  showShodow(): void {
    if (this.shodow) this.shodow.active = true;
  }

  /** Moves it and its health bar to the centre of a highlight node. */
  override changeParent(parent: Node): void {
    const { node, hpBar } = this;
    // A filled `home` means that it is already highlighted; a second call would overwrite the real
    // parents with the highlight node.
    if (this.home || !node.parent) return;
    this.home = { parent: node.parent, x: node.x, y: node.y, barParent: hpBar?.node.parent ?? null };
    parent.add(node);
    node.setPosition(0, 0);
    if (hpBar) parent.add(hpBar.node);
    // The bar's place is computed from the node's position, so this must follow both the new
    // parent and the new position.
    this.syncHpBarPos();
  }

  override resetParent(): void {
    const { home, node, hpBar } = this;
    if (!home) return;
    // Emptying `home` first allows the next highlight. A bar destroyed in the meantime is simply
    // not put back.
    this.home = null;
    home.parent.add(node);
    node.setPosition(home.x, home.y);
    if (hpBar) home.barParent?.add(hpBar.node);
    this.syncHpBarPos();
  }

  // ---- the run -----------------------------------------------------------------------------------------------------

  override getSaveObj(): MonsterSave {
    // The spread of the buffs' save object at the end supplies `buffIdIndex` and `buffs`.
    const { data } = this;
    return {
      ...super.getSaveObj(),
      frameId: data.frameId,
      hp_total: data.hp_total,
      original_hp: data.original_hp,
      hp_current: data.hp_current,
      attack: data.attack,
      original_attack: data.original_attack,
      original_monster_attack: data.original_monster_attack,
      behavior: this.behavior.getSaveObj(),
      isBorn: data.isBorn,
      isOwnerBoss: data.isOwnerBoss,
      isSenior: data.isSenior,
      frozenAntibody: data.frozenAntibody,
      frozenAntibodyTempFlag: data.frozenAntibodyTempFlag,
      ...this.buffs.getSaveObj(),
    };
  }

  /**
   * Restores a monster whose row is already loaded, since `setTotalHp` needs it. Missing fields
   * fall back to defaults, and without a save nothing changes.
   */
  override setSaveObj(save?: Partial<MonsterSave> | null): void {
    if (!save) return;
    super.setSaveObj(save);
    const { data } = this;
    data.isBorn = save.isBorn ?? false;
    // Must be set before the hit points, because `setHp` passes it on to the bar.
    data.isOwnerBoss = save.isOwnerBoss ?? false;
    data.isSenior = save.isSenior ?? false;
    data.frameId = save.frameId ?? 1;
    // Computes the total again from the saved base and also fills the monster up, so the saved
    // current hit points have to be set after it.
    this.setTotalHp(save.original_hp ?? 0);
    this.setHp(save.hp_current ?? data.hp_total);
    // Taken as saved, because `setAttack` would apply the row's percentage a second time.
    data.attack = save.attack ?? 0;
    data.original_attack = save.original_attack ?? 0;
    data.original_monster_attack = save.original_monster_attack ?? 0;
    data.frozenAntibody = save.frozenAntibody ?? data.frozenAntibody;
    data.frozenAntibodyTempFlag = save.frozenAntibodyTempFlag ?? data.frozenAntibodyTempFlag;
    this.behavior.setSaveObj(save.behavior);
    this.buffs.setSaveObj(save);
  }
}

/**
 * Burning ground counts as a hero skill, so the skill term raises it and it can't become a super
 * attack.
 */
const GROUND_FIRE: DamageOpt = {
  type: ILevelAnalyDamageType.heroSkill,
  flag: EFlag_Type.Fire,
  skillId: EHero_SkillEffect.Skill_Baozhatu,
};

/** Rolls the bonus that multiplies bullet and magic damage by `SUPER`. */
function isSuperAttack({ type }: DamageOpt): boolean {
  if (type !== ILevelAnalyDamageType.bullet && type !== ILevelAnalyDamageType.magic) return false;
  const odds = BonusManager.getInstance().data_all.getData_Attack_Super();
  // The odds are per mille: with odds of 50, a roll below 0.05 succeeds.
  return odds > 0 && chance.roll() * 1000 < odds;
}

/** Records damage in the run's statistics. The share added by beast skills is credited to them. */
function recordDamage(damage: number, opt: DamageOpt): void {
  const { analytics } = LevelManager.getInstance().currentLevel;
  const ofBeasts = GameData.getInstance().getPlayerDamageAdd();
  const isSkill = opt.type === ILevelAnalyDamageType.heroSkill || opt.type === ILevelAnalyDamageType.beastSkill;
  // Skill damage is credited whole to its own source, as is any damage while there is no beast
  // bonus.
  if (ofBeasts <= 0 || isSkill) {
    analytics.analBulletDamage(damage, opt);
    return;
  }
  // Takes the bonus back out of the total: 120 damage with a bonus of 200 per mille splits into
  // 100 for the hit itself and 20 for the beasts.
  const own = (damage * 1000) / (1000 + ofBeasts);
  const beast = {
    type: ILevelAnalyDamageType.beastSkill,
    flag: EFlag_Type.Physics,
    skillId: EBeastSkillType.AddAttack,
  };
  analytics.analBulletDamage(damage - own, beast);
  analytics.analBulletDamage(own, opt);
}

/** Rolls life steal for a hit by the main hero's bullet. */
function leech(): void {
  const { currentData } = GameData.getInstance();
  const odds = currentData.getLeechOdds();
  if (odds <= 0 || currentData.getFinghtRandom(0, 1000) > odds) return;
  // The leech value counts in millionths of the player's attack: an attack of 2000 and a value of
  // 50,000 heal 100.
  const heal = Math.floor((GameData.getInstance().getAttack() * currentData.getLeechValue()) / 1_000_000);
  HeroManager.getInstance().mainHero?.addHp(heal, { type: 3 }, false, true);
}
