import { GameConsts } from '#shell/data/GameConsts';

/** Number of rows that can hold occupants. */
export const FIELD_ROWS = GameConsts.CELL_NUM_Y;

/** Column and row of a battlefield position; the result may be outside the field. */
export const columnAt = (x: number): number => Math.floor((x - GameConsts.SCENE_LEFT) / GameConsts.CELL_WIDTH);
export const rowAt = (y: number): number => Math.floor((GameConsts.SCENE_TOP - y) / GameConsts.CELL_WIDTH);
