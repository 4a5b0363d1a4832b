import { seasonedPlayer } from '../server/seasonedPlayer.testing.ts';
import { openGame, type PlayedPage } from './browser.ts';

/** In the game as it is, on a small window: a machine without a graphics card pays for pixels, which are not meant. */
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
