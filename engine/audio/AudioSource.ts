import type { AudioClip } from './AudioClip.ts';

/** Plays one clip, and overlapping copies of it. Silent without complaint where there is no audio device. */
export class AudioSource {
  clip: AudioClip | null = null;
  loop = false;
  /** 0 to 1. */
  volume = 1;
  playing = false;

  play(): void {
    this.playing = this.clip !== null;
  }

  /** Once more over what already sounds. */
  playOnce(_clip = this.clip, _volume = 1): void {}

  pause(): void {
    this.playing = false;
  }

  stop(): void {
    this.playing = false;
  }
}
