import { type Timer, timers } from '#engine';
import type { Disposable } from '#shell/events/Disposable';
import { type PanelOption, PanelStateEnum } from './panelTypes.ts';
import { ui } from './ui.ts';

/** Seconds between two checks that the panel is still there, and from a failed opening to the next attempt. */
const CHECK_SECONDS = 0.5;
const RETRY_SECONDS = 3;

/**
 * Opens a panel without which the game cannot go on, and opens it again if it fails to load or is closed from outside
 * (`ui.close`, `closeAllUI`). It comes back only when no other panel is open, so never on top of a screen that the player
 * went to meanwhile.
 *
 * This ends when the panel closes itself (`closeSelf`), at logout, or when the result is disposed. Disposing does not close
 * the panel. `onShowed` and `onClosed` of the option are called for every attempt.
 */
export function keepOpen(option: PanelOption): Disposable {
  const { panel } = option;
  const scene = ui.rootNode;
  let timer: Timer | null = null;
  let isWanted = true;

  const dispose = (): void => {
    isWanted = false;
    timer?.dispose();
  };

  const checkAfter = (seconds: number): void => {
    if (isWanted) timer = timers.after(seconds, check, scene);
  };

  const check = (): void => {
    if (ui.rootNode !== scene) return;
    const state = ui.getPanelState(panel);
    const isGone = state === PanelStateEnum.Closed || state === PanelStateEnum.LoadFailure;
    if (isGone && ui.isIdle) open();
    else checkAfter(CHECK_SECONDS);
  };

  const open = async (): Promise<void> => {
    const onClosed = (bySelf: boolean): void => {
      if (bySelf) dispose();
      option.onClosed?.(bySelf);
    };
    await ui.open({ ...option, onClosed });
    checkAfter(ui.hasOpen(panel) ? CHECK_SECONDS : RETRY_SECONDS);
  };

  open();
  return { dispose };
}
