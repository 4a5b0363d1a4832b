import type { Renderable } from './Renderable.ts';

/**
 * Defines the given fields of a renderable class as accessors with these defaults: a change notifies the renderer. The
 * class itself only `declare`s them.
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
