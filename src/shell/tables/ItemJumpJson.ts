import { groupBy, Table } from './Table.ts';

/** A place where items can be had. The id decides where the way leads. */
export interface ItemJumpRow {
  id: number;
  name: string;
  desc: string;
  /** The feature that must be open, 0 for none. */
  sysId: number;
  /** 103001 stands for every hero shard, 104001 for every beast shard. */
  itemArr: number[];
}

class ItemJumpTable extends Table<ItemJumpRow> {
  private readonly byItem = this.lookup((rows) =>
    groupBy(
      rows.flatMap((row) => row.itemArr.map((item) => ({ item, row }))),
      ({ item }) => item,
    ),
  );

  /** The places for an item, nothing when there is none. */
  getItemJumpsByItemId(itemId: number): ItemJumpRow[] | undefined {
    return this.byItem()
      .get(itemId)
      ?.map(({ row }) => row)
      .sort((a, b) => a.id - b.id);
  }
}

export const ItemJumpJson = new ItemJumpTable('ItemJump');
