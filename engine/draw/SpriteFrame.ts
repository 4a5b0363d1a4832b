import { Asset } from '../assets/Asset.ts';
import type { FrameEntry } from '../assets/formats.ts';

/** A picture out of an atlas. Sizes are in units. */
export class SpriteFrame extends Asset {
  readonly width: number;
  readonly height: number;
  /** Edges that do not stretch: top, right, bottom, left. */
  readonly borders: readonly [number, number, number, number];
  /** What the renderer keeps for it. */
  texture: unknown = null;

  constructor(
    name: string,
    /** Address of the atlas, as given to `pictures.load`. */
    readonly atlas: string,
    readonly entry: FrameEntry,
  ) {
    super(name);
    this.width = entry.full?.[0] ?? entry.at[2] / entry.scale;
    this.height = entry.full?.[1] ?? entry.at[3] / entry.scale;
    this.borders = entry.borders ?? [0, 0, 0, 0];
  }
}
