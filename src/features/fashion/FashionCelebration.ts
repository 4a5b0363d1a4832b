/*
 * Draws the fashion's figure, attributes, skill and bullet once on opening, then plays the success
 * effect. The fashion passed in must already hold its new star, since nothing is redrawn later.
 */
import { bindView, type Node } from '#engine';
import { playSound } from '#ui/audio';
import { showSpine } from '#ui/motion/showSpine';
import { UIBase } from '#ui/panels/UIBase';
import { drawAttributes, drawFigure, drawSkillAndBullet, type SkillAndBulletView } from './drawFashion.ts';
import type { FashionInfo } from './FashionInfo.ts';

interface CelebrationView extends SkillAndBulletView {
  spine_role: Node;
  spine_success: Node;
  attr: Node;
}

/** Base of the pop-ups that celebrate an unlocked or upgraded fashion and show its new values. */
export abstract class FashionCelebration extends UIBase {
  override onUIOpen({ fashion }: { fashion: FashionInfo }): void {
    const view = bindView<CelebrationView>(this.node);
    drawFigure(view.spine_role, fashion);
    drawAttributes(this, view.attr, fashion);
    drawSkillAndBullet(this, view, fashion);
    // Hidden first, so that the effect does not show before the scheduled callback starts it
    // together with its sound.
    view.spine_success.active = false;
    this.scheduleOnce(() => {
      playSound('yingxiongshengji');
      showSpine(view.spine_success);
    });
  }
}
