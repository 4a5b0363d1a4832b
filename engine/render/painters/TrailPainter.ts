import type { Trail } from '../../draw/Trail.ts';
import { Patch } from '../elements.ts';
import type { NodeBox } from '../NodeBox.ts';
import { NodePainter } from './NodePainter.ts';

/** Number of past positions that a trail stores, besides the node's current one. */
const MEMORY = 10;
const CORNERS = 2 * (MEMORY + 1);

/**
 * The mesh of a trail. It samples the node's position at draw time, so that it is in the coordinates of the camera's
 * subtree.
 */
class Ribbon extends Patch {
  width = 0;
  life = 1;
  now = 0;
  private readonly x = new Float32Array(MEMORY + 1);
  private readonly y = new Float32Array(MEMORY + 1);
  private readonly time = new Float32Array(MEMORY + 1);
  private fresh = true;

  constructor(readonly trail: Trail) {
    super();
    this.positions = new Float32Array(2 * CORNERS);
    this.uvs = new Float32Array(2 * CORNERS);
    const indices: number[] = [];
    for (let i = 0; i < CORNERS - 2; i += 2) indices.push(i, i + 1, i + 2, i + 1, i + 3, i + 2);
    this.indices = new Uint16Array(indices);
  }

  forget(): void {
    this.fresh = true;
  }

  override place(box: NodeBox): void {
    const { tx, ty, a, b } = box.groupTransform;
    this.remember(tx, ty);
    this.spread((this.width / 2) * Math.hypot(a, b));
    this.fade(box);
  }

  /** Stores the node's position as the first point and shifts the older points along. */
  private remember(headX: number, headY: number): void {
    const { x, y, time, now } = this;
    if (this.fresh) {
      x.fill(headX);
      y.fill(headY);
      time.fill(now);
      this.fresh = false;
    } else if ((time[0] as number) - (time[1] as number) >= (0.99 * this.life) / MEMORY) {
      x.copyWithin(1, 0, MEMORY);
      y.copyWithin(1, 0, MEMORY);
      time.copyWithin(1, 0, MEMORY);
    }
    x[0] = headX;
    y[0] = headY;
    time[0] = now;
  }

  private spread(reach: number): void {
    const { x, y, time, now, life, positions, uvs } = this;
    const { x0, x1 } = this.texture.uvs;
    let acrossX = 0;
    let acrossY = 0;
    for (let i = 0; i <= MEMORY; i++) {
      const atX = x[i] as number;
      const atY = y[i] as number;
      const next = i < MEMORY ? i + 1 : i;
      const dx = (x[next] as number) - atX;
      const dy = (y[next] as number) - atY;
      const length = Math.sqrt(dx * dx + dy * dy);
      if (length > 0.01) {
        // Averages the two directions, so that a bend is as wide as the rest.
        const turnX = acrossX - (dy / length) * reach;
        const turnY = acrossY + (dx / length) * reach;
        const width = Math.sqrt(turnX * turnX + turnY * turnY) || 1;
        acrossX = (turnX / width) * reach;
        acrossY = (turnY / width) * reach;
      }
      const corner = 4 * i;
      positions[corner] = atX + acrossX;
      positions[corner + 1] = atY + acrossY;
      positions[corner + 2] = atX - acrossX;
      positions[corner + 3] = atY - acrossY;
      const left = Math.max(0, 1 - (now - (time[i] as number)) / life);
      const u = x0 + (x1 - x0) * left;
      uvs[corner] = u;
      uvs[corner + 2] = u;
    }
  }

  /** Sets the vertex data that stays constant. */
  line(): void {
    const { y0, y2 } = this.texture.uvs;
    for (let i = 0; i < this.uvs.length; i += 4) {
      this.uvs[i + 1] = y0;
      this.uvs[i + 3] = y2;
    }
  }
}

export class TrailPainter extends NodePainter<Trail> {
  private readonly ribbon = new Ribbon(this.component);
  private resets = 0;
  private frame = 0;

  draw(): void {
    const { frame, node, material, width, life } = this.component;
    this.ribbon.texture = frame ? this.renderContext.textures.of(frame) : this.renderContext.fading;
    this.ribbon.width = width;
    this.ribbon.life = life || 0.001;
    this.ribbon.line();
    this.ribbon.colorize(node.color, material);
    this.setElements([this.ribbon]);
    this.renderContext.moving.add(this);
  }

  override tick(dt: number): void {
    const { ribbon, component, renderContext } = this;
    if (!component.node.activeInTree) return;
    // Restart after a reset, or when the trail was not shown in the previous frame.
    if (component.resets !== this.resets || renderContext.frame !== this.frame + 1) ribbon.forget();
    this.resets = component.resets;
    this.frame = renderContext.frame;
    ribbon.now += dt;
    this.box.redraw();
  }
}
