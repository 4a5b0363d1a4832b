import { seasonedPlayer } from '../../server/seasonedPlayer.testing.ts';
import type { PlayedPage } from '../browser.ts';

/** A boss for each land. */
const BOSSES = [2, 6, 8, 12, 30, 54, 53, 52];

/** Every monster and item on the field of each of the eight lands. */
export default async function lands(game: PlayedPage, take: (name: string) => Promise<void>): Promise<void> {
  await seasonedPlayer(game.services, { chapters: 12 });
  await game.enter();
  await game.until('btn_goFight', 60);
  await game.wait(1);
  await game.tap('btn_goFight');
  await game.until('btn_pause', 60);
  await game.wait(2);
  for (const [i, boss] of BOSSES.entries()) {
    await game.page.evaluate(([land, boss]) => showLand(land, boss), [i + 1, boss] as const);
    await game.wait(2);
    if (i < BOSSES.length - 1) await take(`${i + 1}`);
  }
}
