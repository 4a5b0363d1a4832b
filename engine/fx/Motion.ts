/** Tolerance in seconds for rounding errors in a sum of frame times. */
export const ROUNDING = 1e-6;

/** Alternating times and values; times are fractions of the motion's duration: `[0, 0, 0.4, 12, 1, 0]`. */
export type Keys = readonly number[];

/** The animation curves of one bone. Omitted properties keep their rest values. */
export interface Track {
  /** Percent of the figure's size. */
  x?: Keys;
  y?: Keys;
  /** Degrees anticlockwise. */
  turn?: Keys;
  /** Vertical stretch as a fraction; the bone gets narrower to keep its volume. */
  stretch?: Keys;
  /** Scale factors. */
  size?: Keys;
  wide?: Keys;
  tall?: Keys;
  /** Opacity from 0 to 1, multiplied with the parent bone's. */
  fade?: Keys;
}

/** A skeleton animation. Tracks for bones that a rig lacks are ignored. */
export interface Motion {
  seconds: number;
  /** The motion loops seamlessly. */
  loops?: true;
  /** Event times in seconds from the start. */
  events?: Record<string, number>;
  bones: Record<string, Track>;
}

/** `count` evenly spaced keys that alternate between two values. */
export const beats = (count: number, first: number, second: number): number[] =>
  Array.from({ length: count }, (_, i) => [i / (count - 1), i % 2 ? second : first]).flat();

/**
 * Samples a curve at `count` evenly spaced times. The curve is flat at its extremes and smooth through the other keys.
 */
export function sampleKeys(keys: Keys, count: number, loops = false): Float32Array {
  const values = new Float32Array(count);
  const last = keys.length / 2 - 1;
  const time = (i: number) => keys[2 * i] as number;
  const value = (i: number) => keys[2 * i + 1] as number;
  const rise = (i: number) => (value(i + 1) - value(i)) / Math.max(1e-6, time(i + 1) - time(i));
  const slopes = Array.from({ length: last + 1 }, (_, i) => {
    if (last === 0) return 0;
    if ((i === 0 || i === last) && !loops) return 0;
    const before = i === 0 ? rise(last - 1) : rise(i - 1);
    const after = i === last ? rise(0) : rise(i);
    return before * after <= 0 ? 0 : (2 * before * after) / (before + after);
  });
  for (let n = 0, i = 0; n < count; n++) {
    const now = count > 1 ? n / (count - 1) : 0;
    while (i < last && now > time(i + 1)) i++;
    if (i >= last || now <= time(0)) {
      values[n] = value(now <= time(0) ? 0 : last);
      continue;
    }
    const span = time(i + 1) - time(i);
    const t = (now - time(i)) / span;
    const t2 = t * t;
    const t3 = t2 * t;
    values[n] =
      value(i) * (2 * t3 - 3 * t2 + 1) +
      (slopes[i] as number) * span * (t3 - 2 * t2 + t) +
      value(i + 1) * (3 * t2 - 2 * t3) +
      (slopes[i + 1] as number) * span * (t3 - t2);
  }
  return values;
}
