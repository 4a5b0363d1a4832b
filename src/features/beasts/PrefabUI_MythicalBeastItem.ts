/*
 * Draws a beast's card with its level, shard progress and badges, and opens the detail panel on a
 * tap. Data enters through `refreshView` and comes back from the base class in `onRender`; the tap
 * handler reads it again through `info`.
 */
import { bindView } from '#engine';
import { ListItemRender } from '#ui/lists/ListItemRender';
import { ui } from '#ui/panels/ui';
import type { auto_PrefabUI_MythicalBeastItem } from '#views';
import type { BeastInfo } from './BeastInfo.ts';
import { drawBeastCard } from './beastLooks.ts';

/** A beast in the list below the altar, owned or not. */
export class PrefabUI_MythicalBeastItem extends ListItemRender<BeastInfo> {
  private view!: auto_PrefabUI_MythicalBeastItem;

  get info(): BeastInfo | null {
    return this.data;
  }

  /**
   * Also called by the altar panel's tutorial, which runs it in place of a tap on the row.
   */
  onTapSelf(): void {
    if (this.info) ui.open({ panel: 'PrefabUI_MythicalBeastDetailPanel', data: { info: this.info } });
  }

  refreshView(info: BeastInfo): void {
    this.onBaseRender(info);
  }

  protected override readyNodeTree(): void {
    this.view = bindView(this.node);
  }

  protected override onItemEnable(): void {
    this.onTapEvent(this.node, this.onTapSelf);
  }

  protected override onRender(info: BeastInfo): void {
    const { icon_kuang, icon_ze, icon_beast, ...view } = this.view;
    const isRed = info.isRed();
    // At the maximum level the need is 0, and the check below then shows a full bar instead of
    // dividing by zero.
    const need = info.isMax() ? 0 : info.lvUpConst;
    drawBeastCard(this, { icon_kuang, icon_ze, icon_beast }, info);
    view.pb_part.active = isRed;
    view.pb_part2.active = !isRed;
    for (const bar of [view.pb_part, view.pb_part2]) {
      this.setProgress(bar, need > 0 ? Math.min(1, info.partNum / need) : 1);
    }
    this.setText(view.lb_partNum, `${info.partNum}/${need}`);
    this.setText(view.lb_lv, info.lv);
    // One condition feeds two badges: an owned beast is marked for levelling, an unowned one for
    // synthesis.
    view.red.active = isRed && info.isActive();
    view.red_hecheng.active = isRed && !info.isActive();
    view.nd_equiped.active = info.equiped;
  }
}
