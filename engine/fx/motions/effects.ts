import { beats, type Motion, type Track } from '../Motion.ts';

/**
 * Motions for effects. "core" is the main picture, "ring" a round one behind it, "p0" to "p7" small pieces around it.
 * Distances are percentages of the effect's size, from its centre.
 */
const PIECES = 8;

const pieces = (track: (i: number, angle: number) => Track): Record<string, Track> =>
  Object.fromEntries(Array.from({ length: PIECES }, (_, i) => [`p${i}`, track(i, (i / PIECES) * Math.PI * 2 + 0.3)]));

/**
 * Shifts the phase of a looping curve, so that each piece starts at another time. The piece must be invisible at both
 * ends.
 */
function shifted(keys: readonly number[], by: number): number[] {
  const pairs: [number, number][] = [];
  for (let i = 0; i < keys.length; i += 2) pairs.push([((keys[i] as number) + by) % 1, keys[i + 1] as number]);
  pairs.sort((a, b) => a[0] - b[0]);
  const [first, last] = [pairs[0], pairs.at(-1)] as [[number, number], [number, number]];
  // Interpolates the value at the seam from the keys on both sides.
  const gap = 1 - last[0] + first[0];
  const seam = last[1] + (first[1] - last[1]) * (gap > 0 ? (1 - last[0]) / gap : 0);
  return [[0, seam], ...pairs, [1, seam]].flat();
}

/** The x of a rising piece: the pieces are spread side by side. */
const column = (i: number): number => (((i * 5) % PIECES) / (PIECES - 1) - 0.5) * 62;

const outward = (reach: number, late = 0): Record<string, Track> =>
  pieces((i, angle) => {
    const far = reach * (i % 2 ? 1 : 0.72);
    const [x, y] = [Math.cos(angle) * far, Math.sin(angle) * far];
    return {
      x: [0, 0, late, 0, late + (1 - late) * 0.5, x * 0.85, 1, x],
      y: [0, 0, late, 0, late + (1 - late) * 0.5, y * 0.85, 1, y - reach * 0.08],
      turn: [0, 0, 1, i % 2 ? 160 : -160],
      size: [0, 0.5, late, 0.5, late + 0.12, 1, 1, 0.25],
      fade: [0, 0, late, 0, Math.min(0.99, late + 0.03), 1, 0.75, 1, 1, 0],
    };
  });

const wave = (late = 0): Track => ({
  size: [0, 0.2, late, 0.2, 1, 1.5],
  fade: [0, 0, late, 0, Math.min(0.98, late + 0.04), 0.9, 1, 0],
});

/** A track that swells and shrinks again. */
const storm = (): Track => ({
  size: [0, 0.3, 0.12, 1.12, 0.24, 1, 0.86, 1.04, 1, 1.3],
  fade: [0, 0, 0.06, 1, 0.86, 1, 1, 0],
});

export const effects = {
  /** Bursts open and flings its pieces away. */
  explode: {
    seconds: 0.5,
    bones: {
      core: { size: [0, 0.3, 0.22, 1.2, 0.5, 1.1, 1, 1.3], fade: [0, 1, 0.45, 1, 0.85, 0, 1, 0] },
      ring: wave(),
      ...outward(52),
    },
  },
  /** Pops up with an overshoot, holds, and disappears. */
  present: {
    seconds: 1,
    bones: {
      core: {
        size: [0, 0, 0.14, 1.25, 0.24, 0.94, 0.33, 1.03, 0.42, 1, 0.85, 1, 1, 0.2],
        y: [0, -8, 0.3, 4, 0.85, 10, 1, 18],
        fade: [0, 1, 0.85, 1, 1, 0],
      },
      ring: wave(0.06),
      ...outward(48, 0.08),
    },
  },
  /** Pieces float up and fade, one after the other: healing, strength. */
  rise: {
    seconds: 0.9,
    bones: {
      core: { fade: [0, 0, 0.2, 1, 0.6, 0.9, 1, 0], size: [0, 0.6, 0.3, 1.05, 1, 1.1] },
      ring: wave(),
      ...pieces((i) => {
        const late = (i % 5) * 0.08;
        return {
          y: [0, -26, late, -26, 1, 48 - (i % 3) * 8],
          x: [0, column(i), late + 0.25, column(i) + (i % 2 ? 5 : -5), 1, column(i)],
          size: [0, 0, late, 0, late + 0.15, 1.1, 0.8, 0.9, 1, 0.4],
          fade: [0, 0, late, 0, late + 0.1, 1, 0.75, 1, 1, 0],
        };
      }),
    },
  },
  /** An endless `rise`: flames, bubbles, steam. */
  simmer: {
    seconds: 1.1,
    loops: true,
    bones: {
      core: { stretch: [0, 0, 0.25, 0.09, 0.5, -0.05, 0.75, 0.07, 1, 0], turn: [0, -2, 0.5, 2, 1, -2] },
      ring: { size: [0, 0.95, 0.5, 1.05, 1, 0.95], fade: [0, 0.75, 0.5, 1, 1, 0.75] },
      ...pieces((i) => {
        const by = ((i * 3) % PIECES) / PIECES;
        return {
          y: shifted([0.02, -20, 0.98, 44], by),
          x: shifted([0.02, column(i), 0.5, column(i) + (i % 2 ? 6 : -6), 0.98, column(i)], by),
          size: shifted([0.02, 0.4, 0.3, 1, 0.98, 0.3], by),
          fade: shifted([0.02, 0, 0.2, 1, 0.7, 0.9, 0.98, 0], by),
        };
      }),
    },
  },
  /** Floats and pulses: marks and shields. */
  hover: {
    seconds: 1.4,
    loops: true,
    bones: {
      core: { y: [0, -2, 0.5, 3, 1, -2], size: [0, 0.97, 0.5, 1.04, 1, 0.97], turn: [0, -2, 0.5, 2, 1, -2] },
      ring: { size: [0, 0.94, 0.5, 1.06, 1, 0.94], fade: [0, 0.7, 0.5, 1, 1, 0.7] },
      ...pieces((i) => ({ size: shifted([0.02, 0.2, 0.25, 1, 0.5, 0.2, 0.98, 0.2], i / PIECES) })),
    },
  },
  /** Pieces circle on a flat ellipse, in front and behind. */
  orbit: {
    seconds: 1.2,
    loops: true,
    bones: pieces((i) => {
      const way = Array.from({ length: 13 }, (_, n) => ({ at: n / 12, angle: (n / 12 + i / 3) * Math.PI * 2 }));
      return {
        x: way.flatMap(({ at, angle }) => [at, Math.cos(angle) * 34]),
        y: way.flatMap(({ at, angle }) => [at, Math.sin(angle) * 9]),
        size: way.flatMap(({ at, angle }) => [at, 1 - Math.sin(angle) * 0.2]),
      };
    }),
  },
  /** Falls from the sky and hits. */
  strike: {
    seconds: 0.65,
    events: { hit: 0.22 },
    bones: {
      core: {
        y: [0, 190, 0.33, 0, 0.42, 7, 0.5, 0, 1, 0],
        stretch: [0, 0.18, 0.3, 0.18, 0.37, -0.24, 0.5, 0.05, 0.6, 0, 1, 0],
        fade: [0, 0, 0.05, 1, 0.72, 1, 1, 0],
      },
      ring: wave(0.33),
      ...outward(56, 0.33),
    },
  },
  /** Two cuts, one across the other. */
  slash: {
    seconds: 0.42,
    events: { hit: 0.14 },
    bones: {
      core: {
        x: [0, 60, 0.3, -8, 0.5, -28, 1, -32],
        y: [0, 60, 0.3, -8, 0.5, -28, 1, -32],
        size: [0, 0.4, 0.25, 1.2, 0.5, 1, 1, 0.9],
        fade: [0, 0, 0.06, 1, 0.5, 1, 0.75, 0, 1, 0],
      },
      ring: { size: [0, 0.3, 0.3, 0.3, 0.5, 1.25, 1, 1.4], fade: [0, 0, 0.28, 0, 0.33, 1, 1, 0] },
      ...outward(50, 0.3),
    },
  },
  /** Turns at full speed. */
  whirl: {
    seconds: 0.45,
    loops: true,
    bones: {
      core: { turn: [0, 0, 1, -360] },
      ring: { size: [0, 0.9, 0.5, 1.08, 1, 0.9], fade: [0, 0.7, 0.5, 1, 1, 0.7] },
    },
  },
  /** Grows, flickers and dies down: waves, flames, breath. */
  surge: {
    seconds: 1,
    bones: {
      core: { ...storm(), stretch: beats(17, 0.1, -0.08), turn: beats(9, 3, -3) },
      ring: storm(),
      ...pieces((i) => {
        // Two rounds for each piece.
        const late = ((i * 3) % PIECES) / PIECES / 4;
        const [middle, end] = [late + 0.4, late + 0.75];
        const x = column(i);
        return {
          x: [0, x * 0.4, middle, x * 1.3, middle + 0.01, x * 0.5, end, x * 1.4, 1, x * 1.4],
          y: [0, -20, late, -20, middle, 46, middle + 0.01, -20, end, 48, 1, 48],
          fade: [
            0,
            0,
            late,
            0,
            late + 0.06,
            1,
            middle - 0.05,
            0.8,
            middle,
            0,
            middle + 0.06,
            1,
            end - 0.05,
            0.7,
            end,
            0,
            1,
            0,
          ],
        };
      }),
    },
  },
  /** Whirls along, flinging pieces off, and dies down. */
  gust: {
    seconds: 1,
    bones: {
      core: { ...storm(), turn: [0, 0, 0.5, -720, 1, -1440] },
      ring: storm(),
      ...pieces((i, angle) => {
        const late = i / PIECES / 1.6;
        const end = Math.min(0.98, late + 0.4);
        return {
          x: [0, 0, late, 0, end, Math.cos(angle) * 62, 1, Math.cos(angle) * 62],
          y: [0, 0, late, 0, end, Math.sin(angle) * 62, 1, Math.sin(angle) * 62],
          fade: [0, 0, late, 0, late + 0.05, 1, end - 0.08, 0.8, end, 0, 1, 0],
        };
      }),
    },
  },
  /** Folds up to a line and is gone. */
  vanish: {
    seconds: 0.35,
    bones: {
      core: { wide: [0, 1, 0.4, 1.25, 1, 0.02], tall: [0, 1, 0.4, 0.7, 1, 1.7], fade: [0, 0.9, 0.8, 0.9, 1, 0] },
      ring: { size: [0, 1.3, 1, 0.1], fade: [0, 0, 0.2, 1, 1, 0] },
      ...pieces((i, angle) => ({
        x: [0, Math.cos(angle) * 55, 1, 0],
        y: [0, Math.sin(angle) * 55, 1, 0],
        size: [0, 0.4, 0.5, 1, 1, 0.1],
        fade: [0, 0, 0.15 + (i % 3) * 0.08, 1, 1, 0],
      })),
    },
  },
  /** A finger that taps. */
  tap: {
    seconds: 0.9,
    loops: true,
    bones: {
      core: {
        x: [0, 10, 0.35, 0, 0.5, 0, 0.85, 10, 1, 10],
        y: [0, -10, 0.35, 0, 0.5, 0, 0.85, -10, 1, -10],
        size: [0, 1.05, 0.35, 0.92, 0.5, 0.92, 0.85, 1.05, 1, 1.05],
      },
      ring: { size: [0, 0.3, 0.35, 0.3, 0.8, 1.2, 1, 1.2], fade: [0, 0, 0.34, 0, 0.38, 1, 0.8, 0, 1, 0] },
    },
  },
} satisfies Record<string, Motion>;
