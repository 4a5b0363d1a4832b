/*
 * Gives a picture its frame's own size, scales it evenly against the parent and shifts it to the
 * chosen edge. ScreenComponent triggers this on enabling and on resizing with the two stored
 * types, so a direct call to updateSprite with other types lasts only until then.
 */
import { Sprite, Widget } from '#engine';
import { ScreenComponent } from './ScreenComponent.ts';

export enum SpriteScaleType {
  /** Covers the parent; the excess is cut off. */
  FILL = 0,
  /** Fits inside the parent, possibly with margins. */
  SUIT = 1,
}

export enum SpriteAlignType {
  LEFT = 0,
  TOP = 1,
  RIGHT = 2,
  BOTTOM = 3,
  CENTER = 4,
}

/** Scales a picture to its parent. */
export class SpriteScaleAdapterComponent extends ScreenComponent {
  scaleType = SpriteScaleType.SUIT;
  alignType = SpriteAlignType.CENTER;

  protected adapt(): void {
    this.updateSprite(this.scaleType, this.alignType);
  }

  updateSprite(scaleType: SpriteScaleType, alignType: SpriteAlignType): void {
    const sprite = this.node.get(Sprite);
    const { parent } = this.node;
    if (!sprite?.enabled || !sprite.frame || !parent) return;
    parent.get(Widget)?.refresh();
    const { width, height } = sprite.frame;
    const scales = [parent.width / width, parent.height / height];
    const scale = scaleType === SpriteScaleType.SUIT ? Math.min(...scales) : Math.max(...scales);
    this.node.setSize(width, height).setScale(scale);
    // Half of what is left over on each axis, negative where the picture overflows. A 1000 by 500
    // frame in a 750 by 1625 parent gets scale 0.75 under SUIT, so x is 0 and y is 625; TOP then
    // moves it up by 625, flush with the parent's edge.
    const x = (parent.width - width * scale) / 2;
    const y = (parent.height - height * scale) / 2;
    const places: Record<SpriteAlignType, [number, number]> = {
      [SpriteAlignType.LEFT]: [-x, 0],
      [SpriteAlignType.TOP]: [0, y],
      [SpriteAlignType.RIGHT]: [x, 0],
      [SpriteAlignType.BOTTOM]: [0, -y],
      [SpriteAlignType.CENTER]: [0, 0],
    };
    this.node.setPosition(...places[alignType]);
  }
}
