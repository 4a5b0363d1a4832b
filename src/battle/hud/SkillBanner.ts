import { type Node, tween, tweens } from '#engine';
import { SpineDelegateComponent } from '#ui/motion/SpineDelegateComponent';
import { UINodeComponent } from '#ui/panels/UINodeComponent';
import { SpeedManager, timeBySpeed } from '../core/SpeedManager.ts';

/** Seconds of game time in which the banner slides in, and for which it stays. */
const SLIDE = 0.25;
const STAY = 2.3;
/** Vertical distance between two banners. */
const HEIGHT = 140;

/** A banner that shows who casts a skill. It slides in from the side, stays briefly, and is then reused. */
export abstract class SkillBanner<Skill> extends UINodeComponent {
  /** The node that slides, and its x at the start and the end. */
  nd_show!: Node;
  from = 0;
  to = 0;

  protected abstract fill(skill: Skill): void;

  show(skill: Skill, done: () => void): void {
    this.fill(skill);
    for (const name of ['spine_1', 'spine_2']) this.flash(this.node.find(name));
    tweens.stopTarget(this.nd_show);
    tween(this.nd_show.setPosition(this.from, 0))
      .to(timeBySpeed(SLIDE), { x: this.to }, { easing: 'quadOut' })
      .delay(timeBySpeed(STAY))
      .call(done)
      .start();
  }

  private flash(node: Node | null): void {
    const spine = node?.get(SpineDelegateComponent);
    if (!node || !spine) return;
    node.active = true;
    spine.setBaseSpeed(SpeedManager.getInstance().getGameSpeed());
    const done = (): void => {
      node.active = false;
    };
    spine.play('animation', { times: 1, done });
  }

  /** Moves to a slot of the stack; 0 is the bottom one. */
  move(slot: number): void {
    tweens.stopTarget(this.node);
    tween(this.node)
      .to(timeBySpeed(SLIDE), { x: 0, y: HEIGHT * slot })
      .start();
  }

  stop(): void {
    tweens.stopTarget(this.node);
    tweens.stopTarget(this.nd_show);
  }
}
