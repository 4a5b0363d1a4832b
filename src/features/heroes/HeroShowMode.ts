import { type Node, tween, tweens, Widget } from '#engine';
import type { auto_PrefabUI_HeroUpgrade } from '#views';

/** Seconds in which the rest of the screen steps aside, and then the words appear. */
const STEP_ASIDE = 0.3;
const WORDS = 0.2;
/** Where the hero stands meanwhile, from the middle of the screen, and how large. */
const ALONE = { y: 60, scale: 1.35 };
/** How far the lower part sinks. */
const SINKS = -200;

/** The hero alone on the screen with its story; a touch brings everything back. */
export class HeroShowMode {
  private isMoving = false;

  constructor(private readonly view: auto_PrefabUI_HeroUpgrade) {}

  /** The screen opens: the lower part comes up. */
  arrive(): void {
    const { nd_bottom } = this.view;
    this.leave();
    const { y } = nd_bottom;
    nd_bottom.y = y + SINKS;
    tween(nd_bottom).to(WORDS, { y }, { easing: 'quadOut' }).start();
  }

  enter(): void {
    const { nd_stage, nd_middle, nd_bottom, nd_heroShow } = this.view;
    if (this.isMoving || nd_heroShow.active) return;
    this.isMoving = true;
    tween(nd_middle).to(STEP_ASIDE, { opacity: 0 }).start();
    tween(nd_bottom)
      .to(STEP_ASIDE, { opacity: 0, y: nd_bottom.y + SINKS })
      .start();
    tween(nd_stage)
      .to(STEP_ASIDE, ALONE, { easing: 'quadOut' })
      .call(() => this.speak())
      .start();
  }

  /** At once. */
  leave(): void {
    const { nd_stage, nd_middle, nd_bottom, nd_heroShow } = this.view;
    this.isMoving = false;
    nd_heroShow.active = false;
    nd_stage.setScale(1);
    for (const part of [nd_stage, nd_middle, nd_bottom]) restore(part);
  }

  private speak(): void {
    const { nd_heroShow, nd_heroShowBack } = this.view;
    nd_heroShow.active = true;
    nd_heroShow.opacity = 0;
    nd_heroShowBack.offTarget(this);
    tween(nd_heroShow)
      .to(WORDS, { opacity: 255 })
      .call(() => nd_heroShowBack.on('touchend', this.leave, this))
      .start();
  }
}

function restore(part: Node): void {
  tweens.stopTarget(part);
  part.opacity = 255;
  part.get(Widget)?.refresh();
}
