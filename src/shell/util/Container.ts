import { arrays } from './arrays.ts';

/** A list that grows at its end; subclasses decide which end `pop` takes from. */
export abstract class Container<T> {
  protected readonly list: T[] = [];

  abstract pop(): T | undefined;

  /** Refuses null and undefined, and returns whether the element was added. */
  push(element: T | null | undefined): boolean {
    if (element === null || element === undefined) return false;
    this.list.push(element);
    return true;
  }

  /** Removes every element that passes the test. */
  remove(test: (element: T) => boolean): void {
    arrays.remove(this.list, test);
  }

  sort(compare: (a: T, b: T) => number): void {
    this.list.sort(compare);
  }

  /** The oldest element. */
  first(): T | null {
    return this.list[0] ?? null;
  }

  /** The newest element. */
  last(): T | null {
    return this.list.at(-1) ?? null;
  }

  size(): number {
    return this.list.length;
  }

  isEmpty(): boolean {
    return this.list.length === 0;
  }

  clear(): void {
    this.list.length = 0;
  }
}
