import type { Point } from '../core/math.ts';
import { report } from '../core/report.ts';
import { type Part, Parts } from '../draw/Parts.ts';
import { Renderable } from '../draw/Renderable.ts';
import type { SpriteFrame } from '../draw/SpriteFrame.ts';
import { ROUNDING } from './Motion.ts';
import { type Poses, SLOT } from './Poses.ts';
import type { Action, SkeletonData } from './SkeletonData.ts';

export interface PlayOptions {
  /** Loops forever; the same as `times` 0 or neither option. */
  loop?: boolean;
  /** Plays this many times, then calls `done` and holds the last pose. */
  times?: number;
  done?: (() => void) | null;
  /** Does nothing when the action is already the current one. */
  skipSame?: boolean;
}

/** Seconds of the cross-fade between two actions; purely visual. */
const CROSS_FADE = 0.07;
/** Seconds that an eye stays shut. */
const BLINK = 0.13;
/** Eyes with a vertical scale below this count as shut. */
export const SHUT = 0.45;

type Shown = [x: number, y: number, scaleX: number, scaleY: number, angle: number, opacity: number];
/** Scratch buffer for the pose of one slot. */
const shown = new Float64Array(SLOT);
let made = 0;

/**
 * Plays the actions of a rig. Timing, events and completion are the same at any frame rate, with or without a renderer;
 * poses are only computed when they are drawn.
 */
export class Skeleton extends Parts {
  /** For prefabs: the action that loops from the start. */
  action = '';
  /** Playback speed factor. */
  speed = 1;
  paused = false;
  onEvent: ((name: string) => void) | null = null;
  /** Called after each playback of an action and each round of a loop. */
  onComplete: (() => void) | null = null;

  private _data: SkeletonData | null = null;
  private _skin = '';
  private _current = '';
  private playing: Action | null = null;
  /** Seconds into the action. */
  private time = 0;
  private nextEvent = 0;
  /** Remaining playbacks; 0 for a loop, -1 when finished. */
  private left = -1;
  private done: (() => void) | null = null;
  /** Counts calls of `play`, to notice a callback that starts another action. */
  private turn = 0;

  private poses: Poses | null = null;
  /** The pose from which the cross-fade started, and its remaining weight. */
  private past = new Float32Array(0);
  private crossFade = 0;
  private age = 0;
  /** A phase per instance, so that identical figures do not breathe and blink in unison. */
  private readonly own = (made++ * 0.618) % 1;

  get data(): SkeletonData | null {
    return this._data;
  }

  /** Changes the rig; the current action continues if the new rig has it. */
  set data(data: SkeletonData | null) {
    if (data === this._data) return;
    this._data = data;
    this.setCount(data?.slots.length ?? 0);
    this.past = new Float32Array((data?.slots.length ?? 0) * SLOT);
    this.applySkin();
    const { left, done } = this;
    this.begin(this._current, left, done);
    this.crossFade = 0;
    this.pose();
  }

  /** Name of the current action; it remains after the action has ended. */
  get current(): string {
    return this._current;
  }

  get skin(): string {
    return this._skin;
  }

  set skin(skin: string) {
    if (skin === this._skin) return;
    this._skin = skin;
    this.applySkin();
  }

  /** Starts an action from its beginning. "" only clears the current action and holds the pose. */
  play(action: string, options: PlayOptions = {}): void {
    if (options.skipSame && action === this._current) return;
    const times = options.loop ? 0 : (options.times ?? 0);
    this.begin(action, times, options.done ?? null);
    this.pose();
  }

  has(action: string): boolean {
    return this._data?.has(action) ?? false;
  }

  /** Seconds at speed 1; 0 for an unknown action. */
  duration(action: string): number {
    return this._data?.duration(action) ?? 0;
  }

  /** Seconds from the start of the action to the event; -1 if the action has no such event. */
  eventTime(action: string, event: string): number {
    return this._data?.eventTime(action, event) ?? -1;
  }

  hasBone(name: string): boolean {
    return this._data?.bones.includes(name) ?? false;
  }

  /** The current world position of a bone; null for an unknown bone. */
  findBone(name: string): Point | null {
    const data = this._data;
    const index = data?.bones.indexOf(name) ?? -1;
    if (!data || index < 0) return null;
    const action = this.playing ?? data._action('idle');
    const [x, y] = data.rig.bones[index]?.at ?? [0, 0];
    if (!action) return this.node.toWorld(x, y);
    const poses = data._poses(action);
    const at = Math.round(this.moment(poses)) * poses.width + data.slots.length * SLOT + index * 2;
    return this.node.toWorld(poses.data[at], poses.data[at + 1]);
  }

  /** The frame that a slot currently shows. */
  findSlot(name: string): SpriteFrame | null {
    return this.parts[this._data?.slots.indexOf(name) ?? -1]?.frame ?? null;
  }

  /** Shows another picture in a slot, or none, until the rig or the skin changes. */
  setSlot(name: string, frame: SpriteFrame | null): void {
    const part = this.parts[this._data?.slots.indexOf(name) ?? -1];
    if (part) part.frame = frame;
  }

  override onLoad(): void {
    if (this.action && !this._current) this.play(this.action);
  }

  override update(dt: number): void {
    if (this.paused || dt <= 0) return;
    this.age += dt;
    this.crossFade = Math.max(0, this.crossFade - dt / CROSS_FADE);
    this.advance(dt * this.speed);
    this.pose();
  }

  // ---- timing -------------------------------------------------------------------------------------------------------

  private begin(action: string, times: number, done: (() => void) | null): void {
    this.keepPose();
    this.turn++;
    this._current = action;
    this.playing = action ? (this._data?._action(action) ?? null) : null;
    this.time = 0;
    this.nextEvent = 0;
    this.left = action ? times : -1;
    this.done = done;
    this.poses = null;
    if (action && this._data && !this.playing) {
      report(this.node?.path ?? 'skeleton', new Error(`rig ${this._data.name} has no action ${action}`));
    }
  }

  /** Advances from event to event, so that the result does not depend on the frame length. */
  private advance(seconds: number): void {
    let rest = seconds;
    while (rest > 0 && this.left >= 0 && !this.paused && this._data) {
      const { playing } = this;
      const event = playing?.events[this.nextEvent];
      const next = event?.time ?? playing?.seconds ?? 0;
      if (this.time + rest < next - ROUNDING) {
        this.time += rest;
        return;
      }
      rest -= Math.max(0, next - this.time);
      this.time = next;
      if (event) {
        this.nextEvent++;
        this.onEvent?.(event.name);
      } else this.finishPass();
    }
  }

  private finishPass(): void {
    // An action of zero duration cannot loop.
    const over = this.left === 1 || !this.playing?.seconds;
    if (over) this.left = -1;
    else {
      if (this.left > 1) this.left--;
      this.time = 0;
      this.nextEvent = 0;
    }
    const { turn, done } = this;
    this.onComplete?.();
    if (over && turn === this.turn) {
      this.done = null;
      done?.();
    }
  }

  // ---- drawing ------------------------------------------------------------------------------------------------------

  private applySkin(): void {
    const frames = this._data?._frames(this._skin) ?? [];
    this.parts.forEach((part, i) => {
      part.frame = frames[i] ?? null;
    });
  }

  /** The current row of the poses; the fractional part is the progress towards the next row. */
  private moment(poses: Poses): number {
    // A loop without events may start at any phase.
    const free = this.left === 0 && this.playing?.events.length === 0 ? this.own : 0;
    const share = this.time / (poses.seconds || 1) + free;
    return (share > 1 ? share - 1 : share) * (poses.rows - 1);
  }

  /** Stores the displayed pose as the start of the cross-fade. */
  private keepPose(): void {
    const { parts, past } = this;
    if (!this.poses) return;
    this.crossFade = 1;
    for (let i = 0, at = 0; i < parts.length; i++) {
      const part = parts[i];
      if (!part) continue;
      past[at++] = part.x;
      past[at++] = part.y;
      past[at++] = part.scaleX;
      past[at++] = part.scaleY;
      past[at++] = part.angle;
      past[at++] = part.opacity;
    }
  }

  private pose(): void {
    const { _data: data, playing, parts, past } = this;
    if (!Renderable.painterFactory || !data || !playing) return;
    this.poses ??= data._poses(playing);
    const { rows, width, data: numbers } = this.poses;
    const moment = this.moment(this.poses);
    const row = Math.min(rows - 2, Math.floor(moment));
    const after = moment - row;
    const old = this.crossFade * this.crossFade * (3 - 2 * this.crossFade);
    for (let i = 0; i < parts.length; i++) {
      for (let n = 0; n < SLOT; n++) {
        const at = row * width + i * SLOT + n;
        const a = numbers[at] as number;
        const now = a + ((numbers[at + width] as number) - a) * after;
        shown[n] = old > 0 ? now + ((past[i * SLOT + n] as number) - now) * old : now;
      }
      const part = parts[i] as Part;
      const pose = shown as unknown as Shown;
      if (data.rig.slots[i]?.blinks) this.blink(part, pose, i);
      part.pose(pose[0], pose[1], pose[2], pose[3], pose[4], pose[5]);
    }
  }

  /** Shows the frame of shut eyes, if the slot has one, while the eyes are nearly closed. */
  private blink(eyes: Part, pose: Shown, slot: number): void {
    const every = 2.4 + this.own * 2.2;
    const since = (this.age + this.own * 9) % every;
    if (since < BLINK) pose[3] *= 0.12 + Math.abs(since / BLINK - 0.5) * 1.7;
    const lids = this._data?._shut[slot];
    if (!lids) return;
    const shut = pose[3] < Math.abs(pose[2]) * SHUT;
    if (shut) pose[3] = Math.abs(pose[2]);
    if (shut === (eyes.frame === lids)) return;
    eyes.frame = shut ? lids : (this._data?._frames(this._skin)[slot] ?? null);
  }
}
