import type { AudioClip } from './AudioClip.ts';

/** Events that start audio: browsers allow no sound before a user gesture. */
const TOUCHES = ['pointerup', 'touchend', 'mousedown', 'keydown'] as const;
/** Milliseconds of synthesis per slice, so that frames stay smooth. */
const SLICE = 4;
/** For browsers that cannot tell idle moments (Safari): the milliseconds to use at a time, and those in between. */
const SHORT_SLICE = 2;
const PAUSE = 20;

/** Calls `work` at the next idle moment, with the milliseconds until the next frame. */
function whenIdle(work: (milliseconds: number) => void): void {
  if (typeof requestIdleCallback === 'undefined') setTimeout(work, PAUSE, SHORT_SLICE);
  else requestIdleCallback((deadline) => work(deadline.timeRemaining()));
}

/** The audio device. It does not exist in Node.js or before the first user gesture; all sounds are silent then. */
class Speaker {
  private context: AudioContext | null = null;
  private output: AudioNode | null = null;
  private readonly buffers = new WeakMap<AudioClip, AudioBuffer>();
  private readonly making = new Map<AudioClip, (() => void)[]>();
  /** Clips to synthesise before they are asked for. */
  private ahead: AudioClip[] = [];
  private isPreparing = false;
  /** What each source does as soon as the device runs. */
  private readonly pending = new Map<object, () => void>();
  private listens = false;

  /** The audio context and its output node, or null while audio is locked. */
  get device(): { context: AudioContext; output: AudioNode } | null {
    return this.context && this.output ? { context: this.context, output: this.output } : null;
  }

  /** Whether sounds are heard. Phones stop the device, for example during a call. */
  get isRunning(): boolean {
    return this.context?.state === 'running';
  }

  /**
   * Opens the device at the first user gesture, and resumes it at a later one when the system has stopped it. The page
   * calls this before any sound is played.
   */
  listen(): void {
    if (this.listens || typeof AudioContext === 'undefined') return;
    this.listens = true;
    for (const touch of TOUCHES) window.addEventListener(touch, this.wake, { capture: true, passive: true });
    document.addEventListener('visibilitychange', () => {
      if (document.hidden) this.context?.suspend();
      else this.resume();
    });
  }

  /** Calls `work` once the device runs; never, where there is no device. Replaces the source's previous `work`. */
  whenRunning(source: object, work: () => void): void {
    if (this.listens) this.pending.set(source, work);
  }

  /** Returns the clip's audio buffer, or null while it is being synthesised; `ready` is then called on completion. */
  buffer(clip: AudioClip, ready: () => void): AudioBuffer | null {
    const buffer = this.buffers.get(clip);
    if (buffer) return buffer;
    const waiting = this.making.get(clip);
    if (waiting) waiting.push(ready);
    else {
      this.making.set(clip, [ready]);
      this.make(clip);
    }
    return null;
  }

  /**
   * Synthesises these clips in idle moments, in this order, while the device runs. Clips that are asked for come first.
   * Replaces the clips of the previous call.
   */
  prepare(clips: readonly AudioClip[]): void {
    this.ahead = clips.filter((clip) => !this.buffers.has(clip));
    this.prepareNext();
  }

  private prepareNext(): void {
    if (this.isPreparing || !this.isRunning || this.ahead.length === 0) return;
    this.isPreparing = true;
    whenIdle((milliseconds) => {
      this.isPreparing = false;
      const [clip] = this.ahead;
      const isFree = this.isRunning && this.making.size === 0;
      if (clip && isFree && (this.buffers.has(clip) || this.advance(clip, milliseconds))) this.ahead.shift();
      this.prepareNext();
    });
  }

  private make(clip: AudioClip): void {
    if (this.context && !this.advance(clip, SLICE)) setTimeout(() => this.make(clip), 0);
  }

  /** Synthesises for at most this many milliseconds; returns true when the clip's buffer is complete. */
  private advance(clip: AudioClip, milliseconds: number): boolean {
    const { context } = this;
    if (!context || !clip.prepare(milliseconds)) return false;
    const { channels } = clip;
    const buffer = context.createBuffer(channels.length, channels[0]?.length ?? 1, clip.rate);
    for (const [i, samples] of channels.entries()) buffer.copyToChannel(samples, i);
    clip.forget();
    this.buffers.set(clip, buffer);
    const waiting = this.making.get(clip) ?? [];
    this.making.delete(clip);
    for (const ready of waiting) ready();
    return true;
  }

  private readonly wake = (): void => {
    this.context ??= this.build();
    if (!this.isRunning && !document.hidden) this.resume();
  };

  private resume(): void {
    this.context?.resume().catch(() => {}); // refused, for example during a call: the next touch tries again
  }

  private build(): AudioContext {
    const context = new AudioContext({ latencyHint: 'interactive' });
    // The limiter keeps many simultaneous sounds from clipping.
    const limiter = new DynamicsCompressorNode(context, {
      threshold: -16,
      knee: 12,
      ratio: 8,
      attack: 0.003,
      release: 0.14,
    });
    limiter.connect(context.destination);
    this.output = limiter;
    context.addEventListener('statechange', () => {
      if (!this.isRunning) return;
      const works = [...this.pending.values()];
      this.pending.clear();
      for (const work of works) work();
      this.prepareNext();
    });
    return context;
  }
}

export const speaker = new Speaker();
