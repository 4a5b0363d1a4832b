import { Component } from '../core/Component.ts';
import type { Point } from '../core/math.ts';
import type { Node } from '../core/Node.ts';
import type { RenderPicture } from './RenderPicture.ts';

/** Shows a branch of the tree as seen from its own node: moving the camera moves the picture the other way. */
export class Camera extends Component {
  /** The branch it shows. */
  target: Node | null = null;
  /** Half of what it sees from bottom to top, in units; 0: as much as the screen. */
  height = 0;
  /** Draws the branch on a picture instead of the screen. */
  into: RenderPicture | null = null;

  /** The place in the branch that is seen at a place of the screen. */
  toWorld(screenX: number, screenY: number): Point {
    return { x: screenX, y: screenY };
  }

  toScreen(x: number, y: number): Point {
    return { x, y };
  }
}
