import { type Component, clock, type Node, type Point, tween, tweens } from '#engine';
import { DAY } from '../rules/durations.ts';
import { SpriteMaterialType, setSpriteMaterial } from './setSpriteMaterial.ts';

/** The offsets of one shake, in units. */
const SHAKE: [x: number, y: number][] = [
  [10, 10],
  [0, 0],
  [-10, 10],
  [10, -10],
  [0, 0],
  [0, 0],
  [-5, 0],
  [0, 0],
];

/** Rest positions of shaken nodes, so that an interrupted shake does not displace them. */
const restPositions = new WeakMap<Node, Point>();

export const Utility = {
  /** Greys out the target's node and its descendants, or restores them. */
  setNodeGray(target: Node | Component, gray: boolean): void {
    setSpriteMaterial(target, gray ? SpriteMaterialType.Gray : SpriteMaterialType.Normal);
  },

  /** The white flash of a hit. Only skeletons flash. */
  setNodeHitWhite(node: Node, on: boolean): void {
    setSpriteMaterial(node, on ? SpriteMaterialType.HitWhite : SpriteMaterialType.Normal);
  },

  hitShake(node: Node | null, duration = 0.4, strength = 1, times = 1, done?: () => void): void {
    if (!node) return;
    const rest = restPositions.get(node) ?? { x: node.x, y: node.y };
    restPositions.set(node, rest);
    tweens.stopTarget(node);
    const shake = tween(node);
    for (const [x, y] of SHAKE) {
      shake.to(duration / SHAKE.length, { x: rest.x + x * strength, y: rest.y + y * strength });
    }
    shake
      .repeat(times)
      .call(() => done?.())
      .start();
  },

  /** The local midnight that begins the day of `time`. All times are in milliseconds. */
  getZeroTime(time: number | string): number {
    return new Date(Number(time)).setHours(0, 0, 0, 0);
  },

  /** Calendar days from the day of `a` to the day of `b`. Rounded, because a clock change makes a day 23 or 25 hours long. */
  getOverDays(a: number | string, b: number | string): number {
    return Math.round((Utility.getZeroTime(b) - Utility.getZeroTime(a)) / 1000 / DAY);
  },

  isSameDay(a: number | string, b: number | string = clock.now()): boolean {
    return Boolean(Number(a) && Number(b)) && Utility.getZeroTime(a) === Utility.getZeroTime(b);
  },
};
