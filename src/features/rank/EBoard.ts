/** The leaderboards, by their ids in tables and messages. */
export enum EBoard {
  power = 1,
  chapter = 2,
  tower = 3,
  ranked = 4,
}

export const BOARDS = [EBoard.power, EBoard.chapter, EBoard.tower, EBoard.ranked] as const;
