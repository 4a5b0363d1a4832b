import { Asset } from '../assets/Asset.ts';
import { assetKinds } from '../assets/kinds.ts';
import { clock } from '../core/Clock.ts';
import { type Mix, mix, type Samples } from './mix.ts';
import { type Score, voicesOf } from './Score.ts';
import type { Sound } from './Sound.ts';

/** Samples a second. Music holds no high tones: half of it spares time and memory. */
const SOUND_RATE = 44100;
const MUSIC_RATE = 22050;
/** Echoes and soft ends need a little time after the last voice. */
const TAIL = 0.25;

/** A sound or a piece of music. It is made of its recipe when it is first heard, or a little before. */
export class AudioClip extends Asset {
  /** Seconds. */
  readonly duration: number;
  private samples: Samples | null = null;
  private work: Generator<void, Samples> | null = null;

  constructor(
    name: string,
    private readonly recipe: Mix,
    /** Semitones by which each play differs, up or down. */
    readonly vary = 0,
  ) {
    super(name);
    this.duration = recipe.seconds;
  }

  /** Samples a second. */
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

  get isReady(): boolean {
    return this.samples !== null;
  }

  /** Works on the samples for so many milliseconds; true when they are there. */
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

  /** One channel, or left and right; made now when they are not there yet. */
  get channels(): Samples {
    this.prepare(Number.POSITIVE_INFINITY);
    return this.samples ?? [];
  }

  /** Forgets the samples, once the device has its own copy. */
  forget(): void {
    this.samples = null;
  }
}

assetKinds.register('sound', (name, sound: Sound) => AudioClip.ofSound(name, sound));
assetKinds.register('music', (name, score: Score) => AudioClip.ofScore(name, score));
