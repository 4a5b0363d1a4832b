/** Durations of the turn, in fixed steps. */
export const GameControlConst = {
  /** A walking enemy's move to the next row. */
  MOVE_SCENE_FRAME: 20,
  /** The whole scroll, jumps included. */
  MOVE_JUMP_FRAME: 40,
  /** Interval between two bullets of a volley. */
  SHOOT_INTERVAL: 6,
} as const;

/** How far a walking enemy has come (0 to 1) at the given progress of the whole scroll. */
export const walkProgress = (scrollProgress: number): number =>
  Math.min(1, (scrollProgress * GameControlConst.MOVE_JUMP_FRAME) / GameControlConst.MOVE_SCENE_FRAME);
