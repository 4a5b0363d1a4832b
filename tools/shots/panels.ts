import { seasonedPlayer } from '../../server/seasonedPlayer.ts';
import type { PlayedPage } from '../browser.ts';

/** Seconds until each of these looks like itself. */
const MOMENTS = { toast: 0.4, power: 0.6, wait: 2.6, rewards: 1.9 };

/** Every panel there is, opened with something to show, and what is shown outside of panels. `PANELS=A,B` takes some. */
export default async function panels(game: PlayedPage, take: (name: string) => Promise<void>): Promise<void> {
  const { page } = game;
  await seasonedPlayer(game.services, { account: '勇者安娜', chapters: 12, items: { 1: 5000, 2: 1000, 102001: 300 } });
  await game.enter('勇者安娜');
  await game.wait(2);
  const asked = process.env.PANELS?.split(',');
  for (const name of asked ?? (await page.evaluate(() => panelTour.names()))) {
    if (name in MOMENTS) continue;
    await page.evaluate((name) => panelTour.open(name), name);
    await game.wait(1.5);
    await take(name);
    await page.evaluate((name) => {
      panelTour.close(name);
      panelTour.closeAll();
    }, name);
    await game.wait(0.4);
  }
  for (const [name, seconds] of Object.entries(MOMENTS)) {
    if (asked && !asked.includes(name)) continue;
    await page.evaluate((name) => panelTour.moments[name]?.(), name);
    await game.wait(seconds);
    await take(name);
    await game.wait(3);
  }
}
