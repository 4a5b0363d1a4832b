/** A constant, or a start and an end value between which the voice glides. */
export type Glide = number | readonly [from: number, to: number];

/** One tone or burst of noise. Times are in seconds, pitches in hertz. */
export interface Voice {
  wave: 'sine' | 'triangle' | 'square' | 'saw' | 'noise' | 'string';
  /** Noise without a pitch is white; with a pitch it changes its value at that rate. */
  pitch?: Glide;
  /** Start time. */
  at?: number;
  /** Duration, including the decay. */
  length: number;
  /** Time to full volume; default 2 ms. */
  attack?: number;
  /** Time at full volume before the decay. */
  hold?: number;
  /** 0 to 1; default 1. */
  volume?: number;
  /** Frequency modulation for bell-like overtones: the modulator's pitch ratio and its initial strength. */
  bell?: readonly [ratio: number, strength: number];
  /** Rate in hertz and depth in semitones. */
  vibrato?: readonly [rate: number, depth: number];
  /** Rate in hertz and depth as a fraction of the volume. */
  tremolo?: readonly [rate: number, depth: number];
  /** Cutoff frequencies of a low-pass and a high-pass filter. */
  dark?: Glide;
  thin?: Glide;
  /** -1 left to 1 right, in music. */
  pan?: number;
}

/** The source format of a sound effect. */
export interface Sound {
  voices: readonly Voice[];
  /** Amount of small-room reverb, 0 to 1. */
  room?: number;
  /** Gain in decibels relative to the normalised loudness. */
  level?: number;
  /** Random pitch variation of each playback, in semitones up or down. */
  vary?: number;
  /** Length in seconds of a seamless loop; voices that last longer wrap around to the start. */
  loop?: number;
}
