import { claim } from '#features/common/claim';
import { EBuyState } from '#shell/data/ShopConst';
import { playAdVideo } from './playAdVideo.ts';
import type { ShopInfo } from './ShopInfo.ts';
import { ShopManager } from './ShopManager.ts';

/**
 * Buys `num` of the goods, after an advertisement if that is their price, shows the rewards and calls `redraw`. `actId`
 * is the entity id of the sub-activity that sells them.
 */
export function buyGoods(info: ShopInfo, num: number, redraw: () => void, actId?: number): void {
  const isAd = info.buyState() === EBuyState.ad;
  const request = (done: () => void): void =>
    ShopManager.getInstance().reqShopBuy(info.c.id, num, isAd, done, false, undefined, actId);
  const buy = (): void => claim(request, redraw);
  if (isAd) playAdVideo(buy);
  else buy();
}
