import { defineHooks } from '../events/hooks.ts';
import { EGame_StageType } from './GameConsts.ts';

/** What the shell's services need from the battle and the tutorial. */
export const worldHooks = defineHooks('world', {
  gameType: (): EGame_StageType => EGame_StageType.HOME,
  /** Whether the camera is at the camp rather than on the battlefield. */
  isHome: (): boolean => true,
  /** Starts any tutorial step or feature guide that is due at the camp. */
  checkSysGuide: () => {},
  /** Whether the player has progressed far enough to be shown item sources. */
  isCanShowItemJump: (): boolean => true,
});

declare module '#shell/events/hooks' {
  interface HookSets {
    world: typeof worldHooks;
  }
}
