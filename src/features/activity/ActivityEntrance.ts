/*
 * Shows one activity's icon, name, badge and remaining time, and opens its main panel on a click.
 * The owner supplies the id through `refresh`, which looks the activity up afresh and rebuilds the
 * badge and countdown. Both live in `bindings`, which is emptied on disable and before each
 * refill, so a node reused for another activity keeps no binding of the previous one.
 */
import { Label, type Node } from '#engine';
import { type Disposable, dispose } from '#shell/events/Disposable';
import { Countdown } from '#shell/net/Countdown';
import { Language } from '#shell/text/Language';
import { visibleRedPoint } from '#ui/badges/visibleRedPoint';
import { UINodeComponent } from '#ui/panels/UINodeComponent';
import type { EActivityType } from './ActivityConst.ts';
import { ActivityManager } from './ActivityManager.ts';
import { ActivityUtil } from './ActivityUtil.ts';

/** The home entrance of an activity: a side button or a page of the banner. It fills only the nodes its prefab has. */
export class ActivityEntrance extends UINodeComponent {
  private id: EActivityType | null = null;
  private bindings: Disposable[] = [];

  override onLoad(): void {
    this.node.on('click', this.onClick, this);
  }

  /**
   * The id outlives a disable, so the entrance can refill itself here without its owner.
   */
  override onEnable(): void {
    this.reuse();
    if (this.id !== null) this.refresh(this.id);
  }

  override onDisable(): void {
    this.bindings = dispose(this.bindings);
    this.dispose();
  }

  refresh(id: EActivityType): void {
    // Stored before the early return below, so that an entrance refreshed while inactive is filled
    // once it is enabled.
    this.id = id;
    this.bindings = dispose(this.bindings);
    const { node, info } = this;
    if (!info || !node.activeInTree) return;
    const [red, time] = ['red', 'lb_time'].map((name) => node.find(name)) as [Node | null, Node | null];
    this.setSpriteFrame(node.find('icon'), `activityMainIcon_${id}`);
    this.setSpriteFrame(node.find('img_name'), `activityNameIcon_${id}`);
    this.setText(node.find('lb_name'), Language.getStrByStr(info.c?.name ?? ''));
    if (red) this.bindings.push(visibleRedPoint(`mainActivity_${id}`, red));
    if (time) {
      // When the time runs out the entrance hides itself, without waiting for a new activity list.
      const complete = (): void => {
        node.active = false;
      };
      const component = time.get(Label) as Label;
      this.bindings.push(new Countdown({ component, endTime: info.activityEndTime, format: 'hh:mm:ss', complete }));
    }
  }

  private get info() {
    return this.id === null ? undefined : ActivityManager.getInstance().getActivityInfoByActivityType(this.id);
  }

  private onClick(): void {
    if (this.info) ActivityUtil.enterMainPanel(this.info);
  }
}
