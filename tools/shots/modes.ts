/*
 * Brings a player up the tower and a day forward on the server, then takes the mode panels through
 * a small helper. The daily battle comes last and is played by taps, since its bonuses must be
 * chosen step by step before the board appears.
 */
import { game as proto } from '#proto';
import { DAY } from '#shell/rules/durations';
import { seasonedPlayer } from '../../server/seasonedPlayer.testing.ts';
import type { TestPlayer } from '../../server/TestPlayer.testing.ts';
import type { PlayedPage } from '../browser.ts';

/** Wins the floors of the tower up to this one, without playing them. */
async function climb(player: TestPlayer, to: number): Promise<void> {
  // The bound is exclusive: climbing to 10 settles floors 1 to 9. Each floor is entered before it
  // is settled, as the settling message names no floor.
  for (let stageId = 1; stageId < to; stageId++) {
    await player.post('endless-tower/enter', proto.ReqTower.create({ stageId }));
    await player.post('endless-tower/settle', proto.ReqTowerSettle.create({ msg: 1 }));
  }
}

/** The special modes: the hub, the screen of each mode, its battle and its result. */
export default async function modes(game: PlayedPage, take: (name: string) => Promise<void>): Promise<void> {
  const { page, services } = game;
  const player = await seasonedPlayer(services, { chapters: 24, items: { 1: 5000, 12: 10 } });
  await climb(player, 10);
  services.world.moveClock(DAY);
  await game.enter();
  // Result panels ask for longer than the default 1.5 seconds: 4 for the tower and 8 for the
  // challenge.
  const show = async (panel: string, name: string, seconds = 1.5): Promise<void> => {
    await page.evaluate((panel) => panelTour.open(panel), panel);
    await game.wait(seconds);
    await take(name);
    await page.evaluate((panel) => panelTour.close(panel), panel);
  };
  await show('PrefabUI_StagePanel', 'hub');
  await show('PrefabUI_TowerPanel', 'tower');
  await show('PrefabUI_DailyChallengeConfirm', 'confirm');
  await show('PrefabUI_DailyChallenge', 'challenge');
  await show('PrefabUI_GameOver_Tower', 'towerResult', 4);
  await show('PrefabUI_GameOver_DailyChallange', 'challengeResult', 8);
  await show('PrefabUI_DailyClear', 'clear');
  // `show` has closed this panel again, so it is reopened for the taps that follow.
  await page.evaluate(() => panelTour.open('PrefabUI_DailyClear'));
  await game.wait(1.5);
  await game.tap('btn_start');
  await game.until('btnSelect', 20);
  for (const next of ['btnNext', 'btnNext', 'btnStart']) {
    await game.tap('btnSelect');
    await game.wait(0.5);
    // The picture belongs to the third choice, after selecting and before btnStart leaves the
    // screen.
    if (next === 'btnStart') await take('bonuses');
    await game.tap(next);
    await game.wait(0.5);
  }
  await game.wait(2);
  await take('board');
}
