import { DAY } from '#shell/rules/durations';
import { seasonedPlayer } from '../../server/seasonedPlayer.testing.ts';
import { playRun } from '../../tests/playRun.ts';
import type { PlayedPage } from '../browser.ts';

/** Days until the first week of the season has begun. */
const UNTIL_SEASON = 3;
/** A number of bullets that does not break the weak spot of the first boss. */
const MANY = 20;

/** A ranked match: the boss, its berserk blows, its pieces, a volley at them, and the result. */
export default async function rankMatch(game: PlayedPage, take: (name: string) => Promise<void>): Promise<void> {
  const { page, services } = game;
  await seasonedPlayer(services, { chapters: 20, items: { 5: 1e6 } });
  services.world.moveClock(UNTIL_SEASON * DAY);
  await game.enter();
  await game.tap('btn_rankCompe');
  await game.until('PrefabUI_RankCompePanel/btn_enter', 20);
  await game.wait(1);
  await game.tap('PrefabUI_RankCompePanel/btn_enter');
  await game.until('lb_bossName', 30);
  await game.wait(0.7);
  await take('boss');
  await playRun(game, () => page.evaluate('game.state().battle.isWaiting'), 60);
  await page.evaluate((bullets) => strikeWeakSpot(bullets), MANY);
  await game.wait(0.5);
  await take('weakSpot');
  await page.evaluate(() => strikeWeakSpot());
  await game.wait(0.4);
  await take('burst');
  await game.wait(1);
  await game.drag('GameScene/touch', 60, 260, 0.4);
  await game.wait(1);
  await take('volley');
  await game.tap('btn_pause');
  await game.until('btn_giveUpNormal');
  await game.wait(0.5);
  await game.tap('btn_giveUpNormal');
  await game.until('btn_yes');
  await game.wait(0.5);
  await game.tap('btn_yes');
  await game.until('PrefabUI_GameOver_Rank/nd_rank', 30);
  await game.wait(1.5);
}
