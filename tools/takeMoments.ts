import { playRun } from '../tests/playRun.ts';
import type { PlayedPage } from './browser.ts';

/** Conditions by the name of their picture. They run in the page: they see `game`, not the variables around them. */
export type Moments = Record<string, () => unknown>;

interface Pace {
  /** Game speed between the moments. One slow frame can then cover `speed` / 4 seconds, and skip a shorter moment. */
  speed?: number;
  /** Seconds of the game between a moment and its picture, in which a panel finishes opening. */
  settle?: number;
}

/**
 * Plays a run and takes a picture of each moment, in the order in which they come. The last one in the record ends the
 * run; a moment that has not come by then is an error.
 */
export async function takeMoments(
  game: PlayedPage,
  moments: Moments,
  take: (name: string) => Promise<void>,
  { speed = 5, settle = 0.6 }: Pace = {},
): Promise<void> {
  const open = new Map(Object.entries(moments));
  const last = [...open.keys()].at(-1) ?? '';
  while (open.has(last)) {
    const name = await playToMoment(game, open, speed);
    await game.page.evaluate(`game.speed(1), game.wait(${settle}).then(() => game.speed(0))`);
    await take(name);
    open.delete(name);
  }
  await game.speed(1);
  if (open.size > 0) throw new Error(`"${last}" came before these moments: ${[...open.keys()].join(', ')}`);
}

/**
 * Returns the name of the first moment that comes, with the game's clock stopped. The page itself checks every frame:
 * on a busy machine, checks from outside are seconds of the game apart and miss a short moment.
 */
async function playToMoment(game: PlayedPage, open: Map<string, () => unknown>, speed: number): Promise<string> {
  const conditions = [...open].map(([name, comes]) => `((${comes})() && ${JSON.stringify(name)})`).join(' || ');
  let caught = '';
  const watching = game.page
    .evaluate<string>(
      `(async () => {
        let name;
        game.speed(${speed});
        await game.until(() => (name = ${conditions}), Infinity);
        game.speed(0);
        return name;
      })()`,
    )
    .then((name) => {
      caught = name;
    });
  const player: Parameters<typeof playRun>[0] = {
    find: game.find,
    state: game.state,
    tap: async (name) => (caught ? undefined : game.tap(name)),
    drag: async (...args) => (caught ? undefined : game.drag(...args)),
    wait: (seconds) => Promise.race([game.wait(seconds), watching]),
  };
  await Promise.all([watching, playRun(player, () => caught)]);
  return caught;
}
