import { Component } from '../core/Component.ts';
import { Sprite } from '../draw/Sprite.ts';
import type { SpriteFrame } from '../draw/SpriteFrame.ts';
import { ROUNDING } from './Motion.ts';

/** Plays a sequence of frames on the sprite of its node. */
export class FrameAnimation extends Component {
  frames: SpriteFrame[] = [];
  /** Frames per second. */
  rate = 12;
  loop = false;
  speed = 1;
  playOnLoad = true;

  private time = -1;
  private done: (() => void) | null = null;

  get playing(): boolean {
    return this.time >= 0;
  }

  /** Plays from the first frame and holds the last. `done` is called at the end, unless it loops or is stopped. */
  play(done?: () => void): void {
    this.time = 0;
    this.done = done ?? null;
    this.show(0);
  }

  stop(): void {
    this.time = -1;
    this.done = null;
  }

  override onLoad(): void {
    if (this.playOnLoad && !this.playing) this.play(this.done ?? undefined);
  }

  override update(dt: number): void {
    if (!this.playing) return;
    this.time += dt * this.speed;
    const index = Math.floor((this.time + ROUNDING) * this.rate);
    const count = this.frames.length;
    if (index < count || (this.loop && count > 0)) {
      this.show(index % count);
      return;
    }
    const { done } = this;
    this.stop();
    done?.();
  }

  private show(index: number): void {
    const sprite = this.node.get(Sprite);
    const frame = this.frames[index];
    if (sprite && frame) sprite.frame = frame;
  }
}
