import type { Motion, Track } from '#engine/fx/Motion';
import { eyes, mouth, piece } from './art.ts';
import type { Figure, Joint, Layer } from './Figure.ts';

/**
 * The stone giant of the ranked match. It has six parts beside its trunk: 0 to 2 on the left from the top down, 3 to 5
 * on the right. Each is drawn twice, plain in even slots and as the weak spot in odd slots; the game shows one of the
 * two.
 */
const PLAIN = { all: '#b8483f' };
const WEAK = { all: '#ffc02e' };

interface Stone {
  x: number;
  y: number;
  size: number;
  turn: number;
}

/** The stones of the left arm; the right one is its mirror image. */
const ARM: readonly Stone[][] = [
  [
    { x: 8, y: 8.5, size: 11, turn: -20 },
    { x: 4.8, y: 10.5, size: 8, turn: 60 },
  ],
  [{ x: 4.6, y: 16.5, size: 9, turn: 15 }],
  [
    { x: 5, y: 24.5, size: 10, turn: -10 },
    { x: 2.6, y: 27.2, size: 5.5, turn: 80 },
    { x: 6, y: 28.2, size: 5.5, turn: 30 },
    { x: 9, y: 26.8, size: 5, turn: -40 },
  ],
];
const JOINTS: readonly [x: number, y: number][] = [
  [10, 10],
  [5.5, 12],
  [4.8, 20],
];

const layers: Record<string, Layer> = {};
const bones: Record<string, Joint> = { body: { at: [16, 30] } };

for (const side of [0, 1]) {
  const across = (x: number): number => (side ? 32 - x : x);
  ARM.forEach((stones, i) => {
    const part = `part${i + 3 * side}`;
    const [x, y] = JOINTS[i] as [number, number];
    bones[part] = {
      parent: i === 0 ? 'body' : `part${i - 1 + 3 * side}`,
      at: [across(x), y],
      loose: 0.12,
      hang: [0, -1],
    };
    stones.forEach((stone, n) => {
      const where = { ...stone, x: across(stone.x), turn: side ? -stone.turn : stone.turn, flip: side === 1 };
      layers[`${part}_${2 * n + 1}`] = { bone: part, art: piece('rock', where, WEAK) };
      layers[`${part}_${2 * n}`] = { bone: part, art: piece('rock', where, PLAIN) };
    });
  });
}
layers.body = {
  art:
    piece('rock', { x: 16, y: 20, size: 22 }, PLAIN) +
    piece('rock', { x: 16, y: 10, size: 15, flip: true }, PLAIN) +
    mouth(16, 14.5, 6.5, 0.45, 3),
};
layers.eyes = eyes({ x: 16, y: 10, gap: 6.4, size: 2.6, anger: 1, color: '#5a1414' });
bones.eyes = { parent: 'body', at: [16, 10] };

/** The times in seconds at which the two fists hit the ground. */
const BLOWS = [0.4, 1.1] as const;
const LENGTH = 1.5;

function arm(blow: number, side: 1 | -1, reach: number): Track {
  const [lift, hit, rest] = [blow - 0.14, blow, blow + 0.3].map((time) => time / LENGTH) as [number, number, number];
  const start = Math.max(0.001, lift - 0.2);
  return { turn: [0, 0, start, 0, lift, -side * reach, hit, side * reach * 0.5, rest, 0, 1, 0] };
}

const pound: Motion = {
  seconds: LENGTH,
  bones: {
    body: {
      turn: [0, 0, 0.17, -6, 0.27, 8, 0.42, 0, 0.63, 6, 0.73, -8, 0.9, 0, 1, 0],
      stretch: [0, 0, 0.17, 0.06, 0.27, -0.12, 0.42, 0, 0.63, 0.06, 0.73, -0.12, 0.9, 0, 1, 0],
    },
    part0: arm(BLOWS[0], 1, 80),
    part1: arm(BLOWS[0], 1, 30),
    part3: arm(BLOWS[1], -1, 80),
    part4: arm(BLOWS[1], -1, 30),
  },
};

/** The giant assembles itself out of the ground. */
const appear: Motion = {
  seconds: 0.9,
  bones: {
    body: {
      tall: [0, 0.05, 0.45, 1.15, 0.62, 0.88, 0.8, 1.03, 1, 1],
      turn: [0, 0, 0.15, 4, 0.3, -4, 0.45, 0, 1, 0],
      fade: [0, 0, 0.06, 1, 1, 1],
    },
    eyes: { tall: [0, 0.1, 0.65, 0.1, 0.8, 1.3, 1, 1] },
  },
};

export const golem: Figure = {
  scale: 8.6,
  pixels: 1.5,
  pace: 1.3,
  bones,
  layers,
  actions: { idle: 'breathe', attack: pound, beattack: 'hurt', effect1_1: appear, effect1_2: appear, dead: 'burst' },
};
