import type { EFlag_Type } from '#shell/data/GameConsts';
import { EEnemy_Buff } from './EnemyConst.ts';

/** Parameters of a buff; the second one of `BeFlagAdd` is an element. */
export type BuffValues = readonly (number | EFlag_Type)[];

export interface EnemyBuffSave {
  id: number;
  type: EEnemy_Buff;
  round: number;
  values: BuffValues;
}

/** One effect on one monster, for some rounds. */
export class EnemyBuff {
  constructor(
    /** Unique within its monster. */
    readonly id: number,
    readonly type: EEnemy_Buff,
    /** Rounds left. */
    public round = 1,
    readonly values: BuffValues = [],
  ) {}

  getValue(index: number): number {
    return Number(this.values[index] ?? 0);
  }

  /** Damage that it deals in each round. */
  getBurnDamage(): number {
    return this.type === EEnemy_Buff.Burn ? this.getValue(0) : 0;
  }

  /** Damage that it deals in each round to those around. */
  getBurnAoeDamage(): number {
    return this.type === EEnemy_Buff.Burn ? this.getValue(1) : 0;
  }

  getSaveObj(): EnemyBuffSave {
    const { id, type, round, values } = this;
    return { id, type, round, values };
  }
}
