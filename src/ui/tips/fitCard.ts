import { clamp, Layout, type Node } from '#engine';

/** Height reserved for a card's title, in units. */
const HEAD = 80;
/** Padding above and below a column that fills a card. */
const EDGE = 40;
/** Distance from a card's bottom to its "tap to close" hint. */
const HINT = 64;

/**
 * Changes the height of a centred card. Children in its upper half keep their distance to the top edge and the others
 * to the bottom edge; `stretch` keeps both.
 */
export function resizeCard(card: Node, height: number, stretch?: Node): void {
  const grown = height - card.height;
  for (const child of card.children) if (child !== stretch) child.y += (Math.sign(child.y) * grown) / 2;
  // A list's viewport grows with the list.
  for (const node of [stretch, stretch?.child('view')]) if (node) node.height += grown;
  setHeight(card, height);
}

/** Changes a card's height while all children keep their distance to its top edge. */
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
 * Fits a card's height to its scrolling content, within limits. Pass `length` for a list that has not measured its
 * content yet.
 */
export function fitScroll(card: Node, scroll: Node, [least, most]: [number, number], length?: number): void {
  const content = scroll.find('content');
  content?.get(Layout)?.refresh();
  const rest = card.height - scroll.height;
  resizeCard(card, clamp((length ?? content?.height ?? 0) + rest, least, most), scroll);
}

/** Fits a card's height to the column that holds its content. */
export function fitColumn(card: Node, column: Node): void {
  column.get(Layout)?.refresh();
  resizeCard(card, column.height + 2 * EDGE);
  column.y = 0;
}

/** Fits a card's height to its text, with `foot` units below for buttons and a minimum of `least`. */
export function fitCard(card: Node, text: Node, foot: number, least = 400): void {
  resizeCard(card, Math.max(least, text.height + HEAD + foot));
  text.y = (foot - HEAD) / 2;
}
