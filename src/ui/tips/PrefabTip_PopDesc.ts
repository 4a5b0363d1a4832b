import { bindView, type Node } from '#engine';
import type { auto_PrefabTip_PopDesc } from '#views';
import { BubblePanel } from './BubblePanel.ts';

/** Description bubbles open downwards for targets above this y. */
export const FLIP_ABOVE = 250;

/** A description bubble next to a node. */
export class PrefabTip_PopDesc extends BubblePanel {
  override onUIOpen({ target, desc }: { target: Node; desc: string }): void {
    this.setText(bindView<auto_PrefabTip_PopDesc>(this.node).lb_desc, desc);
    this.openBeside(target, { flipAbove: FLIP_ABOVE });
  }
}
