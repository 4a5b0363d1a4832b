/** First in, first out. Takes no null. */
export class Queue<T> {
  private readonly list: T[] = [];

  push(element: T | null | undefined): boolean {
    if (element === null || element === undefined) return false;
    this.list.push(element);
    return true;
  }

  pop(): T | undefined {
    return this.list.shift();
  }

  first(): T | null {
    return this.list[0] ?? null;
  }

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
