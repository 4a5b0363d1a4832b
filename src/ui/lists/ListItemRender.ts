import { Button, type Node, type Touch } from '#engine';
import { type Disposable, dispose } from '#shell/events/Disposable';
import { UINodeComponent } from '../panels/UINodeComponent.ts';

/** A list row that renders one record. Its tap handlers are removed when it is disabled. */
export abstract class ListItemRender<T = unknown> extends UINodeComponent {
  protected data: T | null = null;
  private taps: Disposable[] = [];

  /** Hooks that run once when the row loads, in this order. */
  protected readyNodeTree(): void {}
  protected onItemLoad(): void {}
  protected abstract onRender(data: T): void;
  protected onItemEnable(): void {}
  protected onItemDisable(): void {}

  onBaseRender(data: T): void {
    this.data = data;
    this.onRender(data);
  }

  /** Registers a tap handler until the row is disabled or the result is disposed. */
  onTapEvent(
    node: Node | null | undefined,
    callback: (touch: Touch) => void,
    target: unknown = this,
    useCapture = false,
  ): Disposable | undefined {
    if (!node) return undefined;
    const type = node.get(Button) ? 'click' : useCapture ? 'capture:touchend' : 'touchend';
    // The touch is the last argument of both kinds of event.
    const tap = { dispose: node.on(type, (...args: Touch[]) => callback.call(target, args.at(-1) as Touch), this) };
    this.taps.push(tap);
    return tap;
  }

  override dispose(): void {
    this.taps = dispose(this.taps);
    super.dispose();
    this.data = null;
  }

  override onLoad(): void {
    this.readyNodeTree();
    this.onItemLoad();
  }

  override onEnable(): void {
    this.reuse();
    this.onItemEnable();
    if (this.data !== null) this.onRender(this.data);
  }

  override onDisable(): void {
    this.dispose();
    this.onItemDisable();
  }
}
