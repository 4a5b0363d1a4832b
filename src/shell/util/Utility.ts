import { type Component, clock, type Node, type Point, tween, tweens } from '#engine';
import { DAY } from '../rules/durations.ts';
import { SpriteMaterialType, setSpriteMaterial } from './setSpriteMaterial.ts';

/** Offsets that a shaken node passes, in units. */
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

/** Where shaken nodes belong, so that a shake that interrupts another ends in the right place. */
const restPlaces = new WeakMap<Node, Point>();

export const Utility = {
  /** Takes the colour out of everything on the target's node and below, or gives it back. */
  setNodeGray(target: Node | Component, gray: boolean): void {
    setSpriteMaterial(target, gray ? SpriteMaterialType.Gray : SpriteMaterialType.Normal);
  },

  /** The white flash of a hit. Only skeletons flash. */
  setNodeHitWhite(node: Node, on: boolean): void {
    setSpriteMaterial(node, on ? SpriteMaterialType.HitWhite : SpriteMaterialType.Normal);
  },

  hitShake(node: Node | null, duration = 0.4, strength = 1, times = 1, done?: () => void): void {
    if (!node) return;
    const rest = restPlaces.get(node) ?? { x: node.x, y: node.y };
    restPlaces.set(node, rest);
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

  /** The midnight that began that day, here. All times in milliseconds. */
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
