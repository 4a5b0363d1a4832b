/*
 * Draws a row of chests and a bar that fills towards them. The chests are created on the first
 * update that has info and reused afterwards; later updates redraw their state, the bar's width
 * and the scroll position. Updates come from `refresh` and from two events, and do nothing until
 * `refresh` has supplied the info.
 */
import { bindView, instantiate, type Node, ScrollView } from '#engine';
import { claim } from '#features/common/claim';
import { GameEvent } from '#shell/events/GameEvent';
import type { ActivityRewardRow } from '#shell/tables/ActivityRewardJson';
import { RotaComp2D } from '#ui/motion/RotaComp2D';
import { UIBase } from '#ui/panels/UIBase';
import { ui } from '#ui/panels/ui';
import type { auto_PrefabUI_WuhuiChoujiangPanel } from '#views';
import type { SubActivityProgressRwdInfo } from './SubActivityProgressRwdInfo.ts';

/** Distance between two chests, and the margin after the last one. */
const [STEP, REST] = [124, 60];
/** Seconds of the scroll to a claimable chest. */
const MOVE = 1;

/** The progress rewards of the ball's draw: chests along a scrolling bar. */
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
    // The count is fixed here, so later updates expect the same number of rows in the same order.
    if (this.chests.length === 0) this.createChests(rows.length);
    this.chests.forEach((chest, i) => {
      const row = rows[i];
      if (row) this.drawChest(chest, row, info);
    });
    const length = lengthOf(info.curProgressVal, rows);
    this.view.img_boxPb.width = length;
    // The first claimable chest takes precedence for the scroll position; without one, the end of
    // the filled bar is used.
    const waiting = rows.findIndex((row) => info.isClaimable(row));
    // With five chests and the third one claimable, `waiting` is 2 and the share is 248 / 620 =
    // 0.4.
    this.moveTo((waiting < 0 ? length : STEP * waiting) / (STEP * rows.length));
  }

  private createChests(count: number): void {
    const { box, img_boxPbBg } = this.view;
    this.chests = Array.from({ length: count }, (_, i) => {
      // Chest `i` stands at the end of its step, at 124, 248 and so on, which is where `lengthOf`
      // ends a completed step.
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
    const isClaimable = info.isClaimable(row);
    this.setText(chest.find('lb_num'), row.special);
    locked.active = !isGot;
    unlocked.active = isGot;
    // The red mark and the wobble both depend on being claimable, so they end together once the
    // chest is claimed.
    red.active = isClaimable;
    const wobble = locked.get(RotaComp2D);
    if (isClaimable) wobble?.play();
    else wobble?.stop();
    this.onTapEvent(chest, () => this.onTapBox(chest, row));
  }

  private onTapBox(target: Node, row: ActivityRewardRow): void {
    const { info } = this;
    // A chest that is not claimable, whether still locked or already claimed, shows its contents
    // instead.
    if (info?.isClaimable(row)) claim((done) => info.reqProgressRwd(row.id, done));
    else ui.open({ panel: 'PrefabTip_BoxRewards', data: { target, items: row.reward } });
  }

  /** Scrolls to a fraction, from 0 to 1, of the full distance. */
  private moveTo(share: number): void {
    // The scroll view is expected two levels above this node; without it nothing scrolls.
    const scroll = this.node.parent?.parent?.get(ScrollView);
    scroll?.scrollTo({ x: Math.min(1, share) * scroll.maxOffset.x }, MOVE);
  }
}

/** Width of the filled bar. It reaches a chest exactly when the progress reaches that chest's target. */
function lengthOf(progress: number, rows: readonly ActivityRewardRow[]): number {
  // Each step adds between 0 and 124, measured from the previous target. With targets 10 and 30, a
  // progress of 20 gives 124 + 62 = 186. The rows must be sorted by rising target for this to
  // hold.
  return rows.reduce((length, { special }, i) => {
    const before = rows[i - 1]?.special ?? 0;
    return length + STEP * Math.min(1, Math.max(0, (progress - before) / (special - before)));
  }, 0);
}
