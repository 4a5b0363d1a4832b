import { GameData } from '#shell/data/GameData';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { playSound } from '#ui/audio';
import { ExcessiveComponent } from '../core/ExcessiveComponent.ts';
import type { Hero } from './Hero.ts';
import { EHero_Buff } from './HeroConsts.ts';

export interface HeroBuffSave {
  id: number;
  type: EHero_Buff;
  round: number;
  values: number[];
}

const ATTACK: ReadonlySet<EHero_Buff> = new Set([EHero_Buff.AddAtk, EHero_Buff.AddAtk2, EHero_Buff.AddAtk3]);

/** A timed effect on a hero. What its values mean depends on its kind. */
export class HeroBuff {
  constructor(
    private readonly hero: Hero,
    readonly id: number,
    readonly type: EHero_Buff,
    /** Turns left. */
    public round = 1,
    readonly values: number[] = [],
  ) {
    this.addAttack(1);
  }

  get isAttack(): boolean {
    return ATTACK.has(this.type);
  }

  getValue(at = 0): number {
    return this.values[at] ?? 0;
  }

  /** Subtracts damage from a shield, which breaks at 0. */
  subValue(amount: number, at = 0): void {
    const left = this.getValue(at) - amount;
    this.values[at] = left;
    if (left <= 0) this.hero.buffs.removeBuff(this, true);
  }

  doRound(): void {
    this.round--;
    if (this.type === EHero_Buff.ContinueAddHp) {
      const heal = Math.ceil((this.getValue() * this.hero.data.totalHp) / 1000);
      this.hero.addHp(heal, { type: 2, skillId: this.getValue(1) });
      ExcessiveComponent.getInstance().hitShake('lit');
      playSound('effect_huifu');
    }
    if (this.round > 0) return;
    this.addAttack(-1);
    this.hero.buffs.removeBuff(this);
  }

  getSaveObj(): HeroBuffSave {
    return { id: this.id, type: this.type, round: this.round, values: [...this.values] };
  }

  /** Adds the attack of an attack buff to the mode's data, or takes it away again. */
  addAttack(sign: 1 | -1): void {
    const value = this.isAttack ? this.getValue() : 0;
    if (value <= 0) return;
    GameData.getInstance().currentData.setBuffAttackAdd(sign * value);
    eventer.emit(GameEvent.EVENT_CHANGE_GAMEDATA);
  }
}
