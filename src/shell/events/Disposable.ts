/** Cancels what returned it: a listener, a timer, a countdown. */
export interface Disposable {
  dispose(): void;
}

type Handle = Disposable | null | undefined;

/** Disposes handles and lists of them. Gives back a new list, which the owner of a list stores in its place. */
export function dispose(...handles: (Handle | readonly Handle[])[]): Disposable[] {
  for (const handle of handles.flat()) handle?.dispose();
  return [];
}
