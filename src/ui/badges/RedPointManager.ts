import { singleton } from '#shell/events/singleton';
import type { RedRule } from './RedRule.ts';

export { RedPointCallFunction, visibleRedPoint } from './visibleRedPoint.ts';

/** The registry of badge rules, by name. */
export class RedPointManager {
  static getInstance(): RedPointManager {
    return singleton(RedPointManager);
  }

  private readonly rules = new Map<string, RedRule>();
  private readonly factories = new Map<string, (parameter: string) => RedRule | undefined>();

  /** If two rules have the same name, the first is kept. */
  injection(rule: RedRule): void {
    if (!this.rules.has(rule.name)) this.rules.set(rule.name, rule);
  }

  /** Registers a factory for the rule names of the form "prefix:parameter". */
  dynamic(prefix: string, factory: (parameter: string) => RedRule | undefined): void {
    this.factories.set(prefix, factory);
  }

  getRule(name: string): RedRule | undefined {
    const [prefix = '', parameter] = name.split(':');
    return parameter === undefined ? this.rules.get(name) : this.factories.get(prefix)?.(parameter);
  }
}
