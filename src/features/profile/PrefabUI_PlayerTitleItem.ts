/*
 * Draws one title row and reports taps on it. The row does not change the selection itself: it
 * emits its index, and the chooser updates its selection and redraws the rows with a new
 * isSelected.
 */
import { bindView } from '#engine';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { Language } from '#shell/text/Language';
import { ListItemRender } from '#ui/lists/ListItemRender';
import { showCopies } from '#ui/lists/showCopies';
import type { auto_PrefabUI_PlayerTitleItem } from '#views';

import type { TitleInfo } from './TitleInfo.ts';
import { TitleManager } from './TitleManager.ts';
import { titleAttributes } from './titleTexts.ts';

interface TitleEntry {
  title: TitleInfo;
  /**
   * Position in the chooser's list, sent back unchanged on a tap.
   */
  index: number;
  isSelected: boolean;
}

/** A row of the title list. A tap selects it. */
export class PrefabUI_PlayerTitleItem extends ListItemRender<TitleEntry> {
  private view!: auto_PrefabUI_PlayerTitleItem;

  protected override readyNodeTree(): void {
    this.view = bindView(this.node);
  }

  protected override onItemEnable(): void {
    // The test is on data, so a row without an entry stays silent while index 0 still works.
    this.onTapEvent(this.node, () => this.data && eventer.emit(GameEvent.EVENT_SELECTED_TITLE, this.data.index));
  }

  protected override onRender({ title, isSelected }: TitleEntry): void {
    const { view } = this;
    const titles = TitleManager.getInstance();
    const { isValid, isTitleUnlock, icon, configId, c } = title;
    // Three looks follow: valid is light; won but expired is dark with the time-over mark; never
    // won is dark with the lock.
    view.img_light.active = isValid;
    view.img_dark.active = !isValid;
    view.icon_mask.active = !isValid;
    view.img_lock.active = !isTitleUnlock;
    view.nd_timeOver.active = isTitleUnlock && !isValid;
    view.nd_equip.active = isValid && title.isTitleEquip;
    view.img_select.active = isSelected;
    // A selected row shows no badge, even if its title is still marked as new.
    view.red.active = isValid && !isSelected && titles.isNewTitle(configId);
    for (const picture of [view.icon_title, view.icon_mask]) this.setSpriteFrame(picture, icon);
    this.setText(view.lb_desc, Language.getStrByStr(c.desc));
    const attributes = titleAttributes(title);
    view.nd_attr.active = attributes.length > 0;
    view.lb_noAttr.active = attributes.length === 0;
    showCopies(view.attr, attributes, (line, [name, value]) => {
      this.setText(line.child('lb_name'), `${name}:`);
      this.setText(line.child('lb_value'), value);
    });
  }
}
