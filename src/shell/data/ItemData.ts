import type { game } from '#proto';
import type { ItemRow } from '#shell/tables/ItemJson';

/** An item's table row and its latest bag entry from the server. */
export class ItemData {
  /** Its entry in the bag. */
  p: game.Goods | null = null;

  /** `count` supplies the amount of an item that is not stored in the bag. */
  constructor(
    readonly c: ItemRow,
    private readonly count?: () => number,
  ) {}

  setP(entry: game.Goods): void {
    this.p = entry;
  }

  get num(): number {
    return this.count ? this.count() : (this.p?.num ?? 0);
  }
}
