/*
 * Checks the timing of `Skeleton` through a diary: each event, completion and callback is logged
 * with the time that has been ticked so far. No drawing is needed, as events and completion come
 * from `update` alone and bone positions are computed on request. The shared rig has actions for
 * the separate cases: a motion referred to by name, a loop, a single action and one of zero
 * duration.
 */
import { afterEach, expect, test } from 'vitest';
import { director } from '../core/director.ts';
import { Node } from '../core/Node.ts';
import { setReporter } from '../core/report.ts';
import type { Rig } from './rig.ts';
import { Skeleton } from './Skeleton.ts';
import { SkeletonData } from './SkeletonData.ts';

/**
 * The attack lifts the body by 20 percent of size 100, and the bullet bone follows as its child.
 */
const rig: Rig = {
  size: 100,
  bones: [
    { name: 'body', at: [0, 0] },
    { name: 'bullet', parent: 'body', at: [0, 50] },
  ],
  slots: [{ name: 'body', bone: 'body', at: [0, 40] }],
  actions: {
    idle: 'breathe',
    walk: { seconds: 0.3, loops: true, events: { left: 0.1, right: 0.25 }, bones: {} },
    attack: { seconds: 0.5, events: { shoot: 0.2 }, bones: { body: { y: [0, 0, 1, 20] } } },
    pose: { seconds: 0, bones: {} },
  },
  pace: 2,
};

afterEach(() => {
  director.run(null);
  setReporter(null);
});

/** Creates a skeleton in a running scene, and a log of its events with their times. */
function living(data: SkeletonData | null = new SkeletonData('ogre', rig)) {
  const node = new Node('ogre');
  const skeleton = node.addComponent(Skeleton, { data });
  director.run(node);
  const diary: string[] = [];
  let time = 0;
  const write = (what: string) => diary.push(`${what} ${time.toFixed(2)}`);
  skeleton.onEvent = write;
  skeleton.onComplete = () => write('end');
  const run = (seconds: number, frame: number) => {
    // Rounding gives a whole number of frames even when the division is slightly off.
    for (let left = Math.round(seconds / frame); left > 0; left--) {
      // The clock moves before the tick, so entries carry the time at the end of their frame.
      time += frame;
      director.tick(frame);
    }
  };
  return { skeleton, diary, write, run };
}

// The attack keeps its own 0.5 s although the pace is 2.
test('knows durations and events without playing; the pace of a rig scales shared motions only', () => {
  const data = new SkeletonData('ogre', rig);
  expect(data.duration('attack')).toBe(0.5);
  expect(data.eventTime('attack', 'shoot')).toBe(0.2);
  expect(data.eventTime('attack', 'land')).toBe(-1);
  expect(data.duration('idle')).toBeCloseTo(5.6);
  expect(data.has('fly')).toBe(false);
});

test('events do not depend on the frame rate', () => {
  const diaries = [0.01, 0.05, 0.25].map((frame) => {
    const { skeleton, diary, run } = living();
    // Two attacks last until 1.0 s. The walk then started by `done` gives left at 1.1, right at
    // 1.25, its end at 1.3 and left again at 1.4; the next right would come at 1.55, after the
    // run.
    skeleton.play('attack', { times: 2, done: () => skeleton.play('walk') });
    run(1.5, frame);
    // Times are cut off, because a longer frame logs the same event later.
    return diary.map((entry) => entry.split(' ')[0]);
  });
  const attack = ['shoot', 'end'];
  const step = ['left', 'right', 'end'];
  expect(diaries[0]).toEqual([...attack, ...attack, ...step, 'left']);
  expect(diaries[1]).toEqual(diaries[0]);
  expect(diaries[2]).toEqual(diaries[0]);
});

test('plays the given number of times and calls back once; a loop never ends, and an action of zero duration is not looped', () => {
  const { skeleton, run, diary, write } = living();
  skeleton.play('attack', { times: 3, done: () => write('done') });
  run(2, 0.05);
  expect(diary.filter((entry) => entry.startsWith('end'))).toHaveLength(3);
  // `onComplete` runs before `done`, so the callback is the last entry, at 3 times 0.5 s.
  expect(diary.at(-1)).toBe('done 1.50');
  expect(skeleton.current).toBe('attack');

  // The finished attack still counts as the current action, so nothing starts.
  skeleton.play('attack', { skipSame: true });
  run(1, 0.05);
  expect(diary.at(-1)).toBe('done 1.50');

  skeleton.play('pose', { loop: true });
  run(1, 0.05);
  // Zero duration completes in the first frame after 3.00 and does not repeat.
  expect(diary.slice(-1)).toEqual(['end 3.05']);
});

test('holds still while paused and follows its speed', () => {
  const { skeleton, diary, run } = living();
  skeleton.play('attack', { times: 1 });
  run(0.1, 0.05);
  skeleton.paused = true;
  run(1, 0.05);
  expect(diary).toEqual([]);
  skeleton.paused = false;
  skeleton.speed = 2;
  // The action stands at 0.1 s after the pause; one frame of 0.05 at speed 2 brings it to the shot
  // at 0.2.
  run(0.05, 0.05);
  expect(diary).toEqual(['shoot 1.15']);
});

test('an action requested before the rig has loaded starts with it', () => {
  const { skeleton, diary, run } = living(null);
  skeleton.play('attack', { times: 1 });
  // Time does not advance without a rig, so the action starts from 0 at 1.00 and shoots at 1.20.
  run(1, 0.05);
  skeleton.data = new SkeletonData('ogre', rig);
  run(0.5, 0.05);
  expect(diary).toEqual(['shoot 1.20', 'end 1.50']);
});

test('an unknown action is reported and completes at once, so that no caller waits forever', () => {
  const { skeleton, run, diary, write } = living();
  const told: string[] = [];
  setReporter((_, error) => told.push(String(error)));
  skeleton.play('fly', { times: 1, done: () => write('done') });
  // Completion comes with the first update and not inside `play`.
  run(0.05, 0.05);
  expect(diary).toEqual(['end 0.05', 'done 0.05']);
  expect(told).toEqual(['Error: rig ogre has no action fly']);
});

test('returns the current world position of a bone', () => {
  const { skeleton, run } = living();
  skeleton.node.setPosition(10, 100);
  skeleton.node.setScale(-2, 2);
  skeleton.play('attack', { times: 1 });
  // The bone is 50 above the origin: 100 + 2 * 50 = 200. Its x is 0, so mirroring leaves 10.
  expect(skeleton.findBone('bullet')).toEqual({ x: 10, y: 200 });
  run(0.5, 0.05);
  // The last pose is held after the end, with the bone at 70: 100 + 2 * 70 = 240.
  expect(skeleton.findBone('bullet')?.y).toBeCloseTo(240);
  expect(skeleton.findBone('tail')).toBeNull();
});
