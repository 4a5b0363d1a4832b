import { RedPointManager } from './RedPointManager.ts';
import { RedRule } from './RedRule.ts';

/** A badge rule that is visible while any of its children (rules or groups, given by name) is. */
export class RedPointGroup extends RedRule {
  protected override readonly allowsDuplicates = true;
  private children: RedRule[] = [];

  constructor(
    name: string,
    readonly childNames: readonly string[],
  ) {
    super(name);
  }

  /** Hook for subclasses: runs once, before the children are looked up. */
  protected onInit(): void {}

  protected override init(): void {
    this.onInit();
    const manager = RedPointManager.getInstance();
    this.children = this.childNames.map((name) => manager.getRule(name)).filter((rule) => rule !== undefined);
    for (const child of this.children) child.addCallback(this.updateValue, this);
  }

  private updateValue(): void {
    this.updateVisible(this.children.some(({ visible }) => visible));
  }
}
