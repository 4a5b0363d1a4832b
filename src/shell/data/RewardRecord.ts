import { HeroJson } from '#shell/tables/HeroJson';
import { HeroUpgradeJson } from '#shell/tables/HeroUpgradeJson';
import { MajorUpJson } from '#shell/tables/MajorUpJson';
import { SystemUnlockJson } from '#shell/tables/SystemUnlockJson';
import { ServeTimeUtils } from '../net/ServeTimeUtils.ts';
import { GameData } from './GameData.ts';
import { EItemID } from './ItemConst.ts';
import type { RewardEntry } from './RewardEntry.ts';
import { rewardHooks } from './rewardHooks.ts';
import { ESystem_ID } from './SystemConst.ts';
import { SystemManager } from './SystemManager.ts';

type Counts = ReadonlyMap<number, number>;

/** A snapshot of the player's holdings before a request, from which its rewards are derived. */
export class RewardRecord {
  readonly level = GameData.getInstance().getPlayerLevel();
  private readonly heroes = new Set(rewardHooks.ownedHeroes());
  private readonly takenAt = ServeTimeUtils.Instance.getTime();
  /** Seconds until the next tower voucher regenerates; 0 if none will. */
  private readonly voucherWait: number;

  constructor(
    private readonly counts: Counts,
    towerNextTime = 0,
  ) {
    this.voucherWait = towerNextTime > 0 ? towerNextTime - this.takenAt : 0;
  }

  newHeroes(): number[] {
    return rewardHooks.ownedHeroes().filter((id) => !this.heroes.has(id));
  }

  /**
   * The counts that rose, followed by the other rewards. `conversions` replace the items that were credited for them.
   */
  gains(counts: Counts, conversions: readonly RewardEntry[]): RewardEntry[] {
    const rewards: RewardEntry[] = [...counts]
      .map(([id, num]) => ({ id, num: num - (this.counts.get(id) ?? 0) + this.spentOnUnlock(id) }))
      .filter(({ id, num }) => num > 0 && this.isGift(id, num))
      .sort((a, b) => a.id - b.id);
    for (const source of rewardHooks.sources) rewards.push(...source.gains());
    for (const { id2, num = 0 } of conversions) {
      const credited = rewards.find(({ id }) => id === id2);
      if (credited?.num !== undefined) credited.num -= num;
    }
    return this.withoutLevelRewards([...rewards.filter(isLeft), ...conversions]);
  }

  /** Excludes what regenerated or came with a new level. */
  private isGift(id: number, num: number): boolean {
    if (id === EItemID.STAMINA) return num > 1;
    if (id === EItemID.SummonVouchers) return !this.hasReached(ESystem_ID.MythicalBeast);
    if (id !== EItemID.TowerVoucher || !SystemManager.getInstance().isOpenSystem(ESystem_ID.Tower)) return true;
    const elapsed = ServeTimeUtils.Instance.getTime() - this.takenAt;
    const cameByItself = num === 1 && this.voucherWait !== 0 && this.voucherWait <= elapsed;
    return !this.hasReached(ESystem_ID.Tower) && !cameByItself;
  }

  /** The server spends a new hero's first shards on the unlock; they still count as received. */
  private spentOnUnlock(item: number): number {
    const hasUnlocked = this.newHeroes().some((id) => HeroJson.getData(id)?.partId === item);
    return hasUnlocked ? (HeroUpgradeJson.getHeroUpgradeTabe(0, 0)?.next?.heroPart ?? 0) : 0;
  }

  /** Whether the player has just reached the level that unlocks the feature. */
  private hasReached(feature: ESystem_ID): boolean {
    const level = SystemUnlockJson.getData(feature)?.unlockArr[0]?.[1] ?? 0;
    return this.level < level && GameData.getInstance().getPlayerLevel() >= level;
  }

  /** Level-up rewards are shown by the level-up panel instead. */
  private withoutLevelRewards(rewards: RewardEntry[]): RewardEntry[] {
    for (let level = this.level; level < GameData.getInstance().getPlayerLevel(); level++) {
      for (const [item, count] of MajorUpJson.getData(level)?.reward ?? []) {
        for (const reward of rewards) if (reward.id === item && reward.num !== undefined) reward.num -= count;
      }
    }
    return rewards.filter(isLeft);
  }
}

/** Equipment entries have no count. */
const isLeft = ({ num }: RewardEntry): boolean => num === undefined || num > 0;
