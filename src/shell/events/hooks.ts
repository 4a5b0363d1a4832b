/**
 * A place where a higher floor registers what the shell needs of it: an object of functions that do nothing until
 * `src/main.ts` fills it.
 */
export function fill<T extends object>(place: T, parts: Partial<T>): void {
  Object.assign(place, parts);
}
