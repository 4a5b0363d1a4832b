import type { game } from '#proto';
import type { ItemRow } from '#shell/tables/ItemJson';

/** An item of the table, with what the server last pushed for it. */
export class ItemData {
  /** Its entry in the bag. */
  p: game.Goods | null = null;

  /** `count`: where the number comes from, for items that are not in the bag. */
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
