/*
 * Checks fades, moves and frame sequences on a fresh scene node per test, advancing the director
 * by hand so that results don't depend on real time.
 */
import { beforeEach, expect, test } from 'vitest';
import { type Component, director, Node, Sprite, SpriteFrame } from '#engine';
import { AlphaAnimComp2D } from './AlphaAnimComp2D.ts';
import { PositionAnimComp2D } from './PositionAnimComp2D.ts';
import { UIFrameAnimate } from './UIFrameAnimate.ts';

let node: Node;

beforeEach(() => {
  node = new Node('Scene');
  director.run(node);
});

/**
 * Ticks are 10 ms. Rounding keeps a product such as 0.07 * 100, slightly above 7, from adding a
 * tick.
 */
const run = (seconds: number): void => {
  for (let i = 0; i < Math.round(seconds * 100); i++) director.tick(0.01);
};

const add = <T extends Component>(type: new () => T, settings: Partial<T>): T => node.addComponent(type, settings);

test('a fade turns as many times as configured', () => {
  add(AlphaAnimComp2D, { startAlpha: 0, endAlpha: 1, times: 2 });
  // Opacity is read in tenths of 255. The second turn happens at 0, where the fade then stays.
  const seen = [0.5, 0.5, 0.5, 0.5, 2].map((seconds) => {
    run(seconds);
    return Math.round(node.opacity / 2.55 / 10);
  });
  expect(seen).toEqual([5, 10, 5, 0, 0]);
});

test('the rate of a fade is the square of its speed; that of a move is linear', () => {
  add(AlphaAnimComp2D, { startAlpha: 1, endAlpha: 0.5, speed: 2 });
  add(PositionAnimComp2D, { startY: 0, endY: 100, speed: 2 });
  // The fade covers 127.5 * 2 * 2 * 0.25 = 127.5, its whole span; the move covers 100 * 2 * 0.25 =
  // 50.
  run(0.25);
  expect(node.opacity).toBeCloseTo(127.5, 0);
  expect(node.y).toBeCloseTo(50, 0);
});

test('frames play once after the initial wait, and the sprite is cleared at the end', () => {
  const Frames = ['a', 'b', 'c', 'd'].map(
    (name) => new SpriteFrame(name, '', { kind: 'frame', atlas: '', at: [0, 0, 1, 1], scale: 1 }),
  );
  const sprite = add(Sprite, {});
  const animation = add(UIFrameAnimate, { Frames, delayTime: 0.1, awitTime: 0.5, autoPlay: false });
  let ends = 0;
  animation.startAnimate(1, () => ends++);
  run(0.45);
  expect(sprite.frame).toBeNull();
  run(0.1);
  // 'a' lasts a single tick, because `due` starts at -0.1 and the first step only raises it to 0;
  // hence 'b' comes first here.
  const seen = [0, 0.1, 0.1, 0.1].map((seconds) => {
    run(seconds);
    return sprite.frame?.name;
  });
  expect(seen).toEqual(['b', 'c', 'd', undefined]);
  run(1);
  expect(ends).toBe(1);
});
