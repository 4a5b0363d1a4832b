/*
 * Prepares two players on the services, enters as the second and checks both the ladder's order
 * and the claiming of milestone rewards. The entry must follow the preparation, since the ladder
 * shows what the services hold.
 */
import { afterEach, expect, test } from 'vitest';
import { RankManager } from '#features/rank/RankManager';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { seasonedPlayer } from '../server/seasonedPlayer.testing.ts';
import { openGame, type PlayedGame } from './harness.ts';

let game: PlayedGame;

afterEach(() => {
  expect(game.errors).toEqual([]);
  game.close();
});

const text = (name: string) => game.find(name)?.text;

test('the leaderboards show the top players, and milestone rewards can be claimed', async () => {
  game = await openGame();
  await seasonedPlayer(game.services, { account: 'bella', chapters: 20 });
  await seasonedPlayer(game.services, { chapters: 12 });
  await game.enter();
  await game.until('btn_rank/red_rank');
  await game.tap('btn_rank');
  await game.until('PrefabUI_RankPanel');
  await game.wait(0.5);
  await game.tap('tab_2');
  await game.wait(0.5);
  // With 20 chapters against 12, the other account leads and the player comes second, which the
  // mark on the second place confirms.
  expect([text('topItem1/lb_num2'), text('topItem2/lb_name')]).toEqual([expect.stringMatching(/^第20章/), '勇者2']);
  expect(game.find('topItem2/nd_me')).toBeTruthy();
  expect(game.find('topItem1/nd_me')).toBeNull();

  await game.tap('btn_reward');
  await game.until('PrefabUI_RankRewardPanel');
  await game.wait(0.5);
  expect(text('PrefabUI_RankRewardItem/lb_name')).toBe('勇者1');
  const diamonds = () => ItemManager.getInstance().getNum(EItemID.DIAMOND);
  const before = diamonds();
  // Two rewards are waiting, worth 40 diamonds together. Once both are taken, the badge and the
  // claim button must be gone.
  for (let claims = 0; claims < 2; claims++) {
    await game.tap('btn_recive');
    await game.takeReward();
  }
  expect([diamonds() - before, RankManager.getInstance().isRankRed(2)]).toEqual([40, false]);
  expect(game.find('btn_recive')).toBeNull();
});
