import { BonusManager } from '../heroes/BonusManager.ts';
import { MagicManager } from '../heroes/MagicManager.ts';
import type { EMagic_Type } from '../heroes/magic/EMagic_Type.ts';
import { chance } from './chance.ts';

/** The most that bonuses take off an interval, per mille. */
const MOST_SALE = 500;

/** Casts a magic whenever the count of hits reaches a multiple of its interval. */
export class Combo {
  constructor(
    /** Row of the combo table. */
    readonly id: number,
    readonly magic: EMagic_Type,
    public _interval: number,
  ) {}

  /** Hits between two casts, as the bonuses of the run have it. */
  getInterval(): number {
    const sale = Math.min(MOST_SALE, BonusManager.getInstance().data_all.data_ComboSale);
    return sale > 0 ? Math.ceil((this._interval * (1000 - sale)) / 1000) : this._interval;
  }

  checkAttack(count: number): void {
    if (count > 0 && count % this.getInterval() === 0) this.attack();
  }

  /** Every full thousand of the run's double is one more cast for sure, the rest is a chance. */
  private attack(): void {
    const magic = MagicManager.getInstance();
    magic.magicByType(this.magic);
    for (let more = BonusManager.getInstance().data_all.data_ComboDouble; more > 0; more -= 1000) {
      if (chance.roll() * 1000 < more) magic.magicByType(this.magic);
    }
  }
}
