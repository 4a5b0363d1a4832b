import type { Node } from '#engine';

/** A tab, chosen or not, with its badge. */
export function drawTab(tab: Node, isChosen: boolean, isRed: boolean): void {
  const parts: Record<string, boolean> = { normal: !isChosen, selected: isChosen, red: isRed };
  for (const part of tab.children) part.active = parts[part.name] ?? part.active;
}
