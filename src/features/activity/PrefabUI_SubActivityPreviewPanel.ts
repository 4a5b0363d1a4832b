/*
 * Shows either a countdown to the start of an activity or a button that leads into it. Opening the
 * panel marks the preview as shown, whether or not the player goes on.
 */
import { bindView, Label } from '#engine';
import { Countdown } from '#shell/net/Countdown';
import { UIBase } from '#ui/panels/UIBase';
import { ui } from '#ui/panels/ui';
import type { auto_PrefabUI_WuhuiPreviewPanel } from '#views';
import type { ActivityMainInfo } from './ActivityMainInfo.ts';
import { ActivityManager } from './ActivityManager.ts';
import { ActivityUtil } from './ActivityUtil.ts';

/** The preview of an activity: a countdown to its start, and then a button that opens it. */
export class PrefabUI_SubActivityPreviewPanel extends UIBase {
  private view!: auto_PrefabUI_WuhuiPreviewPanel;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  override onUIOpen({ info }: { info: ActivityMainInfo }): void {
    ActivityManager.getInstance().setActivityPreviewShowed(info.activityId);
    this.onTapEvent(this.view.btn_go, () => this.onBtnGo(info));
    this.updateView(info);
    // An activity that is already running needs no countdown, and its button is visible by now.
    if (info.isActivityDuration) return;
    this._disposeArr.push(
      new Countdown({
        component: this.view.lb_time.get(Label) as Label,
        endTime: info.activityStartTime,
        format: 'hh:mm:ss',
        // Asks the activity again instead of assuming that it has started, so the button appears
        // only if the activity then reports itself as running.
        complete: () => this.updateView(info),
      }),
    );
  }

  private updateView(info: ActivityMainInfo): void {
    const isOpen = info.isActivityDuration;
    this.view.btn_go.active = isOpen;
    this.view.nd_time.active = !isOpen;
  }

  /** Drops the queued home pop-ups, which would cover the activity. */
  private onBtnGo(info: ActivityMainInfo): void {
    ActivityUtil.enterMainPanel(info);
    ui.clearQueueUIs();
    this.closeSelf();
  }
}
