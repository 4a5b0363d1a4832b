type Compare<T> = (a: T, b: T) => number;
type Equal<T> = (a: T, b: T) => boolean;

const same = (a: unknown, b: unknown): boolean => a === b;

/** List operations. Only `remove`, `move`, `fill` and `insert` change their argument. */
export const arrays = {
  /** Removes every element that passes the test, or the first one that equals the value. */
  remove<T>(list: T[], valueOrTest: T | ((element: T) => boolean)): boolean {
    if (typeof valueOrTest !== 'function') {
      const index = list.indexOf(valueOrTest);
      if (index >= 0) list.splice(index, 1);
      return index >= 0;
    }
    const test = valueOrTest as (element: T) => boolean;
    const before = list.length;
    for (let i = before - 1; i >= 0; i--) if (test(list[i] as T)) list.splice(i, 1);
    return list.length < before;
  },

  /** The element `n` positions before the last. */
  tail: <T>(list: readonly T[], n = 0): T | undefined => list[list.length - 1 - n],

  equals: <T>(a: readonly T[], b: readonly T[], equal: Equal<T> = same): boolean =>
    a.length === b.length && arrays.commonPrefixLength(a, b, equal) === a.length,

  commonPrefixLength<T>(a: readonly T[], b: readonly T[], equal: Equal<T> = same): number {
    const end = a.findIndex((element, i) => i >= b.length || !equal(element, b[i] as T));
    return end < 0 ? a.length : end;
  },

  /** The first index at which a monotone test holds, by bisection; the length if it never does. */
  findFirst<T>(list: readonly T[], test: (element: T) => boolean): number {
    let [from, to] = [0, list.length];
    while (from < to) {
      const middle = (from + to) >> 1;
      if (test(list[middle] as T)) to = middle;
      else from = middle + 1;
    }
    return from;
  },

  /** The index of `key`, or -(insertion index + 1) if it is missing. */
  binarySearch<T>(sorted: readonly T[], key: T, compare: Compare<T>): number {
    const at = arrays.findFirst(sorted, (element) => compare(element, key) >= 0);
    return at < sorted.length && compare(sorted[at] as T, key) === 0 ? at : -(at + 1);
  },

  /** The difference between two sorted lists. */
  delta<T>(before: readonly T[], after: readonly T[], compare: Compare<T>): { removed: T[]; added: T[] } {
    const added = [...after];
    const removed = before.filter((element) => {
      const at = arrays.binarySearch(added, element, compare);
      if (at >= 0) added.splice(at, 1);
      return at < 0;
    });
    return { removed, added };
  },

  /** The `n` smallest elements, in order. */
  top: <T>(list: readonly T[], compare: Compare<T>, n: number): T[] => [...list].sort(compare).slice(0, n),

  /** A copy without the falsy elements. */
  coalesce: <T>(list?: readonly T[]): T[] | undefined => list?.filter(Boolean),

  move(list: unknown[], from: number, to: number): void {
    list.splice(to, 0, ...list.splice(from, 1));
  },

  isFalsyOrEmpty: (value: unknown): boolean => !(Array.isArray(value) && value.length > 0),

  distinct: <T>(list: readonly T[], keyOf: (element: T) => unknown = (element) => element): T[] =>
    list.filter(arrays.uniqueFilter(keyOf)),

  /** A test that passes each key once. */
  uniqueFilter<T>(keyOf: (element: T) => unknown): (element: T) => boolean {
    const keys = new Set<unknown>();
    return (element) => keys.size < keys.add(keyOf(element)).size;
  },

  firstIndex: <T>(list: readonly T[], test: (element: T) => boolean): number => list.findIndex(test),

  first: <T>(list: readonly T[], test: (element: T) => boolean, otherwise: T | null = null): T | null =>
    list.find(test) ?? otherwise,

  flatten: <T>(lists: readonly (readonly T[])[]): T[] => lists.flat(),

  /** The integers from `from` up to, but not including, `to`. */
  range: (to: number, from = 0): number[] => Array.from({ length: to - from }, (_, i) => from + i),

  fill<T>(n: number, make: () => T, list: T[] = []): T[] {
    for (const i of arrays.range(n)) list[i] = make();
    return list;
  },

  /** The elements by key. `merge` combines an element with the one stored under its key; by default the later wins. */
  index<T>(
    list: readonly T[],
    keyOf: (element: T) => string,
    merge: (element: T, stored?: T) => T = (element) => element,
  ): Record<string, T> {
    const byKey = new Map<string, T>();
    for (const element of list) byKey.set(keyOf(element), merge(element, byKey.get(keyOf(element))));
    return Object.fromEntries(byKey);
  },

  /** Appends an element and returns a function that removes it again. */
  insert<T>(list: T[], element: T): () => void {
    list.push(element);
    return () => {
      const at = list.indexOf(element);
      if (at >= 0) list.splice(at, 1);
    };
  },
};
