/*
 * Has one player fight on both sides of a season's end, then walks the page through what follows
 * from it. The fights and clock moves come before `game.enter()`, so their outcome is waiting when
 * the page logs in. From there the taps form a chain: each needs the panel that the steps before
 * it left open, and the `mask` taps dismiss one announcement to reach the next.
 */
import { game as proto } from '#proto';
import { DAY } from '#shell/rules/durations';
import { roundAt } from '../../server/features/seasonCalendar.ts';
import { seasonedPlayer } from '../../server/seasonedPlayer.testing.ts';
import type { PlayedPage } from '../browser.ts';

const [EXPERIENCE, TICKETS] = [5, 13];

/** The ranked season: the end of one, the announcement of the next, the group and its rewards. */
export default async function season(game: PlayedPage, take: (name: string) => Promise<void>): Promise<void> {
  const { page, services } = game;
  const { world } = services;
  const player = await seasonedPlayer(services, { chapters: 24, items: { [EXPERIENCE]: 12000, [TICKETS]: 3 } });
  // Logs the player in anew for each fight, and posts the entry before its result.
  const fight = async (damage: number): Promise<void> => {
    await player.enter();
    await player.post('ranked-match/enter', proto.ReqRankedMatchEnter.create());
    await player.post('ranked-match/result', proto.ReqRankedMatchResult.create({ damage }));
  };
  const { seasonEnd } = roundAt(world, world.now());
  // `moveClock` takes a distance, not a date: with the end 10 days off, this moves 8 days and
  // leaves 2. The 7 days after the first fight then land 5 days past the end.
  world.moveClock(seasonEnd - 2 * DAY - world.now());
  await fight(9e9);
  world.moveClock(7 * DAY);
  await fight(26_500_000);

  await game.enter();
  await game.until('nd_showRewards', 20);
  await game.wait(1.5);
  await take('week');
  await game.tap('PrefabUI_RankCompeWeekLogPanel/mask');
  await game.until('lb_season');
  await game.wait(1.8);
  await take('newSeason');
  await game.tap('PrefabUI_RankCompeSeasonStartPane/mask');
  await game.until('btn_go');
  await game.wait(0.5);
  await take('announced');
  await game.tap('btn_go');
  await game.until('btn_enter');
  await game.wait(2.5);
  await take('group');
  for (let i = 0; i < 12; i++) await game.drag('scroll', 0, -700);
  await game.wait(2);
  await take('podium');
  await game.tap('btn_reward');
  await game.wait(1);
  await take('weekly');
  await game.tap('nd_season');
  await game.wait(1);
  await take('tiers');
  await game.tap('PrefabUI_RankCompeRewardPanel/btn_close');
  await game.wait(1.5);
  await game.tap('PrefabUI_RankCompePanel/btn_back');
  await game.wait(1);
  await take('home');
  await game.tap('btn_rank');
  await game.wait(1);
  await game.tap('tab_4');
  await game.wait(1);
  await take('board');
  await game.tap('PrefabUI_RankPanel/btn_close');
  await game.wait(0.5);
  // The panel opens after the resize, so this picture shows it built for the short screen.
  await page.setViewportSize({ width: 375, height: 667 });
  await game.tap('btn_rankCompe');
  await game.wait(2.5);
  await take('short');
}
