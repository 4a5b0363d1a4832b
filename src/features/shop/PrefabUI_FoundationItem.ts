import { claim } from '#features/common/claim';
import { StepRow } from '#features/common/ladder/StepRow';
import { ui } from '#ui/panels/ui';
import { FoundManager } from './FoundManager.ts';
import type { FoundTaskInfo } from './FoundTaskInfo.ts';

/** A step of a growth fund. */
export class PrefabUI_FoundationItem extends StepRow<FoundTaskInfo> {
  protected override take(): void {
    const type = this.data?.c.subType ?? 0;
    claim((done) => FoundManager.getInstance().reqRewardTask(type, done));
  }

  protected override offerPass(): void {
    if (this.data) ui.open({ panel: 'PrefabUI_FoundationBuyTip', data: { foundId: this.data.c.subType } });
  }
}
