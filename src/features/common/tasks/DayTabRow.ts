/*
 * Draws one day tab of a seven-day task panel and reports taps on it. A tap only emits the
 * subclass's event with the day; the row doesn't change its own selection, which arrives with the
 * next data it renders.
 */
import { Button, bindView } from '#engine';
import type { EventTaking } from '#shell/events/eventer';
import { eventer } from '#shell/events/eventer';
import { ListItemRender } from '#ui/lists/ListItemRender';
import type { auto_PrefabUI_NewPlayerTaskSwitchItem } from '#views';
import { TaskUtil } from './TaskUtil.ts';

export interface DayTab {
  day: number;
  isChosen: boolean;
  isUnlocked: boolean;
  isRed: boolean;
}

/** Base of the day tabs of a seven-day task panel. */
export abstract class DayTabRow extends ListItemRender<DayTab> {
  /** The event to emit, with the day, when the tab is tapped. */
  protected abstract readonly chosen: EventTaking<[day: number]>;
  private view!: auto_PrefabUI_NewPlayerTaskSwitchItem;

  protected override readyNodeTree(): void {
    this.view = bindView(this.node);
  }

  protected override onItemEnable(): void {
    this.onTapEvent(this.node, () => this.data && eventer.emit(this.chosen, this.data.day));
  }

  protected override onRender({ day, isChosen, isUnlocked, isRed }: DayTab): void {
    const { lb_normal, lb_chosen, lb_lock, back_normal, back_sellect, back_locked, red } = this.view;
    for (const label of [lb_normal, lb_chosen, lb_lock]) this.setText(label, TaskUtil.getDayStr(day));
    // Exactly one of the three looks is shown. Locked wins over chosen: a tab with `isChosen` true
    // and `isUnlocked` false still gets the locked look.
    lb_normal.active = back_normal.active = isUnlocked && !isChosen;
    lb_chosen.active = back_sellect.active = isUnlocked && isChosen;
    lb_lock.active = back_locked.active = !isUnlocked;
    red.active = isRed;
    const button = this.node.get(Button);
    if (button) button.interactable = isUnlocked;
  }
}
