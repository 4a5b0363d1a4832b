import { Component } from '../core/Component.ts';
import type { Point } from '../core/math.ts';
import type { Node } from '../core/Node.ts';
import { screen } from '../platform/screen.ts';
import type { RenderPicture } from './RenderPicture.ts';

const live = new Set<Camera>();

/**
 * Shows a branch of the tree as seen from its own node, which stands in the middle of what it sees. A branch that has
 * cameras is seen through them alone; of several that show it on the screen the one switched on last does.
 */
export class Camera extends Component {
  /** The branch it shows. */
  target: Node | null = null;
  /** Draws the branch on a picture instead of the screen. */
  into: RenderPicture | null = null;
  private _height = 0;

  /** Half of what it sees from bottom to top, in units; as much as the screen unless it is set. */
  get height(): number {
    return this._height || screen.size.height / 2;
  }

  set height(height: number) {
    this._height = height;
  }

  /** Those that are switched on. */
  static get all(): ReadonlySet<Camera> {
    return live;
  }

  /** The camera that shows this very branch on the screen; null when it needs none, false when it is not shown. */
  static shows(branch: Node): Camera | null | false {
    let found: Camera | null | false = null;
    for (const camera of live) {
      if (camera.target === branch) found = camera.into ? found || false : camera;
    }
    return found;
  }

  /** The camera through which a node is seen on the screen; null when it needs none. */
  static above(node: Node): Camera | null {
    for (let one: Node | null = node; one; one = one.parent) {
      const camera = Camera.shows(one);
      if (camera) return camera;
    }
    return null;
  }

  /** Where a point of a node's space is seen on the screen. */
  static placeOf(node: Node, x = 0, y = 0): Point {
    const point = node.toWorld(x, y);
    return Camera.above(node)?.toScreen(point.x, point.y) ?? point;
  }

  override onEnable(): void {
    live.add(this);
  }

  override onDisable(): void {
    live.delete(this);
  }

  /** The point of the branch, in the space of the root, that is seen at a place of the screen. */
  toWorld(screenX: number, screenY: number): Point {
    const { width, height } = screen.size;
    const center = this.node.toWorld();
    const scale = (2 * this.height) / height;
    return { x: center.x + (screenX - width / 2) * scale, y: center.y + (screenY - height / 2) * scale };
  }

  toScreen(x: number, y: number): Point {
    const { width, height } = screen.size;
    const center = this.node.toWorld();
    const scale = height / (2 * this.height);
    return { x: width / 2 + (x - center.x) * scale, y: height / 2 + (y - center.y) * scale };
  }
}
