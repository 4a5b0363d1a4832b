/** So many of an item, as rewards and prices are written in the tables. */
export type ItemCount = [item: number, count: number];
