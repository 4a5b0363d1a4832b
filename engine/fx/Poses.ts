import { clamp } from '../core/math.ts';
import { type Motion, sampleKeys, type Track } from './Motion.ts';
import type { Rig, RigBone } from './rig.ts';

const RADIANS = Math.PI / 180;
/** Poses per second, interpolated linearly. */
const RATE = 60;
/** Numbers of a slot's pose: x, y, scaleX, scaleY, angle, opacity. */
export const SLOT = 6;

const REST = { x: 0, y: 0, turn: 0, stretch: 0, size: 1, wide: 1, tall: 1, fade: 1 };

/** The transform of a bone at one time, in the figure's coordinates. */
interface Transform {
  x: number;
  y: number;
  scaleX: number;
  scaleY: number;
  angle: number;
  opacity: number;
}

/** A motion baked for one rig: a row of numbers for every sixtieth of a second. */
export class Poses {
  readonly rows: number;
  /** Numbers in a row: all slots, then x and y of every bone. */
  readonly width: number;
  readonly data: Float32Array;

  constructor(
    private readonly rig: Rig,
    motion: Motion,
    readonly seconds: number,
    verve: number,
  ) {
    this.rows = Math.max(2, Math.ceil(seconds * RATE) + 1);
    this.width = rig.slots.length * SLOT + rig.bones.length * 2;
    this.data = new Float32Array(this.rows * this.width);
    const { bones } = rig;
    const limbs = bones.map((bone) => new Limb(bone, rig.size, motion, this.rows, verve));
    const parents = bones.map((bone) => bones.findIndex((other) => other.name === bone.parent));
    const step = seconds / (this.rows - 1);
    // A loop is simulated several times, until the loose bones swing periodically.
    for (let round = motion.loops ? 3 : 1; round > 0; round--) {
      for (let row = 0; row < this.rows; row++) {
        for (let i = 0; i < limbs.length; i++) {
          const parent = parents[i] as number;
          (limbs[i] as Limb).move(row, step, parent < 0 ? null : (limbs[parent] as Limb), bones[parent]?.at ?? [0, 0]);
        }
        if (round === 1) this.write(row, limbs);
      }
    }
  }

  private write(row: number, limbs: Limb[]): void {
    const { slots, bones } = this.rig;
    let at = row * this.width;
    for (const slot of slots) {
      const i = bones.findIndex((bone) => bone.name === slot.bone);
      const place = limbs[i]?.place ?? STANDING;
      const [pivotX, pivotY] = bones[i]?.at ?? [0, 0];
      const [x, y] = slot.at;
      const dx = (x - pivotX) * place.scaleX;
      const dy = (y - pivotY) * place.scaleY;
      const cos = Math.cos(place.angle * RADIANS);
      const sin = Math.sin(place.angle * RADIANS);
      const scale = slot.scale ?? 1;
      this.data[at++] = place.x + dx * cos - dy * sin;
      this.data[at++] = place.y + dx * sin + dy * cos;
      this.data[at++] = place.scaleX * scale;
      this.data[at++] = place.scaleY * scale;
      this.data[at++] = place.angle + (slot.angle ?? 0);
      this.data[at++] = clamp(place.opacity, 0, 1);
    }
    for (const { place } of limbs) {
      this.data[at++] = place.x;
      this.data[at++] = place.y;
    }
  }
}

const STANDING: Transform = { x: 0, y: 0, scaleX: 1, scaleY: 1, angle: 0, opacity: 1 };

/** The state of a bone while a motion is baked. */
class Limb {
  readonly place: Transform = { ...STANDING };
  private readonly curves: { [K in keyof Required<Track>]: Float32Array | null };
  /** The lag of a loose bone in degrees, and its speed in degrees per second. */
  private swing = 0;
  private rate = 0;
  private readonly before = { x: 0, y: 0, vx: 0, vy: 0 };

  constructor(
    private readonly bone: RigBone,
    private readonly size: number,
    motion: Motion,
    rows: number,
    private readonly verve: number,
  ) {
    const track = motion.bones[bone.name] ?? {};
    const curve = (keys?: readonly number[]) => (keys ? sampleKeys(keys, rows, motion.loops) : null);
    this.curves = {
      x: curve(track.x),
      y: curve(track.y),
      turn: curve(track.turn),
      stretch: curve(track.stretch),
      size: curve(track.size),
      wide: curve(track.wide),
      tall: curve(track.tall),
      fade: curve(track.fade),
    };
  }

  move(row: number, step: number, parent: Limb | null, [parentX, parentY]: readonly [number, number]): void {
    const from = parent?.place ?? STANDING;
    const now = (name: keyof Track) => this.curves[name]?.[row] ?? REST[name];
    const distance = (this.size / 100) * this.verve;
    const dx = (this.bone.at[0] - parentX + now('x') * distance) * from.scaleX;
    const dy = (this.bone.at[1] - parentY + now('y') * distance) * from.scaleY;
    const cos = Math.cos(from.angle * RADIANS);
    const sin = Math.sin(from.angle * RADIANS);
    const { place } = this;
    place.x = from.x + dx * cos - dy * sin;
    place.y = from.y + dx * sin + dy * cos;
    if (row > 0) this.trail(step);
    else Object.assign(this.before, { x: place.x, y: place.y });
    const stretch = now('stretch') * this.verve;
    place.scaleX = from.scaleX * now('size') * now('wide') * (1 - 0.7 * stretch);
    place.scaleY = from.scaleY * now('size') * now('tall') * (1 + stretch);
    place.angle = from.angle + now('turn') * this.verve + this.swing;
    place.opacity = from.opacity * (this.bone.hidden && !this.curves.fade ? 0 : now('fade'));
  }

  /** Simulates a loose bone as a spring: it lags when its joint accelerates and then swings out. */
  private trail(step: number): void {
    const { loose = 0 } = this.bone;
    if (loose === 0 || step === 0) return;
    const { place, before } = this;
    const vx = (place.x - before.x) / step;
    const vy = (place.y - before.y) / step;
    const pushX = (vx - before.vx) / step / this.size;
    const pushY = (vy - before.vy) / step / this.size;
    Object.assign(before, { x: place.x, y: place.y, vx, vy });
    const [hangX, hangY] = this.bone.hang ?? [0, 1];
    const push = clamp(hangY * pushX - hangX * pushY, -60, 60) * 180 * loose;
    const stiffness = 260 / (0.5 + loose);
    for (let i = 0; i < 4; i++) {
      this.rate += (push - stiffness * this.swing - 14 * this.rate) * (step / 4);
      this.swing = clamp(this.swing + this.rate * (step / 4), -35, 35);
    }
  }
}
