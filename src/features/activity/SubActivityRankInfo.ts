import { TitleManager } from '#features/profile/TitleManager';
import { game } from '#proto';
import { GameData } from '#shell/data/GameData';
import type { RewardEntry } from '#shell/data/RewardEntry';
import { askGame } from '#shell/net/askGame';
import { ServeTimeUtils } from '#shell/net/ServeTimeUtils';
import { ActivityRewardJson, type ActivityRewardRow } from '#shell/tables/ActivityRewardJson';
import { EActivityRewardType } from './ActivityConst.ts';
import { ActivityUtil } from './ActivityUtil.ts';
import { SubActivityBaseInfo } from './SubActivityBaseInfo.ts';

/** An activity's ranking. It is settled some time before the activity ends, and only displayed after that. */
export class SubActivityRankInfo extends SubActivityBaseInfo<game.ActOfRank> {
  /** The list is sent on request only, so a push without one keeps the known list. */
  override resetProxy(p: game.ActOfRank): void {
    const { rankList, myRank } = this;
    super.resetProxy(p.list.length > 0 ? p : { ...p, list: rankList, my: p.my || myRank });
  }

  /** Server seconds. */
  get subActivityRankSettleTime(): number {
    return this.p?.settleTime ?? 0;
  }

  get isRankSettle(): boolean {
    return ServeTimeUtils.Instance.isOver(this.subActivityRankSettleTime);
  }

  /** The settlement time until the ranking is settled, and after that the end of its display. */
  override get activityEndTime(): number {
    return this.isRankSettle ? super.activityEndTime : this.subActivityRankSettleTime;
  }

  /** Sorted by rank. */
  get rankList(): game.RankUser[] {
    return this.p?.list ?? [];
  }

  /** 0 when the player is unranked. */
  get myRank(): number {
    return this.p?.my ?? 0;
  }

  get myRankScore(): number {
    return this.p?.myScore ?? 0;
  }

  /** Prefix of the sprite names of the rank panel. */
  get rankPrefixUrl(): string {
    return ActivityUtil.getActivityRankImgPrefixUrl(this.mainActivityId);
  }

  isSelfRank(suid = 0): boolean {
    return suid === Number(GameData.getInstance().userId);
  }

  get myRankData(): game.RankUser {
    const { userId, nickName, currAvatar: avatar } = GameData.getInstance();
    const title = TitleManager.getInstance().curRoleTitle?.configId ?? 0;
    const own = { suid: Number(userId), nickName, avatar, title };
    return game.RankUser.create({ ...own, rank: this.myRank, score: this.myRankScore });
  }

  get rankRewardList(): readonly ActivityRewardRow[] {
    return ActivityRewardJson.getConfigsByActivityIdAndType(this.mainActivityId, EActivityRewardType.rank) ?? [];
  }

  get myRankRewards(): RewardEntry[] {
    const row = this.rankRewardList.findLast((row) => coversRank(row, this.myRank));
    return (row?.reward ?? []).map(([id, num]) => ({ id, num }));
  }

  reqSubActivityRank(done?: () => void, refused?: (message: string) => void): void {
    askGame('POST activity/rank', { entityId: this.entityId }, done, { refused });
  }
}

/** Whether a reward row, which covers one rank or a range of ranks, applies to this rank. */
export function coversRank({ special2: [from = 0, to = from] }: ActivityRewardRow, rank: number): boolean {
  return from <= rank && rank <= to;
}
