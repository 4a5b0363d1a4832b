import type { Node } from '#engine';
import type { EDamage_Direction } from '#shell/data/GameConsts';
import type { BuffValues } from '../enemies/EnemyBuff.ts';
import type { EEnemy_Buff } from '../enemies/EnemyConst.ts';
import type { EnemyData } from '../enemies/EnemyData.ts';
import type { Bullet } from '../heroes/Bullet.ts';
import type { DamageOpt } from '../heroes/DamageOpt.ts';
import type { EAttackType } from './EAttackType.ts';
import type { GameCell } from './GameCell.ts';

/** The interface through which the grid, bullets and skills see the occupant of a cell. */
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

  /** Applies a hit. Returns whether it did any damage. */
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

  /** `addHp` and `addBuff` affect only monsters. */
  addHp(amount: number): void;
  addBuff(type: EEnemy_Buff, rounds?: number, values?: BuffValues): void;

  /** `quiet`: removed by the game itself, without kill bonuses. */
  die(quiet?: boolean, sound?: boolean): void;

  /** Leaves the field without dying. */
  doOut(): void;

  isCanMove(): boolean;
}
