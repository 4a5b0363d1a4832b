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

/** Who has done best in an activity. At a moment before its end the places are settled, and then only shown. */
export class SubActivityRankInfo extends SubActivityBaseInfo<game.ActOfRank> {
  /** Only a request brings the places: without them those stay that are known. */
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

  /** Until then the places move; afterwards, until they are shown no more. */
  override get activityEndTime(): number {
    return this.isRankSettle ? super.activityEndTime : this.subActivityRankSettleTime;
  }

  /** The best first. */
  get rankList(): game.RankUser[] {
    return this.p?.list ?? [];
  }

  /** 0 for none. */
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
    const row = this.rankRewardList.findLast((row) => isPlaceOf(row, this.myRank));
    return (row?.reward ?? []).map(([id, num]) => ({ id, num }));
  }

  reqSubActivityRank(done?: () => void, refused?: (message: string) => void): void {
    askGame('POST activity/rank', { entityId: this.entityId }, done, { refused });
  }
}

/** A reward is for one place or for all from one to another. */
export function isPlaceOf({ special2: [from = 0, to = from] }: ActivityRewardRow, place: number): boolean {
  return from <= place && place <= to;
}
