import {
  EquipmentFilterPanel,
  LEVEL,
  QUALITIES,
  QUALITY,
  SLOT,
  type Which,
} from '#features/items/EquipmentFilterPanel';
import { EquipmentUtil } from '#features/items/EquipmentUtil';
import { ItemManager } from '#shell/data/ItemManager';
import type { EquipmentRow } from '#shell/tables/EquipmentJson';
import { Language } from '#shell/text/Language';

/** Number of set ids to draw from; the first means no set. */
const SETS = 10;
/** Number of draws without a matching piece after which the panel gives up. */
const MOST_MISSES = 100;

const oneOf = <T>(list: readonly T[]): T => list[Math.floor(Math.random() * list.length)] as T;

/** For developers: grants random equipment that matches three filters. */
export class PrefabUI_EquipmentAddPanel extends EquipmentFilterPanel {
  private choices: Record<Which, number> = [0, 0, 0];

  override onUIOpen(): void {
    this.choices = [0, 0, 0];
    super.onUIOpen();
    const count = this.node.find('ed_num');
    if (!this.getEditorBoxStr(count)) this.setEditorBoxText(count, '1');
  }

  protected override chosen(which: Which): number {
    return this.choices[which];
  }

  protected override setChosen(which: Which, index: number): void {
    this.choices[which] = index;
  }

  protected override nameOfQuality(quality: number): string {
    return EquipmentUtil.geQualityStr(quality);
  }

  protected override nameOfLevel(lv: number): string {
    return Language.getStrByStr('Lv.{lv}', { lv });
  }

  protected override onBtnQueding(): void {
    const count = Math.max(1, Math.floor(Number(this.getEditorBoxStr(this.node.find('ed_num')))) || 1);
    ItemManager.getInstance().recordsCurNum();
    this.give(count, 0);
  }

  /** Sends one request at a time, so that all pieces have arrived after the last one. */
  private give(left: number, misses: number): void {
    const items = ItemManager.getInstance();
    if (left === 0 || misses === MOST_MISSES) {
      items.doShowGetRewardByRecords();
      return;
    }
    const piece = this.draw();
    if (piece) items.reqAddItem(piece.id, 1, () => this.give(left - 1, misses));
    else this.give(left, misses + 1);
  }

  private draw(): EquipmentRow | undefined {
    const [, ...levels] = this.levels as [null, ...number[]];
    const [, ...slots] = this.slots as [null, ...string[]];
    return EquipmentUtil.getConfigByLvQualityTypeGroupType(
      this.levels[this.chosen(LEVEL)] ?? oneOf(levels),
      QUALITIES[this.chosen(QUALITY)] ?? 0,
      this.slots[this.chosen(SLOT)] ?? oneOf(slots),
      Math.floor(SETS * Math.random()),
    );
  }
}
