import { singleton } from '#shell/events/singleton';
import type { RedRule } from './RedRule.ts';

export { RedPointCallFunction, visibleRedPoint } from './visibleRedPoint.ts';

/** The rules of all badges by their names. */
export class RedPointManager {
  static getInstance(): RedPointManager {
    return singleton(RedPointManager);
  }

  private readonly rules = new Map<string, RedRule>();

  /** Of two with one name the first counts. */
  injection(rule: RedRule): void {
    if (!this.rules.has(rule.name)) this.rules.set(rule.name, rule);
  }

  getRule(name: string): RedRule | undefined {
    return this.rules.get(name);
  }
}
