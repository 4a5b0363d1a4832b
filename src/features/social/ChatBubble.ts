import { Label, Node, type Size } from '#engine';

/** Letters of a message, as the prefab has them, and the width at which they break. */
export const LETTERS = { size: 27, lineHeight: 36, width: 380 };
const MARGIN = { width: 50, height: 28 };

let ruler: Label | null = null;

/** How large the bubble around a text is: rows of the talk are as high as they need to be before they are drawn. */
export function bubbleSize(text: string): Size & { wraps: boolean } {
  ruler ??= Object.assign(new Node('ruler').addComponent(Label), LETTERS_ONLY);
  ruler.overflow = 'none';
  ruler.text = text;
  const line = ruler.measure();
  const wraps = line.width >= LETTERS.width;
  if (wraps) {
    ruler.node.width = LETTERS.width;
    ruler.overflow = 'wrap';
  }
  const { height } = ruler.measure();
  return { width: Math.min(line.width, LETTERS.width) + MARGIN.width, height: height + MARGIN.height, wraps };
}

const LETTERS_ONLY = { size: LETTERS.size, lineHeight: LETTERS.lineHeight };
