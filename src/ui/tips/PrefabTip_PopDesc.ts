import { bindView, type Node } from '#engine';
import type { auto_PrefabTip_PopDesc } from '#views';
import { BubblePanel } from './BubblePanel.ts';

/** Above this height the bubbles of descriptions hang below their target. */
export const FLIP_ABOVE = 250;

/** A few words about something, beside it. */
export class PrefabTip_PopDesc extends BubblePanel {
  override onUIOpen({ target, desc }: { target: Node; desc: string }): void {
    this.setText(bindView<auto_PrefabTip_PopDesc>(this.node).lb_desc, desc);
    this.openBeside(target, { flipAbove: FLIP_ABOVE });
  }
}
