import { seasonedPlayer } from '../../server/seasonedPlayer.testing.ts';
import type { PlayedPage } from '../browser.ts';

/** Seconds to wait before a panel's picture, and the panels that need another time. */
const STANDS = 1.5;
const MOMENTS: Record<string, number> = {
  PrefabTip_ShadyPlot: 0.2,
  PrefabTip_SysOpen: 0.35,
  PrefabUI_BeastSkillShow: 0.5,
  PrefabUI_GameOver_Normal: 5,
  PrefabUI_KuangbaoTip: 0.6,
  toast: 0.4,
  power: 0.6,
  wait: 2.6,
  rewards: 1.8,
};

/** Every panel, opened with sample data, and the displays outside of panels. `PANELS=A,B` selects some. */
export default async function panels(game: PlayedPage, take: (name: string) => Promise<void>): Promise<void> {
  const { page } = game;
  await seasonedPlayer(game.services, { account: '勇者安娜', chapters: 12, items: { 1: 5000, 2: 1000, 102001: 300 } });
  await game.enter('勇者安娜');
  await game.wait(2);
  const known = await page.evaluate(() => panelTour.names());
  const names = process.env.PANELS?.split(',') ?? [...new Set([...known, ...Object.keys(MOMENTS)])];
  for (const name of names) {
    const seconds = MOMENTS[name] ?? STANDS;
    await page.evaluate(([name, seconds]) => panelTour.hold(name, seconds), [name, seconds] as const);
    await take(name);
    await page.evaluate((name) => {
      panelTour.resume();
      panelTour.close(name);
      panelTour.closeAll();
    }, name);
    await game.wait(seconds < STANDS || !known.includes(name) ? 3 : 0.4);
  }
}
