/*
 * Drives `ClipAnimation` with two small clips, one that ends and one that loops, and checks the
 * node's transform, the events and the end callback. Most steps go through the director in ticks
 * of 0.05 s; the last test calls `update` itself to control the exact frame length.
 */
import { afterEach, expect, test } from 'vitest';
import { director } from '../core/director.ts';
import { Node } from '../core/Node.ts';
import { Clip } from './Clip.ts';
import { ClipAnimation } from './ClipAnimation.ts';

/**
 * Key times are fractions of the duration, event times are seconds. Here both put the top at 0.5
 * s, with an offset of 40.
 */
const hop = new Clip('hop', {
  seconds: 1,
  events: { top: 0.5 },
  nodes: { '': { y: [0, 0, 0.5, 40, 1, 0] }, icon: { scale: [0, 0, 1, 2], opacity: [0, 1, 1, 0] } },
});
/**
 * The event lies exactly on the loop's end, so it has to be emitted before the time wraps.
 */
const spin = new Clip('spin', {
  seconds: 0.5,
  loops: true,
  events: { round: 0.5 },
  nodes: { '': { angle: [0, 0, 1, 360] } },
});

afterEach(() => director.run(null));

function animated() {
  const node = new Node('chest').setPosition(5, 100);
  const icon = node.add(new Node('icon'));
  const clips = node.addComponent(ClipAnimation, { clips: [hop, spin] });
  const events: string[] = [];
  clips.onEvent = (name) => events.push(name);
  director.run(node);
  const run = (seconds: number) => {
    for (let i = 0; i < seconds * 20; i++) director.tick(0.05);
  };
  return { node, icon, clips, events, run };
}

test('adds its motion to other movements of the node, and animates descendants by path', () => {
  const { node, icon, clips, events, run } = animated();
  let ended = 0;
  clips.play('hop', () => ended++);
  // Already true without a tick, since `play` applies the first pose itself.
  expect(icon.scale).toBe(0);
  run(0.5);
  expect(node.y).toBeCloseTo(140);
  expect(events).toEqual(['top']);
  // Offsets are applied as differences, so this shift survives: the node ends at 107, not 100.
  node.y += 7;
  run(0.6);
  expect(node.y).toBeCloseTo(107);
  expect([icon.scale, icon.opacity]).toEqual([2, 0]);
  expect(ended).toBe(1);
  expect(clips.playing).toBe(false);
});

test('an interrupted clip restores the position of its node; a loop runs until it is stopped', () => {
  const { node, clips, events, run } = animated();
  let ended = 0;
  clips.play(undefined, () => ended++);
  run(0.3);
  // Takes back the hop's offset at 0.3 s and discards its callback, which is why `ended` stays 0.
  clips.play(spin);
  expect(node.y).toBeCloseTo(100);
  // Covers two whole rounds of 0.5 s, hence two events.
  run(1.1);
  expect(events).toEqual(['round', 'round']);
  clips.stop();
  run(1);
  expect(events).toHaveLength(2);
  expect(ended).toBe(0);
});

test('a looping clip whose frame ends a hair before the loop does keeps its node at a valid position', () => {
  const { node, clips } = animated();
  clips.play(new Clip('hover', { seconds: 2, loops: true, nodes: { '': { y: [0, -5, 0.5, 5, 1, -5] } } }));
  const start = node.y;
  // The 240 frames make two rounds of 2 s, but their rounded sum can fall just short of a round's
  // end.
  for (let frame = 0; frame < 240; frame++) clips.update(1 / 60);
  expect(node.y).toBeCloseTo(start);
});
