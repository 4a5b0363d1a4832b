import { bindView, List, type Node } from '#engine';
import type { EEquipmentType } from '#shell/data/EquipmentConst';
import { ItemManager } from '#shell/data/ItemManager';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { Language } from '#shell/text/Language';
import { UIBase } from '#ui/panels/UIBase';
import type { auto_PrefabUI_EquipmentDelPanel } from '#views';
import { confirmFine, isFine } from './confirmFine.ts';
import { EquipmentManager } from './EquipmentManager.ts';
import { EquipmentUtil, SHOWN_TYPES } from './EquipmentUtil.ts';
import { type Option, PrefabUI_EquipmentOptionItem } from './PrefabUI_EquipmentOptionItem.ts';

type Which = 0 | 1 | 2;
const [QUALITY, LEVEL, SLOT] = [0, 1, 2] as const;
const ALL = [QUALITY, LEVEL, SLOT];

const QUALITIES = [0, 1, 2, 3, 4];

/** Dismantles everything that three choices let through. */
export class PrefabUI_EquipmentDelPanel extends UIBase {
  private view!: auto_PrefabUI_EquipmentDelPanel;
  /** Null is any. */
  private levels: (number | null)[] = [];
  private readonly slots: (EEquipmentType | null)[] = [null, ...SHOWN_TYPES];
  private menu: Which = QUALITY;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  protected override onUIOpen(): void {
    const { view } = this;
    this.levels = [null, ...[...this.equipment.equipmentLevelArray].sort((a, b) => a - b)];
    view.nd_options.active = false;
    for (const which of ALL) {
      this.drawChoice(which);
      this.onTapEvent(this.partsOf(which)[0], () => this.openMenu(which));
    }
    this.initEvent(GameEvent.EVENT_TOUCH_EQUIP_DEL_OPTION, this.choose);
    this.onTapEvent(view.btn_noShowOption, () => {
      view.nd_options.active = false;
    });
    this.onTapEvent(view.btn_queding, this.onBtnQueding);
  }

  private get equipment(): EquipmentManager {
    return EquipmentManager.getInstance();
  }

  private chosen(which: Which): number {
    return this.equipment[`batchDelSelectedIdx${which}`];
  }

  // ---- menus -------------------------------------------------------------------------------------------------------

  private partsOf(which: Which): [button: Node, value: Node] {
    const { view } = this;
    if (which === QUALITY) return [view.btn_menuQuality, view.lb_selectQuality];
    return which === LEVEL ? [view.btn_menuLv, view.lb_selectLv] : [view.btn_menuType, view.lb_selectType];
  }

  private optionsOf(which: Which): Option[] {
    const any = Language.getStrByStr('不限');
    if (which === QUALITY) {
      const below = (quality: number) =>
        Language.getStrByStr('{str}及以下', { str: EquipmentUtil.geQualityStr(quality) });
      return QUALITIES.map((quality) => ({ text: below(quality), quality }));
    }
    const texts =
      which === LEVEL
        ? this.levels.map((lv) => (lv === null ? any : Language.getStrByStr('Lv.{lv}及以下', { lv })))
        : this.slots.map((slot) => (slot === null ? any : EquipmentUtil.getEquipTypeStr(slot)));
    return texts.map((text) => ({ text, quality: 0 }));
  }

  private drawChoice(which: Which): void {
    const [, value] = this.partsOf(which);
    const { text, quality } = this.optionsOf(which)[this.chosen(which)] ?? { text: '', quality: 0 };
    this.setText(value, text);
    EquipmentUtil.paint(this, value, quality);
  }

  private openMenu(which: Which): void {
    const { nd_options, img_optionBg, optionScrollView } = this.view;
    const [button] = this.partsOf(which);
    const options = this.optionsOf(which);
    this.menu = which;
    img_optionBg.y = button.y - button.height / 2;
    nd_options.active = true;
    const list = optionScrollView.get(List) as List;
    const chosen = this.chosen(which);
    list.render = (row, index) => {
      const option = options[index];
      if (option) row.get(PrefabUI_EquipmentOptionItem)?.onBaseRender({ ...option, index, isChosen: index === chosen });
    };
    list.count = options.length;
    list.scrollTo(chosen);
  }

  private choose(index: number): void {
    this.view.nd_options.active = false;
    this.equipment.setbatchDelSelectedIdx(this.menu, index);
    this.drawChoice(this.menu);
  }

  // ---- dismantling -------------------------------------------------------------------------------------------------

  private async onBtnQueding(): Promise<void> {
    const quality = QUALITIES[this.chosen(QUALITY)] ?? 0;
    const isRisky =
      isFine(quality) && this.equipment.getAllList().some((piece) => isFine(piece.c.quality) && piece.isSpare);
    if (isRisky && !(await confirmFine())) return;
    const [level, slot] = [this.levels[this.chosen(LEVEL)], this.slots[this.chosen(SLOT)]];
    ItemManager.getInstance().recordsCurNum();
    this.equipment.reqCutUp(quality, level, slot, () => {
      this.closeSelf();
      eventer.emit(GameEvent.EVENT_REFRESH_EQUIPMENTLIST);
      ItemManager.getInstance().doShowGetRewardByRecords();
    });
  }
}
