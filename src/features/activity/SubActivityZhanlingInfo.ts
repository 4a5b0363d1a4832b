import { hasClaimable } from '#features/common/ladder/LadderStep';
import { passRewards } from '#features/common/ladder/passRewards';
import { ShopManager } from '#features/shop/ShopManager';
import { ShopUtil } from '#features/shop/ShopUtil';
import type { game } from '#proto';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import type { RewardEntry } from '#shell/data/RewardEntry';
import { EShopType } from '#shell/data/ShopConst';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { askGame } from '#shell/net/askGame';
import { OftenTaskJson } from '#shell/tables/OftenTaskJson';
import type { ShopItemRow } from '#shell/tables/ShopItemJson';
import { ActivityZhanlingItemInfo } from './ActivityZhanlingItemInfo.ts';
import { SubActivityBaseInfo } from './SubActivityBaseInfo.ts';

/** `type` of the pass's steps in the task table. */
const STEPS = 7;

type Done = () => void;
type Refused = (message: string) => void;

/** An activity's battle pass: a reward ladder with a free and a paid track. */
export class SubActivityZhanlingInfo extends SubActivityBaseInfo<game.ActOfFund> {
  /** Sorted by target, ascending. */
  taskList: readonly ActivityZhanlingItemInfo[] = [];

  protected override parseConf(): void {
    const rows = (OftenTaskJson.getDatasByType(STEPS) ?? []).filter(({ subType }) => subType === this.mainActivityId);
    this.taskList = rows.sort((a, b) => a.target - b.target).map((row) => new ActivityZhanlingItemInfo(row, this));
  }

  override resetProxy(p: game.ActOfFund): void {
    super.resetProxy(p);
    eventer.emit(GameEvent.EVENT_ACTIVITY_ZHANLING_REFRESH);
  }

  /** The shop row that sells the pass, or null when it is not for sale. */
  get shopConfig(): ShopItemRow | null {
    const passes = ShopManager.getInstance().ofType(EShopType.activity_zhan_ling);
    return passes.find(({ c }) => c.special === this.mainActivityId)?.c ?? null;
  }

  get priceStr(): string {
    const { shopConfig } = this;
    return shopConfig ? ShopUtil.getPriceStr(shopConfig.price) : '';
  }

  /** The paid rewards of the reached steps, or of `all` steps, summed per item. */
  getBuyRewards(all = false): RewardEntry[] {
    return passRewards(this.taskList, all);
  }

  get isBuy(): boolean {
    return this.p?.isBuy ?? false;
  }

  /** The item whose count is the progress of the pass. */
  get itemId(): number {
    return this.p?.itemId || EItemID.MeiliScore;
  }

  get progress(): number {
    return ItemManager.getInstance().getNum(this.itemId);
  }

  override isRed(): boolean {
    return this.isActive() && this.taskList.some(hasClaimable);
  }

  reqBuy(done?: Done, refused?: Refused): void {
    const { shopConfig, entityId } = this;
    if (shopConfig) ShopManager.getInstance().reqShopBuy(shopConfig.id, 1, false, done, false, refused, entityId);
  }

  /** Claims everything claimable on both tracks. */
  reqRewardTask(done?: Done, refused?: Refused): void {
    askGame('POST activity/fundRwd', { entityId: this.entityId }, done, { refused });
  }
}
