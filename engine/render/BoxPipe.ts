import { ExtensionType, type InstructionSet, type RenderPipe } from 'pixi.js';
import type { NodeBox } from './NodeBox.ts';

/** Keeps the pictures of nodes up to date in the batches that hold them. */
export class BoxPipe implements RenderPipe<NodeBox> {
  static readonly extension = { type: [ExtensionType.WebGLPipes], name: 'box' } as const;

  /** Never called: boxes put themselves into batches. */
  addRenderable(_box: NodeBox, _set: InstructionSet): void {}

  updateRenderable(box: NodeBox): void {
    for (const element of box.elements) {
      element.place(box);
      element._batcher.updateElement(element);
    }
  }

  /** Says whether the batches must be built anew: a picture came from an atlas that its batch does not have. */
  validateRenderable(box: NodeBox): boolean {
    if (box.globalDisplayStatus < 7) return false;
    return box.elements.some((one) => !one._batcher?.checkAndUpdateTexture(one, one.texture));
  }

  destroy(): void {}
}
