/*
 * Waits a second on the page as it loads, without logging in.
 */
import type { PlayedPage } from '../browser.ts';

/** The first screen. */
export default async function start(game: PlayedPage): Promise<void> {
  await game.wait(1);
}
