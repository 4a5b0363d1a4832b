import { bindView, Component, tween, tweens } from '#engine';
import { SpineDelegateComponent } from '#ui/motion/SpineDelegateComponent';
import type { auto_PrefabUI_HeroTeamAvator } from '#views';

const SIZE = 1.1;
/** Distance and duration in seconds of a figure's walk in or out. */
const AWAY = 500;
const WALK = 0.3;

/** A team member facing the campfire. Odd positions are left of the fire. */
export class PrefabUI_HeroTeamAvator extends Component {
  private view!: auto_PrefabUI_HeroTeamAvator;
  /** -1 left of the fire, 1 right of it. */
  private side = 1;

  override onLoad(): void {
    this.view = bindView(this.node);
  }

  onShow(position: number, heroId: number): void {
    const { spine, nd_shodow } = this.view;
    this.side = position % 2 === 1 ? -1 : 1;
    spine.get(SpineDelegateComponent)?.initArmature(`hero_${heroId}`);
    // Shadows point away from the fire: up for figures behind it, down for those in front.
    nd_shodow.setScale(this.side, position <= 4 ? 1 : -1);
    this.stand();
  }

  /** Walks in from outside the screen. */
  join(done?: () => void): void {
    this.node.x = this.side * AWAY;
    this.walk(0, this.side, () => {
      this.stand();
      done?.();
    });
  }

  out(done?: () => void): void {
    this.walk(this.side * AWAY, -this.side, done);
  }

  private walk(x: number, facing: number, done?: () => void): void {
    const { node, view } = this;
    tweens.stopTarget(node);
    view.nd_shodow.active = false;
    view.spine
      .setScale(SIZE * facing, SIZE)
      .get(SpineDelegateComponent)
      ?.play('walk');
    tween(node)
      .to((WALK * Math.abs(x - node.x)) / AWAY, { x })
      .call(() => done?.())
      .start();
  }

  private stand(): void {
    const { spine, nd_shodow } = this.view;
    nd_shodow.active = true;
    spine
      .setScale(SIZE * this.side, SIZE)
      .get(SpineDelegateComponent)
      ?.play('idle');
  }
}
