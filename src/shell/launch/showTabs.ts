import type { Node } from '#engine';

/** Gives one tab the look of the chosen one. */
export function showTabs(tabs: readonly Node[], chosen: number): void {
  for (const [i, tab] of tabs.entries()) {
    (tab.child('normal') as Node).active = i !== chosen;
    (tab.child('selected') as Node).active = i === chosen;
  }
}
