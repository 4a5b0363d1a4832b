import { Container } from './Container.ts';

/** Last in, first out. */
export class Stack<T> extends Container<T> {
  pop(): T | undefined {
    return this.list.pop();
  }
}
