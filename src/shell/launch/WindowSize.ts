import { type Size, screen } from '#engine';

/** Below this height over width a screen is too wide to fill: the game keeps its shape and leaves the sides free. */
const WIDE = 1.777;
/** Height of the design on such a screen. */
const WIDE_HEIGHT = 1334;

export const isWideScreen = (): boolean => screen.size.height / screen.size.width < WIDE;

/** What the screen's root is scaled by. */
export const getScreenScale = (): number => (isWideScreen() ? screen.size.height / WIDE_HEIGHT : 1);

/** What battle and panels lay out by, in units. */
export const getScreenSize = (): Size => (isWideScreen() ? { width: 750, height: 1443 } : { ...screen.size });
