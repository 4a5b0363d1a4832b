/*
 * Displays the name, status and badge of a sub-activity, and opens its panel when tapped unless it
 * has ended. The screen that owns the entrance passes the info to `refresh`, which stores it for
 * later taps and replaces the previous badge binding. The status text is set only during a
 * refresh, whereas a tap checks the end time again.
 */
import type { Disposable } from '#shell/events/Disposable';
import { ServeTimeUtils } from '#shell/net/ServeTimeUtils';
import { Language } from '#shell/text/Language';
import { toast } from '#shell/toast';
import { visibleRedPoint } from '#ui/badges/visibleRedPoint';
import { UINodeComponent } from '#ui/panels/UINodeComponent';
import { ActivityUtil } from './ActivityUtil.ts';
import { RedAcitivitySubBase } from './RedAcitivitySubBase.ts';
import type { SubActivityBaseInfo } from './SubActivityBaseInfo.ts';
import { SubActivityRankInfo } from './SubActivityRankInfo.ts';

const [RUNNING, OVER] = [0xffffff, 0xfc7272];

interface Look {
  /** A badge rule to use in place of the sub-activity's own. */
  badge?: string;
  /** Caption to show when the sub-activity does not exist. */
  missingName?: string;
}

/** The button or tile that opens a sub-activity, on the activity's own screen. */
export class ActivitySubEntrance extends UINodeComponent {
  private info: SubActivityBaseInfo | undefined;
  private badge: Disposable | null = null;

  override onDisable(): void {
    this.badge?.dispose();
    this.badge = null;
  }

  /** Without `info` the entrance shows as ended. */
  refresh(info: SubActivityBaseInfo | undefined, { badge, missingName = '' }: Look = {}): void {
    this.info = info;
    this.badge?.dispose();
    this.badge = null;
    const { node, isOver } = this;
    const red = node.find('red');
    // Hidden up front, because without an info no badge rule is bound below and a reused node
    // could keep its old dot.
    if (red) red.active = false;
    this.setText(node.find('lb_name'), Language.getStrByStr(info?.activeConfig?.name ?? missingName));
    const isDecided = info instanceof SubActivityRankInfo && info.isRankSettle;
    // The end takes precedence: a settled ranking reads as on display only until its end time, and
    // as ended afterwards.
    this.setText(node.find('lb_leftTime'), Language.getStrByStr(isOver ? '已结束' : isDecided ? '展示中' : '进行中'));
    this.setTextColor(node.find('lb_leftTime'), isOver ? OVER : RUNNING);
    if (!info || !red) return;
    this.badge = visibleRedPoint(badge ?? RedAcitivitySubBase.nameOf(info.mainActivityId, info.activityType), red);
  }

  updateViewForActivityDesc(text: string): void {
    this.setText(this.node.find('lb_desc'), Language.getStrByStr(text));
  }

  /**
   * The label may still say running if the end passed since the last refresh, so the time is
   * checked here too.
   */
  onTapSelf(): void {
    if (!this.info || this.isOver) toast('活动已结束');
    else ActivityUtil.enterSubMainPanel(this.info);
  }

  /**
   * A missing info counts as over, which gives the ended caption and blocks the tap with the same
   * rule.
   */
  private get isOver(): boolean {
    return !this.info || ServeTimeUtils.Instance.isOver(this.info.activityEndTime);
  }
}
