import { Asset } from '../assets/Asset.ts';
import { assetKinds } from '../assets/kinds.ts';
import { clock } from '../core/Clock.ts';
import { type Mix, mix, type Samples } from './mix.ts';
import { type Score, voicesOf } from './Score.ts';
import type { Sound } from './Sound.ts';

/** Sample rate of sounds in hertz. Music has no high tones and uses half of it, to save time and memory. */
const SOUND_RATE = 44100;
const MUSIC_RATE = 22050;
/** Seconds added after the last voice, for reverb and release. */
const TAIL = 0.25;

/** A sound or a piece of music. Its samples are synthesised on first use, or ahead of it by `prepare`. */
export class AudioClip extends Asset {
  /** Seconds. */
  readonly duration: number;
  private samples: Samples | null = null;
  private work: Generator<void, Samples> | null = null;

  constructor(
    name: string,
    private readonly recipe: Mix,
    /** Random pitch variation of each playback, in semitones up or down. */
    readonly vary = 0,
  ) {
    super(name);
    this.duration = recipe.seconds;
  }

  /** Sample rate in hertz. */
  get rate(): number {
    return this.recipe.rate;
  }

  static ofSound(name: string, { voices, loop, vary, room, level }: Sound): AudioClip {
    const end = Math.max(...voices.map(({ at = 0, length }) => at + length));
    const seconds = loop ?? end + (room ? TAIL : 0);
    return new AudioClip(name, { voices, seconds, rate: SOUND_RATE, loops: loop !== undefined, room, level }, vary);
  }

  static ofScore(name: string, score: Score): AudioClip {
    const seconds = (score.beats * 60) / score.tempo;
    const { room, level } = score;
    return new AudioClip(name, {
      voices: voicesOf(score),
      seconds,
      rate: MUSIC_RATE,
      loops: true,
      stereo: true,
      room,
      level,
    });
  }

  get isMusic(): boolean {
    return this.recipe.stereo === true;
  }

  get isReady(): boolean {
    return this.samples !== null;
  }

  /** Synthesises for at most this many milliseconds; returns true when the samples are complete. */
  prepare(milliseconds: number): boolean {
    if (this.samples) return true;
    const end = clock.uptime() + milliseconds;
    this.work ??= mix(this.recipe);
    do {
      const { done, value } = this.work.next();
      if (!done) continue;
      this.samples = value;
      this.work = null;
      return true;
    } while (clock.uptime() < end);
    return false;
  }

  /** The samples, mono or stereo. Finishes the synthesis synchronously if necessary. */
  get channels(): Samples {
    this.prepare(Number.POSITIVE_INFINITY);
    return this.samples ?? [];
  }

  /** Drops the samples, once the audio device has its own copy. */
  forget(): void {
    this.samples = null;
  }
}

assetKinds.register('sound', (name, sound: Sound) => AudioClip.ofSound(name, sound));
assetKinds.register('music', (name, score: Score) => AudioClip.ofScore(name, score));
