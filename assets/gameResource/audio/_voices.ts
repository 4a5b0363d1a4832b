import { pitchOf } from '#engine/audio/Score';
import type { Voice } from '#engine/audio/Sound';

/**
 * The families from which all sounds are put together, so that they fit each other: round tones of one scale (C D E G A),
 * wood, skin and air. `at`: when it begins, in seconds.
 */
type More = Partial<Voice>;

/** A round, bell-like tone: the voice of everything good. */
export const bell = (note: string, at = 0, length = 0.6, more: More = {}): Voice => ({
  wave: 'sine',
  pitch: pitchOf(note),
  at,
  length,
  bell: [2, 1.1],
  ...more,
});

/** Glass and ice. */
export const glass = (note: string, at = 0, length = 0.5, more: More = {}): Voice => ({
  wave: 'sine',
  pitch: pitchOf(note),
  at,
  length,
  bell: [2.76, 1],
  volume: 0.7,
  dark: 5200,
  ...more,
});

/** Bells one after the other. */
export const run = (notes: string, step: number, at = 0, length = 0.5, more: More = {}): Voice[] =>
  notes.split(' ').map((note, i) => bell(note, at + i * step, length, more));

/** Bells at once. */
export const chord = (notes: string, at = 0, length = 1, more: More = {}): Voice[] =>
  run(notes, 0.012, at, length, more);

/** A small wooden knock. */
export const knock = (pitch: number, at = 0, volume = 1): Voice => ({
  wave: 'sine',
  pitch: [pitch * 1.5, pitch],
  at,
  length: 0.07,
  volume,
  bell: [2.7, 1.2],
});

/** A bubble that goes up, or down when `to` is below 1. */
export const pop = (pitch: number, at = 0, to = 1.9, length = 0.09, volume = 1): Voice => ({
  wave: 'sine',
  pitch: [pitch, pitch * to],
  at,
  length,
  attack: 0.004,
  volume,
});

/** Something heavy comes down. */
export const thud = (pitch: number, at = 0, length = 0.28, volume = 1): Voice[] => [
  { wave: 'sine', pitch: [pitch * 2.4, pitch], at, length, volume, bell: [1.5, 0.6] },
  { wave: 'noise', at, length: length * 0.45, volume: volume * 0.55, dark: [1600, 240] },
];

/** Air that is cut; it is loudest after `attack`. */
export const whoosh = (at = 0, length = 0.3, from = 500, to = 2600, volume = 0.9): Voice => ({
  wave: 'noise',
  at,
  length,
  attack: length * 0.4,
  volume,
  dark: [from * 1.5, to * 1.3],
  thin: [from * 0.5, to * 0.5],
});

/** A blow against something soft. */
export const smack = (at = 0, volume = 1): Voice[] => [
  { wave: 'noise', at, length: 0.09, volume: volume * 0.8, dark: [3200, 500] },
  { wave: 'sine', pitch: [240, 90], at, length: 0.13, volume },
];

/** Metal on metal, kept soft. */
export const clink = (pitch: number, at = 0, length = 0.3, volume = 0.6): Voice => ({
  wave: 'sine',
  pitch,
  at,
  length,
  volume,
  bell: [1.42, 2.2],
  dark: [4200, 1500],
});

export const coin = (at = 0, volume = 0.7): Voice[] => [
  bell('E6', at, 0.12, { volume }),
  bell('A6', at + 0.055, 0.32, { volume }),
];

/** Crackling current. */
export const spark = (at = 0, length = 0.35, volume = 0.8): Voice[] => [
  { wave: 'noise', pitch: [5200, 1400], at, length, volume: volume * 0.8, tremolo: [43, 1], dark: [5200, 1400] },
  {
    wave: 'saw',
    pitch: [880, 110],
    at,
    length: length * 0.6,
    volume: volume * 0.45,
    tremolo: [57, 0.9],
    dark: [3600, 700],
  },
];

/** Flames that flare up. */
export const flame = (at = 0, length = 0.6, volume = 0.9): Voice[] => [
  { wave: 'noise', at, length, attack: 0.05, volume, dark: [900, 2200], tremolo: [17, 0.45] },
  { wave: 'noise', pitch: 190, at, length: length * 0.8, attack: 0.03, volume: volume * 0.7, dark: 420 },
];

/** A burst with its rumble. */
export const blast = (at = 0, length = 0.7, volume = 1): Voice[] => [
  { wave: 'noise', at, length, volume, dark: [3400, 130] },
  { wave: 'sine', pitch: [130, 38], at, length: length * 0.9, volume },
  { wave: 'noise', pitch: 260, at: at + 0.02, length: length * 0.7, volume: volume * 0.5, dark: 500 },
];

/** A throat: growls low, croaks and squeaks higher up. */
export const throat = (from: number, to: number, at = 0, length = 0.4, more: More = {}): Voice => ({
  wave: 'saw',
  pitch: [from, to],
  at,
  length,
  attack: 0.03,
  hold: length * 0.3,
  vibrato: [23, 0.8],
  tremolo: [31, 0.4],
  dark: [1400, 500],
  ...more,
});

/** A warm horn, for great moments. */
export const horn = (note: string, at = 0, length = 0.5, volume = 0.6): Voice => ({
  wave: 'saw',
  pitch: pitchOf(note),
  at,
  length,
  attack: 0.03,
  hold: length * 0.45,
  volume,
  dark: [700, 2100],
  vibrato: [5, 0.08],
});

export const drum = (at = 0, volume = 1): Voice => ({
  wave: 'sine',
  pitch: [170, 62],
  at,
  length: 0.24,
  volume,
  bell: [1.6, 0.8],
});
