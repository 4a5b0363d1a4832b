import type { RewardEntry } from '#shell/data/RewardEntry';
import { singleton } from '#shell/events/singleton';
import { askGame } from '#shell/net/askGame';
import { ActivityRewardJson, type ActivityRewardRow } from '#shell/tables/ActivityRewardJson';
import { WheelDrawJson, type WheelDrawRow } from '#shell/tables/WheelDrawJson';
import { showReward } from '#ui/tips/showReward';
import { EActivityType, ESubActivityType } from './ActivityConst.ts';
import type { ActivityMainInfo } from './ActivityMainInfo.ts';
import { ActivityManager } from './ActivityManager.ts';
import type { SubActivityLimitLiBaoInfo } from './SubActivityLimitLiBaoInfo.ts';
import type { SubActivityProgressRwdInfo } from './SubActivityProgressRwdInfo.ts';
import type { SubActivityZhuanPanInfo } from './SubActivityZhuanPanInfo.ts';

const WHEEL = EActivityType.lucky_zhuan_pan;
const { zhuan_pan_draw, progress_reward, li_bao_shop } = ESubActivityType;

/** The lucky wheel: its sub-activities, its prizes and the draw request. */
export class LuckyZhuanPanManager {
  static getInstance(): LuckyZhuanPanManager {
    return singleton(LuckyZhuanPanManager);
  }

  /** Undefined until the server has announced the wheel. */
  get luckyZhuanPanActivityData(): ActivityMainInfo | undefined {
    return ActivityManager.getInstance().getActivityInfoByActivityType(WHEEL);
  }

  get activityId(): EActivityType {
    return this.luckyZhuanPanActivityData?.activityId ?? WHEEL;
  }

  get zhuanPanSubActivityData(): SubActivityZhuanPanInfo | undefined {
    return this.part(zhuan_pan_draw) as SubActivityZhuanPanInfo | undefined;
  }

  get progressRwdSubActivityData(): SubActivityProgressRwdInfo | undefined {
    return this.part(progress_reward) as SubActivityProgressRwdInfo | undefined;
  }

  get limitLiBaoSubActivityData(): SubActivityLimitLiBaoInfo | undefined {
    return this.part(li_bao_shop) as SubActivityLimitLiBaoInfo | undefined;
  }

  /** The prizes by slot; slot 0 is the grand prize. */
  get luckyZhuanPanRewards(): WheelDrawRow['dropWeight'] {
    return WheelDrawJson.getTableDataByActivityId(this.activityId)?.dropWeight ?? [];
  }

  /** The rewards for reaching a total number of draws. */
  get luckyZhuanPanTotalCountRewards(): ActivityRewardRow[] {
    return ActivityRewardJson.getTablesByActivityId(this.activityId);
  }

  /** The result is pushed to `SubActivityZhuanPanInfo`, which emits an event. */
  reqLuckyZhuanPanDraw(count: number, done?: () => void, refused?: (message: string) => void): void {
    const entityId = this.zhuanPanSubActivityData?.entityId;
    askGame('POST activity/draw', { entityId, id: count }, done, { refused });
  }

  /** Shows the prizes of the last request, one entry per draw even where two are the same. */
  doShowGetRewards(): void {
    const slots = this.zhuanPanSubActivityData?.takeAwards() ?? [];
    const prizes = this.luckyZhuanPanRewards;
    const rewards = slots.flatMap((slot): RewardEntry[] => {
      const prize = prizes[slot];
      return prize ? [{ id: prize[0], num: prize[1] }] : [];
    });
    if (rewards.length > 0) showReward(rewards);
  }

  private part(kind: ESubActivityType) {
    return this.luckyZhuanPanActivityData?.getSubActivityInfoBySubActivityType(kind);
  }
}
