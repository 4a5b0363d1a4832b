/*
 * Plays one game from login to the normal game-over screen with the setting IS_USESERCER off, then
 * logs out and enters again. The spy on the harness's services has to stay uncalled through both
 * logins, and the player's id and level must be the same afterwards.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { GameData } from '#shell/data/GameData';
import { GameRoot } from '#shell/launch/GameRoot';
import { openGame, type PlayedGame } from './harness.ts';
import { playRun } from './playRun.ts';

let game: PlayedGame;

afterEach(() => {
  game.close();
  vi.unstubAllEnvs();
});

async function enter(): Promise<void> {
  await game.until('btn_login');
  await game.tap('btn_login');
  await game.until(() => game.state().scene === 'Scene_MainGame', 60);
  await game.wait(2);
}

test('an offline build starts at level 5, plays a chapter and keeps its player, all without a request', async () => {
  vi.stubEnv('VITE_SETTINGS', JSON.stringify({ IS_USESERCER: false }));
  game = await openGame();
  const handle = vi.spyOn(game.services, 'handle');
  await enter();
  const { userId } = GameData.getInstance();
  expect(GameData.getInstance().getPlayerLevel()).toBe(5);
  await game.tap('btn_goFight');
  await playRun(game, () => game.find('PrefabUI_GameOver_Normal'));
  expect(game.errors).toEqual([]);

  // Back to the login screen, where enter() taps btn_login again as at the first start.
  GameRoot.loginOut();
  await enter();
  const player = GameData.getInstance();
  expect([player.userId, player.getPlayerLevel(), handle.mock.calls, game.errors]).toEqual([userId, 5, [], []]);
}, 60_000);
