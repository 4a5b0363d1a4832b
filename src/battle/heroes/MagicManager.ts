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
  mUpdate(_dt: number): void {}
  clearAll(): void {}
}
