import { screen } from '#engine';
import { getScreenScale, getScreenSize } from '#shell/launch/WindowSize';

/** Half the visible height on the battlefield and in the camp, in units, before `getViewScale`. */
export const FIGHT_VIEW = 840;
export const HOME_VIEW = 1000;
/** Height divided by width. A narrower screen shows more above and below instead of less at the sides. */
const NARROWEST = 21 / 9;
/** Distance from the battlefield down to the camp. */
const CAMP_DEPTH = 2000;
/** The camp camera rises by `shift` for each `span` by which the aspect ratio is below `ratio`. */
const TALL = { ratio: 2.166, span: 0.388, shift: 150 };

/** Camera framing for the current screen size. */
export const GameSceneUtil = {
  getViewScale(): number {
    const { width, height } = screen.size;
    return Math.max(getScreenScale(), height / width / NARROWEST);
  },

  /** Camera y on the battlefield. It keeps the same space for the buttons below the heroes on every screen. */
  getTopSceneCameraY: (): number => Math.max(0, FIGHT_VIEW * (GameSceneUtil.getViewScale() - 1)),

  getCampCameraY(): number {
    const { width, height } = getScreenSize();
    const ratio = Math.min(height / width, NARROWEST);
    return (TALL.shift * (TALL.ratio - ratio)) / TALL.span - CAMP_DEPTH;
  },
};
