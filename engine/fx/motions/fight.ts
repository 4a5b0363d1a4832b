import type { Motion } from '../Motion.ts';

/** Aiming, shooting and striking. "shoot" is the moment at which the shot leaves or the blow lands. */
export const fight = {
  /** Leans back and trembles while aiming. */
  aim: {
    seconds: 0.9,
    loops: true,
    bones: {
      body: {
        stretch: [0, -0.05, 0.5, -0.03, 1, -0.05],
        turn: [0, -5, 0.25, -4.2, 0.5, -5, 0.75, -4.2, 1, -5],
      },
      head: { turn: [0, 4, 0.5, 5.5, 1, 4] },
      weapon: { turn: [0, 15, 0.25, 18, 0.5, 15, 0.75, 18, 1, 15], y: [0, 7, 0.5, 8, 1, 7] },
    },
  },

  /** Repeated shots, each with a recoil. */
  volley: {
    seconds: 0.3,
    loops: true,
    bones: {
      body: {
        stretch: [0, -0.07, 0.3, 0.07, 1, -0.07],
        turn: [0, -4, 0.3, 5, 1, -4],
        y: [0, 0, 0.3, 3, 1, 0],
      },
      head: { turn: [0, 3, 0.35, -4, 1, 3] },
      weapon: { turn: [0, -24, 0.28, 30, 0.5, 24, 1, -24], y: [0, 0, 0.28, 6, 1, 0] },
    },
  },

  /** Draws back, throws with the whole body and comes to rest. */
  throw: {
    seconds: 0.5,
    events: { shoot: 0.14 },
    bones: {
      body: {
        turn: [0, 0, 0.16, -10, 0.32, 11, 0.6, -3, 1, 0],
        stretch: [0, 0, 0.16, -0.11, 0.32, 0.13, 0.55, -0.05, 0.8, 0.02, 1, 0],
        y: [0, 0, 0.16, 0, 0.34, 7, 0.55, 0, 1, 0],
      },
      head: { turn: [0, 0, 0.16, -6, 0.34, 9, 1, 0] },
      weapon: { turn: [0, 0, 0.16, -48, 0.3, 52, 0.5, 38, 1, 0], y: [0, 0, 0.3, 8, 1, 0] },
      tail: { turn: [0, 0, 0.3, 24, 0.6, -14, 1, 0] },
    },
  },

  /** Crouches, leaps up and releases: the half-second cast of a hero's skill. */
  skill: {
    seconds: 0.6,
    events: { shoot: 0.25 },
    bones: {
      body: {
        y: [0, 0, 0.18, 0, 0.42, 26, 0.56, 22, 0.74, 0, 1, 0],
        stretch: [0, 0, 0.17, -0.2, 0.36, 0.17, 0.56, 0.02, 0.76, -0.15, 0.9, 0.04, 1, 0],
        turn: [0, 0, 0.18, -8, 0.42, 10, 0.7, 2, 1, 0],
        size: [0, 1, 0.42, 1.1, 0.7, 1.04, 1, 1],
      },
      head: { turn: [0, 0, 0.18, -8, 0.42, 10, 1, 0] },
      weapon: { turn: [0, 0, 0.18, -66, 0.42, 62, 0.66, 44, 1, 0], size: [0, 1, 0.42, 1.25, 0.75, 1.1, 1, 1] },
      tail: { turn: [0, 0, 0.42, 30, 0.7, -16, 1, 0] },
    },
  },

  /** Rears up and slams down. The blow lands after a third of the duration. */
  slam: {
    seconds: 0.9,
    events: { shoot: 0.32 },
    bones: {
      body: {
        x: [0, 0, 0.2, 7, 0.35, -13, 0.6, -5, 1, 0],
        y: [0, 0, 0.22, 17, 0.35, 0, 1, 0],
        turn: [0, 0, 0.22, -17, 0.35, 21, 0.5, 14, 0.75, -3, 1, 0],
        stretch: [0, 0, 0.1, -0.12, 0.24, 0.15, 0.36, -0.2, 0.52, 0.08, 0.75, -0.03, 1, 0],
      },
      head: { turn: [0, 0, 0.2, -10, 0.36, 15, 0.6, 0, 1, 0] },
      eyes: { tall: [0, 1, 0.15, 0.7, 0.3, 0.6, 0.7, 1, 1, 1] },
      weapon: { turn: [0, 0, 0.22, -60, 0.35, 58, 0.6, 40, 1, 0] },
      clawLeft: { turn: [0, 0, 0.22, -34, 0.35, 30, 0.6, 10, 1, 0], y: [0, 0, 0.22, 10, 0.36, -6, 1, 0] },
      clawRight: { turn: [0, 0, 0.22, 34, 0.35, -30, 0.6, -10, 1, 0], y: [0, 0, 0.22, 10, 0.36, -6, 1, 0] },
      tail: { turn: [0, 0, 0.22, 26, 0.36, -30, 0.6, 8, 1, 0] },
      wingLeft: { turn: [0, 0, 0.22, 40, 0.36, -30, 0.6, 10, 1, 0] },
      wingRight: { turn: [0, 0, 0.22, -40, 0.36, 30, 0.6, -10, 1, 0] },
    },
  },

  /** Takes a deep breath, cheeks full, and spits. */
  spit: {
    seconds: 0.7,
    events: { shoot: 0.26 },
    bones: {
      body: {
        stretch: [0, 0, 0.28, 0.17, 0.4, -0.22, 0.56, 0.08, 0.78, -0.03, 1, 0],
        turn: [0, 0, 0.28, -11, 0.4, 15, 0.62, -3, 1, 0],
        x: [0, 0, 0.28, 5, 0.4, -6, 0.62, 1, 1, 0],
      },
      head: { turn: [0, 0, 0.28, -11, 0.4, 14, 0.7, 0, 1, 0], size: [0, 1, 0.28, 1.12, 0.42, 0.93, 0.6, 1.02, 1, 1] },
      eyes: { tall: [0, 1, 0.2, 0.3, 0.36, 0.25, 0.5, 1.25, 0.8, 1, 1, 1] },
      tail: { turn: [0, 0, 0.28, 18, 0.42, -22, 0.7, 6, 1, 0] },
      weapon: { turn: [0, 0, 0.28, -44, 0.4, 44, 0.65, 30, 1, 0] },
      wingLeft: { turn: [0, 0, 0.28, 30, 0.4, -36, 0.7, 8, 1, 0] },
      wingRight: { turn: [0, 0, 0.28, -30, 0.4, 36, 0.7, -8, 1, 0] },
    },
  },
} satisfies Record<string, Motion>;
