import { beats, type Motion } from '../Motion.ts';

/**
 * Motions for every figure. Figures face left; "body" rotates around the ground below it, "head" around the neck,
 * "weapon" around the hand. Loose bones follow automatically.
 */
export const common = {
  // ---- idle ---------------------------------------------------------------------------------------------------------

  /** Breathes and shifts its weight from side to side. */
  breathe: {
    seconds: 2.8,
    loops: true,
    bones: {
      body: {
        stretch: [0, 0, 0.25, 0.035, 0.5, 0, 0.75, 0.035, 1, 0],
        turn: [0, -1.2, 0.5, 1.2, 1, -1.2],
      },
      head: { y: [0, 0, 0.3, 1.2, 0.55, 0, 0.8, 1.2, 1, 0], turn: [0, 2, 0.5, -2, 1, 2] },
      weapon: { turn: [0, 3, 0.28, -3, 0.53, 3, 0.78, -3, 1, 3] },
      tail: { turn: [0, -8, 0.125, 10, 0.25, -8, 0.375, 10, 0.5, -8, 0.625, 10, 0.75, -8, 0.875, 10, 1, -8] },
    },
  },

  /** Bounces like jelly. */
  jiggle: {
    seconds: 1.3,
    loops: true,
    bones: {
      body: {
        stretch: [0, -0.07, 0.25, 0.07, 0.5, -0.05, 0.75, 0.06, 1, -0.07],
        turn: [0, 0, 0.25, 2.5, 0.5, 0, 0.75, -2.5, 1, 0],
      },
      head: { y: [0, -1, 0.3, 2, 0.55, -1, 0.8, 2, 1, -1] },
    },
  },

  /** Hangs in the air, light as a ghost. */
  float: {
    seconds: 2.6,
    loops: true,
    bones: {
      body: {
        y: [0, 3, 0.5, 11, 1, 3],
        x: [0, 0, 0.25, 2, 0.75, -2, 1, 0],
        turn: [0, 0, 0.25, 3, 0.75, -3, 1, 0],
        stretch: [0, -0.03, 0.3, 0.04, 0.5, 0.01, 0.8, -0.04, 1, -0.03],
      },
      tail: { turn: [0, -6, 0.5, 6, 1, -6] },
      weapon: { turn: [0, -4, 0.5, 4, 1, -4] },
    },
  },

  /** Beats its wings and stays in one place. */
  flutter: {
    seconds: 1.2,
    loops: true,
    bones: {
      body: { y: [0, 6, 0.25, 12, 0.5, 6, 0.75, 12, 1, 6], turn: [0, -3, 0.5, 3, 1, -3] },
      wingLeft: { turn: beats(9, 18, -26), wide: beats(9, 0.75, 1) },
      wingRight: { turn: beats(9, -18, 26), wide: beats(9, 0.75, 1) },
      tail: { turn: [0, -5, 0.5, 5, 1, -5] },
    },
  },

  // ---- walking ------------------------------------------------------------------------------------------------------

  /** Hops from one foot to the other. */
  hop: {
    seconds: 0.56,
    loops: true,
    bones: {
      body: {
        y: [0, 0, 0.22, 11, 0.44, 0, 0.5, 0, 0.72, 11, 0.94, 0, 1, 0],
        turn: [0, -2, 0.22, 7, 0.5, 2, 0.72, -3, 1, -2],
        stretch: [0, -0.1, 0.2, 0.07, 0.42, 0.02, 0.5, -0.1, 0.7, 0.07, 0.92, 0.02, 1, -0.1],
      },
      head: { turn: [0, -4, 0.25, 2, 0.5, -4, 0.75, 2, 1, -4] },
      legLeft: { turn: [0, 26, 0.5, -26, 1, 26] },
      legRight: { turn: [0, -26, 0.5, 26, 1, -26] },
      weapon: { turn: [0, -8, 0.25, 8, 0.5, -8, 0.75, 8, 1, -8] },
      tail: { turn: [0, -14, 0.25, 14, 0.5, -14, 0.75, 14, 1, -14] },
    },
  },

  // ---- hurt and death -----------------------------------------------------------------------------------------------

  /** Knocked back, flattened, up again with a wobble. */
  hurt: {
    seconds: 0.42,
    bones: {
      body: {
        x: [0, 0, 0.14, 9, 0.5, -2, 0.75, 1, 1, 0],
        turn: [0, 0, 0.14, -13, 0.45, 6, 0.72, -2, 1, 0],
        stretch: [0, 0, 0.1, -0.2, 0.4, 0.11, 0.7, -0.04, 1, 0],
      },
      head: { turn: [0, 0, 0.18, -14, 0.5, 8, 1, 0] },
      eyes: { tall: [0, 1, 0.08, 0.2, 0.6, 0.2, 0.8, 1, 1, 1] },
    },
  },

  /** Staggers, keels over and stays there. */
  fall: {
    seconds: 1.1,
    bones: {
      body: {
        x: [0, 0, 0.12, 8, 0.3, 3, 0.62, -20, 1, -22],
        y: [0, 0, 0.14, 10, 0.3, 0, 0.62, 32, 0.74, 38, 0.86, 32, 1, 32],
        turn: [0, 0, 0.12, -16, 0.3, 12, 0.62, -84, 0.74, -72, 0.86, -84, 1, -82],
        stretch: [0, 0, 0.1, -0.16, 0.3, 0.08, 0.6, 0.05, 0.66, -0.14, 0.8, 0.03, 1, 0],
      },
      head: { turn: [0, 0, 0.2, -16, 0.4, 12, 0.66, -14, 1, -8] },
      eyes: { tall: [0, 1, 0.1, 0.15, 1, 0.12] },
      weapon: { turn: [0, 0, 0.2, 40, 0.6, -20, 0.75, 30, 1, 20] },
    },
  },

  /** Swells, shakes and bursts; for large monsters. */
  burst: {
    seconds: 1.2,
    bones: {
      body: {
        x: [0, 0, 0.1, 4, 0.2, -4, 0.3, 4, 0.4, -4, 0.5, 4, 0.6, -4, 0.7, 3, 0.8, 0, 1, 0],
        turn: [0, 0, 0.1, -5, 0.2, 5, 0.3, -6, 0.4, 6, 0.5, -7, 0.6, 7, 0.7, -4, 0.8, 0, 1, 0],
        stretch: [0, 0, 0.08, -0.16, 0.25, 0.06, 0.5, -0.08, 0.72, 0.14, 0.84, -0.3, 1, -0.42],
        size: [0, 1, 0.5, 1.04, 0.72, 1.14, 0.86, 1.02, 1, 0.96],
      },
      eyes: { tall: [0, 1, 0.06, 0.2, 0.2, 1.25, 0.6, 1.3, 0.72, 0.15, 1, 0.1] },
    },
  },
} satisfies Record<string, Motion>;
