import type { Node } from '#engine';
import type { EDamage_Direction } from '#shell/data/GameConsts';
import type { BuffValues } from '../enemies/EnemyBuff.ts';
import type { EEnemy_Buff } from '../enemies/EnemyConst.ts';
import type { EnemyData } from '../enemies/EnemyData.ts';
import type { Bullet } from '../heroes/Bullet.ts';
import type { DamageOpt } from '../heroes/DamageOpt.ts';
import type { EAttackType } from './EAttackType.ts';
import type { GameCell } from './GameCell.ts';

/** What the grid, the bullets and the skills know of whatever stands in a cell. */
export interface Occupant {
  readonly node: Node;
  readonly data: EnemyData;
  /** Row of the monster table; scene items have none. */
  readonly c?: { moveType: string };
  /** The anchor cell. */
  cell: GameCell | null;
  /** The anchor's column and row after the coming scroll; its current cell until the scroll is planned. */
  nextIndexX: number;
  nextIndexY: number;

  /** True when damage above 0 landed. */
  beAttack(
    damage: number,
    opt: DamageOpt,
    source: Bullet | null,
    direction?: EDamage_Direction,
    attackType?: EAttackType,
    textSize?: number,
    quiet?: boolean,
    cell?: GameCell,
  ): boolean;

  /** These two reach monsters alone. */
  addHp(amount: number): void;
  addBuff(type: EEnemy_Buff, rounds?: number, values?: BuffValues): void;

  /** `quiet`: without what its death would set off. */
  die(quiet?: boolean, sound?: boolean): void;

  /** Leaves the field without dying. */
  doOut(): void;

  isCanMove(): boolean;
}
