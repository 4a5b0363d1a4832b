import { guard } from '#engine';

type Class<T> = new () => T;

const ids = new Map<unknown, number>();
/** Instances by class, or by type id and suffix. */
const instances = new Map<unknown, { clear?(): void }>();

/** A unique number for a class, assigned on first request. */
export function getTypeId(type: Class<unknown>): number {
  const id = ids.get(type) ?? ids.size + 1;
  ids.set(type, id);
  return id;
}

/** The single instance of a class, created on first use and discarded at logout. */
export function singleton<T extends object>(type: Class<T>, suffix = ''): T {
  const key = suffix ? `${getTypeId(type)}_${suffix}` : type; // hot path: builds no string without a suffix
  let instance = instances.get(key) as T | undefined;
  if (!instance) {
    instance = new type();
    instances.set(key, instance);
  }
  return instance;
}

export { singleton as get };

/** Calls `clear` on every instance that has it, and discards them all. */
export function resetAllSingle(): void {
  const all = [...instances.values()];
  instances.clear();
  for (const instance of all) {
    guard(
      () => `${instance.constructor.name}.clear`,
      () => instance.clear?.(),
    );
  }
}
