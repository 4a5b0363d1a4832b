/*
 * Switches each perk's row between its unlocked and locked node when the tip opens, according to
 * the altar's stage at that moment.
 */
import { bindView } from '#engine';
import { UIBase } from '#ui/panels/UIBase';
import type { auto_PrefabTip_BeastBookTip } from '#views';
import { BeastManager } from './BeastManager.ts';

/** Lists the perk of each altar rank. The first is always active. */
export class PrefabTip_BeastBookTip extends UIBase {
  override onUIOpen(): void {
    const view = bindView<auto_PrefabTip_BeastBookTip>(this.node);
    const { stage = 1 } = BeastManager.getInstance().alterInfo;
    const rows = [
      [view.unlocked2, view.locked2],
      [view.unlocked3, view.locked3],
      [view.unlocked4, view.locked4],
    ] as const;
    rows.forEach(([unlocked, locked], i) => {
      // Row 0 stands for rank 2, hence the offset: at stage 3 the first two rows are unlocked and
      // the last is locked.
      unlocked.active = stage >= i + 2;
      locked.active = !unlocked.active;
    });
  }
}
