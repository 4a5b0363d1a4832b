import type { PlayedPage } from '../browser.ts';

/** Every panel there is, opened with something to show. */
export default async function panels(game: PlayedPage, take: (name: string) => Promise<void>): Promise<void> {
  const { page } = game;
  await game.until('btn_login');
  await game.type('ed_account', '勇者安娜');
  await game.type('ed_password', 'secret');
  await game.tap('btn_login');
  await game.until('btn_start');
  await game.tap('btn_start');
  await game.until(() => globalThis.game.state().scene === 'Scene_Main', 60);
  await game.wait(1);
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
