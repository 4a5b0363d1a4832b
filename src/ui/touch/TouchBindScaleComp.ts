/*
 * Swells a separate target while this node is touched, always multiplying the target's own resting
 * scale, so repeated presses never accumulate.
 */
import { Component, type Node } from '#engine';

/** Enlarges `target` while this component's node is pressed. */
export class TouchBindScaleComp extends Component {
  target: Node | null = null;
  scale = 1.1;

  private rest = { x: 1, y: 1 };

  override onLoad(): void {
    // Read once at load: a `target` assigned later is treated as resting at 1 by 1.
    this.rest = { x: this.target?.scaleX ?? 1, y: this.target?.scaleY ?? 1 };
  }

  override onEnable(): void {
    this.node.on('touchstart', () => this.swell(this.scale), this);
    this.node.on('touchend', () => this.swell(1), this);
    this.node.on('touchcancel', () => this.swell(1), this);
  }

  override onDisable(): void {
    this.node.offTarget(this);
    // With the listeners gone, no touchend would shrink a target that is still enlarged.
    this.swell(1);
  }

  private swell(by: number): void {
    this.target?.setScale(this.rest.x * by, this.rest.y * by);
  }
}
