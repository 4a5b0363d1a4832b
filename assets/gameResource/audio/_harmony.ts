/** Builds accompaniment from a chord sequence with one chord per bar. */

/** Notes of a chord from the bass up. */
const CHORDS: Record<string, readonly string[]> = {
  C: ['C3', 'G3', 'C4', 'E4', 'G4'],
  'G/B': ['B2', 'G3', 'B3', 'D4', 'G4'],
  G: ['G2', 'D3', 'G3', 'B3', 'D4'],
  Am: ['A2', 'E3', 'A3', 'C4', 'E4'],
  Em: ['E3', 'B3', 'E4', 'G4', 'B4'],
  F: ['F2', 'C3', 'F3', 'A3', 'C4'],
  Dm: ['D3', 'A3', 'D4', 'F4', 'A4'],
  E: ['E2', 'B2', 'E3', 'G#3', 'B3'],
};

const notesOf = (chord: string): readonly string[] => {
  const notes = CHORDS[chord];
  if (!notes) throw new Error(`unknown chord "${chord}"`);
  return notes;
};

/**
 * Plays a pattern over each chord. Digits index the chord's notes and "-" is a rest, so "03-2" is root, fourth note,
 * rest, third note. Each lasts `beats`; `lift` transposes by octaves.
 */
export const pattern = (chords: string, digits: string, beats: number, lift = 0): string =>
  chords
    .split(' ')
    .map((chord) =>
      [...digits]
        .map((digit) => `${digit === '-' ? '-' : higher(notesOf(chord)[Number(digit)] ?? '-', lift)}:${beats}`)
        .join(' '),
    )
    .join(' | ');

/** Holds each chord for its bar. */
export const held = (chords: string, beats = 4): string =>
  chords
    .split(' ')
    .map((chord) => `${notesOf(chord).slice(2).join('+')}:${beats}`)
    .join(' | ');

/** Transposes a note up by whole octaves. */
const higher = (note: string, octaves: number): string =>
  note.replace(/\d/, (octave) => String(Number(octave) + octaves));

export const times = (count: number, notes: string): string => Array(count).fill(notes).join(' | ');
