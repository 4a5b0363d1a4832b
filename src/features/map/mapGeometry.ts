/** Heights of the seven places of a tile, from the bottom. */
export const BANDS = [750, 330, 400, 550, 460, 360, 540] as const;
export const SLOTS = BANDS.length;
export const TILE_HEIGHT = BANDS.reduce((sum, height) => sum + height, 0);
/** Tiles lie over each other by a few units, so that no gap shows. */
const OVERLAP = 5;
export const STRIDE = TILE_HEIGHT - OVERLAP;
/** How far the view goes beyond the next chapter. */
const OUTLOOK = 250;

/** Where chapters lie on the map: it climbs, seven of them to a tile. Tiles count from the top, slots from the bottom. */
export class MapGeometry {
  readonly tiles: number;

  constructor(readonly chapters: number) {
    this.tiles = Math.ceil(chapters / SLOTS);
  }

  get height(): number {
    return this.tiles * STRIDE + OVERLAP;
  }

  tileOf(chapter: number): number {
    return this.tiles - Math.ceil(chapter / SLOTS);
  }

  /** 1 to 7. */
  slotOf(chapter: number): number {
    return chapter % SLOTS || SLOTS;
  }

  /** Middle of the chapter's place, from the map's lower edge. */
  heightOf(chapter: number): number {
    const slot = this.slotOf(chapter);
    return (this.tiles - 1 - this.tileOf(chapter)) * STRIDE + middleOf(slot);
  }

  /** The least offset from the top that still shows no more than the way to the `next` chapter. */
  topFor(next: number): number {
    const slot = this.slotOf(next);
    const tileTop = this.tileOf(next) * STRIDE;
    if (slot === SLOTS) return tileTop;
    return Math.max(0, tileTop + sum(BANDS.slice(slot)) - OUTLOOK);
  }
}

/** Middle of a place, from its tile's lower edge. */
export const middleOf = (slot: number): number => sum(BANDS.slice(0, slot - 1)) + (BANDS[slot - 1] as number) / 2;

const sum = (heights: readonly number[]): number => heights.reduce((total, height) => total + height, 0);
