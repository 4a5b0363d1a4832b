import { type Disposable, dispose } from '../events/Disposable.ts';
import { eventer } from '../events/eventer.ts';
import { defineHooks } from '../events/hooks.ts';
import { resetAllSingle } from '../events/singleton.ts';
import { API } from '../host/API.ts';
import { waitTip } from '../host/waitTip.ts';
import { netChannel } from '../net/netChannel.ts';
import { ServeTimeUtils } from '../net/ServeTimeUtils.ts';

/** What the interface layer clears at logout. */
const logoutHooks = defineHooks('logout', {
  clearAudio: () => {},
  clearNodes: () => {},
  clearPanels: () => {},
});

declare module '#shell/events/hooks' {
  interface HookSets {
    logout: typeof logoutHooks;
  }
}

let pending: Disposable[] = [];

export const GameRoot = {
  /** Registers a timer that logout cancels. */
  registSetTime(timer: Disposable): void {
    pending.push(timer);
  },

  /** Logs the player out and restarts the game. */
  loginOut(): void {
    GameRoot.forget();
    API.gameLoginOut();
    API.reStart();
  },

  /** Discards all state of the current login. */
  forget(): void {
    pending = dispose(pending);
    resetAllSingle();
    eventer.clear();
    logoutHooks.clearAudio();
    netChannel.clear();
    netChannel.tolenData = null;
    logoutHooks.clearNodes();
    logoutHooks.clearPanels();
    ServeTimeUtils.Instance.clear();
    API.event.clear();
    waitTip.close();
  },
};
