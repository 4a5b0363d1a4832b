import type { PlayedPage } from '../browser.ts';

/** The first thing that a player sees. */
export default async function start(game: PlayedPage): Promise<void> {
  await game.wait(1);
}
