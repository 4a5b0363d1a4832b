/*
 * Holds the last pushed state of each fund and derives its steps, badges and claims from it.
 * Pushes arrive through the subscription made in `parseConf`, are merged into `funds` and are then
 * announced by an event. Steps are not stored: each query builds new `FoundTaskInfo` objects from
 * the rule rows of the current round and the fund as it is at that moment. Steps kept across a
 * push of their fund therefore go on showing the older state.
 */
import { EFoundState, hasClaimable } from '#features/common/ladder/LadderStep';
import { passRewards } from '#features/common/ladder/passRewards';
import { game } from '#proto';
import type { RewardEntry } from '#shell/data/RewardEntry';
import { SystemManager } from '#shell/data/SystemManager';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { singleton } from '#shell/events/singleton';
import { askGame } from '#shell/net/askGame';
import { netChannel } from '#shell/net/netChannel';
import { FREE, FUNDS, fundSteps, PAID } from '#shell/rules/funds';
import { FoundTaskInfo } from './FoundTaskInfo.ts';

const { waiting, claimed } = EFoundState;

/** Name, introduction and progress caption of each fund. */
export const foundDescMap: Readonly<Record<number, { name: string; intro: string; ptitle: string }>> = {
  1: { name: '冒险基金', intro: '累计消耗一定体力，领取奖励！', ptitle: '本期已累计消耗体力:' },
  2: { name: '招募基金', intro: '累计招募一定次数，领取奖励！', ptitle: '本期已累计招募次数:' },
  3: { name: '等级基金', intro: '角色达到指定等级，领取奖励！', ptitle: '当前角色等级:' },
  4: { name: '关卡基金', intro: '通关指定主线章节，领取奖励！', ptitle: '已通关最高章节:' },
};

/** The four growth funds: reward ladders whose progress the server counts. Two of them run in timed rounds. */
export class FoundManager {
  static getInstance(): FoundManager {
    return singleton(FoundManager);
  }

  private funds: Readonly<Record<number, game.Fund>> = {};

  parseConf(): void {
    netChannel.subscribeHttp(game.FundMap, this.refreshTaskInfo, this);
  }

  private refreshTaskInfo({ fundMap }: game.FundMap): void {
    // A push may name only some funds. Those replace their old entry as a whole and the others
    // stay: after funds 1 and 2, a push of fund 2 alone leaves fund 1 untouched.
    this.funds = { ...this.funds, ...fundMap };
    for (const [type, { endTime }] of Object.entries(fundMap)) {
      const rules = FUNDS[Number(type)];
      // An end time of 0 is skipped, so it does not overwrite an end that was set earlier.
      if (rules && endTime) SystemManager.getInstance().setSysEndTime(rules.foundSysId, endTime);
    }
    eventer.emit(GameEvent.EVENT_REFRESH_FOUNDATION);
  }

  getTasks(type: number): FoundTaskInfo[] {
    return fundSteps(type, this.getRound(type)).map((row) => new FoundTaskInfo(row, this.funds[type]));
  }

  getOpenIds(): number[] {
    return Object.keys(FUNDS)
      .map(Number)
      .filter((type) => this.isOpen(type));
  }

  /** A fund without a time limit closes once both of its tracks are fully claimed. */
  isOpen(type: number): boolean {
    const rules = FUNDS[type];
    if (!rules || !SystemManager.getInstance().isOpenSystem(rules.foundSysId)) return false;
    if (rules.windows !== undefined) return true;
    // One step that is not claimed on either track keeps the fund open, and steps still too early
    // count as not claimed. Without any steps the fund is closed.
    return this.getTasks(type).some(({ state, buyState }) => state !== claimed || buyState !== claimed);
  }

  isFoundRed(type: number): boolean {
    return this.isOpen(type) && this.getTasks(type).some(hasClaimable);
  }

  isRed(): boolean {
    return this.getOpenIds().some((type) => this.isFoundRed(type));
  }

  /** The paid rewards of the reached steps, or of `all` steps, summed per item. */
  getBuyRewards(type: number, all = false): RewardEntry[] {
    return passRewards(this.getTasks(type), all);
  }

  getEndTime(type: number): number {
    return this.funds[type]?.endTime ?? 0;
  }

  getRound(type: number): number {
    // A round of 0 also becomes 1, which `??` would let through.
    return this.funds[type]?.round || 1;
  }

  /** Claims everything claimable of a fund: the free track first, then the paid one. */
  reqRewardTask(type: number, onDone?: () => void, refused?: (message: string) => void): void {
    const claim = (freeOrPaid: number, last: FoundTaskInfo | undefined, then?: () => void): void => {
      if (!last) then?.();
      else {
        // One request covers a whole track by naming its last waiting step. If steps with ids 1, 2
        // and 3 wait, only 3 is sent.
        const request = game.ReqFundReward.create({ fundType: type, freeOrPaid, maxTaskId: last.c.id });
        askGame('POST fund/reward', request, then, { refused });
      }
    };
    const steps = this.getTasks(type);
    // Chosen from the same snapshot as the free step, so a push between the two requests does not
    // change which paid step is asked for.
    const paid = steps.findLast(({ buyState }) => buyState === waiting);
    // The paid claim is the callback of the free one. A track with nothing waiting is passed over
    // without a request, so `onDone` runs at once if neither has any.
    claim(
      FREE,
      steps.findLast(({ state }) => state === waiting),
      () => claim(PAID, paid, onDone),
    );
  }
}
