/*
 * Runs three drop-down menus that share one list of options. Opening a menu remembers which one it
 * is, because the event for a tapped option brings only an index; `choose` then hands that index
 * to the subclass and redraws the menu's value. The subclass stores the choices, while this class
 * turns them into texts. Choices are positions in the quality, level and slot lists, not the
 * values themselves, so reordering a list changes what a stored choice means.
 */
import { bindView, List, type Node } from '#engine';
import type { EEquipmentType } from '#shell/data/EquipmentConst';
import { GameEvent } from '#shell/events/GameEvent';
import { Language } from '#shell/text/Language';
import { UIBase } from '#ui/panels/UIBase';
import type { auto_PrefabUI_EquipmentDelPanel } from '#views';
import { EquipmentManager } from './EquipmentManager.ts';
import { EquipmentUtil, SHOWN_TYPES } from './EquipmentUtil.ts';
import { type Option, PrefabUI_EquipmentOptionItem } from './PrefabUI_EquipmentOptionItem.ts';

export type Which = 0 | 1 | 2;
export const [QUALITY, LEVEL, SLOT] = [0, 1, 2] as const;

/**
 * Each quality equals its index here, so for this menu choice and value coincide.
 */
export const QUALITIES = [0, 1, 2, 3, 4];

/** Base class of the panels that filter equipment by quality, level and slot. */
export abstract class EquipmentFilterPanel extends UIBase {
  /** All subclasses use the same prefab block. */
  protected view!: auto_PrefabUI_EquipmentDelPanel;
  /** Null means any level. */
  protected levels: (number | null)[] = [];
  /**
   * Null comes first, so index 0 means any slot, just as it means any level in `levels`.
   */
  protected readonly slots: (EEquipmentType | null)[] = [null, ...SHOWN_TYPES];
  private menu: Which = QUALITY;

  /** The index of the selected option in its menu. */
  protected abstract chosen(which: Which): number;
  /**
   * Must take effect at once, since `chosen` is read again right after it.
   */
  protected abstract setChosen(which: Which, index: number): void;
  /** The menu text of a quality or a level. */
  protected abstract nameOfQuality(quality: number): string;
  protected abstract nameOfLevel(lv: number): string;
  protected abstract onBtnQueding(): void;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  override onUIOpen(): void {
    const { view } = this;
    // Must be filled before `drawChoice` reads it. The levels are copied so that sorting leaves
    // the manager's array alone, and compared as numbers, since the default order would put 10
    // before 5.
    this.levels = [null, ...[...EquipmentManager.getInstance().equipmentLevelArray].sort((a, b) => a - b)];
    view.nd_options.active = false;
    for (const which of [QUALITY, LEVEL, SLOT]) {
      this.drawChoice(which);
      this.onTapEvent(this.partsOf(which)[0], () => this.openMenu(which));
    }
    this.initEvent(GameEvent.EVENT_TOUCH_EQUIP_DEL_OPTION, this.choose);
    this.onTapEvent(view.btn_noShowOption, () => {
      view.nd_options.active = false;
    });
    this.onTapEvent(view.btn_queding, this.onBtnQueding);
  }

  private partsOf(which: Which): [button: Node, value: Node] {
    const { view } = this;
    if (which === QUALITY) return [view.btn_menuQuality, view.lb_selectQuality];
    return which === LEVEL ? [view.btn_menuLv, view.lb_selectLv] : [view.btn_menuType, view.lb_selectType];
  }

  private optionsOf(which: Which): Option[] {
    // Unlike the other two menus, this one offers no entry for "any".
    if (which === QUALITY) return QUALITIES.map((quality) => ({ text: this.nameOfQuality(quality), quality }));
    const any = Language.getStrByStr('不限');
    const texts =
      which === LEVEL
        ? this.levels.map((lv) => (lv === null ? any : this.nameOfLevel(lv)))
        : this.slots.map((slot) => (slot === null ? any : EquipmentUtil.getEquipTypeStr(slot)));
    return texts.map((text) => ({ text, quality: 0 }));
  }

  private drawChoice(which: Which): void {
    const [, value] = this.partsOf(which);
    // A stored index can lie past the end, say 9 in a list of six levels; the value is then left
    // blank.
    const { text, quality } = this.optionsOf(which)[this.chosen(which)] ?? { text: '', quality: 0 };
    this.setText(value, text);
    EquipmentUtil.paint(this, value, quality);
  }

  private openMenu(which: Which): void {
    const { nd_options, img_optionBg, optionScrollView } = this.view;
    const [button] = this.partsOf(which);
    const options = this.optionsOf(which);
    this.menu = which;
    // For a button anchored at its centre this is the lower edge: y 200 and height 60 give 170.
    img_optionBg.y = button.y - button.height / 2;
    nd_options.active = true;
    const list = optionScrollView.get(List) as List;
    const chosen = this.chosen(which);
    // Replaced at each opening, because the function holds the options and the selection of the
    // menu just opened.
    list.render = (row, index) => {
      const option = options[index];
      if (option) row.get(PrefabUI_EquipmentOptionItem)?.onBaseRender({ ...option, index, isChosen: index === chosen });
    };
    list.count = options.length;
    list.scrollTo(chosen);
  }

  private choose(index: number): void {
    this.view.nd_options.active = false;
    this.setChosen(this.menu, index);
    this.drawChoice(this.menu);
  }
}
