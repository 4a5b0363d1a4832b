import { Asset } from '../assets/Asset.ts';
import type { FrameEntry } from '../assets/formats.ts';

/** A picture in an atlas. Sizes are in units. */
export class SpriteFrame extends Asset {
  readonly width: number;
  readonly height: number;
  /** Edges that do not stretch: top, right, bottom, left. */
  readonly borders: readonly [number, number, number, number];
  /** The rectangle that remains after trimming transparent edges, from the top left. */
  readonly part: { readonly left: number; readonly top: number; readonly width: number; readonly height: number };
  /** The renderer's cached texture. */
  texture: unknown = null;
  /** Set by the bundle. The renderer calls it when the frame is drawn before its atlas was fetched. */
  requestAtlas: (() => void) | null = null;

  constructor(
    name: string,
    /** Address of the atlas, as given to `pictures.load`. */
    readonly atlas: string,
    readonly entry: FrameEntry,
  ) {
    super(name);
    const [, , width, height] = entry.at.map((pixels) => pixels / entry.scale) as [number, number, number, number];
    const [fullWidth, fullHeight, left, top] = entry.full ?? [width, height, 0, 0];
    this.width = fullWidth;
    this.height = fullHeight;
    this.part = { left, top, width, height };
    this.borders = entry.borders ?? [0, 0, 0, 0];
  }
}
