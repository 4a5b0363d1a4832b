import { Button, bindView } from '#engine';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { ListItemRender } from '#ui/lists/ListItemRender';
import type { auto_PrefabUI_NewPlayerTaskSwitchItem } from '#views';
import { NewPlayerActiveManager } from './NewPlayerActiveManager.ts';
import { TaskUtil } from './TaskUtil.ts';

export interface DayTab {
  day: number;
  isChosen: boolean;
  isUnlocked: boolean;
}

/** A day of the new players' programme. */
export class PrefabUI_NewPlayerTaskSwitchItem extends ListItemRender<DayTab> {
  private view!: auto_PrefabUI_NewPlayerTaskSwitchItem;

  protected override readyNodeTree(): void {
    this.view = bindView(this.node);
  }

  protected override onItemEnable(): void {
    this.onTapEvent(this.node, () => eventer.emit(GameEvent.EVENT_NEWPLAYER_SELLECT_DAY, this.data?.day));
  }

  protected override onRender({ day, isChosen, isUnlocked }: DayTab): void {
    const { lb_normal, lb_chosen, lb_lock, back_normal, back_sellect, back_locked, red } = this.view;
    for (const label of [lb_normal, lb_chosen, lb_lock]) this.setText(label, TaskUtil.getDayStr(day));
    lb_normal.active = back_normal.active = isUnlocked && !isChosen;
    lb_chosen.active = back_sellect.active = isUnlocked && isChosen;
    lb_lock.active = back_locked.active = !isUnlocked;
    red.active = NewPlayerActiveManager.getInstance().isTaskDayRed(day);
    const button = this.node.get(Button);
    if (button) button.interactable = isUnlocked;
  }
}
