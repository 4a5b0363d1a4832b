import { Label, type Node, RichText } from '#engine';

/** Writes on the label of a node. */
export function setText(node: Node, text: string): void {
  const label = node.get(Label) ?? node.get(RichText);
  if (label) label.text = text;
}
