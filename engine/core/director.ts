import type { Component } from './Component.ts';
import { Emitter } from './Emitter.ts';
import type { Node } from './Node.ts';
import { guard } from './report.ts';
import { timers } from './timers.ts';
import { tweens } from './tween.ts';

/** Components to call each frame, in the order in which they were enabled. Removal during a frame is safe. */
class UpdateList {
  private list: (Component | null)[] = [];
  private gaps = false;

  add(component: Component): void {
    this.list.push(component);
  }

  remove(component: Component): void {
    const at = this.list.indexOf(component);
    if (at < 0) return;
    this.list[at] = null;
    this.gaps = true;
  }

  call(step: 'update' | 'lateUpdate', dt: number): void {
    const { list } = this;
    const count = list.length;
    for (let i = 0; i < count; i++) {
      const component = list[i];
      if (!component || component._held) continue;
      try {
        component[step]?.(dt);
      } catch (error) {
        guard(
          () => `${component.node.path} ${component.constructor.name}.${step}`,
          () => {
            throw error;
          },
        );
      }
    }
    if (!this.gaps) return;
    this.list = list.filter((component) => component !== null);
    this.gaps = false;
  }

  get size(): number {
    let sum = 0;
    for (const component of this.list) if (component) sum++;
    return sum;
  }
}

/** Upper limit of a frame's `dt` in seconds, so that the game does not jump ahead after a stall. */
const LONGEST_FRAME = 0.25;

/** Runs the scene: one call of `tick` is one frame. */
class Director {
  /** Factor on the `dt` that timers, tweens and components receive. */
  timeScale = 1;
  paused = false;
  /** Number of frames so far. */
  frame = 0;

  /**
   * "frame" (dt) at the start of every frame, "end" (dt) when it is time to draw, "enter" (root) before a new scene is
   * activated, "scene" (root) after that.
   */
  readonly events = new Emitter();

  private root: Node | null = null;
  private fresh: Component[] = [];
  private readonly updates = new UpdateList();
  private readonly lateUpdates = new UpdateList();

  get scene(): Node | null {
    return this.root;
  }

  /** Replaces the scene; the old one is destroyed. */
  run(scene: Node | null): void {
    this.root?.destroy();
    this.root = scene;
    if (scene) this.events.emit('enter', scene);
    scene?._enter();
    this.events.emit('scene', scene);
  }

  /** Runs one frame: touches, timers, tweens, starts, updates, late updates and, if `shown`, drawing. */
  tick(seconds: number, shown = true): void {
    this.frame++;
    const dt = this.paused ? 0 : Math.min(seconds, LONGEST_FRAME) * this.timeScale;
    this.events.emit('frame', dt);
    if (!this.paused) {
      timers.advance(dt);
      tweens.advance(dt);
      this.startFresh();
      this.updates.call('update', dt);
      this.startFresh();
      this.lateUpdates.call('lateUpdate', dt);
    }
    if (shown) this.events.emit('end', dt);
  }

  /** Number of components that are called each frame, for leak tests. */
  get busy(): number {
    return this.updates.size + this.lateUpdates.size;
  }

  _join(component: Component): void {
    if (component.start) this.fresh.push(component);
    if (component.update) this.updates.add(component);
    if (component.lateUpdate) this.lateUpdates.add(component);
  }

  _leave(component: Component): void {
    if (component.update) this.updates.remove(component);
    if (component.lateUpdate) this.lateUpdates.remove(component);
  }

  private startFresh(): void {
    while (this.fresh.length > 0) {
      const list = this.fresh;
      this.fresh = [];
      for (const component of list) component._start();
    }
  }
}

export const director = new Director();
