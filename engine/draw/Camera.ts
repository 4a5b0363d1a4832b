import { Component } from '../core/Component.ts';
import type { Point } from '../core/math.ts';
import type { Node } from '../core/Node.ts';
import { screen } from '../platform/screen.ts';
import type { RenderPicture } from './RenderPicture.ts';

const live = new Set<Camera>();

/**
 * Shows a subtree, centred on the camera's own node. A subtree that has cameras is visible only through them; of
 * several cameras that draw it to the screen, the one enabled last is used.
 */
export class Camera extends Component {
  /** Root of the subtree that the camera shows. */
  target: Node | null = null;
  /** Renders into this picture instead of the screen. */
  into: RenderPicture | null = null;
  private _height = 0;

  /** Half of the visible height in units; by default half of the screen's height. */
  get height(): number {
    return this._height || screen.size.height / 2;
  }

  set height(height: number) {
    this._height = height;
  }

  /** The enabled cameras. */
  static get all(): ReadonlySet<Camera> {
    return live;
  }

  /** The screen camera that targets exactly this node; null if no camera does, false if only off-screen cameras do. */
  static shows(branch: Node): Camera | null | false {
    let found: Camera | null | false = null;
    for (const camera of live) {
      if (camera.target === branch) found = camera.into ? found || false : camera;
    }
    return found;
  }

  /** The screen camera of the node or of its nearest ancestor that has one; null if there is none. */
  static above(node: Node): Camera | null {
    for (let one: Node | null = node; one; one = one.parent) {
      const camera = Camera.shows(one);
      if (camera) return camera;
    }
    return null;
  }

  /** The screen position of a local point of a node. */
  static screenPositionOf(node: Node, x = 0, y = 0): Point {
    const point = node.toWorld(x, y);
    return Camera.above(node)?.toScreen(point.x, point.y) ?? point;
  }

  override onEnable(): void {
    live.add(this);
  }

  override onDisable(): void {
    live.delete(this);
  }

  /** Converts a screen position to world coordinates within the camera's subtree. */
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
