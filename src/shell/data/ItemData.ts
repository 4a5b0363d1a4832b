import type { ItemRow } from '#shell/tables/ItemJson';

/** An item of the table with the count that the server last pushed. */
export class ItemData {
  num = 0;

  constructor(readonly c: ItemRow) {}
}
