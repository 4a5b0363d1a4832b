import { bindView, type Node } from '#engine';
import type { auto_PrefabTip_SysLock } from '#views';
import { BubblePanel } from './BubblePanel.ts';

/** Horizontal distance of the bubble's centre from the target, in units. */
const OFFSET = 150;

/** A bubble with the unlock condition of a locked feature. */
export class PrefabTip_SysLock extends BubblePanel {
  override onUIOpen({ target, title, desc }: { target: Node; title: string; desc: string }): void {
    const view = bindView<auto_PrefabTip_SysLock>(this.node);
    this.setText(view.lb_title, title);
    this.setText(view.lb_desc, desc);
    this.openBeside(target, { inset: view.bubble.width / 2 - OFFSET });
  }
}
