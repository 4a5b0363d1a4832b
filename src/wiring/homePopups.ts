import { ActivityManager } from '#features/activity/ActivityManager';
import { RankCompetionManager } from '#features/rank/RankCompetionManager';
import { ShopManager } from '#features/shop/ShopManager';
import { ChatManager } from '#features/social/ChatManager';
import { GameData } from '#shell/data/GameData';

/** Checked at the camp when no guide is due. Those that open a panel open it on top of the earlier ones. */
export const homePopups = [
  () => RankCompetionManager.getInstance().checkShowWeekLog(),
  () => ShopManager.getInstance().firstPayments.checkShowBeStronger(),
  () => ShopManager.getInstance().firstPayments.checkShowFirstPay(),
  () => ShopManager.getInstance().limitGifts.checKShowLimitGift(),
  () => ChatManager.getInstance().initShowNotice(),
  () => RankCompetionManager.getInstance().checkShowForete(),
  () => GameData.getInstance().checkFirstOpenChangeNickName(),
  () => ActivityManager.getInstance().checkShowActivityPreview(),
];
