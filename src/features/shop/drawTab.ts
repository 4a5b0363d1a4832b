import type { Node } from '#engine';

/** Draws a tab as selected or not, and its badge. */
export function drawTab(tab: Node, isChosen: boolean, isRed: boolean): void {
  const parts: Record<string, boolean> = { normal: !isChosen, selected: isChosen, red: isRed };
  for (const part of tab.children) part.active = parts[part.name] ?? part.active;
}
