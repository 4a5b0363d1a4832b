import type { Voice } from './Sound.ts';

/** The source format of a piece of music. */
export interface Score {
  /** Beats per minute. */
  tempo: number;
  /** Length of the piece, which loops. */
  beats: number;
  instruments: Record<string, Instrument>;
  parts: readonly Part[];
  room?: number;
  level?: number;
}

/** A voice without pitch and start time. It sounds for its own `length`, however short the note. */
export interface Instrument extends Omit<Voice, 'pitch' | 'at'> {
  /** For drums: the pitch of every hit. */
  pitch?: Voice['pitch'];
  /** Notes last for their written length and then fade out. */
  sustains?: boolean;
}

export interface Part {
  play: string;
  /** Start of the part, in beats. */
  from?: number;
  /**
   * Notes and their lengths in beats: "C4:1 E4+G4:.5 -:2". A length applies until another is given, "-" is a rest, "x"
   * a drum hit, and "!" after a note accents it. "|" may separate bars.
   */
  notes: string;
  volume?: number;
}

const STEPS = { C: 0, D: 2, E: 4, F: 5, G: 7, A: 9, B: 11 } as const;

/** Frequency in hertz of a note such as "F#4"; A4 is 440. */
export function pitchOf(note: string): number {
  const [, letter, sign, octave] = /^([A-G])([#b]?)(\d)$/.exec(note) ?? [];
  if (!letter) throw new Error(`"${note}" is not a note: write C4, F#3 or Bb5`);
  const step = STEPS[letter as keyof typeof STEPS] + (sign === '#' ? 1 : sign === 'b' ? -1 : 0);
  return 440 * 2 ** ((step - 9) / 12 + Number(octave) - 4);
}

/** Converts every note of a score to a voice. */
export function voicesOf({ tempo, instruments, parts }: Score): Voice[] {
  const beat = 60 / tempo;
  const voices: Voice[] = [];
  for (const { play, from = 0, notes, volume = 1 } of parts) {
    const instrument = instruments[play];
    if (!instrument) throw new Error(`no instrument is called "${play}"`);
    const { sustains, ...tone } = instrument;
    let at = from;
    let beats = 1;
    for (const word of notes.split(/[\s|]+/).filter(Boolean)) {
      const [names = '', time] = word.split(':');
      if (time) beats = Number(time);
      if (!(beats > 0)) throw new Error(`"${word}" in the part of ${play} has no length`);
      const strong = names.endsWith('!');
      for (const name of names.replace('!', '').split('+')) {
        if (name === '-') continue;
        const length = sustains ? beats * beat + tone.length : tone.length;
        const hold = sustains ? Math.max(0, beats * beat - (tone.attack ?? 0)) : tone.hold;
        voices.push({
          ...tone,
          length: Math.round(length * 1000) / 1000,
          ...(hold !== undefined && { hold: Math.round(hold * 1000) / 1000 }),
          ...(name !== 'x' && { pitch: pitchOf(name) }),
          at: at * beat,
          volume: (tone.volume ?? 1) * volume * (strong ? 1.35 : 1),
        });
      }
      at += beats;
    }
  }
  return voices;
}
