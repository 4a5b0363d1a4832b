import type { AudioClip } from './AudioClip.ts';

/** Events that unlock audio: browsers allow no sound before a user gesture. */
const TOUCHES = ['pointerup', 'touchend', 'mousedown', 'keydown'] as const;
/** Milliseconds of synthesis per slice, so that frames stay smooth. */
const SLICE = 4;

/** The audio device. It does not exist in Node.js or before the first user gesture; all sounds are silent then. */
class Speaker {
  private context: AudioContext | null = null;
  private output: AudioNode | null = null;
  private readonly buffers = new WeakMap<AudioClip, AudioBuffer>();
  private readonly making = new Map<AudioClip, (() => void)[]>();
  private readonly opened: (() => void)[] = [];
  private listens = false;

  /** The audio context and its output node, or null while audio is locked. */
  get device(): { context: AudioContext; output: AudioNode } | null {
    return this.context && this.output ? { context: this.context, output: this.output } : null;
  }

  /** Opens the device at the first user gesture. The page calls this before any sound is played. */
  listen(): void {
    if (this.listens || typeof AudioContext === 'undefined') return;
    this.listens = true;
    for (const touch of TOUCHES) window.addEventListener(touch, this.open, { capture: true, passive: true });
    document.addEventListener('visibilitychange', () => {
      if (document.hidden) this.context?.suspend();
      else this.context?.resume();
    });
  }

  /** Calls `work` once the device is open; never, where there is no device. */
  whenOpen(work: () => void): void {
    if (this.listens) this.opened.push(work);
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
    return context;
  }
}

export const speaker = new Speaker();
