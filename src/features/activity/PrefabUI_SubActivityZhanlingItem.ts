import { bindView } from '#engine';
import { claim } from '#features/common/claim';
import { StepRow } from '#features/common/ladder/StepRow';
import { ui } from '#ui/panels/ui';
import type { auto_PrefabUI_WuhuiZhanlingItem } from '#views';
import type { ActivityZhanlingItemInfo } from './ActivityZhanlingItemInfo.ts';

/** A step of an activity's pass. The way to it is lit as far as the player has come. */
export class PrefabUI_SubActivityZhanlingItem extends StepRow<ActivityZhanlingItemInfo> {
  protected override onRender(step: ActivityZhanlingItemInfo): void {
    super.onRender(step);
    const { img_line, img_line1, nd_line } = bindView<auto_PrefabUI_WuhuiZhanlingItem>(this.node);
    img_line1.active = step.isReached;
    img_line.active = (step.neighbour(1) ?? step).isReached;
    nd_line.active = !step.isReached && (step.neighbour(-1)?.isReached ?? false);
  }

  protected override take(): void {
    claim((done) => this.data?.pass.reqRewardTask(done));
  }

  protected override offerPass(): void {
    if (this.data) ui.open({ panel: 'PrefabTip_BuyZhanling', data: { info: this.data.pass } });
  }
}
