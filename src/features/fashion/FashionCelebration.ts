import { bindView, type Node } from '#engine';
import { playSound } from '#ui/audio';
import { showSpine } from '#ui/motion/showSpine';
import { UIBase } from '#ui/panels/UIBase';
import type { FashionInfo } from './FashionInfo.ts';
import { drawAttributes, drawFigure, drawPowers, type PowersView } from './fashionLooks.ts';

interface CelebrationView extends PowersView {
  spine_role: Node;
  spine_success: Node;
  attr: Node;
}

/** A fashion that has just become better, with all that it gives now. */
export abstract class FashionCelebration extends UIBase {
  override onUIOpen({ fashion }: { fashion: FashionInfo }): void {
    const view = bindView<CelebrationView>(this.node);
    drawFigure(view.spine_role, fashion);
    drawAttributes(this, view.attr, fashion);
    drawPowers(this, view, fashion);
    view.spine_success.active = false;
    this.scheduleOnce(() => {
      playSound('yingxiongshengji');
      showSpine(view.spine_success);
    });
  }
}
