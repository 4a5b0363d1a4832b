import { timers } from '#engine';
import type { PanelOption } from './panelTypes.ts';
import { ui } from './ui.ts';

/**
 * Opens a panel that the game can do without, such as a transition, and runs `then` exactly once: when the panel calls
 * `done`, or else when it fails to open or closes.
 */
export function openThen(optionFor: (done: () => void) => PanelOption, then: () => void): void {
  const scene = ui.rootNode;
  let isDue = true;
  const done = (): void => {
    if (!isDue || ui.rootNode !== scene) return;
    isDue = false;
    then();
  };
  // Deferred, because panels also close in the middle of `closeAllUI` and of a logout.
  const skip = (): void => {
    if (isDue) timers.after(0, done, scene);
  };
  ui.open({ ...optionFor(done), onClosed: skip, onShowed: (error) => error && skip() });
}
