import { bindView, instantiate, type Node, ScrollView } from '#engine';
import { claim } from '#features/common/claim';
import { GameEvent } from '#shell/events/GameEvent';
import type { ActivityRewardRow } from '#shell/tables/ActivityRewardJson';
import { RotaComp2D } from '#ui/motion/RotaComp2D';
import { UIBase } from '#ui/panels/UIBase';
import { ui } from '#ui/panels/ui';
import type { auto_PrefabUI_WuhuiChoujiangPanel } from '#views';
import type { SubActivityProgressRwdInfo } from './SubActivityProgressRwdInfo.ts';

/** From chest to chest along the bar, and the room behind the last one. */
const [STEP, REST] = [124, 60];
/** Seconds in which it moves to where something waits. */
const MOVE = 1;

/** Chests along a bar, each for so much of what the activity counts. */
export class PrefabUI_WuhuiProgressComponent extends UIBase {
  private view!: auto_PrefabUI_WuhuiChoujiangPanel;
  private info: SubActivityProgressRwdInfo | null = null;
  private chests: Node[] = [];

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  protected override onUIEnable(): void {
    this.initEvent(GameEvent.EVENT_ACTIVITY_PROGRESS_CHANGE, () => this.updateView());
    this.initEvent(GameEvent.EVENT_ACTIVITY_GOT_PROGRESS_REWARD, () => this.updateView());
    this.updateView();
  }

  refresh(info: SubActivityProgressRwdInfo | null): void {
    this.info = info;
    this.updateView();
  }

  private updateView(): void {
    const { info } = this;
    if (!info) return;
    const rows = info.allConfigs;
    if (this.chests.length === 0) this.lay(rows.length);
    this.chests.forEach((chest, i) => {
      const row = rows[i];
      if (row) this.drawChest(chest, row, info);
    });
    const length = lengthOf(info.curProgressVal, rows);
    this.view.img_boxPb.width = length;
    const waiting = rows.findIndex((row) => info.isClaimable(row));
    this.moveTo((waiting < 0 ? length : STEP * waiting) / (STEP * rows.length));
  }

  private lay(count: number): void {
    const { box, img_boxPbBg } = this.view;
    this.chests = Array.from({ length: count }, (_, i) => {
      const chest = this.node.add(instantiate(box)).setPosition(STEP * (i + 1), 0);
      chest.active = true;
      return chest;
    });
    this.node.width = STEP * count + REST;
    img_boxPbBg.width = STEP * count;
  }

  private drawChest(chest: Node, row: ActivityRewardRow, info: SubActivityProgressRwdInfo): void {
    const [locked, unlocked, red] = ['locked', 'unlocked', 'red'].map((name) => chest.find(name) as Node) as [
      Node,
      Node,
      Node,
    ];
    const isGot = info.isProgressRwdGot(row.id);
    const waits = info.isClaimable(row);
    this.setText(chest.find('lb_num'), row.special);
    locked.active = !isGot;
    unlocked.active = isGot;
    red.active = waits;
    const wobble = locked.get(RotaComp2D);
    if (waits) wobble?.play();
    else wobble?.stop();
    this.onTapEvent(chest, () => this.onTapBox(chest, row));
  }

  private onTapBox(target: Node, row: ActivityRewardRow): void {
    const { info } = this;
    if (info?.isClaimable(row)) claim((done) => info.reqProgressRwd(row.id, done));
    else ui.open({ panel: 'PrefabTip_BoxRewards', data: { target, items: row.reward } });
  }

  /** A share of the way to the far end. */
  private moveTo(share: number): void {
    const scroll = this.node.parent?.parent?.get(ScrollView);
    scroll?.scrollTo({ x: Math.min(1, share) * scroll.maxOffset.x }, MOVE);
  }
}

/** Of the bar: a chest is reached exactly when the progress is enough for it. */
function lengthOf(progress: number, rows: readonly ActivityRewardRow[]): number {
  return rows.reduce((length, { special }, i) => {
    const before = rows[i - 1]?.special ?? 0;
    return length + STEP * Math.min(1, Math.max(0, (progress - before) / (special - before)));
  }, 0);
}
