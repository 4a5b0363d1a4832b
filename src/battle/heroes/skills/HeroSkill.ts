import type { Timer } from '#engine';
import { EFlag_Type, EGame_StageType, GameConsts } from '#shell/data/GameConsts';
import { battleClock } from '../../core/BattleClock.ts';
import type { GameCell } from '../../core/GameCell.ts';
import { doOneSkillAttack } from '../../core/GameUtil.ts';
import { LevelManager } from '../../levels/LevelManager.ts';
import { BonusManager } from '../BonusManager.ts';
import type { Hero } from '../Hero.ts';
import { EHero_SkillEffect } from '../HeroConsts.ts';
import type { HeroSkillInfo } from '../HeroSkillInfo.ts';
import { HeroSkillManager } from '../HeroSkillManager.ts';
import { skillEffectOf } from './skillEffects.ts';

export interface HeroSkillSave {
  _cdFt?: number;
  _effectUpValue?: number;
}

/** Game seconds from the announcement to the effect, and until the partner is idle again. */
const EFFECT_DELAY = 1;
const EARLY_DEEDS: Partial<Record<EHero_SkillEffect, number>> = { [EHero_SkillEffect.Skill_Huiling]: 0.5 };
const STANDS = 1.35;

/** Damage grows with the floor; these modes use a fixed floor. */
const FLOORS: Partial<Record<EGame_StageType, number>> = {
  [EGame_StageType.TOWER]: 10,
  [EGame_StageType.DAILY_CLEAR]: 10,
  [EGame_StageType.RANK]: 20,
};
const FLOOR_SHARE = 0.2;

/** A partner's skill in the current battle: its cooldown, its strength and its cast. */
export class HeroSkill {
  /** Turns between two casts. A skill without a cooldown never becomes due by counting. */
  private readonly _cd: number;
  private _cdFt: number;
  /** Turns by which the last countdown overshot; they are taken off the next one. */
  private _resetSubNum = 0;
  /** Strength added by a beast for the rest of the run, per mille. */
  private _effectUpValue = 0;
  /** True for the cast at the start of the run, when some skills are stronger. */
  _isFirstRound = false;

  private floor = 1;
  /** Pending steps of the current cast. */
  private timers: Timer[] = [];

  constructor(
    readonly info: HeroSkillInfo,
    readonly owner: Hero,
  ) {
    this._cd = info.cd;
    this._cdFt = info.cd;
  }

  get id(): EHero_SkillEffect {
    return this.info.config?.effectType ?? 0;
  }

  get isRevive(): boolean {
    return this.id === EHero_SkillEffect.Skill_Relife;
  }

  // ---- turns -------------------------------------------------------------------------------------------------------

  /** Counts down and returns whether the skill is due. A due skill that was not cast stays due. */
  doOneCd(turns = 1): boolean {
    if (this._cd <= 0) return false;
    const left = this._cdFt - turns;
    this._cdFt = Math.max(0, left);
    if (left <= 0) this._resetSubNum = -left;
    return left <= 0;
  }

  resetCdFt(): void {
    this._cdFt = Math.max(1, this._cd - this._resetSubNum);
  }

  /** Whether the skill is cast once before the first floor appears. */
  checkDoFirst(): boolean {
    return (
      this.id === EHero_SkillEffect.bullet_box ||
      (this.id === EHero_SkillEffect.Skill_ZhanXing && this.getEffectValue(3) > 0)
    );
  }

  setIsFirstRound(on: boolean): void {
    this._isFirstRound = on;
  }

  /** Turns until the skill is due; for the revive, until the last revive is ready. */
  get cdFt(): number {
    return this.isRevive ? HeroSkillManager.getInstance().revive.getRelifeCd() : this._cdFt;
  }

  /** Whether the partner shows `cdFt` above its head. */
  needShowCd(): boolean {
    return this.isRevive ? this.cdFt > 0 : this._cd > 0;
  }

  // ---- strength ----------------------------------------------------------------------------------------------------

  setEffectUpValue(perMille: number): void {
    this._effectUpValue = perMille;
  }

  /** A value from the skill table, including this run's boosts unless `raw` is set. */
  getEffectValue(slot: number, raw = false): number {
    const value = this.info.getEffectValue(slot);
    if (raw || slot === 0) return value;
    const bonus = BonusManager.getInstance().data_all.getHeroSkillAdd();
    return (((value * (1000 + this._effectUpValue)) / 1000) * (1000 + bonus)) / 1000;
  }

  /** A table value scaled to the current floor, as damage per mille of the player's attack. */
  getDamage(slot: number): number {
    return this.getEffectValue(slot) * this.floor * FLOOR_SHARE;
  }

  // ---- the cast ----------------------------------------------------------------------------------------------------

  doSkill(): void {
    const { gameType, currentLevel } = LevelManager.getInstance();
    this.floor = FLOORS[gameType] ?? currentLevel.data.currentLevel;
    this.clear();
    this.owner.playSkill(this.info.config?.name ?? '');
    this.timers = [
      battleClock.after(EARLY_DEEDS[this.id] ?? EFFECT_DELAY, () => skillEffectOf(this.id)?.(this)),
      battleClock.after(STANDS, () => this.resetCdFt()),
    ];
  }

  /** Deals damage, per mille of the player's attack, to the cell's occupant. */
  hit(cell: GameCell, perMille: number, flag = this.info.config?.flag ?? EFlag_Type.Physics, mute = false): void {
    doOneSkillAttack(cell, this.id, flag, perMille, undefined, GameConsts.HERO_ATTACK_TXT_SIZE, mute);
  }

  // ---- the run -----------------------------------------------------------------------------------------------------

  clear(): void {
    for (const timer of this.timers.splice(0)) timer.dispose();
  }

  getSaveObj(): HeroSkillSave {
    return { _cdFt: this._cdFt, _effectUpValue: this._effectUpValue };
  }

  setSaveObj(save?: HeroSkillSave | null): void {
    if (!save) return;
    this._cdFt = save._cdFt || this._cd;
    this._effectUpValue = save._effectUpValue ?? 0;
  }
}
