import { RedPointManager } from './RedPointManager.ts';
import { RedRule } from './RedRule.ts';

/** Holds while any of its children does, rules or groups, by their names. */
export class RedPointGroup extends RedRule {
  constructor(
    name: string,
    readonly childNames: readonly string[],
  ) {
    super(name);
  }

  private get children(): RedRule[] {
    const manager = RedPointManager.getInstance();
    return this.childNames.map((name) => manager.getRule(name)).filter((rule) => rule !== undefined);
  }

  protected override init(): void {
    for (const child of this.children) child.addCallback(this.updateValue, this);
  }

  private updateValue(): void {
    this.updateVisible(this.children.some(({ visible }) => visible));
  }
}
