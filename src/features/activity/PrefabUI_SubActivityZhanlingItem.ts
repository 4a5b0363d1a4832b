/*
 * Connects a battle pass step to its pass: claiming sends one request for the pass as a whole,
 * without naming the step, and offering opens the purchase tip.
 */
import { StepRow } from '#features/common/ladder/StepRow';
import { ui } from '#ui/panels/ui';
import type { ActivityZhanlingItemInfo } from './ActivityZhanlingItemInfo.ts';

/** A step of an activity's battle pass. */
export class PrefabUI_SubActivityZhanlingItem extends StepRow<ActivityZhanlingItemInfo> {
  protected override claimAll({ pass }: ActivityZhanlingItemInfo, done: () => void): void {
    pass.reqRewardTask(done);
  }

  protected override offerPass({ pass }: ActivityZhanlingItemInfo): void {
    ui.open({ panel: 'PrefabTip_BuyZhanling', data: { info: pass } });
  }
}
