/** A value that stays, or glides from the first to the second while the voice sounds. */
export type Glide = number | readonly [from: number, to: number];

/** One tone or one rush of noise. Times in seconds, pitches in hertz. */
export interface Voice {
  wave: 'sine' | 'triangle' | 'square' | 'saw' | 'noise' | 'string';
  /** Noise without a pitch is white; with one it is as coarse as that. */
  pitch?: Glide;
  /** When it begins. */
  at?: number;
  /** Until it has died away. */
  length: number;
  /** Until it is at its loudest; 2 ms when left out. */
  attack?: number;
  /** How long it stays there before it fades. */
  hold?: number;
  /** 0 to 1; 1 when left out. */
  volume?: number;
  /** Bell-like overtones: the modulator's pitch as a factor, and its strength at the beginning. */
  bell?: readonly [ratio: number, strength: number];
  /** Pitch swings so often a second, by so many semitones. */
  vibrato?: readonly [rate: number, depth: number];
  /** Loudness swings so often a second, by this share. */
  tremolo?: readonly [rate: number, depth: number];
  /** Takes away what lies above, and what lies below. */
  dark?: Glide;
  thin?: Glide;
  /** -1 left to 1 right, in music. */
  pan?: number;
}

/** A sound effect as its source tells it. */
export interface Sound {
  voices: readonly Voice[];
  /** Share of an echo from a small room. */
  room?: number;
  /** Decibels on top of the common loudness. */
  level?: number;
  /** Semitones by which each play differs, up or down. */
  vary?: number;
  /** Sounds without a gap when looped: it lasts so many seconds, and what rings longer goes on in the next round. */
  loop?: number;
}
