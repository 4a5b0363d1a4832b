/*
 * Adds a row of stars to the shared celebration. The star is read from the fashion on opening, so
 * the fashion has to hold its new star by then.
 */
import { bindView } from '#engine';
import type { auto_PrefabUI_FashionStarLevelUpSuccess } from '#views';
import { drawStars } from './drawFashion.ts';
import { FashionCelebration } from './FashionCelebration.ts';
import type { FashionInfo } from './FashionInfo.ts';

/** Celebrates a fashion's new star. */
export class PrefabUI_FashionStarLevelUpSuccess extends FashionCelebration {
  override onUIOpen(data: { fashion: FashionInfo }): void {
    super.onUIOpen(data);
    const { starList } = bindView<auto_PrefabUI_FashionStarLevelUpSuccess>(this.node);
    drawStars(starList, data.fashion.fashionStarLevel);
  }
}
