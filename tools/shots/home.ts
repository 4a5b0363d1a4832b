import { game as messages } from '#proto';
import { seasonedPlayer } from '../../server/seasonedPlayer.testing.ts';
import type { PlayedPage } from '../browser.ts';

const TEAM = [2, 5, 9, 14, 17];
const [GOLD, DIAMOND, CRYSTAL] = [1, 2, 4];
/** The number of talents that unlock the team's slots. */
const TALENTS = 10;
const PURSE = { [GOLD]: 12400, [DIAMOND]: 1860, [CRYSTAL]: 200 };

/** The camp of an advanced player, on a phone, a short phone and a tablet. */
export default async function home(game: PlayedPage, take: (name: string) => Promise<void>): Promise<void> {
  const { page } = game;
  const shards = Object.fromEntries(TEAM.map((hero) => [103000 + hero, 1]));
  const player = await seasonedPlayer(game.services, { chapters: 12, items: { ...PURSE, ...shards } });
  for (let i = 0; i < TALENTS; i++) await player.post('train/upgrade', messages.ReqTrainUp.create({ t: 2 }));
  const siteList = TEAM.map((heroId, i) => ({ heroId, index: i + 1 }));
  await player.post('team/auto', messages.ReqTeamAuto.create({ siteList }));
  await game.enter();
  await game.wait(3);
  await take('phone');
  await page.setViewportSize({ width: 375, height: 667 });
  await game.wait(0.5);
  await take('short');
  await page.setViewportSize({ width: 600, height: 800 });
  await game.wait(0.5);
}
