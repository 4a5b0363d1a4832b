import { ExtensionType, type InstructionSet, type RenderPipe } from 'pixi.js';
import type { NodeBox } from './NodeBox.ts';

/** The PixiJS render pipe of `NodeBox`: updates the elements of changed nodes in their batches. */
export class BoxPipe implements RenderPipe<NodeBox> {
  static readonly extension = { type: [ExtensionType.WebGLPipes], name: 'box' } as const;

  /** Never called: a `NodeBox` adds itself to the batch. */
  addRenderable(_box: NodeBox, _set: InstructionSet): void {}

  updateRenderable(box: NodeBox): void {
    for (const element of box.elements) {
      element.place(box);
      element._batcher.updateElement(element);
    }
  }

  /** Returns whether the batches must be rebuilt, because an element uses a texture that its batch does not have. */
  validateRenderable(box: NodeBox): boolean {
    if (box.globalDisplayStatus < 7) return false;
    return box.elements.some((one) => !one._batcher?.checkAndUpdateTexture(one, one.texture));
  }

  destroy(): void {}
}
