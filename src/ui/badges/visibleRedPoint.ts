import type { Node } from '#engine';
import type { Disposable } from '#shell/events/Disposable';
import { RedPointManager } from './RedPointManager.ts';
import type { RedRule } from './RedRule.ts';

/** Binds a callback to a rule's visibility until it is disposed. An unknown rule name yields false. */
export class RedPointCallFunction implements Disposable {
  private readonly rule: RedRule | undefined;
  private more: Disposable[] = [];

  constructor(
    name: string,
    private readonly fn: (visible: boolean) => void,
    private cleanFn: (() => void) | null = null,
  ) {
    this.rule = RedPointManager.getInstance().getRule(name);
    if (this.rule) this.rule.addCallback(this.update, this);
    else fn(false);
  }

  /** Adds another trigger: `subscribe` receives the function that repeats the callback. */
  updateFn(subscribe: (update: () => void) => Disposable): this {
    this.more.push(subscribe(() => this.update()));
    return this;
  }

  dispose(): void {
    this.rule?.removeCallback(this.update, this);
    for (const one of this.more.splice(0)) one.dispose();
    this.cleanFn?.();
    this.cleanFn = null;
  }

  private update(): void {
    this.fn(this.rule?.visible ?? false);
  }
}

/** Keeps a node active exactly while the rule is visible, until the node is destroyed. */
export function visibleRedPoint(name: string, node: Node): RedPointCallFunction {
  let binding: RedPointCallFunction | null = null;
  binding = new RedPointCallFunction(name, (visible) => {
    if (node.isValid) node.active = visible;
    else binding?.dispose();
  });
  return binding;
}
