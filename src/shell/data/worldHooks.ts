import { defineHooks } from '../events/hooks.ts';
import { EGame_StageType } from './GameConsts.ts';

/** What the shell's services need from the battle and the tutorial. */
export const worldHooks = defineHooks('world', {
  gameType: (): EGame_StageType => EGame_StageType.HOME,
  /** The camera is at the camp, not on the battlefield. */
  isHome: (): boolean => true,
  /** At the camp: starts what the tutorial or a system guide has due. */
  checkSysGuide: () => {},
  /** The player is far enough for being led to where an item can be had. */
  isCanShowItemJump: (): boolean => true,
});

declare module '#shell/events/hooks' {
  interface HookSets {
    world: typeof worldHooks;
  }
}
