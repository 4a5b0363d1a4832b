import type { EFlag_Type } from '#shell/data/GameConsts';
import { singleton } from '#shell/events/singleton';
import type { GameCell } from '../core/GameCell.ts';

/** Element magic. Not built yet: a trigger casts nothing. */
export class MagicManager {
  static getInstance(): MagicManager {
    return singleton(MagicManager);
  }

  magic_Ice(_cell: GameCell, _one: number, _two: number, _fromBullet: boolean, _bulletId: number): void {}
  magic_Fire(_cell: GameCell, _one: number, _two: number, _fromBullet: boolean, _bulletId: number): void {}
  magic_Lightning(_cell: GameCell, _one: number, _two: number, _fromBullet: boolean, _bulletId: number): void {}
  /** Seeks its own target. */
  magic_Arrow(_cell: GameCell | null, _one: number, _two: number, _fromBullet: boolean, _bulletId: number): void {}
  /** The three that deaths of monsters may set off; values in per mille and, of fire, in shares of the attack. */
  magic_BeastArrow(_target: GameCell | null, _perMille: number, _fromKill: boolean): void {}
  magic_killLightning(_from: GameCell, _to: GameCell, _perMille: number, _flag: EFlag_Type): void {}
  magic_KillEnemyFire(_cell: GameCell, _damage: number, _burn: number, _rounds = 2): void {}
  mUpdate(_dt: number): void {}
  clearAll(): void {}
}
