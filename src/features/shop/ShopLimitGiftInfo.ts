import type { game } from '#proto';
import type { EShopLimitGiftType } from '#shell/data/ShopConst';
import { ServeTimeUtils } from '#shell/net/ServeTimeUtils';
import { limitGiftRewards, limitGiftType } from '#shell/rules/limitGifts';
import type { ItemCount } from '#shell/tables/ItemCount';
import { ShopItemJson, type ShopItemRow } from '#shell/tables/ShopItemJson';
import { ShopUtil } from './ShopUtil.ts';

/** A limited-time gift: offered on an occasion such as a level-up, and sold once. */
export class ShopLimitGiftInfo {
  readonly c: ShopItemRow | undefined;
  private isShown = false;

  constructor(public p: game.GrowthGift) {
    this.c = ShopItemJson.getData(p.shopItemId ?? 0);
  }

  /** The key includes the goods, because the server may reuse an instance id for other goods. */
  static idOf = ({ id = 0, shopItemId = 0 }: game.GrowthGift): string => `${id}_${shopItemId}`;

  get id(): string {
    return ShopLimitGiftInfo.idOf(this.p);
  }

  get limitId(): number {
    return this.p.id ?? 0;
  }

  get heroId(): number {
    return this.p.heroId || 1;
  }

  get endTime(): number {
    return this.p.expireAt ?? 0;
  }

  get isActive(): boolean {
    return !this.p.isCharge && !ServeTimeUtils.Instance.isOver(this.endTime);
  }

  get priceStr(): string {
    return this.c ? ShopUtil.getPriceStr(this.c.price) : '';
  }

  get type(): EShopLimitGiftType | undefined {
    return this.c && limitGiftType(this.c, this.heroId);
  }

  /** Whether the pop-up has shown this gift since the game started. */
  getIsShow(): boolean {
    return this.isShown;
  }

  setIsShow(): void {
    this.isShown = true;
  }

  getRewards(): ItemCount[] {
    return this.c ? limitGiftRewards(this.c, this.heroId) : [];
  }
}
