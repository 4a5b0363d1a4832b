import { seasonedPlayer } from '../server/seasonedPlayer.testing.ts';
import { openGame, type PlayedPage } from './browser.ts';

/**
 * Runs `work` in the camp of an advanced account. The window is small, because software rendering would distort the
 * script times.
 */
export async function inGame<T>(work: (game: PlayedPage) => Promise<T>): Promise<T> {
  const game = await openGame({ width: 120, height: 260, sharpness: 1 });
  try {
    await seasonedPlayer(game.services, { chapters: 12, items: { 1: 5000, 2: 1000 } });
    await game.enter();
    await game.wait(2);
    return await work(game);
  } finally {
    await game.close();
  }
}
