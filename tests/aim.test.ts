/*
 * Checks aiming in a running battle: the drawn line, the volley that follows it, cancelled shots
 * and the view on several screen shapes. One game is opened for the whole file, so each test must
 * leave the battle waiting for a shot and the screen at its usual size. Expected angles are
 * computed from the finger's position by `meant` and compared with the dots that the game has
 * drawn. Frames are often advanced by hand with `director.tick`, to show that one frame is enough.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { EGameControl_Step } from '#battle/core/EGameControl_Step';
import { GameControl } from '#battle/core/GameControl';
import { GameScene } from '#battle/core/GameScene';
import { BulletManager } from '#battle/heroes/BulletManager';
import type { Hero } from '#battle/heroes/Hero';
import { HeroManager } from '#battle/heroes/HeroManager';
import { LevelManager } from '#battle/levels/LevelManager';
import { Camera, director, type Node, type Point, screen, touches } from '#engine';
import { GameConsts } from '#shell/data/GameConsts';
import { seasonedPlayer } from '../server/seasonedPlayer.testing.ts';
import { openGame, type PlayedGame } from './harness.ts';

const { WAIT, SHOOTING } = EGameControl_Step;

let game: PlayedGame;
const control = () => GameControl.getInstance();
const isWaiting = () => control().step === WAIT;

beforeAll(async () => {
  game = await openGame();
  await seasonedPlayer(game.services, { chapters: 2 });
  await game.enter();
  await game.tap('btn_goFight');
  // A battle is ready for aiming only when its bullet counter is shown and the step is `WAIT`.
  await game.until(() => game.find('lb_bullet') && isWaiting(), 60);
  await game.wait(1);
});

afterAll(() => game.close());

/** Angle from the hero to a point, in degrees. */
const angleTo = ({ x, y }: Point): number =>
  (Math.atan2(y - GameConsts.HERO_Y, x - HeroManager.getInstance().getMainHeroX()) * 180) / Math.PI;

const scene = () => GameScene.getInstance() as GameScene;

/** The angle that a touch at this screen position aims at; even the flattest shot goes slightly upwards. */
function meant(finger: Point): number {
  // The finger is in screen coordinates and the hero in those of the scene, so the point goes
  // through the camera and then into the scene's node.
  const world = scene().excessiveComponent.camera.toWorld(finger.x, finger.y);
  const { x, y } = scene().node.toLocal(world.x, world.y);
  // Lower points are raised to 70 above the hero. A finger level with the hero and 400 to one side
  // thus aims at atan(70 / 400), about 10 degrees.
  return angleTo({ x, y: Math.max(y, GameConsts.HERO_Y + 70) });
}

/**
 * Inactive points may remain among the children, so only active ones count as part of the line.
 */
const dots = (): Node[] =>
  scene().lineManager.node.children.filter(({ name, active }) => active && name === 'PrefabsGame_LinePoint');

function shoot(at: Point): void {
  const { x, y } = game.find('GameScene/touch') ?? at;
  touches.start(x, y);
  touches.move(at.x, at.y);
  // One frame lets the game aim at the new position before the finger is lifted.
  director.tick(1 / 60);
  touches.end(at.x, at.y);
}

/** The angle of the drawn aiming line. */
const drawn = (): number => angleTo(dots().reduce((low, dot) => (dot.y < low.y ? dot : low)));

test('the line follows the finger within a frame, also outside the window; the volley follows it and can be recalled', async () => {
  const { x, y } = game.find('GameScene/touch') ?? { x: 0, y: 0 };
  touches.start(x, y);
  for (const at of [
    { x, y: y + 100 },
    { x: 3, y },
    { x: 747, y: y - 200 },
    { x: -400, y: y + 50 },
  ]) {
    touches.move(at.x, at.y);
    director.tick(1 / 60);
    // Three decimals allow a difference of less than 0.0005 degrees.
    expect(drawn()).toBeCloseTo(meant(at), 3);
  }
  const aimed = drawn();
  // The release is far from the last move, and no frame runs in between. The volley must still
  // follow the line last drawn.
  touches.end(-3000, y);
  expect([control().step, dots()]).toEqual([SHOOTING, []]);
  // The array is fetched once and read again after the recall, so the manager must keep using this
  // same array.
  const { bullets } = BulletManager.getInstance().data_all;
  await game.until(() => bullets.length > 0);
  // Less strict than for the line: with zero decimals, up to half a degree is accepted.
  expect(angleTo(bullets[0]?.node as Node)).toBeCloseTo(aimed, 0);

  const lasts = () => {
    // A volley may end before the recall button appears. Another one is then fired, until the
    // button is found.
    if (isWaiting()) shoot({ x: -400, y: y + 50 });
    return game.find('btn_recover');
  };
  await game.until(lasts, 60);
  await game.tap('btn_recover');
  await game.until(isWaiting, 30);
  expect([bullets.length, game.errors]).toEqual([0, []]);
});

test('lifting the finger below the hero cancels the shot', async () => {
  const { x, y } = game.find('GameScene/touch') ?? { x: 0, y: 0 };
  touches.start(x, y);
  touches.move(x, 20);
  await game.wait(0.1);
  // The line disappears while the finger is still down, so the player sees that lifting it won't
  // shoot.
  expect(dots()).toEqual([]);
  touches.end(x, 20);
  await game.wait(0.1);
  expect(control().step).toBe(WAIT);
});

test('the line is short under the term ShootLineHalf, and bounces off several walls with the long-line buff', () => {
  const { x, y } = game.find('GameScene/touch') ?? { x: 0, y: 0 };
  const flatLineLength = (): number => {
    touches.start(x, y);
    touches.move(3, y - 400);
    director.tick(1 / 60);
    const { length } = dots();
    // Ending below the hero cancels the shot, so the battle still waits when the next length is
    // measured. The dots are counted before that, because cancelling clears them.
    touches.end(x, 20);
    return length;
  };
  const normal = flatLineLength();
  // The stub answers 1 for whichever term is asked. It is removed before the next measurement, so
  // the two effects never mix.
  const term = vi.spyOn(LevelManager.getInstance().currentLevel, 'getTermEffectValue').mockReturnValue(1);
  const half = flatLineLength();
  term.mockRestore();
  const buff = vi.spyOn(HeroManager.getInstance().mainHero as Hero, 'getSuperLine').mockReturnValue(1000);
  const bouncing = flatLineLength();
  buff.mockRestore();
  expect([half <= 15, half < normal, normal < bouncing]).toEqual([true, true, true]);
});

test.each([
  ['a tablet', 1000],
  ['a phone', 1625],
  ['a folded phone', 2047],
])('%s shows every column of the field', (_name, height) => {
  screen.resize(750, height);
  const { SCENE_LEFT, SCENE_RIGHT, HERO_Y, SCENE_TOP } = GameConsts;
  // The lower left and upper right corners of the field are enough: if both are on the screen, so
  // is what lies between them.
  const [low, high] = [
    Camera.screenPositionOf(scene().node, SCENE_LEFT, HERO_Y),
    Camera.screenPositionOf(scene().node, SCENE_RIGHT, SCENE_TOP),
  ];
  // The size is restored before the checks, so a failure can't leave the wrong screen to the next
  // case.
  screen.resize(750, 1625);
  expect(Math.min(low.x, low.y)).toBeGreaterThan(0);
  expect([high.x < 750, high.y < height]).toEqual([true, true]);
});
