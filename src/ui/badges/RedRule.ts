import { guard } from '#engine';

type Callback = () => void;

/** Whether something waits for the player, and who wants to know. What nobody asks for neither computes nor listens. */
export abstract class RedRule {
  visible = false;

  private callbacks: { readonly callback: Callback; readonly target: unknown }[] = [];
  private isAsked = false;

  constructor(readonly name: string) {}

  /** Computes once and subscribes to whatever changes the answer; called when somebody asks for the first time. */
  protected abstract init(): void;

  /** Calls back at once, and after every later computation. The same callback with the same target counts once. */
  addCallback(callback: Callback, target?: unknown): void {
    if (!this.isAsked) {
      this.isAsked = true;
      this.init();
    }
    if (this.callbacks.some((one) => one.callback === callback && one.target === target)) return;
    this.callbacks.push({ callback, target });
    callback.call(target);
  }

  removeCallback(callback: Callback, target?: unknown): void {
    this.callbacks = this.callbacks.filter((one) => one.callback !== callback || one.target !== target);
  }

  updateVisible(visible: boolean): void {
    this.visible = visible;
    for (const { callback, target } of this.callbacks) {
      guard(
        () => `badge ${this.name}`,
        () => callback.call(target),
      );
    }
  }
}
