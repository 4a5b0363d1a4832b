/*
 * Gives the services three rivals and the page's own player before `game.enter()`, so that the
 * leaderboard has its rows by the time the tour opens it and pictures its tabs and rewards.
 */
import { game as message } from '../../proto/index.ts';
import { seasonedPlayer } from '../../server/seasonedPlayer.testing.ts';
import type { PlayedPage } from '../browser.ts';

/**
 * Chapters by account. The player's own 12 fall between carl's 17 and dora's 6.
 */
const RIVALS = { bella: 22, carl: 17, dora: 6 };
const TITLE = 500010;

/** The leaderboards and their rewards. */
export default async function rank(game: PlayedPage, take: (name: string) => Promise<void>): Promise<void> {
  for (const [account, chapters] of Object.entries(RIVALS)) {
    const rival = await seasonedPlayer(game.services, { account, chapters, items: { [TITLE]: 1 } });
    // Comes after the grant above, which puts the title among the rival's items.
    await rival.post('title/dress', message.ReqId.create({ id: TITLE }));
  }
  await seasonedPlayer(game.services, { chapters: 12 });
  await game.enter();
  await game.until('btn_rank');
  await game.tap('btn_rank');
  await game.wait(1.5);
  await take('power');
  await game.tap('tab_2');
  await game.wait(1);
  await take('chapters');
  await game.tap('btn_reward');
  await game.wait(1.5);
  await take('rewards');
  await game.tap('PrefabUI_RankRewardPanel/btn_close');
  await game.page.setViewportSize({ width: 375, height: 667 });
  await game.wait(0.5);
  await take('short');
}
