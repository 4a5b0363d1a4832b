import type { Node } from '#engine';

/** Shows one tab as selected and the others as normal. */
export function showTabs(tabs: readonly Node[], chosen: number): void {
  for (const [i, tab] of tabs.entries()) {
    (tab.child('normal') as Node).active = i !== chosen;
    (tab.child('selected') as Node).active = i === chosen;
  }
}
