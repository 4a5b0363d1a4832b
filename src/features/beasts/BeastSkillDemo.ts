/*
 * Plays the skill preview as an endless loop of timed steps: clear the field, show the banner,
 * play the effect on the enemy, strike, and start over a second later.
 */
import { playSound } from '#ui/audio';
import { SkillDemo } from '#ui/motion/SkillDemo';
import { showSpine } from '#ui/motion/showSpine';
import { showBeastBanner, stopBeastBanner } from './showBeastBanner.ts';

/** The whale's ice skill, and its target. */
const SKILL = 8;
/**
 * Index of the enemy, used for its position, its fall and the damage number alike.
 */
const STRUCK = 0;

/** Preview scene in which a guardian beast hits one enemy. */
export class BeastSkillDemo extends SkillDemo {
  /**
   * The banner is stopped separately, in addition to what the base class does.
   */
  override onDisable(): void {
    super.onDisable();
    stopBeastBanner(this.part('nd_banner'));
  }

  override replay(): void {
    this.resetField();
    // Hides what the previous round may have left visible.
    for (const name of ['nd_banner', 'nd_skill']) this.part(name).active = false;
    this.after(0.3, () => this.callBeast());
  }

  private callBeast(): void {
    const banner = this.part('nd_banner');
    banner.active = true;
    if (!this.isMin) playSound('beastSkillStart');
    // The rest of the round hangs on this callback, so the strike cannot come before the banner
    // has finished.
    showBeastBanner(this, banner, SKILL, 1, () => {
      banner.active = false;
      const { x, y } = this.enemy(STRUCK);
      showSpine(this.part('nd_skill').setPosition(x, y));
      this.after(0.2, () => this.strike());
    });
  }

  private strike(): void {
    this.fell(this.enemy(STRUCK));
    this.showDamage(STRUCK, '-200K');
    this.after(1, () => this.replay());
  }
}
