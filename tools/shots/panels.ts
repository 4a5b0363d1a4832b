import type { PlayedPage } from '../browser.ts';

/** Every panel there is, opened with something to show. */
export default async function panels(game: PlayedPage, take: (name: string) => Promise<void>): Promise<void> {
  const { page } = game;
  await game.enter('勇者安娜');
  const only = process.env.PANELS?.split(',');
  for (const name of only ?? (await page.evaluate(() => panelTour.names()))) {
    await page.evaluate((name) => panelTour.open(name), name);
    await game.wait(1.5);
    await take(name);
    await page.evaluate((name) => {
      panelTour.close(name);
      panelTour.closeAll();
    }, name);
    await game.wait(0.4);
  }
}
