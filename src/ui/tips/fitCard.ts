import type { Node } from '#engine';

/** Room for the title of a card. */
const HEAD = 80;

/**
 * Makes a card as high as its text needs it, with `foot` units below for the buttons, and `least` at least. What stands in
 * its upper half keeps its distance to the upper edge, the rest to the lower one.
 */
export function fitCard(card: Node, text: Node, foot: number, least = 400): void {
  const height = Math.max(least, text.height + HEAD + foot);
  const grown = height - card.height;
  for (const child of card.children) child.y += (Math.sign(child.y) * grown) / 2;
  card.height = height;
  text.y = (foot - HEAD) / 2;
}
