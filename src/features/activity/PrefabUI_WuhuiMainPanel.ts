/*
 * Draws a tile for each of five sub-activities and runs two countdowns. Names and descriptions
 * come from the activity table, with the main activity's own texts taking precedence for the
 * description. The countdowns are owned by this panel: they are disposed before being rebuilt and
 * again when the panel is disabled.
 */
import { bindView, Label, type Node, ScrollView } from '#engine';
import { type Disposable, dispose } from '#shell/events/Disposable';
import { Countdown } from '#shell/net/Countdown';
import { time } from '#shell/net/time';
import { ActivityJson } from '#shell/tables/ActivityJson';
import { Language } from '#shell/text/Language';
import { UIBase } from '#ui/panels/UIBase';
import type { auto_PrefabUI_WuhuiMainPanel } from '#views';
import { ESubActivityType } from './ActivityConst.ts';
import { ActivitySubEntrance } from './ActivitySubEntrance.ts';
import { WuhuiManager } from './WuhuiManager.ts';

const { qian_dao, dui_huan_shop, task, wu_hui_draw, rank } = ESubActivityType;
/**
 * Each value is also part of a node name, `nd_active` plus the number, so the view needs a
 * matching node for each entry.
 */
const TILES = [qian_dao, dui_huan_shop, task, wu_hui_draw, rank] as const;
/** The draw tile's badge group also covers the gift packs, the pass and the progress rewards. */
const DRAW_BADGE = '舞会抽奖入口';
const [RUNNING, OVER] = [0xfefefe, 0xfc7272];

/** The ball's main screen, with a tile for each sub-activity. */
export class PrefabUI_WuhuiMainPanel extends UIBase {
  private view!: auto_PrefabUI_WuhuiMainPanel;
  private countdowns: Disposable[] = [];

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  override onUIOpen(): void {
    for (const kind of TILES) {
      const tile = this.view[`nd_active${kind}`];
      this.onTapEvent(tile, () => tile.get(ActivitySubEntrance)?.onTapSelf());
    }
    this.refreshView();
    this.view.sc.get(ScrollView)?.scrollTo({ y: 0 });
  }

  protected override onUIDisable(): void {
    this.countdowns = dispose(this.countdowns);
  }

  private get info() {
    return WuhuiManager.getInstance().mainActivityInfo;
  }

  private refreshView(): void {
    for (const kind of TILES) this.refreshTile(kind);
    // Old countdowns must go first, or two would write to the same label.
    this.countdowns = dispose(this.countdowns);
    this.countDown(this.view.lb_wuhuiLeftTime, wu_hui_draw);
    this.countDown(this.view.lb_duihuanLeftTime, dui_huan_shop);
  }

  private refreshTile(kind: (typeof TILES)[number]): void {
    const { info } = this;
    const row = ActivityJson.getData(kind);
    const tile = this.view[`nd_active${kind}`].get(ActivitySubEntrance);
    const part = info?.getSubActivityInfoBySubActivityType(kind);
    tile?.refresh(part, { badge: kind === wu_hui_draw ? DRAW_BADGE : undefined, missingName: row?.name });
    // `specialDesc` runs parallel to `subActivity`: a kind at index 1 takes the text at index 1.
    // For a kind that is not listed the index is -1, which gives undefined.
    const own = info?.c?.specialDesc[info.c.subActivity.indexOf(kind)];
    // An empty own text also falls back to the table's description, and a missing row to an empty
    // string.
    tile?.updateViewForActivityDesc(own || (row?.desc ?? ''));
  }

  private countDown(label: Node, kind: ESubActivityType): void {
    // A sub-activity that is not there gets the end time 0.
    const endTime = this.info?.getSubActivityInfoBySubActivityType(kind)?.activityEndTime ?? 0;
    const complete = (): void => {
      this.setText(label, Language.getStrByStr('已结束'));
      this.setTextColor(label, OVER);
    };
    // Set anew each time, because an earlier countdown may have left the label in the colour for
    // ended.
    this.setTextColor(label, RUNNING);
    const textFlowKey = (seconds: number): string => time.commonLeftTimeFromat(seconds);
    this.countdowns.push(new Countdown({ component: label.get(Label) as Label, endTime, textFlowKey, complete }));
  }
}
