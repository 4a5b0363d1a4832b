import { ClipAnimation, Label, type Node, Particles, timers } from '#engine';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { SpineDelegateComponent } from '#ui/motion/SpineDelegateComponent';
import { UIFrameAnimate } from '#ui/motion/UIFrameAnimate';
import { AsyncSpritFrame } from '#ui/panels/AsyncSpritFrame';
import { SpeedManager } from '../core/SpeedManager.ts';
import type { EEffect_Type } from './EEffect_Type.ts';

/** Tolerance for a sum of fixed steps that falls just short of a full interval. */
const EPSILON = 1e-6;

/** A short visual effect. It plays whichever animation its prefab has and returns to its pool at the end. */
export class Effect extends AsyncSpritFrame {
  /** Loops until it is removed. */
  loop = false;
  /** For a skeleton: the main animation, and an optional one played once before it. */
  spineAction = 'animation';
  spineStartAction = '';
  txt: Node | null = null;
  /** Takes part in the fixed step, where it deals timed hits. */
  gameUpdat = false;

  type!: EEffect_Type;
  isShow = false;
  /** Returns the effect to its pool. Set by its creator. */
  recycle: (effect: Effect) => void = () => {};

  /** Counts uses, so that a late end callback from an earlier use is ignored. */
  private turn = 0;
  private hitFunc: ((index: number) => void) | null = null;
  private finishFunc: (() => void) | null = null;
  /** In seconds of game time; a duration of 0 means no limit. */
  private hitIntv = 0;
  private duration = 0;
  private elapsed = 0;
  /** 0: no limit. */
  private totalHit = 0;
  private hits = 0;
  private isAnimationOver = false;

  show(): void {
    this.isShow = true;
    this.reuse();
    this.duration = this.elapsed = this.totalHit = this.hits = 0;
    this.isAnimationOver = false;
    const turn = ++this.turn;
    const end = (): void => {
      if (turn !== this.turn || !this.isShow) return;
      // Hits must not depend on the frame rate, so an effect with timed hits finishes in `mUpdate`.
      if (this.gameUpdat) this.isAnimationOver = true;
      else this.onFinishHanlder();
    };
    this.play(end);
    eventer.on(GameEvent.EVENT_CHANGE_SPEED, this.refreshGameSpeed, this);
    this.refreshGameSpeed();
  }

  /** Starts the animations of the prefab. */
  protected play(end: () => void): void {
    const { loop } = this;
    this.node.get(ClipAnimation)?.play(undefined, loop ? undefined : end);
    this.node.getAll(UIFrameAnimate)[0]?.startAnimate(loop ? -1 : 1, end);
    const particles = this.node.getAll(Particles)[0];
    if (particles) {
      particles.play();
      if (!loop) timers.after(particles.life, end, this);
    }
    const spine = this.node.getAll(SpineDelegateComponent)[0];
    if (!spine) return;
    const action = (): void => spine.play(this.spineAction, loop ? { loop } : { times: 1, done: end });
    if (loop && this.spineStartAction) spine.play(this.spineStartAction, { times: 1, done: action });
    else action();
  }

  /** The callback gets the number of the hit, from 1. Like the other setters of timed hits, call it after `show`. */
  setHitFunc(hit: (index: number) => void): void {
    this.hitFunc = hit;
  }

  setFinishFunc(finish: () => void): void {
    this.finishFunc = finish;
  }

  setHitIntv(seconds: number): void {
    this.hitIntv = seconds;
  }

  setTotalHit(count: number): void {
    this.totalHit = count;
  }

  setDuration(seconds: number): void {
    this.duration = seconds;
  }

  /** One fixed step. Without a duration the effect ends once its animation is over and all hits were dealt. */
  mUpdate(dt: number): void {
    this.elapsed += dt;
    const hasHitsLeft = this.hitFunc !== null && (this.totalHit === 0 || this.hits < this.totalHit);
    if (hasHitsLeft && this.elapsed + EPSILON >= this.hitIntv * (this.hits + 1)) this.hitFunc?.(++this.hits);
    const isOver =
      this.duration > 0 ? this.elapsed + EPSILON >= this.duration : this.isAnimationOver && this.hits >= this.totalHit;
    if (isOver) this.onFinishHanlder();
  }

  setText(text: string, color: number): void {
    const label = this.txt?.get(Label);
    if (!label || !this.txt) return;
    label.text = text;
    this.txt.color = color;
  }

  refreshGameSpeed(): void {
    const speed = SpeedManager.getInstance().getGameSpeed();
    for (const clip of this.node.getAll(ClipAnimation)) clip.speed = speed;
    for (const frames of this.node.getAll(UIFrameAnimate)) frames.setTimeScale(speed);
    for (const spine of this.node.getAll(SpineDelegateComponent)) spine.setBaseSpeed(speed);
  }

  onFinishHanlder(): void {
    const { finishFunc } = this;
    this.hitFunc = this.finishFunc = null;
    finishFunc?.();
    this.node.getAll(Particles)[0]?.stop();
    eventer.offTarget(this);
    this.recycle(this);
  }

  override onDestroy(): void {
    eventer.offTarget(this);
    this.dispose();
  }
}
