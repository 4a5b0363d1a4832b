import { EGame_StageType } from './GameConsts.ts';

/** What the shell's services ask of the battle and the tutorial. */
export const worldHooks = {
  gameType: (): EGame_StageType => EGame_StageType.HOME,
  /** The camera is at the camp, not on the battlefield. */
  isHome: () => true,
  /** At the camp: starts what the tutorial or a system guide has due. */
  checkSysGuide: () => {},
  /** The player is far enough for being led to where an item can be had. */
  isCanShowItemJump: () => true,
};
