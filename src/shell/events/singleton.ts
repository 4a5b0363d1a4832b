import { guard } from '#engine';

type Class<T> = new () => T;

const ids = new Map<unknown, number>();
/** By class, or by the name of a class's further instance. */
const instances = new Map<unknown, { clear?(): void }>();

/** A class's own number, in the order in which they were first asked for. */
export function getTypeId(type: Class<unknown>): number {
  const id = ids.get(type) ?? ids.size + 1;
  ids.set(type, id);
  return id;
}

/** The one instance of a class, made on first use and forgotten at logout. */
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

/** Lets every instance end its work in `clear`, if it has one, and forgets them all. */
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
