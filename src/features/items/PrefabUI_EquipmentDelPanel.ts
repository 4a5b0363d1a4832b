/*
 * Dismantles equipment in bulk by quality, level and slot. The base class supplies the filter
 * lists, while this class says where the selected indexes are kept, how the options are worded and
 * what the confirm button does. The indexes live in the equipment manager, so a selection outlasts
 * the panel.
 */
import { ItemManager } from '#shell/data/ItemManager';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { unlessPending } from '#shell/net/unlessPending';
import { Language } from '#shell/text/Language';
import { confirmFine, isFine } from './confirmFine.ts';
import { EquipmentFilterPanel, LEVEL, QUALITIES, QUALITY, SLOT, type Which } from './EquipmentFilterPanel.ts';
import { EquipmentManager } from './EquipmentManager.ts';
import { EquipmentUtil } from './EquipmentUtil.ts';

/** Dismantles all pieces that match the three filters. */
export class PrefabUI_EquipmentDelPanel extends EquipmentFilterPanel {
  private get equipment(): EquipmentManager {
    return EquipmentManager.getInstance();
  }

  protected override chosen(which: Which): number {
    // Builds the property name from the filter, so the manager's three fields must keep this
    // common prefix.
    return this.equipment[`batchDelSelectedIdx${which}`];
  }

  protected override setChosen(which: Which, index: number): void {
    this.equipment.setbatchDelSelectedIdx(which, index);
  }

  protected override nameOfQuality(quality: number): string {
    // The wording says "and below" because quality and level are upper limits.
    return Language.getStrByStr('{str}及以下', { str: EquipmentUtil.geQualityStr(quality) });
  }

  protected override nameOfLevel(lv: number): string {
    return Language.getStrByStr('Lv.{lv}及以下', { lv });
  }

  protected override async onBtnQueding(): Promise<void> {
    const quality = QUALITIES[this.chosen(QUALITY)] ?? 0;
    // Asks first when the chosen limit is fine and at least one spare piece is fine as well. The
    // second test spares the player a question when there is no such piece.
    const isRisky =
      isFine(quality) && this.equipment.getAllList().some((piece) => isFine(piece.c.quality) && piece.isSpare);
    if (isRisky && !(await confirmFine())) return;
    // The indexes are turned into values only after the confirmation, just before the request is
    // sent.
    const [level, slot] = [this.levels[this.chosen(LEVEL)], this.slots[this.chosen(SLOT)]];
    unlessPending(this, () => {
      ItemManager.getInstance().recordsCurNum();
      this.equipment.reqCutUp(quality, level, slot, () => {
        this.closeSelf();
        eventer.emit(GameEvent.EVENT_REFRESH_EQUIPMENTLIST);
        ItemManager.getInstance().doShowGetRewardByRecords();
      });
    });
  }
}
