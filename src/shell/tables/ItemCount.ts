/** An item id and a count, as the tables write rewards and prices. */
export type ItemCount = [item: number, count: number];
