import type { Renderable } from './Renderable.ts';

/**
 * Gives a class the fields that its picture depends on: setting one to another value tells the renderer. The class
 * itself only declares them.
 */
export function drawn<T extends Renderable>(type: new () => T, defaults: Partial<T>): void {
  for (const [name, value] of Object.entries(defaults)) {
    const stored = `_${name}`;
    Object.defineProperty(type.prototype, stored, { value, writable: true, configurable: true });
    Object.defineProperty(type.prototype, name, {
      configurable: true,
      enumerable: true,
      get(this: Record<string, unknown>) {
        return this[stored];
      },
      set(this: Record<string, unknown>, next: unknown) {
        if (this[stored] === next) return;
        this[stored] = next;
        (this as unknown as T).changed();
      },
    });
  }
}
