import { Label, type Node, RichText } from '#engine';

/** Sets the text of a node's label or rich text. */
export function setText(node: Node, text: string): void {
  const label = node.get(Label) ?? node.get(RichText);
  if (label) label.text = text;
}
