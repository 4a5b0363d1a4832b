/**
 * Hooks let a layer call a higher one without importing it. Each set of hooks is declared where it is called:
 *
 *     export const campHooks = defineHooks('camp', { isDungeonRed: () => false });
 *     declare module '#shell/events/hooks' { interface HookSets { camp: typeof campHooks } }
 *
 * `src/wiring/hooks.ts` implements all of `HookSets`, so a hook without an implementation is a compile error. The values
 * given to `defineHooks` only serve tests that run one layer alone.
 */
// biome-ignore lint/suspicious/noEmptyInterface: every set of hooks adds itself.
export interface HookSets {}

const sets = new Map<string, object>();

export function defineHooks<T extends object>(name: keyof HookSets, neutral: T): T {
  sets.set(name, neutral);
  return neutral;
}

export function installHooks(all: HookSets): void {
  for (const [name, hooks] of sets) Object.assign(hooks, all[name as keyof HookSets]);
}

/** For tests and tools: replaces some hooks of a set. */
export function fill<T extends object>(hooks: T, parts: Partial<T>): void {
  Object.assign(hooks, parts);
}
