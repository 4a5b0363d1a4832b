import { type Size, screen } from '#engine';

/** Below this ratio of height to width the game is scaled down and leaves margins at the sides. */
const WIDE = 1.777;
/** Design height on a wide screen. */
const WIDE_HEIGHT = 1334;

export const isWideScreen = (): boolean => screen.size.height / screen.size.width < WIDE;

/** Scale of the scene's root. */
export const getScreenScale = (): number => (isWideScreen() ? screen.size.height / WIDE_HEIGHT : 1);

/** The screen size that battle and panels use for their layout, in units. */
export const getScreenSize = (): Size => (isWideScreen() ? { width: 750, height: 1443 } : { ...screen.size });

/** For layouts between the shortest phone's and a tall one's: 0 for a height of 1334 units, 1 for 1625. */
export const heightShare = (height: number): number => (height - 1334) / 291;
