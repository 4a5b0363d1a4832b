import { Component } from '../core/Component.ts';
import { clamp } from '../core/math.ts';
import type { Node } from '../core/Node.ts';
import type { Clip, ClipChannel } from './Clip.ts';
import { ROUNDING } from './Motion.ts';

/** Plays clips on its node and the descendants. */
export class ClipAnimation extends Component {
  /** In prefabs `['clip:clips/pop']`; the first one is the default. */
  clips: Clip[] = [];
  playOnLoad = false;
  speed = 1;
  onEvent: ((name: string) => void) | null = null;

  private clip: Clip | null = null;
  private time = 0;
  private nextEvent = 0;
  private done: (() => void) | null = null;
  private nodes: (Node | null)[] = [];
  /** The offset that each curve has applied so far; other code may move the node meanwhile. */
  private added: number[] = [];

  get playing(): boolean {
    return this.clip !== null;
  }

  /** Plays from the start; `done` is called at the end, unless the clip is stopped or loops. */
  play(which: Clip | string | undefined = this.clips[0], done?: () => void): void {
    this.removeOffsets();
    const clip = typeof which === 'string' ? this.clips.find(({ name }) => name === which) : which;
    this.clip = clip ?? null;
    this.time = 0;
    this.nextEvent = 0;
    this.done = done ?? null;
    if (!clip) {
      done?.();
      return;
    }
    this.nodes = clip.curves.map(({ path }) => (path ? this.node.at(path) : this.node));
    this.added = clip.curves.map(() => 0);
    this.pose(clip);
  }

  /** Stops without restoring the nodes. */
  stop(): void {
    this.clip = null;
    this.done = null;
  }

  override onLoad(): void {
    if (this.playOnLoad && !this.clip) this.play();
  }

  override update(dt: number): void {
    const { clip } = this;
    if (!clip) return;
    const { seconds, loops } = clip.recipe;
    this.time += dt * this.speed;
    this.emitEvents(clip);
    while (loops && this.clip === clip && this.time >= seconds - ROUNDING && seconds > 0) {
      this.time -= seconds;
      this.nextEvent = 0;
      this.emitEvents(clip);
    }
    if (this.clip !== clip) return;
    this.pose(clip);
    if (this.time < seconds - ROUNDING || loops) return;
    const { done } = this;
    this.stop();
    done?.();
  }

  private emitEvents(clip: Clip): void {
    while (this.clip === clip) {
      const event = clip.events[this.nextEvent];
      if (!event || event.time > this.time + ROUNDING) return;
      this.nextEvent++;
      this.onEvent?.(event.name);
    }
  }

  private pose({ curves, recipe }: Clip): void {
    // The time is slightly negative after a loop that ended within the rounding tolerance.
    const share = recipe.seconds > 0 ? clamp(this.time / recipe.seconds, 0, 1) : 1;
    for (let i = 0; i < curves.length; i++) {
      const node = this.nodes[i];
      const curve = curves[i];
      if (!node?.isValid || !curve) continue;
      const place = share * (curve.values.length - 1);
      const before = Math.min(curve.values.length - 2, Math.floor(place));
      const a = curve.values[before] as number;
      const value = a + ((curve.values[before + 1] as number) - a) * (place - before);
      this.set(node, curve.channel, value, i);
    }
  }

  private set(node: Node, channel: ClipChannel, value: number, curve: number): void {
    if (channel === 'opacity') node.opacity = value * 255;
    else if (channel === 'x' || channel === 'y' || channel === 'angle') {
      node[channel] += value - (this.added[curve] as number);
      this.added[curve] = value;
    } else node[channel] = value;
  }

  /** Removes the offsets of a clip that is interrupted by the next one. */
  private removeOffsets(): void {
    this.clip?.curves.forEach(({ channel }, i) => {
      const node = this.nodes[i];
      if (node?.isValid && (channel === 'x' || channel === 'y' || channel === 'angle')) this.set(node, channel, 0, i);
    });
  }
}
