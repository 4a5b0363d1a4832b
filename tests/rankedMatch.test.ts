/*
 * Plays ranked matches in a running game: a full one, one resumed after a restart, one given up,
 * and one whose result was held back. `enter` prepares the player and the season and returns when
 * the first shot can be aimed. The tests then let `playRun` play or change the match directly, and
 * compare the match's damage with what the season records. Restarts keep the same services, so
 * progress carries over.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { GameControl } from '#battle/core/GameControl';
import { HeroManager } from '#battle/heroes/HeroManager';
import { LevelManager } from '#battle/levels/LevelManager';
import { program, touches } from '#engine';
import { RankCompetionManager } from '#features/rank/RankCompetionManager';
import { EItemID } from '#shell/data/ItemConst';
import { netChannel } from '#shell/net/netChannel';
import { getNumStr } from '#shell/text/numbers';
import { ui } from '#ui/panels/ui';
import { typicalPlayer } from '../assets/gameResource/tableJsons/_economy.ts';
import { seasonedPlayer } from '../server/seasonedPlayer.testing.ts';
import { strikeWeakSpot } from '../src/dev/strikeWeakSpot.ts';
import { becomePlayer } from '../tools/chapters/becomePlayer.ts';
import { openGame, type PlayedGame } from './harness.ts';
import { playRun } from './playRun.ts';

let game: PlayedGame;

afterEach(() => {
  expect(game.errors).toEqual([]);
  game.close();
});

/** Days until the first week of the season has begun. */
const UNTIL_SEASON = 3;

interface Battle {
  mode: string;
  floor: number;
  isWaiting: boolean;
  hp: number;
}

const battle = (): Battle => game.state().battle as Battle;
const match = () => LevelManager.getInstance().level_rank;
const season = () => RankCompetionManager.getInstance();
const hero = () => HeroManager.getInstance().mainHero;
/**
 * Serves as the end condition for `playRun`, and is false in other battle modes.
 */
const isAiming = () => battle().mode === 'rank' && battle().isWaiting;

async function enter(): Promise<void> {
  game = await openGame();
  await seasonedPlayer(game.services, { chapters: 12, items: { [EItemID.EXP]: 1e6 } });
  // The clock has to move before the game is entered, so that the season is already running when
  // the player logs in.
  game.services.world.moveClock(UNTIL_SEASON * 86400);
  await game.enter();
  becomePlayer(typicalPlayer(20), 1);
  await game.tap('btn_rankCompe');
  await game.until('PrefabUI_RankCompePanel');
  await game.wait(1);
  await game.tap('btn_enter');
  await playRun(game, isAiming, 60);
}

/** Restarts the game and accepts the offer to resume the match. */
async function reopen(): Promise<void> {
  // Only the program restarts; the services and what they stored stay as they were.
  program.restart();
  await game.enter();
  await game.until('btn_yes');
  await game.wait(0.5);
  await game.tap('btn_yes');
}

test('twenty turns score damage, improve the rank, and lead back to the ladder', async () => {
  await enter();
  const place = season().rankIndex;
  // Enough hit points to survive all the turns, so the match ends by its turn count and not by a
  // death.
  hero()?.data.resetHp(1e12, 1e12);
  strikeWeakSpot();
  await playRun(game, () => game.find('PrefabUI_GameOver_Rank'), 1200);
  const damage = Math.ceil(match().totalDamage);
  // The counter stands at 21 because it has moved on past the twentieth turn.
  expect([match().bossLv > 0, damage > 0, match().data.currentLevel]).toEqual([true, true, 21]);
  // A smaller index is a better place. After a single match, the best and the total damage are
  // equal.
  expect([season().maxDamage, season().totalDamage, season().rankIndex < place]).toEqual([damage, damage, true]);
  await game.until('PrefabUI_GameOver_Rank/btn_back', 10);
  await game.wait(0.5);
  expect(game.find('lb_damage')?.text).toBe(getNumStr(damage));
  await game.tap('PrefabUI_GameOver_Rank/btn_back');
  await game.until('PrefabUI_RankCompePanel');
  await game.wait(1);
  expect([battle().mode, game.find('PrefabUI_GameOver_Rank') !== null]).toEqual(['home', false]);
}, 90_000);

test('a match is resumed after a restart, and its damage counts when the hero dies', async () => {
  await enter();
  hero()?.data.resetHp(1e12, 1e12);
  // Stops only once some damage is done, as a resumed total of 0 would prove nothing, and while
  // the hero is waiting to aim.
  await playRun(game, () => match().totalDamage > 0 && isAiming(), 300);
  const { mode, floor } = battle();
  // The values are copied here because `match()` reads the live state, which the restart replaces.
  const { totalDamage, bossLv, isPartFloor } = match();
  await reopen();
  await game.until(() => battle().isWaiting && battle().hp > 0, 20);
  expect(battle()).toMatchObject({ mode, floor });
  expect(match()).toMatchObject({ totalDamage, bossLv, isPartFloor });
  // Far more than the 1e12 hit points set above, so one hit ends the match.
  hero()?.beAttack(1e15);
  await game.until('PrefabUI_GameOver_Rank', 20);
  expect(season().maxDamage).toBe(Math.ceil(totalDamage));
});

test('a match that is given up leaves no moment in which it could be paused', async () => {
  await enter();
  await game.tapEach('btn_pause', 'btn_giveUpNormal', 'btn_yes');
  await game.until(() => !ui.hasOpen('PrefabUI_PausePanel'));
  let pausable = 0;
  await game.until(() => {
    const { x = 0, y = 0 } = game.find('btn_pause') ?? {};
    // Counts the button only if a touch at its place would reach it; one that is covered does not
    // count. The check runs at each poll until the result panel appears.
    if (touches.receiverAt({ x, y })?.name === 'btn_pause') pausable++;
    return game.find('PrefabUI_GameOver_Rank');
  });
  expect(pausable).toBe(0);
});

test('a match whose result had not reached the server is settled after a restart', async () => {
  await enter();
  match().addDamage(1234.2);
  // In its last round, the match ends with the next call of `nextFloor`.
  match().data.currentLevel = match().maxRound;
  // Swallows the request, so the result stays with the game. The real method must be back before
  // the restart, or the result could not be sent then either.
  vi.spyOn(netChannel, 'sendHttpPOSTPb').mockImplementation(() => {});
  GameControl.getInstance().nextFloor();
  await game.wait(3);
  vi.restoreAllMocks();
  program.restart();
  await game.enter();
  await game.until('PrefabUI_GameOver_Rank', 20);
  // Damage is rounded up: 1234.2 becomes 1235.
  expect(season().maxDamage).toBe(1235);
});
