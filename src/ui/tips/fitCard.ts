import { clamp, Layout, type Node } from '#engine';

/** Room for the title of a card. */
const HEAD = 80;
/** Above and below a column that fills a card. */
const EDGE = 40;
/** From a card down to the word that a touch beside it closes it. */
const HINT = 64;

/**
 * Changes the height of a card in the middle of the screen. What stands in its upper half keeps its distance to the upper
 * edge, the rest to the lower one; `stretch` keeps both.
 */
export function resizeCard(card: Node, height: number, stretch?: Node): void {
  const grown = height - card.height;
  for (const child of card.children) if (child !== stretch) child.y += (Math.sign(child.y) * grown) / 2;
  // The window of a list has its size from the list.
  for (const node of [stretch, stretch?.child('view')]) if (node) node.height += grown;
  setHeight(card, height);
}

/** Changes the height of a card at its foot: everything on it keeps its distance to the upper edge. */
export function resizeFoot(card: Node, height: number): void {
  for (const child of card.children) child.y += (height - card.height) / 2;
  setHeight(card, height);
}

function setHeight(card: Node, height: number): void {
  card.height = height;
  const hint = card.parent?.child('clickToClose');
  if (hint) hint.y = card.y - height / 2 - HINT;
}

/**
 * Makes a card as high as what scrolls in it, between two heights. `length`: of the content, when it is a list that measures
 * itself only later.
 */
export function fitScroll(card: Node, scroll: Node, [least, most]: [number, number], length?: number): void {
  const content = scroll.find('content');
  content?.get(Layout)?.refresh();
  const rest = card.height - scroll.height;
  resizeCard(card, clamp((length ?? content?.height ?? 0) + rest, least, most), scroll);
}

/** Makes a card as high as the column of everything that stands on it. */
export function fitColumn(card: Node, column: Node): void {
  column.get(Layout)?.refresh();
  resizeCard(card, column.height + 2 * EDGE);
  column.y = 0;
}

/** Makes a card as high as its text needs it, with `foot` units below for the buttons, and `least` at least. */
export function fitCard(card: Node, text: Node, foot: number, least = 400): void {
  resizeCard(card, Math.max(least, text.height + HEAD + foot));
  text.y = (foot - HEAD) / 2;
}
