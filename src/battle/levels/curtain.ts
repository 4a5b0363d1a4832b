import { openThen } from '#ui/panels/openThen';
import { ui } from '#ui/panels/ui';

/** Seconds that the curtain stays down before a run. */
const ENTRY_SECONDS = 0.3;

/** Runs `action` while the curtain is down; `time`: the seconds that it stays down. */
export function behindCurtain(action: () => void, time?: number): void {
  openThen((done) => ({ panel: 'PrefabTip_ShadyPlot', data: { time, action: done } }), action);
}

/** Closes every screen behind the curtain, then starts a run. */
export function leaveScreens(start: () => void): void {
  behindCurtain(() => {
    ui.closeAllUI();
    start();
  }, ENTRY_SECONDS);
}
