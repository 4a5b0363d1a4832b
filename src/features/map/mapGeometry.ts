/** The heights of a tile's seven slots, from the bottom. */
export const BANDS = [750, 330, 400, 550, 460, 360, 540] as const;
export const SLOTS = BANDS.length;
export const TILE_HEIGHT = BANDS.reduce((sum, height) => sum + height, 0);
/** Tiles overlap by a few units, so that no gap shows. */
const OVERLAP = 5;
export const STRIDE = TILE_HEIGHT - OVERLAP;
/** How far above the next chapter the map can be scrolled. */
const TOP_MARGIN = 250;
/** Empty sky above the topmost tile, so that the last island can be scrolled out from behind the map's title. */
export const SKY = 64;

/** Chapter positions on the map, bottom to top, seven to a tile. Tiles count from the top, slots from the bottom. */
export class MapGeometry {
  readonly tiles: number;

  constructor(readonly chapters: number) {
    this.tiles = Math.ceil(chapters / SLOTS);
  }

  get height(): number {
    return SKY + this.tiles * STRIDE + OVERLAP;
  }

  tileOf(chapter: number): number {
    return this.tiles - Math.ceil(chapter / SLOTS);
  }

  /** 1 to 7. */
  slotOf(chapter: number): number {
    return chapter % SLOTS || SLOTS;
  }

  /** The height of a chapter's centre above the map's lower edge. */
  heightOf(chapter: number): number {
    const slot = this.slotOf(chapter);
    return (this.tiles - 1 - this.tileOf(chapter)) * STRIDE + middleOf(slot);
  }

  /** The smallest scroll offset from the top for a player whose first locked chapter is `next`. */
  topFor(next: number): number {
    const slot = this.slotOf(next);
    const margin = slot === SLOTS ? SKY : TOP_MARGIN;
    return SKY + this.tileOf(next) * STRIDE + sum(BANDS.slice(slot)) - margin;
  }
}

/** The height of a slot's centre above its tile's lower edge. */
export const middleOf = (slot: number): number => sum(BANDS.slice(0, slot - 1)) + (BANDS[slot - 1] as number) / 2;

const sum = (heights: readonly number[]): number => heights.reduce((total, height) => total + height, 0);
