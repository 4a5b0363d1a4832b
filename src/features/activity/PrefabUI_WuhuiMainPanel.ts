import { bindView, Label } from '#engine';
import { GameEvent } from '#shell/events/GameEvent';
import { Countdown } from '#shell/net/Countdown';
import { ActivityJson } from '#shell/tables/ActivityJson';
import { UIBase } from '#ui/panels/UIBase';
import type { auto_PrefabUI_WuhuiMainPanel } from '#views';
import { timeLeft } from '../shop/timeLeft.ts';
import { EActivityType, ESubActivityType } from './ActivityConst.ts';
import { ActivityManager } from './ActivityManager.ts';
import { ActivitySubEntrance } from './ActivitySubEntrance.ts';
import { ActivityUtil } from './ActivityUtil.ts';

const { qian_dao, dui_huan_shop, task, li_bao_shop } = ESubActivityType;

/** Row whose text tells that gift packs are sold anew every day. */
const DAILY_GIFTS = 9;

/** The ball: a way into each of its parts. */
export class PrefabUI_WuhuiMainPanel extends UIBase {
  private view!: auto_PrefabUI_WuhuiMainPanel;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  protected override onUIOpen(): void {
    this.initEvent(GameEvent.EVENT_UPDATE_ACTIVITY_MAIN_DATA, () => this.refreshView());
    for (const [, tile] of this.tiles) this.onTapEvent(tile, () => tile.get(ActivitySubEntrance)?.onTapSelf());
    this.refreshView();
    this._disposeArr.push(
      new Countdown({
        component: this.view.lb_time.get(Label) as Label,
        endTime: this.activity?.activityEndTime ?? 0,
        textFlowKey: timeLeft,
        complete: () => ActivityUtil.doActivityCdComplete(this),
      }),
    );
  }

  private get activity() {
    return ActivityManager.getInstance().getActivityInfoByActivityType(EActivityType.qing_dian_wu_hui);
  }

  private get tiles() {
    const { tile_sign, tile_shop, tile_task, tile_gift } = this.view;
    return [
      [qian_dao, tile_sign],
      [task, tile_task],
      [dui_huan_shop, tile_shop],
      [li_bao_shop, tile_gift],
    ] as const;
  }

  private refreshView(): void {
    const { activity } = this;
    for (const [kind, node] of this.tiles) {
      const row = ActivityJson.getData(kind === li_bao_shop ? DAILY_GIFTS : kind);
      const tile = node.get(ActivitySubEntrance);
      tile?.refresh(activity?.getSubActivityInfoBySubActivityType(kind), row?.name);
      const own = activity?.c?.specialDesc[activity.c.subActivity.indexOf(kind)];
      tile?.updateViewForActivityDesc(own || (row?.desc ?? ''));
    }
  }
}
