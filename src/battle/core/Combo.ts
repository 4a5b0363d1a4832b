import { BonusManager } from '../heroes/BonusManager.ts';
import { MagicManager } from '../heroes/MagicManager.ts';
import type { EMagic_Type } from '../heroes/magic/EMagic_Type.ts';
import { chance } from './chance.ts';

/** Largest discount that bonuses give on an interval, per mille. */
const MAX_DISCOUNT = 500;

/** Casts a magic whenever the count of hits reaches a multiple of its interval. */
export class Combo {
  constructor(
    /** Row of the combo table. */
    readonly id: number,
    readonly magic: EMagic_Type,
    public _interval: number,
  ) {}

  /** Hits between two casts, after the run's discount. */
  getInterval(): number {
    const sale = Math.min(MAX_DISCOUNT, BonusManager.getInstance().data_all.data_ComboSale);
    return sale > 0 ? Math.ceil((this._interval * (1000 - sale)) / 1000) : this._interval;
  }

  checkAttack(count: number): void {
    if (count > 0 && count % this.getInterval() === 0) this.attack();
  }

  /** Casts the magic. Each full 1000 of the double-cast bonus adds one cast; the remainder is a per-mille chance. */
  private attack(): void {
    const magic = MagicManager.getInstance();
    magic.magicByType(this.magic);
    for (let more = BonusManager.getInstance().data_all.data_ComboDouble; more > 0; more -= 1000) {
      if (chance.roll() * 1000 < more) magic.magicByType(this.magic);
    }
  }
}
