import { Label, type Node } from '#engine';
import { timeLeft } from '#features/common/timeLeft';
import { Countdown } from '#shell/net/Countdown';
import { UIBase } from '#ui/panels/UIBase';
import { ActivityUtil } from './ActivityUtil.ts';
import type { SubActivityBaseInfo } from './SubActivityBaseInfo.ts';

/** Base of the sub-activity panels. It shows the remaining time, and closes the panel when that runs out. */
export abstract class SubActivityPanel<Info extends SubActivityBaseInfo> extends UIBase {
  protected info!: Info;

  /** The label of the countdown. */
  protected abstract get timeLabel(): Node;
  protected abstract onShow(): void;

  override onUIOpen({ info }: { info: Info }): void {
    this.info = info;
    this.onShow();
    const hasEnd = info.activityEndTime > 0;
    (this.node.find('nd_leftTime') ?? this.timeLabel).active = hasEnd;
    if (!hasEnd) return;
    this._disposeArr.push(
      new Countdown({
        component: this.timeLabel.get(Label) as Label,
        endTime: info.activityEndTime,
        textFlowKey: timeLeft,
        complete: () => ActivityUtil.doActivityCdComplete(this),
      }),
    );
  }
}
