/*
 * Sets up a player with heroes, maps and supplies on the server, then follows one expedition in
 * the browser from the empty list to its success panel. Requests and the clock change come first,
 * so the page enters with everything in place. The last picture repeats the creation panel on a
 * shorter screen.
 */
import { DAY } from '#shell/rules/durations';
import { game as message } from '../../proto/index.ts';
import { seasonedPlayer } from '../../server/seasonedPlayer.testing.ts';
import type { PlayedPage } from '../browser.ts';

const HEROES = [1, 2, 3, 4, 5, 6, 8, 9, 11];
const MAPS = [610301, 610102, 610201, 620304, 630504];
const [CONES, VOUCHERS, REPUTATION] = [102001, 17, 19];

/** Exploration: running expeditions, a new team, and the rewards of a finished one. */
export default async function explore(game: PlayedPage, take: (name: string) => Promise<void>): Promise<void> {
  // Shards are numbered from 103000, so hero 11 gets 300 of item 103011. Maps are already item ids
  // and come once each.
  const shards = HEROES.map((id) => [103000 + id, 300]);
  const maps = MAPS.map((id) => [id, 1]);
  const items = { ...Object.fromEntries([...shards, ...maps]), [CONES]: 500000, [VOUCHERS]: 20, [REPUTATION]: 60 };
  const player = await seasonedPlayer(game.services, { chapters: 30, items });
  for (const heroId of HEROES) {
    // The number of requests grows with the id, from 16 for hero 1 to 26 for hero 11, which
    // spreads the levels instead of making them equal.
    for (let i = 0; i < 15 + heroId; i++) await player.post('hero/lvl/up', message.ReqHeroLevelUp.create({ heroId }));
  }
  // The clock moves before both the test player and the browser enter, so both do so on the later
  // day.
  game.services.world.moveClock(DAY);
  await player.enter();
  await player.post('adventure/lvl-up', message.ReqId.create());
  await game.enter();
  await game.wait(2);
  // page.evaluate passes a single argument, so name and data travel as one pair; `as const` keeps
  // it a tuple with a type for each place.
  const open = (panel: string, data?: object) =>
    game.page.evaluate(([name, data]) => panelTour.open(name, data), [panel, data] as const);
  await open('PrefabUI_TrainingCampMainPanel', { selectTabIndex: 1 });
  await game.wait(1);
  await take('empty');
  await game.tap('btn_create');
  await game.wait(1);
  await take('create');
  await game.tap('nd_tab2');
  await game.wait(0.8);
  await take('maps');
  await game.tap('hero_1');
  await game.wait(1);
  await game.tap('btn_quickSelect');
  await game.wait(0.5);
  await take('heroes');
  await game.tap('btn_sure');
  await game.wait(0.5);
  await game.tap('nd_tab1');
  await game.wait(1.5);
  await game.tap('btn_quickAddHero');
  await game.wait(0.5);
  await take('ready');
  await game.tap('btn_startExplore');
  await game.wait(3);
  await take('team');
  await game.tap('btn_level');
  await game.wait(1);
  await take('reputation');
  await game.tap('PrefabUI_ExploreLevelPanel/mask');
  await game.wait(0.5);
  await game.tap('btn_quick');
  await game.wait(1);
  await game.tap('bt_yes');
  await game.wait(3);
  await take('back');
  await game.tap('btn_finish');
  await game.wait(4);
  await take('success');
  await game.tap('PrefabUI_ExploreSuccessPanel/btn_back');
  // The size changes only after the success panel is left, so the earlier pictures keep the
  // original screen.
  await game.page.setViewportSize({ width: 375, height: 667 });
  await game.wait(0.5);
  await game.tap('btn_create');
  await game.wait(1.5);
  await take('short');
}
