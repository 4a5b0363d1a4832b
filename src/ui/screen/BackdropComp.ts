import { type Node, screen, Widget } from '#engine';
import { getScreenScale } from '#shell/launch/WindowSize';
import { ScreenComponent } from './ScreenComponent.ts';

/**
 * For a background that fills its parent: where the parent ends at the top or the bottom of the safe area, the background
 * runs on to the edge of the screen, behind the notch and the home bar. The node needs a `Widget`.
 */
export class BackdropComp extends ScreenComponent {
  protected adapt(): void {
    const { parent } = this.node;
    const widget = this.node.get(Widget);
    if (!parent || !widget) return;
    const { size, safeArea } = screen;
    const scale = getScreenScale();
    const below = size.height / scale / 2 + offsetOf(parent) + parent.box.y;
    const above = size.height / scale - below - parent.height;
    /** A parent that ends further from the screen's edge than the inset does not border on it. */
    const reach = (gap: number, inset: number): number => (gap > 0 && gap < inset / scale + 1 ? gap : 0);
    widget.top = -reach(above, size.height - safeArea.y - safeArea.height);
    widget.bottom = -reach(below, safeArea.y);
  }
}

/** Height of the node's origin above the middle of the screen, ignoring scales, which opening animations change. */
function offsetOf(node: Node): number {
  let y = 0;
  for (let at = node; at.parent?.parent; at = at.parent) y += at.y;
  return y;
}
