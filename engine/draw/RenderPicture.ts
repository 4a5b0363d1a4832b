import { SpriteFrame } from './SpriteFrame.ts';

/** A picture that a camera draws into, and a sprite shows like any other. */
export class RenderPicture extends SpriteFrame {
  /** In units. */
  constructor(width: number, height: number) {
    super('RenderPicture', '', { kind: 'frame', atlas: '', at: [0, 0, width, height], scale: 1 });
  }

  /** Gives its memory back; it is drawn on anew when it is used again. */
  free(): void {
    (this.texture as { destroy(withPixels: boolean): void } | null)?.destroy(true);
    this.texture = null;
  }
}
