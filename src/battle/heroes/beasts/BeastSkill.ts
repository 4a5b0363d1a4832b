import type { MythicalBeastSkillRow } from '#shell/tables/MythicalBeastSkillJson';
import { battleClock } from '../../core/BattleClock.ts';
import { battleHooks } from '../../core/battleHooks.ts';
import { EGameControl_Step } from '../../core/EGameControl_Step.ts';
import type { GameCell } from '../../core/GameCell.ts';
import { GameControl } from '../../core/GameControl.ts';
import type { Occupant } from '../../core/Occupant.ts';
import { BeastSkillUtil } from './BeastSkillUtil.ts';
import { beastSkillEffects } from './beastSkillEffects.ts';

/** Seconds until the player aims again after most skills. */
const REST = 0.5;

/** The target that the player picked for a skill: an occupant, a cell, or neither. */
export interface BeastTarget {
  enemy?: Occupant;
  cell?: GameCell;
}

/** The skill that a guardian beast brings into battle. */
export class BeastSkill {
  /** The beast shown when the skill is used. */
  readonly beastId: number;
  private _lv = 0;
  private values: number[] = [];

  constructor(readonly c: MythicalBeastSkillRow) {
    this.beastId = c.id;
    this.setLv(0);
  }

  get lv(): number {
    return this._lv;
  }

  setLv(lv: number): void {
    this._lv = lv;
    this.values = BeastSkillUtil.getEffectValues(this.c.id, lv);
  }

  getEffectValue(slot: number): number {
    return this.values[slot] ?? 0;
  }

  doSkill(target: BeastTarget = {}): void {
    battleHooks.countBeastSkill();
    beastSkillEffects[this.c.skillType]?.(this, target);
  }

  // ---- effect helpers -----------------------------------------------------------------------------------------------

  /** Returns to aiming, unless a death has already ended the turn. */
  over(): void {
    if (this.isActing) GameControl.getInstance().skillOver(true);
  }

  end(): void {
    battleClock.after(REST, () => this.over());
  }

  /** Ends a skill that found no target. */
  miss(reason: string): void {
    console.warn('神兽技能:', this.c.id, reason);
    this.over();
  }

  /** Repeats an action at an interval until it reports that it is done or the battle leaves the skill step. */
  repeat(seconds: number, act: () => boolean): void {
    battleClock.after(seconds, () => {
      if (this.isActing && !act()) this.repeat(seconds, act);
    });
  }

  private get isActing(): boolean {
    return GameControl.getInstance().step === EGameControl_Step.SKILL;
  }
}
