/*
 * Adds the fashion's name to the shared celebration. The base class handles the opening first,
 * with the same data, and only the name label is filled here.
 */
import { bindView } from '#engine';
import type { auto_PrefabUI_FashionUnlockSuccessPanel } from '#views';
import { fashionName } from './drawFashion.ts';
import { FashionCelebration } from './FashionCelebration.ts';
import type { FashionInfo } from './FashionInfo.ts';

/** Celebrates an unlocked fashion. */
export class PrefabUI_FashionUnlockSuccessPanel extends FashionCelebration {
  override onUIOpen(data: { fashion: FashionInfo }): void {
    super.onUIOpen(data);
    const { lb_fashionName } = bindView<auto_PrefabUI_FashionUnlockSuccessPanel>(this.node);
    this.setText(lb_fashionName, fashionName(data.fashion));
  }
}
