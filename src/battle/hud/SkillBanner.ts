import { type Node, tween, tweens } from '#engine';
import { SpineDelegateComponent } from '#ui/motion/SpineDelegateComponent';
import { UINodeComponent } from '#ui/panels/UINodeComponent';
import { SpeedManager, timeBySpeed } from '../core/SpeedManager.ts';

/** Seconds of game time in which it slides to its place, and that it stays. */
const SLIDE = 0.25;
const STAY = 2.3;
/** From one banner to the next. */
const HEIGHT = 140;

/** Tells who casts a skill: slides in from the side, stays for a moment, and is kept for the next one. */
export abstract class SkillBanner<Skill> extends UINodeComponent {
  /** The part that slides, and its places before and after. */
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

  /** Glides to its place in the stack, 0 at the bottom. */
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
