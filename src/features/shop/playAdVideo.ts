import { EShopCardId } from '#shell/data/ShopConst';
import { API } from '#shell/host/API';
import { ServerManager } from '#shell/net/ServerManager';
import { ShopManager } from './ShopManager.ts';

/** Plays a rewarded advertisement and calls `onOk` if it was completed. Owners of the supreme card skip it. */
export function playAdVideo(onOk: () => void, onCancel?: () => void): void {
  if (ShopManager.getInstance().getShopInfo(EShopCardId.super)?.isActive) {
    onOk();
    return;
  }
  const server = ServerManager.getInstance();
  server.reqStatistical({ ADStart: 1 });
  API.ad_IncentiveVideo_Open((isEarned) => {
    if (isEarned) onOk();
    else onCancel?.();
    server.reqStatistical(isEarned ? { ADEnd: 1 } : { ADCancel: 1 });
  });
}
