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

/** One timed effect on a monster. */
export class EnemyBuff {
  /** Unique within its monster. */
  id = 0;
  type = EEnemy_Buff.Ice;
  /** Rounds left. */
  round = 1;
  values: BuffValues = [];

  constructor(private readonly monster: { removeBuff(buff: EnemyBuff): void }) {}

  refresInfo(id: number, type: EEnemy_Buff, round = 1, values: BuffValues = []): this {
    return Object.assign(this, { id, type, round, values });
  }

  /** Counts one round down and removes the buff after its last one. */
  doRound(): void {
    if (--this.round <= 0) this.monster.removeBuff(this);
  }

  getValue(index: number): number {
    return Number(this.values[index] ?? 0);
  }

  /** Damage that it deals in each round. */
  getBurnDamage(): number {
    return this.type === EEnemy_Buff.Burn ? this.getValue(0) : 0;
  }

  /** Splash damage that it deals to the neighbours in each round. */
  getBurnAoeDamage(): number {
    return this.type === EEnemy_Buff.Burn ? this.getValue(1) : 0;
  }

  getSaveObj(): EnemyBuffSave {
    const { id, type, round, values } = this;
    return { id, type, round, values };
  }

  setSaveObj({ id, type, round, values }: EnemyBuffSave): this {
    return this.refresInfo(id, type, round, values);
  }
}
