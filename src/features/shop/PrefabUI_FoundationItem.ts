/*
 * Supplies the fund requests behind a ladder step: both the claim and the pass offer go by
 * c.subType, which is the fund id, not by the single step.
 */
import { StepRow } from '#features/common/ladder/StepRow';
import { ui } from '#ui/panels/ui';
import { FoundManager } from './FoundManager.ts';
import type { FoundTaskInfo } from './FoundTaskInfo.ts';

/** A step of a growth fund. */
export class PrefabUI_FoundationItem extends StepRow<FoundTaskInfo> {
  protected override claimAll({ c }: FoundTaskInfo, done: () => void): void {
    FoundManager.getInstance().reqRewardTask(c.subType, done);
  }

  protected override offerPass({ c }: FoundTaskInfo): void {
    ui.open({ panel: 'PrefabUI_FoundationBuyTip', data: { foundId: c.subType } });
  }
}
