import { claim } from '#features/common/claim';
import { EBuyState } from '#shell/data/ShopConst';
import { playAdVideo } from './playAdVideo.ts';
import type { ShopInfo } from './ShopInfo.ts';
import { ShopManager } from './ShopManager.ts';

/**
 * Buys so many of something, after an advertisement when that is its price; shows what came, and then draws it anew.
 * `actId` is the part of an activity that sells it.
 */
export function buyGoods(info: ShopInfo, num: number, redraw: () => void, actId?: number): void {
  const isAd = info.buyState() === EBuyState.ad;
  const request = (done: () => void): void =>
    ShopManager.getInstance().reqShopBuy(info.c.id, num, isAd, done, false, undefined, actId);
  const buy = (): void => claim(request, redraw);
  if (isAd) playAdVideo(buy);
  else buy();
}
