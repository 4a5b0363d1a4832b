/*
 * Plays the first 14 turns of one chapter several times with the same seed and checks that each
 * replay gives the same story as the first. `play` starts the chapter, leaves the shooting to auto
 * battle and stores a `moment` at each aim phase, while `stall` and `resize` disturb the game in
 * mid-volley. The runs share one game, so `play` leaves the battle before it returns.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { AutoManager } from '#battle/core/AutoManager';
import { chance } from '#battle/core/chance';
import { EGameControl_Step } from '#battle/core/EGameControl_Step';
import { GameControl } from '#battle/core/GameControl';
import { EnemyManager } from '#battle/enemies/EnemyManager';
import { HeroManager } from '#battle/heroes/HeroManager';
import { LevelManager } from '#battle/levels/LevelManager';
import { screen } from '#engine';
import { GameData } from '#shell/data/GameData';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { seasonedPlayer } from '../server/seasonedPlayer.testing.ts';
import { openGame, type PlayedGame } from './harness.ts';
import { startChapter } from './startChapter.ts';

const CHAPTER = 3;
const SEED = 5;
const TURNS = 14;
const { WAIT, SHOOTING } = EGameControl_Step;

let game: PlayedGame;

beforeAll(async () => {
  game = await openGame();
  await seasonedPlayer(game.services, { chapters: CHAPTER - 1 });
  await game.enter();
});

afterAll(() => {
  // `resize` can leave the window 1000 high, so a fixed size is put back.
  screen.resize(750, 1625);
  game.close();
});

/** A snapshot of everything that the next turn depends on. */
function moment(): string {
  const hero = HeroManager.getInstance().mainHero;
  const field = EnemyManager.getInstance().data_all.enemys.map(({ data, cell }) => [
    data.id,
    cell?.getId(),
    data.hp_current,
  ]);
  // The roll makes two runs differ that look alike but stand at different points of the random
  // sequence.
  return JSON.stringify([
    hero?.data.curHp,
    hero?.node.x,
    GameData.getInstance().getTotalBullets(),
    field,
    chance.roll(),
  ]);
}

/** Plays auto battle from the first floor and returns a snapshot of each aim phase. `meanwhile` runs in each volley. */
async function play(framesASecond: number, meanwhile?: () => Promise<void>): Promise<string[]> {
  const story: string[] = [];
  const control = GameControl.getInstance();
  game.frameSeconds = 1 / framesASecond;
  startChapter(CHAPTER, SEED);
  AutoManager.getInstance().setAuto(true);
  const listening = eventer.on(GameEvent.GAME_STEP_CHANGE, () => control.step === WAIT && story.push(moment()));
  while (story.length < TURNS) {
    // The count before the volley tells when the next aim phase has added its snapshot.
    const turn = story.length;
    await game.until(() => control.step === SHOOTING, 60);
    await game.wait(0.5);
    await meanwhile?.();
    await game.until(() => story.length > turn, 120);
  }
  // The caller holds this same array, so a listener left behind would add later battles to it.
  listening.dispose();
  LevelManager.getInstance().startLevel_NormalBack(undefined, false);
  return story;
}

/** Makes the next frame last this long. */
async function stall(seconds: number): Promise<void> {
  const { frameSeconds } = game;
  game.frameSeconds = seconds;
  // Waiting for half the length ends after one frame: with 2, a single frame of 2 seconds covers
  // the wait of 1.
  await game.wait(seconds / 2);
  game.frameSeconds = frameSeconds;
}

/** Changes the window size, as when a tablet is rotated. */
async function resize(): Promise<void> {
  screen.resize(750, screen.size.height === 1000 ? 1625 : 1000);
}

test('the same seed and shots give the same battle at any frame rate, in any window, and after a lost frame or minute', async () => {
  const even = await play(60);
  // The snapshots must differ from each other, or a battle that stands still would pass the
  // comparisons below.
  expect(new Set(even).size).toBe(TURNS);
  expect(await play(20)).toEqual(even);
  expect(await play(144)).toEqual(even);
  expect(await play(60, () => stall(2))).toEqual(even);
  expect(await play(60, resize)).toEqual(even);
  expect(await play(60, () => stall(60))).toEqual(even);
  expect(game.errors).toEqual([]);
});
