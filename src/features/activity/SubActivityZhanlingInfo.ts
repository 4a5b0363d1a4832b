import { EFoundState } from '#features/common/ladder/LadderStep';
import type { ShopInfo } from '#features/shop/ShopInfo';
import { ShopManager } from '#features/shop/ShopManager';
import type { game } from '#proto';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { EShopType } from '#shell/data/ShopConst';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { askGame } from '#shell/net/askGame';
import { OftenTaskJson } from '#shell/tables/OftenTaskJson';
import { ActivityZhanlingItemInfo } from './ActivityZhanlingItemInfo.ts';
import { SubActivityBaseInfo } from './SubActivityBaseInfo.ts';

/** Type of its rows. */
const STEPS = 7;

type Done = () => void;
type Refused = (message: string) => void;

/** The pass of an activity: a ladder of rewards, and more of them for those who buy it. */
export class SubActivityZhanlingInfo extends SubActivityBaseInfo<game.ActOfFund> {
  /** The first step first. */
  taskList: readonly ActivityZhanlingItemInfo[] = [];

  protected override parseConf(): void {
    const rows = (OftenTaskJson.getDatasByType(STEPS) ?? []).filter(({ subType }) => subType === this.mainActivityId);
    this.taskList = rows.sort((a, b) => a.target - b.target).map((row) => new ActivityZhanlingItemInfo(row, this));
  }

  override resetProxy(p: game.ActOfFund): void {
    super.resetProxy(p);
    eventer.emit(GameEvent.EVENT_ACTIVITY_ZHANLING_REFRESH);
  }

  /** What it is sold as; none when it is not for sale. */
  get goods(): ShopInfo | undefined {
    const passes = ShopManager.getInstance().ofType(EShopType.activity_zhan_ling);
    return passes.find(({ c }) => c.special === this.mainActivityId);
  }

  get isBuy(): boolean {
    return this.p?.isBuy ?? false;
  }

  /** What opens its steps. */
  get itemId(): number {
    return this.p?.itemId || EItemID.MeiliScore;
  }

  get progress(): number {
    return ItemManager.getInstance().getNum(this.itemId);
  }

  override isRed(): boolean {
    const { waiting } = EFoundState;
    return this.isActive() && this.taskList.some(({ state, buyState }) => state === waiting || buyState === waiting);
  }

  reqBuy(done?: Done, refused?: Refused): void {
    const { goods, entityId } = this;
    if (goods) ShopManager.getInstance().reqShopBuy(goods.c.id, 1, false, done, false, refused, entityId);
  }

  /** Claims everything that waits. */
  reqRewardTask(done?: Done, refused?: Refused): void {
    askGame('POST activity/fundRwd', { entityId: this.entityId }, done, { refused });
  }
}
