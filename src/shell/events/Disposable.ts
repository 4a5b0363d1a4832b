/** A handle that cancels a listener, a timer or a countdown. */
export interface Disposable {
  dispose(): void;
}

type Handle = Disposable | null | undefined;

/** Disposes handles and lists of handles. Returns an empty list, so that the owner can write `list = dispose(list)`. */
export function dispose(...handles: (Handle | readonly Handle[])[]): Disposable[] {
  for (const handle of handles.flat()) handle?.dispose();
  return [];
}
