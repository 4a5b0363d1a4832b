import { seasonedPlayer } from '../../server/seasonedPlayer.ts';
import type { PlayedPage } from '../browser.ts';

const [GOLD, DIAMOND, BLUE_ORE, CRYSTAL, CONES, STAR_STONES] = [1, 2, 3, 4, 102001, 102002];
const shards = Object.fromEntries([1, 2, 3, 5, 8, 9, 10, 14, 19, 22, 25].map((hero) => [103000 + hero, hero * 9]));

/** What a player does between two chapters: heroes, team, tavern, training camp. */
export default async function heroes(game: PlayedPage, take: (name: string) => Promise<void>): Promise<void> {
  const purse = { [GOLD]: 5000, [DIAMOND]: 800, [BLUE_ORE]: 4000, [CRYSTAL]: 30, [CONES]: 60000, [STAR_STONES]: 500 };
  await seasonedPlayer(game.services, { chapters: 3, items: { ...purse, ...shards } });
  await game.enter();
  const open = (panel: string, seconds = 1.5): Promise<void> => show(game, take, panel, seconds);
  await open('HeroSummonShow', 2.5);
  await open('PrefabUI_HeroPanel');
  await open('PrefabUI_HeroUpgrade');
  await open('PrefabUI_HeroTeam');
  await open('PrefabUI_TrainingCampMainPanel');
  await open('HeroSummonPanel', 2.5);
  await open('HeroSummonRefreshTip');
  await open('PrefabUI_HeroSummonOddsPanel');
}

async function show(
  { page, wait }: PlayedPage,
  take: (name: string) => Promise<void>,
  panel: string,
  seconds: number,
): Promise<void> {
  await page.evaluate((name) => panelTour.open(name), panel);
  await wait(seconds);
  await take(panel);
  await page.evaluate(() => panelTour.closeAll());
  await wait(0.4);
}
