import { pitchOf } from '#engine/audio/Score';
import type { Voice } from '#engine/audio/Sound';

/**
 * Building blocks shared by all sounds, so that they match: soft tones of one pentatonic scale (C D E G A), wood, drums
 * and noise. `at` is the start time in seconds.
 */
type Overrides = Partial<Voice>;

/** A soft bell tone, used for positive feedback. */
export const bell = (note: string, at = 0, length = 0.6, more: Overrides = {}): Voice => ({
  wave: 'sine',
  pitch: pitchOf(note),
  at,
  length,
  bell: [2, 1.1],
  ...more,
});

/** A bright tone for glass and ice. */
export const glass = (note: string, at = 0, length = 0.5, more: Overrides = {}): Voice => ({
  wave: 'sine',
  pitch: pitchOf(note),
  at,
  length,
  bell: [2.76, 1],
  volume: 0.7,
  dark: 5200,
  ...more,
});

/** Bell tones in sequence, `step` seconds apart. */
export const run = (notes: string, step: number, at = 0, length = 0.5, more: Overrides = {}): Voice[] =>
  notes.split(' ').map((note, i) => bell(note, at + i * step, length, more));

/** Simultaneous bell tones. */
export const chord = (notes: string, at = 0, length = 1, more: Overrides = {}): Voice[] =>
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

/** A bubble pop. The pitch slides by the factor `to`. */
export const pop = (pitch: number, at = 0, to = 1.9, length = 0.09, volume = 1): Voice => ({
  wave: 'sine',
  pitch: [pitch, pitch * to],
  at,
  length,
  attack: 0.004,
  volume,
});

/** A heavy impact. */
export const thud = (pitch: number, at = 0, length = 0.28, volume = 1): Voice[] => [
  { wave: 'sine', pitch: [pitch * 2.4, pitch], at, length, volume, bell: [1.5, 0.6] },
  { wave: 'noise', at, length: length * 0.45, volume: volume * 0.55, dark: [1600, 240] },
];

/** A swish of air. */
export const whoosh = (at = 0, length = 0.3, from = 500, to = 2600, volume = 0.9): Voice => ({
  wave: 'noise',
  at,
  length,
  attack: length * 0.4,
  volume,
  dark: [from * 1.5, to * 1.3],
  thin: [from * 0.5, to * 0.5],
});

/** A hit on something soft. */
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

/** An electric crackle. */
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

/** A burst of flame. */
export const flame = (at = 0, length = 0.6, volume = 0.9): Voice[] => [
  { wave: 'noise', at, length, attack: 0.05, volume, dark: [900, 2200], tremolo: [17, 0.45] },
  { wave: 'noise', pitch: 190, at, length: length * 0.8, attack: 0.03, volume: volume * 0.7, dark: 420 },
];

/** An explosion with a rumble. */
export const blast = (at = 0, length = 0.7, volume = 1): Voice[] => [
  { wave: 'noise', at, length, volume, dark: [3400, 130] },
  { wave: 'sine', pitch: [130, 38], at, length: length * 0.9, volume },
  { wave: 'noise', pitch: 260, at: at + 0.02, length: length * 0.7, volume: volume * 0.5, dark: 500 },
];

/** A creature's voice: a growl at low pitch, a croak or squeak at higher pitch. */
export const throat = (from: number, to: number, at = 0, length = 0.4, more: Overrides = {}): Voice => ({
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

/** A warm horn, for fanfares. */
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
