import { instantiate, type Node } from '#engine';

/** Shows one row per entry, copying `first` as often as needed and hiding spare rows. */
export function showCopies<Entry>(
  first: Node,
  entries: readonly Entry[],
  draw: (line: Node, entry: Entry) => void,
): void {
  const box = first.parent as Node;
  const lines = box.children.filter(({ name }) => name === first.name);
  while (lines.length < entries.length) {
    const copy = instantiate(first);
    box.add(copy, box.children.indexOf(lines.at(-1) as Node) + 1);
    lines.push(copy);
  }
  lines.forEach((line, i) => {
    const entry = entries[i];
    line.active = entry !== undefined;
    if (entry !== undefined) draw(line, entry);
  });
}
