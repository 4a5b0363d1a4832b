/*
 * Turns a board's raw score into display text; chapter numbers are first limited to the stages in
 * the table.
 */
import { StageJson } from '#shell/tables/StageJson';
import { Language } from '#shell/text/Language';
import { EBoard } from './EBoard.ts';

export const RankUtil = {
  /** Formats a score for its board. */
  showRankNumStr(board: EBoard, score: number): string {
    if (board === EBoard.chapter) return chapterText(score);
    if (board === EBoard.tower) return Language.getStrByStr('第{num}层', { num: score });
    return String(score);
  },
};

function chapterText(score: number): string {
  // If the last stage has id 2, a score of 0 becomes 1 and 999 becomes 2.
  const chapter = Math.min(Math.max(1, score), StageJson.jsonData.at(-1)?.id ?? 1);
  const name = StageJson.getData(chapter)?.name;
  return name ? `第${chapter}章\n${Language.getStrByStr(name)}` : String(chapter);
}
