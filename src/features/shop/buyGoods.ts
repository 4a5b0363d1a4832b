import { ItemManager } from '#shell/data/ItemManager';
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
  const buy = (): void => {
    const items = ItemManager.getInstance();
    items.recordsCurNum();
    const done = (): void => {
      items.doShowGetRewardByRecords();
      redraw();
    };
    ShopManager.getInstance().reqShopBuy(info.c.id, num, isAd, done, false, undefined, actId);
  };
  if (isAd) playAdVideo(buy);
  else buy();
}
