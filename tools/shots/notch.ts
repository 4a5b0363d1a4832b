import { seasonedPlayer } from '../../server/seasonedPlayer.testing.ts';
import type { OpenOptions, PlayedPage } from '../browser.ts';

export const window: OpenOptions = {
  width: 393,
  height: 852,
  sharpness: 1,
  async prepare(page) {
    const session = await page.context().newCDPSession(page);
    await session.send('Emulation.setSafeAreaInsetsOverride', { insets: { top: 59, bottom: 34 } });
  },
};

/** Draws the notch and the home bar over the page. */
const HARDWARE = `
  body::before, body::after { content: ''; position: fixed; z-index: 1; left: 133px; width: 127px; border-radius: 20px }
  body::before { top: 11px; height: 37px; background: #000 }
  body::after { bottom: 8px; height: 5px; background: #fff }`;

/** Login, camp, a full screen, a window and a battle on a phone with a notch and a home bar. `PANELS=A,B` takes other panels. */
export default async function notch(game: PlayedPage, take: (name: string) => Promise<void>): Promise<void> {
  const { page } = game;
  await page.addStyleTag({ content: HARDWARE });
  await seasonedPlayer(game.services, { chapters: 12 });
  await game.until('btn_login', 60);
  await take('login');
  await game.enter();
  await game.wait(2);
  await take('camp');
  for (const name of process.env.PANELS?.split(',') ?? ['PrefabUI_ShopPanel', 'PrefabUI_TaskPanel']) {
    await page.evaluate((name) => panelTour.hold(name, 1.5), name);
    await take(name);
    await page.evaluate(() => {
      panelTour.resume();
      panelTour.closeAll();
    });
    await game.wait(0.5);
  }
  await game.tap('btn_goFight');
  await game.until('btn_pause', 60);
  await game.wait(4);
}
