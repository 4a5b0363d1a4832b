import { bindView, type Node, type Tween, tween, tweens } from '#engine';
import { SpineDelegateComponent } from '#ui/motion/SpineDelegateComponent';
import { UINodeComponent } from '#ui/panels/UINodeComponent';
import type { auto_Prefab_ComboUI } from '#views';
import { ComboManager } from '../core/ComboManager.ts';

export const ComboConst = {
  /** The hit count from which the large style is used. */
  SHOW_SUPER_NUM: 100,
} as const;

/** The counter flashes at every multiple of this many hits. */
const FLASH = 20;

/** The hit counter of a volley, at the edge of the field. It is redrawn once a frame, however many hits arrive. */
export class ComboUI extends UINodeComponent {
  private ui!: auto_Prefab_ComboUI;
  private count = 0;
  private drawn = 0;

  override onLoad(): void {
    this.ui = bindView(this.node);
    ComboManager.getInstance().ui = this;
    this.end();
  }

  override onDestroy(): void {
    const manager = ComboManager.getInstance();
    if (manager.ui === this) manager.ui = null;
  }

  begin(): void {
    this.end();
  }

  show(count: number): void {
    this.count = count;
  }

  override update(): void {
    const { count, drawn } = this;
    if (count === drawn) return;
    this.drawn = count;
    const { nd_combNormal, nd_normalLabel, nd_combSuper, nd_superLabel } = this.ui;
    const isSuper = count >= ComboConst.SHOW_SUPER_NUM;
    nd_combNormal.active = !isSuper;
    nd_combSuper.active = isSuper;
    const label = isSuper ? nd_superLabel : nd_normalLabel;
    for (const one of label.children) this.setText(one, count);
    if (Math.floor(count / FLASH) > Math.floor(drawn / FLASH)) this.flash();
    beat(label, 0.15, 0.1).start();
  }

  private flash(): void {
    const { effect1 } = this.ui;
    effect1.active = true;
    const done = (): void => {
      effect1.active = false;
    };
    effect1.get(SpineDelegateComponent)?.play('animation', { times: 1, done });
  }

  /** Shows extra hits that a bonus added to the count. */
  showAdd(hits: number): void {
    const { nd_add, lb_comboAdd } = this.ui;
    this.setText(lb_comboAdd, `+${hits}`);
    nd_add.active = true;
    beat(nd_add.setScale(1), 0.1, 0.1).delay(0.3).set({ active: false }).start();
  }

  end(): void {
    const { nd_combNormal, nd_combSuper, nd_add, effect1 } = this.ui;
    this.count = 0;
    this.drawn = 0;
    tweens.stopTarget(nd_add);
    for (const part of [nd_combNormal, nd_combSuper, nd_add, effect1]) part.active = false;
  }
}

/** Scales the node up and back, starting from its current scale so that rapid hits do not make it jump. */
function beat(node: Node, up: number, down: number): Tween<Node> {
  tweens.stopTarget(node);
  return tween(node).to(up, { scale: 1.2 }).to(down, { scale: 1 });
}
