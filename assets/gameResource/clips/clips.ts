import type { ClipRecipe } from '#engine/fx/Clip';

/** Node animations for `ClipAnimation`: `clips: ['clip:clips/pop']`. */
export default {
  // ---- appearing and disappearing -----------------------------------------------------------------------------------
  pop: { seconds: 0.28, nodes: { '': { scale: [0, 0, 0.55, 1.16, 0.8, 0.96, 1, 1], opacity: [0, 0, 0.3, 1, 1, 1] } } },
  shrink: { seconds: 0.18, nodes: { '': { scale: [0, 1, 0.3, 1.06, 1, 0], opacity: [0, 1, 0.6, 1, 1, 0] } } },
  drop: {
    seconds: 0.5,
    events: { land: 0.22 },
    nodes: {
      '': {
        y: [0, 260, 0.44, 0, 0.6, 14, 0.74, 0, 1, 0],
        scaleX: [0, 0.92, 0.4, 0.92, 0.48, 1.16, 0.66, 0.97, 0.8, 1, 1, 1],
        scaleY: [0, 1.1, 0.4, 1.1, 0.48, 0.8, 0.66, 1.05, 0.8, 1, 1, 1],
        opacity: [0, 0, 0.1, 1, 1, 1],
      },
    },
  },
  fadeIn: { seconds: 0.25, nodes: { '': { opacity: [0, 0, 1, 1] } } },
  fadeOut: { seconds: 0.25, nodes: { '': { opacity: [0, 1, 1, 0] } } },

  // ---- one-shot -----------------------------------------------------------------------------------------------------
  bounce: { seconds: 0.45, nodes: { '': { y: [0, 0, 0.35, 26, 0.62, 0, 0.8, 7, 1, 0] } } },
  shake: { seconds: 0.4, nodes: { '': { x: [0, 0, 0.12, -10, 0.3, 9, 0.48, -7, 0.66, 5, 0.84, -2, 1, 0] } } },
  swell: { seconds: 0.3, nodes: { '': { scale: [0, 1, 0.35, 1.22, 0.75, 0.97, 1, 1] } } },

  // ---- looping ------------------------------------------------------------------------------------------------------
  pulse: { seconds: 1.1, loops: true, nodes: { '': { scale: [0, 1, 0.5, 1.07, 1, 1] } } },
  hover: { seconds: 2, loops: true, nodes: { '': { y: [0, -5, 0.5, 5, 1, -5] } } },
  drift: { seconds: 9, loops: true, nodes: { '': { x: [0, -22, 0.5, 22, 1, -22] } } },
  swing: { seconds: 1.8, loops: true, nodes: { '': { angle: [0, -6, 0.5, 6, 1, -6] } } },
  spin: { seconds: 4, loops: true, nodes: { '': { angle: [0, 0, 1, -360] } } },
  whirl: { seconds: 0.5, loops: true, nodes: { '': { angle: [0, 0, 1, -360] } } },
  /** The tutorial finger demonstrates the aiming drag. */
  aim: {
    seconds: 2,
    loops: true,
    nodes: { '': { x: [0, 0, 0.2, 0, 0.5, -110, 0.8, 110, 1, 0], y: [0, 0, 0.5, 70, 1, 0] } },
  },
  glimmer: { seconds: 1.4, loops: true, nodes: { '': { opacity: [0, 0.45, 0.5, 1, 1, 0.45] } } },
  beckon: {
    seconds: 1.6,
    loops: true,
    nodes: {
      '': { angle: [0, 0, 0.08, 9, 0.16, -9, 0.24, 7, 0.32, -6, 0.4, 0, 1, 0], scale: [0, 1, 0.2, 1.1, 0.42, 1, 1, 1] },
    },
  },

  // ---- damage numbers -----------------------------------------------------------------------------------------------
  damage: {
    seconds: 0.7,
    nodes: {
      '': {
        scale: [0, 0, 0.12, 1.3, 0.24, 1, 0.7, 0.9, 1, 0.6],
        y: [0, 0, 0.22, 50, 1, 108],
        opacity: [0, 1, 0.55, 1, 1, 0],
      },
    },
  },
  critical: {
    seconds: 0.95,
    nodes: {
      '': {
        scale: [0, 0, 0.1, 1.9, 0.2, 1.2, 0.3, 1.35, 0.4, 1.25, 0.8, 1.25, 1, 0.9],
        angle: [0, -10, 0.12, 7, 0.24, -3, 0.34, 0, 1, 0],
        y: [0, 0, 0.25, 34, 0.75, 50, 1, 72],
        opacity: [0, 1, 0.8, 1, 1, 0],
      },
    },
  },
  miss: {
    seconds: 0.7,
    nodes: {
      '': {
        scale: [0, 0, 0.15, 1.1, 0.3, 1, 1, 0.9],
        x: [0, 0, 1, 26],
        y: [0, 0, 0.4, 22, 1, 34],
        opacity: [0, 1, 0.6, 1, 1, 0],
      },
    },
  },

  /** A reward appears and floats up. */
  reward: {
    seconds: 1.3,
    nodes: {
      '': {
        scale: [0, 0, 0.12, 1.2, 0.2, 0.95, 0.28, 1, 0.85, 1, 1, 0.8],
        y: [0, 0, 0.25, 40, 0.8, 58, 1, 84],
        opacity: [0, 1, 0.82, 1, 1, 0],
      },
    },
  },

  // ---- chests and boxes on the field ----------------------------------------------------------------------------------
  show: {
    seconds: 0.4,
    nodes: { '': { scaleX: [0, 0, 0.4, 1.18, 0.7, 0.95, 1, 1], scaleY: [0, 0, 0.4, 1.25, 0.7, 0.92, 1, 1] } },
  },
  wait: {
    seconds: 2.6,
    loops: true,
    nodes: {
      '': {
        angle: [0, 0, 0.7, 0, 0.75, 6, 0.8, -6, 0.85, 5, 0.9, -3, 0.95, 0, 1, 0],
        scaleY: [0, 1, 0.35, 1.04, 0.7, 1, 1, 1],
      },
    },
  },
  die: {
    seconds: 0.35,
    nodes: {
      '': {
        scaleX: [0, 1, 0.25, 1.3, 0.5, 0.9, 1, 1.5],
        scaleY: [0, 1, 0.25, 0.7, 0.5, 1.35, 1, 1.5],
        opacity: [0, 1, 0.55, 1, 1, 0],
      },
    },
  },
} satisfies Record<string, ClipRecipe>;
