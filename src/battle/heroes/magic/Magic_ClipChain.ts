import type { Node } from '#engine';
import type { GameCell } from '../../core/GameCell.ts';
import { Magic_Clip } from './Magic_Clip.ts';

const DEGREES = 180 / Math.PI;

/** Lightning that leaps from one cell to another. */
export class Magic_ClipChain extends Magic_Clip {
  /** The bolt. It ends at this node's position and is `len` units long before scaling. */
  body!: Node;
  len = 380;
  override attackFt = 0.1;

  protected override get seconds(): number {
    return 0.28;
  }

  beginChain(from: GameCell, cell: GameCell): void {
    const [x, y] = [cell.pos_X - from.pos_X, cell.pos_Y - from.pos_Y];
    this.body.angle = Math.atan2(y, x) * DEGREES;
    this.body.scaleX = Math.hypot(x, y) / this.len;
    this.begin(cell);
  }

  protected override play(): void {}

  /** A target that could not be hurt at first gets a second chance at the end. */
  override onAttackHandler(): void {
    this.attack();
  }

  /** Varies the bolt's shape for a flicker. */
  override update(): void {
    this.body.scaleY = (Math.random() < 0.5 ? 1 : -1) * (0.7 + 0.6 * Math.random());
    this.body.opacity = 150 + 105 * Math.random();
  }
}
