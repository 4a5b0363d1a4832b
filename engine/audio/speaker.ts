import type { AudioClip } from './AudioClip.ts';

/** What counts as the first touch: browsers let nothing sound before it. */
const TOUCHES = ['pointerup', 'touchend', 'mousedown', 'keydown'] as const;
/** Milliseconds at a time for making sounds, so that frames stay smooth. */
const SLICE = 4;

/** The audio device. There is none in Node.js and none before the first touch: everything stays silent then. */
class Speaker {
  private context: AudioContext | null = null;
  private output: AudioNode | null = null;
  private readonly buffers = new WeakMap<AudioClip, AudioBuffer>();
  private readonly making = new Map<AudioClip, (() => void)[]>();
  private readonly opened: (() => void)[] = [];
  private listens = false;

  /** The device once it may sound. */
  get device(): { context: AudioContext; output: AudioNode } | null {
    return this.context && this.output ? { context: this.context, output: this.output } : null;
  }

  /** Opens the device at the first touch, if there is one. The page asks for it before anything sounds. */
  listen(): void {
    if (this.listens || typeof AudioContext === 'undefined') return;
    this.listens = true;
    for (const touch of TOUCHES) window.addEventListener(touch, this.open, { capture: true, passive: true });
    document.addEventListener('visibilitychange', () => {
      if (document.hidden) this.context?.suspend();
      else this.context?.resume();
    });
  }

  /** Calls `work` once the device is open; never where there is none. */
  whenOpen(work: () => void): void {
    if (this.listens) this.opened.push(work);
  }

  /** The clip as the device plays it; null while it is being made, and `ready` is called when it is there. */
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

  private make(clip: AudioClip): void {
    const { context } = this;
    if (!context) return;
    if (!clip.prepare(SLICE)) {
      setTimeout(() => this.make(clip), 0);
      return;
    }
    const { channels } = clip;
    const buffer = context.createBuffer(channels.length, channels[0]?.length ?? 1, clip.rate);
    for (const [i, samples] of channels.entries()) buffer.copyToChannel(samples, i);
    clip.forget();
    this.buffers.set(clip, buffer);
    const waiting = this.making.get(clip) ?? [];
    this.making.delete(clip);
    for (const ready of waiting) ready();
  }

  private readonly open = (): void => {
    this.context ??= this.build();
    this.context.resume().then(() => {
      if (this.context?.state !== 'running') return;
      for (const touch of TOUCHES) window.removeEventListener(touch, this.open, { capture: true });
      for (const work of this.opened.splice(0)) work();
    });
  };

  private build(): AudioContext {
    const context = new AudioContext({ latencyHint: 'interactive' });
    // Many sounds at once press each other down in place of crackling.
    const limiter = new DynamicsCompressorNode(context, {
      threshold: -16,
      knee: 12,
      ratio: 8,
      attack: 0.003,
      release: 0.14,
    });
    limiter.connect(context.destination);
    this.output = limiter;
    return context;
  }
}

export const speaker = new Speaker();
