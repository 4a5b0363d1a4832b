import { Matrix } from 'pixi.js';
import type { Node } from '../core/Node.ts';
import { Camera } from '../draw/Camera.ts';
import type { NodeBox } from './NodeBox.ts';
import type { RenderContext } from './RenderContext.ts';

/** Applies the cameras' transforms to their subtrees and renders the off-screen cameras. */
export class Cameras {
  /** Subtrees that had a camera in the previous frame. */
  private branches = new Set<NodeBox>();

  constructor(private readonly renderContext: RenderContext) {}

  /** Called before each drawing. */
  refresh(): void {
    const seen = new Set<NodeBox>();
    for (const { target } of Camera.all) {
      const box = target?.view as NodeBox | null | undefined;
      if (target && box) seen.add(box);
    }
    for (const box of this.branches) if (!seen.has(box) && !box.destroyed) this.applyCamera(box, null);
    for (const box of seen) this.applyCamera(box, Camera.shows(box.node));
    this.branches = seen;
    for (const camera of Camera.all) if (camera.into) this.renderOffScreen(camera);
  }

  /** Shows a subtree through `camera`; untransformed for null, hidden for false. */
  private applyCamera(box: NodeBox, camera: Camera | null | false): void {
    const shown = camera !== false;
    if (box.includeInBuild !== shown) {
      box.includeInBuild = shown;
      (box.parent as NodeBox | null)?._markStructureAsChanged();
    }
    if (!camera) {
      if (box.cameraMatrix) box.cameraMatrix = null;
      else return;
    } else {
      // The transform of a render group is applied on the GPU, so moving the camera repacks no vertices.
      box.enableRenderGroup();
      const from = camera.toScreen(0, 0);
      const scale = camera.toScreen(1, 0).x - from.x;
      const cameraMatrix = new Matrix(scale, 0, 0, scale, from.x, from.y);
      const parent = worldOf(box.node.parent);
      box.cameraMatrix = parent.clone().invert().append(cameraMatrix).append(parent);
    }
    box.moved();
  }

  /** Renders the subtree of a camera into its picture. */
  private renderOffScreen(camera: Camera): void {
    const { into, target } = camera;
    const box = target?.view as NodeBox | null | undefined;
    if (!into || !target?.activeInTree || !box) return;
    const { width, height } = into;
    const { renderer, textures } = this.renderContext;
    const center = camera.node.toWorld();
    const scale = height / (2 * camera.height);
    const view = new Matrix(scale, 0, 0, -scale, width / 2 - center.x * scale, height / 2 + center.y * scale);
    renderer.render({
      container: box,
      target: textures.of(into),
      clearColor: [0, 0, 0, 0],
      transform: view.append(worldOf(target)),
    });
  }
}

/** The matrix from a node's local coordinates to world coordinates. */
function worldOf(node: Node | null): Matrix {
  if (!node) return new Matrix();
  const origin = node.toWorld();
  const right = node.toWorld(1, 0);
  const up = node.toWorld(0, 1);
  return new Matrix(right.x - origin.x, right.y - origin.y, up.x - origin.x, up.y - origin.y, origin.x, origin.y);
}
