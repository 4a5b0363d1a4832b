import { Label, Node, type Size } from '#engine';

/** Font of a message, as in the prefab, and the width at which it wraps. */
export const FONT = { size: 27, lineHeight: 36, width: 380 };
const MARGIN = { width: 50, height: 28 };

let ruler: Label | null = null;

/** Size of the bubble around a text. The list needs the height of a row before it draws it. */
export function bubbleSize(text: string): Size & { wraps: boolean } {
  ruler ??= Object.assign(new Node('ruler').addComponent(Label), RULER_FONT);
  ruler.overflow = 'none';
  ruler.text = text;
  const line = ruler.measure();
  const wraps = line.width >= FONT.width;
  if (wraps) {
    ruler.node.width = FONT.width;
    ruler.overflow = 'wrap';
  }
  const { height } = ruler.measure();
  return { width: Math.min(line.width, FONT.width) + MARGIN.width, height: height + MARGIN.height, wraps };
}

const RULER_FONT = { size: FONT.size, lineHeight: FONT.lineHeight };
