import { Component, Label, type Node } from '#engine';

/** The x of the bubble when it is left or right of its target. */
const SIDE = { left: -93, right: 100 };

/** A bubble with a hint on the battlefield. */
export class Guide_Show extends Component {
  txt: Node | null = null;

  setText(text: string): void {
    const label = this.txt?.get(Label);
    if (label) label.text = text;
  }

  /** `left` is for targets in the right half of the field. */
  setDir(left: boolean): void {
    const bubble = this.node.find('nd_tipkuang');
    if (bubble) bubble.x = left ? SIDE.left : SIDE.right;
    const tail = this.node.find('tips_jiacheng');
    if (tail) tail.x = Math.abs(tail.x) * (left ? 1 : -1);
  }

  clear(): void {
    this.node.destroy();
  }
}
