import { SpriteFrame } from './SpriteFrame.ts';

/** A picture that a camera draws into; `frame` shows it on any sprite. */
export class RenderPicture {
  readonly frame: SpriteFrame;

  constructor(
    readonly width: number,
    readonly height: number,
  ) {
    this.frame = new SpriteFrame('RenderPicture', '', {
      kind: 'frame',
      atlas: '',
      at: [0, 0, width, height],
      scale: 1,
    });
  }
}
