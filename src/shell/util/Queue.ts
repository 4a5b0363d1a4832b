import { Container } from './Container.ts';

/** First in, first out. */
export class Queue<T> extends Container<T> {
  pop(): T | undefined {
    return this.list.shift();
  }
}
