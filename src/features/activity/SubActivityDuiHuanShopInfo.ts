import { game } from '#proto';
import { EItemID } from '#shell/data/ItemConst';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { askGame } from '#shell/net/askGame';
import { ServeTimeUtils } from '#shell/net/ServeTimeUtils';
import { DAY } from '#shell/rules/durations';
import { ActivityShopJson } from '#shell/tables/ActivityShopJson';
import { ActivityDuiHuanShopItemInfo } from './ActivityDuiHuanShopItemInfo.ts';
import { SubActivityBaseInfo } from './SubActivityBaseInfo.ts';

/** The exchange shop of an activity. */
export class SubActivityDuiHuanShopInfo extends SubActivityBaseInfo<game.ActOfShop> {
  duiHuanGoodsInfoList: readonly ActivityDuiHuanShopItemInfo[] = [];

  protected override parseConf(): void {
    const rows = ActivityShopJson.getConfigsByMainActId(this.mainActivityId);
    this.duiHuanGoodsInfoList = rows.map((row) => new ActivityDuiHuanShopItemInfo(row, this));
  }

  override resetProxy(p: game.ActOfShop): void {
    const { exLog } = this;
    const hasChanged = this.p !== null && Object.entries(p.exLog).some(([id, count]) => exLog[Number(id)] !== count);
    super.resetProxy(p);
    if (hasChanged) eventer.emit(GameEvent.EVENT_ACTIVITY_DUI_HUAN_SHOP_DONE_EX);
  }

  get costItemId(): number {
    return this.p?.itemId || EItemID.DIAMOND;
  }

  /** Exchanges so far, by id of the goods. */
  get exLog(): Readonly<Record<number, number>> {
    return this.p?.exLog ?? {};
  }

  /** Start of the shop's last day, in server seconds. */
  get activityDayBeforeEndTime(): number {
    return this.activityEndTime - DAY;
  }

  /** The badge shows affordable goods on the last day only, because until then the player may be saving up. */
  override isRed(): boolean {
    const clock = ServeTimeUtils.Instance;
    const isLastDay = clock.isOver(this.activityDayBeforeEndTime) && !clock.isOver(this.activityEndTime);
    return isLastDay && this.duiHuanGoodsInfoList.some(({ isCanDuiHuan }) => isCanDuiHuan);
  }

  reqSubActivityDuiHuanShopGoods(
    id: number,
    num: number,
    done?: () => void,
    refused?: (message: string) => void,
  ): void {
    const request = game.ReqActShop.create({ entityId: this.entityId, id, num });
    askGame('POST activity/exchange', request, done, { refused });
  }
}
