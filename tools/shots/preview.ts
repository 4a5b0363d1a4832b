/*
 * Takes one panel twice in a single session, moving the server's clock in between. The player is
 * created only after the first move, on the chosen Monday.
 */
import { DAY, HOUR } from '#shell/rules/durations';
import { seasonedPlayer } from '../../server/seasonedPlayer.testing.ts';
import type { PlayedPage } from '../browser.ts';

/** The preview of the ball event: on the morning before it starts, and while it runs. */
export default async function preview(game: PlayedPage, take: (name: string) => Promise<void>): Promise<void> {
  const { world } = game.services;
  const monday = new Date(world.now() * 1000);
  monday.setHours(6, 0, 0, 0);
  // Picks a Monday strictly ahead: Sunday gives 1 day, Wednesday 5, and on a Monday the remainder
  // 0 turns into 7.
  monday.setDate(monday.getDate() + ((8 - monday.getDay()) % 7 || 7));
  world.moveClock(monday.getTime() / 1000 - world.now());
  await seasonedPlayer(game.services, { chapters: 12 });
  await game.enter();
  await game.wait(2);
  await game.page.evaluate(() => panelTour.open('PrefabUI_WuhuiPreviewPanel'));
  await game.wait(2);
  await take('before');
  await game.page.evaluate(() => panelTour.closeAll());
  // From six in the morning, 21 hours lead to three on Tuesday.
  world.moveClock(DAY - 3 * HOUR);
  await game.wait(35);
  await game.page.evaluate(() => panelTour.open('PrefabUI_WuhuiPreviewPanel'));
  await game.wait(2);
  await take('held');
}
