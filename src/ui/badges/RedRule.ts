import { guard } from '#engine';

type Callback = () => void;

/**
 * A badge's visibility and its callbacks. A rule is not evaluated and does not listen to events until it has a
 * callback.
 */
export abstract class RedRule {
  visible = false;
  /** Whether the same callback and target can be registered more than once. */
  protected readonly allowsDuplicates: boolean = false;

  private callbacks: { readonly callback: Callback; readonly target: unknown }[] = [];
  private isInitialized = false;

  constructor(readonly name: string) {}

  /** Evaluates the rule and subscribes to its events; called with the first callback. */
  protected abstract init(): void;

  /** Calls the callback at once, and after every later evaluation. */
  addCallback(callback: Callback, target?: unknown): void {
    if (!this.isInitialized) {
      this.isInitialized = true;
      this.init();
    }
    const isRegistered = this.callbacks.some((one) => one.callback === callback && one.target === target);
    if (isRegistered && !this.allowsDuplicates) return;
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
