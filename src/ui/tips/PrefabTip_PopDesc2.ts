/*
 * Shows a translated title and description beside a target and closes when a touch on its full
 * background ends.
 */
import { bindView, type Node, type Touch } from '#engine';
import { Language } from '#shell/text/Language';
import type { auto_PrefabTip_PopDesc2 } from '#views';
import { BubblePanel } from './BubblePanel.ts';
import { FLIP_ABOVE } from './PrefabTip_PopDesc.ts';

/** A bubble with a title and a description. The tap that closes it also reaches the control beneath. */
export class PrefabTip_PopDesc2 extends BubblePanel {
  override onUIOpen({ target, title, desc }: { target: Node; title: string; desc: string }): void {
    const view = bindView<auto_PrefabTip_PopDesc2>(this.node);
    this.setText(view.lb_name, Language.getStrByStr(title));
    this.setText(view.lb_desc, Language.getStrByStr(desc));
    this.openBeside(target, { flipAbove: FLIP_ABOVE });
  }

  protected override onUIEnable(): void {
    const back = this.node.child('back');
    // Passing the touch on at its start is what lets the control beneath receive the same tap.
    back?.on('touchstart', (touch: Touch) => touch.pass(), this);
    back?.on('touchend', () => this.closeSelf(), this);
  }

  protected override onUIDisable(): void {
    // Removes both background listeners, which were registered with this as their target;
    // otherwise each enabling would add another pair.
    this.node.child('back')?.offTarget(this);
  }
}
