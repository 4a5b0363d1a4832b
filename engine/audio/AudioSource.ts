import { clock } from '../core/Clock.ts';
import type { AudioClip } from './AudioClip.ts';
import { speaker } from './speaker.ts';

/** A sound that becomes ready more than this many milliseconds after the request is skipped. */
const MAX_DELAY = 250;
/** Maximum overlapping playbacks of one clip; each is quieter than the previous one. */
const MAX_OVERLAPS = 6;
/** Fade-out in seconds when a sound is stopped; an abrupt stop would click. */
const FADE_OUT = 0.02;

interface Playback {
  node: AudioBufferSourceNode;
  gain: GainNode;
}

/** Plays one clip, and overlapping copies of it. Silent where there is no audio device. */
export class AudioSource {
  clip: AudioClip | null = null;
  loop = false;
  private _volume = 1;
  private main: Playback | null = null;
  private readonly copies: Playback[] = [];
  /** Uptime in milliseconds that corresponds to the start of the clip; null when it is not playing. */
  private began: number | null = null;
  /** Seconds into the clip at which it was paused. */
  private pausedAt = 0;
  /** Counts calls of `stop`, so that a playback requested before a stop is cancelled. */
  private stops = 0;

  /** 0 to 1. */
  get volume(): number {
    return this._volume;
  }

  set volume(volume: number) {
    this._volume = volume;
    if (this.main) this.main.gain.gain.value = volume;
  }

  /** True from `play` until the clip ends, is paused or is stopped. */
  get playing(): boolean {
    if (this.began === null || !this.clip) return false;
    return this.loop || this.position < this.clip.duration;
  }

  /** Resumes after a pause, otherwise starts from the beginning. */
  play(): void {
    this.silence(this.main);
    this.main = null;
    const { pausedAt } = this;
    this.pausedAt = 0;
    this.began = clock.uptime() - pausedAt * 1000;
    this.sound(pausedAt);
  }

  /** Plays a copy of the clip on top of whatever is playing. */
  playOnce(): void {
    const { clip, stops } = this;
    if (!clip || !speaker.device) return;
    const asked = clock.uptime();
    const again = (): void => {
      if (stops === this.stops && clock.uptime() - asked < MAX_DELAY) this.playOnce();
    };
    const buffer = speaker.buffer(clip, again);
    if (!buffer || this.copies.length >= MAX_OVERLAPS) return;
    if (!speaker.isRunning) {
      speaker.whenRunning(this, again); // a stopped device would play all sounds of the meantime together later
      return;
    }
    const copy = this.start(buffer, this._volume / (1 + this.copies.length * 0.5), 0, false);
    if (!copy) return;
    if (clip.vary) copy.node.detune.value = (Math.random() * 2 - 1) * clip.vary * 100;
    this.copies.push(copy);
    copy.node.onended = () => this.copies.splice(this.copies.indexOf(copy), 1);
  }

  pause(): void {
    if (!this.playing) return;
    this.pausedAt = this.position;
    this.halt();
  }

  stop(): void {
    this.stops++;
    this.pausedAt = 0;
    this.halt();
    for (const copy of this.copies) this.silence(copy);
  }

  /** Seconds into the clip. */
  private get position(): number {
    const passed = (clock.uptime() - (this.began ?? clock.uptime())) / 1000;
    return this.loop && this.clip ? passed % this.clip.duration : passed;
  }

  private halt(): void {
    this.began = null;
    this.silence(this.main);
    this.main = null;
  }

  /** Starts the output at this many seconds into the clip, as soon as the device and the samples are ready. */
  private sound(pausedAt: number): void {
    const { clip, began } = this;
    if (!clip || !this.playing) return;
    const again = (): void => {
      if (this.began !== began) return;
      this.began = clock.uptime() - pausedAt * 1000;
      this.sound(pausedAt);
    };
    if (!speaker.device) {
      speaker.whenRunning(this, again);
      return;
    }
    const buffer = speaker.buffer(clip, again);
    if (buffer) this.main = this.start(buffer, this._volume, pausedAt, this.loop);
  }

  private start(buffer: AudioBuffer, volume: number, offset: number, loop: boolean): Playback | null {
    const { device } = speaker;
    if (!device) return null;
    const { context, output } = device;
    const gain = new GainNode(context, { gain: volume });
    const node = new AudioBufferSourceNode(context, { buffer, loop });
    node.connect(gain).connect(output);
    node.start(0, offset);
    return { node, gain };
  }

  private silence(playbacks: Playback | null): void {
    const { device } = speaker;
    if (!playbacks || !device) return;
    const now = device.context.currentTime;
    playbacks.gain.gain.setTargetAtTime(0, now, FADE_OUT / 4);
    playbacks.node.stop(now + FADE_OUT);
  }
}
