import { SysJson } from '../tables/SysJson.ts';

/** The equipment bag: its free cells, the item that pays for more, the price of one, and how many can be bought. */
export function bagCells(): { free: number; currency: number; price: number; forSale: number } {
  const [free = 0, currency = 0, price = 0, forSale = 0] = SysJson.getData(22)?.content_arr_int ?? [];
  return { free, currency, price, forSale };
}
