import { SpriteFrame } from './SpriteFrame.ts';

/** A render target for a camera, which a sprite can show like any other frame. */
export class RenderPicture extends SpriteFrame {
  /** In units. */
  constructor(width: number, height: number) {
    super('RenderPicture', '', { kind: 'frame', atlas: '', at: [0, 0, width, height], scale: 1 });
  }

  /** Frees the texture; a new one is created on the next use. */
  free(): void {
    (this.texture as { destroy(withPixels: boolean): void } | null)?.destroy(true);
    this.texture = null;
  }
}
