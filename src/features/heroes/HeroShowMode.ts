import { type Node, tween, tweens, Widget } from '#engine';
import type { auto_PrefabUI_HeroUpgrade } from '#views';

/** Seconds for the rest of the screen to move away, and then for the text to appear. */
const STEP_ASIDE = 0.3;
const WORDS = 0.2;
/** The hero's offset from the screen centre, and its scale, in this mode. */
const ALONE = { y: 60, scale: 1.35 };
/** Vertical offset of the lower section when it is hidden. */
const SINKS = -200;

/** Shows only the hero and its story. A tap restores the screen. */
export class HeroShowMode {
  private isMoving = false;

  constructor(private readonly view: auto_PrefabUI_HeroUpgrade) {}

  /** Slides the lower section in when the screen opens. */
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

  /** Leaves the mode without animation. */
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
