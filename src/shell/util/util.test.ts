/*
 * Checks the shell's containers, list helpers, run-time type checks, day counting, seeded random
 * numbers and node movement against small hand-worked values. Most cases call a helper and compare
 * the result directly. The movement cases put a node into a running scene and advance it by
 * ticking the director, so no real time passes.
 */
import { describe, expect, it, vi } from 'vitest';
import { director, Node } from '#engine';
import { SeedRandom } from '../data/SeedRandom.ts';
import { arrays } from './arrays.ts';
import { MathUtils } from './MathUtils.ts';
import { Queue } from './Queue.ts';
import { Stack } from './Stack.ts';
import { types } from './types.ts';
import { Utility } from './Utility.ts';

describe('containers', () => {
  it('queues in order and refuses null', () => {
    const queue = new Queue<number>();
    // The null is dropped on push, so the size is 3. The array below is evaluated left to right,
    // so `size` is read before `pop` takes the 1.
    for (const one of [1, 2, 3, null]) queue.push(one);
    expect([queue.size(), queue.pop(), queue.first(), queue.last()]).toEqual([3, 1, 2, 3]);
    queue.clear();
    expect([queue.isEmpty(), queue.first()]).toEqual([true, null]);
  });

  it('pops a stack from its newest end', () => {
    const stack = new Stack<number>();
    for (const one of [1, 2, 3]) stack.push(one);
    expect([stack.pop(), stack.first()]).toEqual([3, 1]);
  });

  it('searches and compares sorted lists', () => {
    const rising = (a: number, b: number) => a - b;
    // A missing key yields -(insertion index + 1): 4 belongs at index 2, giving -3, and 0 belongs
    // at index 0, giving -1, which stays distinct from a hit at 0.
    expect([3, 4, 9, 0].map((key) => arrays.binarySearch([1, 3, 5], key, rising))).toEqual([1, -3, -4, -1]);
    // Duplicates are matched one for one: the second list has a single 2, so the other 2 counts as
    // removed.
    expect(arrays.delta([1, 2, 2, 5], [2, 3, 5], rising)).toEqual({ removed: [1, 2], added: [3] });
    expect([arrays.equals([1, 2], [1]), arrays.commonPrefixLength([1, 2], [1, 3])]).toEqual([false, 1]);
    expect(arrays.distinct([1, 3, 2, 4], (n) => n % 2)).toEqual([1, 2]);
  });

  it('checks values against type names, classes and tests', () => {
    // There are four values for five constraints, so 'unused' is not checked. The 5 passes as a
    // `Number` because it is boxed first, and `Array.isArray` is called as a test.
    types.validateConstraints(['a', 5, new Queue(), []], ['string', Number, Queue, Array.isArray, 'unused']);
    for (const constraint of ['string', Queue, types.isString]) {
      expect(() => types.validateConstraint(5, constraint)).toThrow('argument does not match');
    }
  });

  it('removes one value or all that match', () => {
    const list = [1, 2, 1, 3];
    expect([arrays.remove(list, 1), list]).toEqual([true, [2, 1, 3]]);
    // A function removes every match, here 2 and 3, whereas a plain value removes just its first
    // occurrence. The list is changed in place.
    expect([arrays.remove(list, (n) => n > 1), list, arrays.remove(list, 9)]).toEqual([true, [1], false]);
  });
});

it('counts calendar days across a change of the clock', () => {
  vi.stubEnv('TZ', 'Europe/Berlin');
  const noon = (month: number, day: number) => new Date(2026, month - 1, day, 12).getTime();
  // Guards the test itself: the day is 23 hours long only if the stubbed time zone took effect.
  expect(noon(3, 29) - noon(3, 28)).toBe(23 * 3600_000);
  // From 1 March to 1 July is 122 calendar days but one hour less in elapsed time, so rounding
  // down would give 121.
  const spans = [
    [noon(3, 29), noon(3, 30)],
    [noon(3, 1), noon(7, 1)],
    [noon(10, 26), noon(10, 25)],
  ] as const;
  expect(spans.map(([from, to]) => Utility.getOverDays(from, to))).toEqual([1, 122, -1]);
  vi.unstubAllEnvs();
});

describe('SeedRandom', () => {
  it('continues from a saved seed, including 0', () => {
    const stream = new SeedRandom(0);
    // Two zero bounds give about 0.2113 here, not 0.
    expect(stream.range(0, 0)).toBeCloseTo(49297 / 233280);
    // The seed is read after one draw, so the copy must continue with the second number, not
    // repeat the first.
    const copy = new SeedRandom(stream.seed);
    expect([copy.range(5, 9), copy.random()]).toEqual([stream.range(5, 9), stream.random()]);
  });
});

describe('movement', () => {
  const onStage = (): Node => {
    const root = new Node();
    const node = root.add(new Node());
    director.run(root);
    return node;
  };

  const pass = (seconds: number): void => {
    // Repeated subtraction leaves a rounding rest: 0.5 ends near 3e-17 after five steps, and
    // comparing with 0 would add a sixth tick.
    for (let left = seconds; left > 1e-9; left -= 0.1) director.tick(0.1);
  };

  it('moves along the curve facing forward, and never calls back for a destroyed node', () => {
    const [node, done] = [onStage(), vi.fn()];
    MathUtils.Instance.doBezier(node, { x: 0, y: 0 }, { x: -50, y: 100 }, { x: -100, y: 0 }, 1, done);
    pass(0.5);
    // Halfway along the quadratic curve, x = 0.5 * -50 + 0.25 * -100 = -50 and y = 0.5 * 100 = 50.
    expect([node.x, node.y, node.scaleY]).toEqual([-50, 50, -1]);
    pass(0.6);
    expect([node.x, node.y, done.mock.calls.length]).toEqual([-100, 0, 1]);
    MathUtils.Instance.doBezier(node, { x: 0, y: 0 }, { x: 0, y: 0 }, { x: 9, y: 0 }, 1, done);
    // Destroyed before the first tick; the count of 1 below still comes from the first move.
    node.destroy();
    pass(2);
    expect(done).toHaveBeenCalledTimes(1);
  });

  it('returns to the rest position when one shake interrupts another', () => {
    const node = onStage();
    node.setPosition(7, 8);
    Utility.hitShake(node);
    director.tick(0.05);
    expect(node.x).not.toBe(7);
    const done = vi.fn();
    // Starts while the node is displaced, so taking the current position as the rest position
    // would end away from (7, 8).
    Utility.hitShake(node, 0.4, 2, 1, done);
    pass(1);
    expect([node.x, node.y, done.mock.calls.length]).toEqual([7, 8, 1]);
  });

  it('measures from a segment, its ends included', () => {
    const distance = (...p: [number, number, number, number, number, number]) =>
      MathUtils.Instance.distancePointToSegment(...p);
    // The point comes first, then both ends. (13, 4) lies past the end (10, 0), so its offset (3,
    // 4) gives 5. The last segment has no length, where a plain projection would divide by zero.
    expect([distance(5, 3, 0, 0, 10, 0), distance(13, 4, 0, 0, 10, 0), distance(3, 4, 0, 0, 0, 0)]).toEqual([3, 5, 5]);
  });
});

describe('calendar days', () => {
  it('count midnights, not hours', () => {
    const late = new Date(2025, 0, 1, 23, 59).getTime();
    const early = new Date(2025, 0, 2, 0, 1).getTime();
    expect([Utility.getOverDays(late, early), Utility.getOverDays(early, late)]).toEqual([1, -1]);
    // A time of 0 does not count as the same day, even compared with itself.
    expect([Utility.isSameDay(late, early), Utility.isSameDay(0, 0), Utility.isSameDay(late, late - 1000)]).toEqual([
      false,
      false,
      true,
    ]);
  });
});
