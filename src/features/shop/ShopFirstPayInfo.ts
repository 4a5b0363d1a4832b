import type { game } from '#proto';
import { GameData } from '#shell/data/GameData';
import { EFirstPayId } from '#shell/data/ShopConst';
import { ESystem_ID } from '#shell/data/SystemConst';
import { SystemManager } from '#shell/data/SystemManager';
import { ServeTimeUtils } from '#shell/net/ServeTimeUtils';
import { time } from '#shell/net/time';
import { DAY } from '#shell/rules/durations';

/** Day of the account, from 1, on which each pack goes on sale. */
const FROM_DAY: Record<EFirstPayId, number> = {
  [EFirstPayId.page1]: 1,
  [EFirstPayId.page2]: 2,
  [EFirstPayId.page3]: 3,
};

/** A first-charge pack. Its rewards are claimed over three days. */
export class ShopFirstPayInfo {
  /** The last push, or null before the first. */
  p: game.FirstCharge | null = null;

  constructor(readonly id: EFirstPayId) {}

  get isBuy(): boolean {
    return (this.p?.firstAt ?? 0) > 0;
  }

  /** 1 on the day of the purchase, 0 before it. */
  get day(): number {
    const { firstAt = 0 } = this.p ?? {};
    return firstAt > 0 ? Math.ceil((ServeTimeUtils.Instance.getTime() - time.getZeroTime(firstAt)) / DAY) : 0;
  }

  isClaimed(index: number): boolean {
    return this.p?.claim1[index] === 1;
  }

  canClaim(index: number): boolean {
    return this.isBuy && index < this.day && !this.isClaimed(index);
  }

  get isEmpty(): boolean {
    return [0, 1, 2].every((index) => this.isClaimed(index));
  }

  isUnlock(): boolean {
    if (!SystemManager.getInstance().isOpenSystem(ESystem_ID.FirstPay)) return false;
    return GameData.getInstance().getCreateRoleDay() >= FROM_DAY[this.id];
  }

  isRed(): boolean {
    return this.isUnlock() && [0, 1, 2].some((index) => this.canClaim(index));
  }
}
