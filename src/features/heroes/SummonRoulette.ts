import { type Node, tween, tweens } from '#engine';
import { playSound } from '#ui/audio';
import type { HeroSummonItem } from './HeroSummonItem.ts';

/** Laps and seconds of the constant and of the slowing phase, and the pause before the reveal. */
const EVEN = { laps: 5, seconds: 1 };
const SLOW = { laps: 4, seconds: 2 };
const REST = 0.8;

/** A highlight that cycles through the sites and stops at the one that the server drew. */
export class SummonRoulette {
  private tweenIndex = 0;
  private items: readonly HeroSummonItem[] = [];

  constructor(
    /** The normal parent of the items, and the parent of the highlighted one, above the dimming mask. */
    private readonly home: Node,
    private readonly stage: Node,
  ) {}

  get position(): number {
    return this.tweenIndex;
  }

  set position(value: number) {
    const before = Math.floor(this.tweenIndex);
    this.tweenIndex = value;
    if (Math.floor(value) === before) return;
    playSound('zhaomu_switch');
    this.light(Math.floor(value) % this.items.length);
  }

  spin(items: readonly HeroSummonItem[], to: number, done: () => void): void {
    this.items = items;
    this.tweenIndex = 0;
    this.light(0);
    const even = to + EVEN.laps * items.length;
    tween<{ position: number }>(this)
      .to(EVEN.seconds, { position: even })
      .to(SLOW.seconds, { position: even + SLOW.laps * items.length }, { easing: 'quadOut' })
      .delay(REST)
      .call(done)
      .start();
  }

  stop(): void {
    tweens.stopTarget(this);
  }

  private light(chosen: number): void {
    this.items.forEach((item, i) => {
      const isLit = i === chosen;
      item.setLight(isLit);
      (item.getIsHightLine(isLit) ? this.stage : this.home).add(item.node);
    });
  }
}
