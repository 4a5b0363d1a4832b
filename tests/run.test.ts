import { afterEach, expect, test } from 'vitest';
import { http, program } from '#engine';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { openGame, type PlayedGame } from './harness.ts';
import { playRun } from './playRun.ts';

let game: PlayedGame;

afterEach(() => game.close());

interface Battle {
  mode: string;
  stage: number;
  maxStage: number;
  floor: number;
  isWaiting: boolean;
  hp: number;
}

const battle = (): Battle => game.state().battle as Battle;
const hasResult = () => game.find('btn_nextState') ?? game.find('btn_backHome');
const owned = (item: EItemID): number => ItemManager.getInstance().getNum(item);

async function logIn(): Promise<void> {
  await game.until('btn_login');
  await game.type('ed_account', 'anna');
  await game.type('ed_password', 'secret');
  await game.tap('btn_login');
  await game.until('btn_start');
  await game.tap('btn_start');
  await game.until(() => game.state().scene === 'Scene_Main', 60);
}

/** Until the player can aim on that floor of the first chapter. */
const reachFloor = (floor: number) => playRun(game, () => battle().floor >= floor && battle().isWaiting);

test('a new player wins the first chapter and walks on to the camp of the second', async () => {
  game = await openGame();
  await logIn();
  await playRun(game, hasResult);
  expect([battle().maxStage, owned(EItemID.HeroUpCoin) > 0, owned(EItemID.BLUECOIN) > 0]).toEqual([2, true, true]);
  await game.wait(2);
  await game.tap('btn_nextState');
  await game.until(() => battle().stage === 2 && game.find('btn_goFight'), 30);
  expect(game.errors).toEqual([]);
});

test('a run that was closed in the middle goes on where the player last aimed', async () => {
  game = await openGame();
  await logIn();
  await reachFloor(5);
  const before = battle();
  program.restart();
  await logIn();
  await game.until(() => battle().hp > 0 && battle().isWaiting, 20);
  expect(battle()).toEqual(before);
  await playRun(game, hasResult);
  expect(game.errors).toEqual([]);
});

test('an answer lost at the result is asked for again, and pays once', async () => {
  game = await openGame();
  await logIn();
  await reachFloor(15);
  const { send } = http;
  let lost = 0;
  http.send = async (request) => {
    const reply = await send(request);
    if (!request.url.endsWith('fight/result') || lost++ > 0) return reply;
    throw new Error('the line broke');
  };
  await playRun(game, hasResult);
  const paid = [EItemID.HeroUpCoin, EItemID.BLUECOIN, EItemID.GOLD].map(owned);
  expect(lost).toBeGreaterThan(1);
  game.sleep(60);
  await game.wait(40); // the next heartbeat brings the server's own counts
  expect([EItemID.HeroUpCoin, EItemID.BLUECOIN, EItemID.GOLD].map(owned)).toEqual(paid);
});
