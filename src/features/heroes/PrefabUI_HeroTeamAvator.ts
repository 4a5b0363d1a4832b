import { bindView, Component, tween, tweens } from '#engine';
import { SpineDelegateComponent } from '#ui/motion/SpineDelegateComponent';
import type { auto_PrefabUI_HeroTeamAvator } from '#views';

const SIZE = 1.1;
/** How far beside its place a figure comes from and goes to, and the seconds for that way. */
const AWAY = 500;
const WALK = 0.3;

/** A hero at his place by the fire. The odd places lie left of it, and everybody looks into it. */
export class PrefabUI_HeroTeamAvator extends Component {
  private view!: auto_PrefabUI_HeroTeamAvator;
  /** -1 left of the fire. */
  private side = 1;

  override onLoad(): void {
    this.view = bindView(this.node);
  }

  onShow(position: number, heroId: number): void {
    const { spine, nd_shodow } = this.view;
    this.side = position % 2 === 1 ? -1 : 1;
    spine.get(SpineDelegateComponent)?.initArmature(`hero_${heroId}`);
    // The fire throws the shadows of those behind it upwards, and of those before it down.
    nd_shodow.setScale(this.side, position <= 4 ? 1 : -1);
    this.stand();
  }

  /** Comes from beside the screen. */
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
