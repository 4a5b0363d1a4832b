import { groupBy, Table } from './Table.ts';

/** A source of items. Its id decides which screen the button opens. */
export interface ItemJumpRow {
  id: number;
  name: string;
  desc: string;
  /** The feature that must be open, 0 for none. */
  sysId: number;
  /** 103001 stands for every hero shard, 104001 for every beast shard. */
  itemArr: number[];
}

/** All shards of a kind share their sources; the table lists them under the kind's first id. */
const SHARDS = { heroes: 103001, beasts: 104001, end: 105000 };

class ItemJumpTable extends Table<ItemJumpRow> {
  private readonly byItem = this.lookup((rows) =>
    groupBy(
      rows.flatMap((row) => row.itemArr.map((item) => ({ item, row }))),
      ({ item }) => item,
    ),
  );

  /** An item's sources; undefined if it has none. */
  getItemJumpsByItemId(itemId: number): ItemJumpRow[] | undefined {
    return this.byItem()
      .get(sourceId(itemId))
      ?.map(({ row }) => row)
      .sort((a, b) => a.id - b.id);
  }
}

function sourceId(itemId: number): number {
  if (itemId < SHARDS.heroes || itemId >= SHARDS.end) return itemId;
  return itemId < SHARDS.beasts ? SHARDS.heroes : SHARDS.beasts;
}

export const ItemJumpJson = new ItemJumpTable('ItemJump');
