import type { Node } from '#engine';
import type { Disposable } from '#shell/events/Disposable';
import { RedPointManager } from './RedPointManager.ts';
import type { RedRule } from './RedRule.ts';

/** Tells somebody what a rule says, until it is disposed. A name that no rule has says no. */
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

  /** Also whenever something else happens: `subscribe` is given what to call then. */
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

/** Shows a node exactly while the rule holds, for as long as the node exists. */
export function visibleRedPoint(name: string, node: Node): RedPointCallFunction {
  let binding: RedPointCallFunction | null = null;
  binding = new RedPointCallFunction(name, (visible) => {
    if (node.isValid) node.active = visible;
    else binding?.dispose();
  });
  return binding;
}
