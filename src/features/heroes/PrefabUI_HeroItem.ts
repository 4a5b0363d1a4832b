/*
 * Draws one hero from its list entry and opens the upgrade screen on a tap. The whole entry is
 * passed on, so that screen also receives the list and the position. Drawing and tapping share
 * drawMarks, which keeps the new mark and the red dot in step.
 */
import type { HeroInfo } from '#battle/heroes/HeroInfo';
import { bindView, ProgressBar } from '#engine';
import { SaveManager } from '#shell/save/SaveManager';
import { getNumStr } from '#shell/text/numbers';
import { ListItemRender } from '#ui/lists/ListItemRender';
import { ui } from '#ui/panels/ui';
import type { auto_PrefabUI_HeroItem } from '#views';
import { drawHeroCard } from './heroLooks.ts';

/** A hero and the list that it is in, through which the upgrade screen pages. */
export interface HeroEntry {
  info: HeroInfo;
  listData: readonly HeroInfo[];
  /**
   * Position of info in listData, counted from 0.
   */
  index: number;
}

/** A hero in the list of all heroes, owned or not. */
export class PrefabUI_HeroItem extends ListItemRender<HeroEntry> {
  private view!: auto_PrefabUI_HeroItem;

  get info(): HeroInfo | undefined {
    return this.data?.info;
  }

  onClick(): void {
    const { data } = this;
    if (!data) return;
    const { info } = data;
    // The first tap uses up the new mark. Only the marks are redrawn, and the game is saved before
    // the upgrade screen opens.
    if (info.isNew) {
      info.setIsNew(false);
      this.drawMarks(info);
      SaveManager.getInstance().saveGame();
    }
    ui.open({ panel: 'PrefabUI_HeroUpgrade', data });
  }

  protected override readyNodeTree(): void {
    this.view = bindView(this.node);
  }

  protected override onItemEnable(): void {
    this.onTapEvent(this.node, this.onClick);
  }

  protected override onRender({ info }: HeroEntry): void {
    const { view } = this;
    const isOwned = info.getIsActive();
    const canUpgrade = info.isCanUpgrade();
    const need = info.getNextPart();
    drawHeroCard(this, view, info);
    this.drawMarks(info);
    view.level.active = isOwned;
    view.nd_lock.active = !isOwned;
    view.pb_part.active = canUpgrade;
    view.pb_part2.active = !canUpgrade;
    // Both bars get the same value because only one is visible: 30 of 40 shards give 0.75, and 50
    // of 40 stop at 1.
    for (const bar of [view.pb_part, view.pb_part2]) {
      // A fully upgraded hero needs no more shards.
      (bar.get(ProgressBar) as ProgressBar).progress = need > 0 ? Math.min(1, info.partNum / need) : 1;
    }
    this.setText(view.lb_lv, info.lv);
    this.setText(view.lb_partNum, `${getNumStr(info.partNum)}/${need}`);
  }

  private drawMarks(info: HeroInfo): void {
    this.view.img_new.active = info.isNew;
    // The red dot waits until the new mark is gone, so the two are not shown together.
    this.view.red.active = info.isCanUpgrade() && !info.isNew;
  }
}
