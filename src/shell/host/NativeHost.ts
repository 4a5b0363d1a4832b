/**
 * The phone application around the game. It puts itself at `globalThis.nativeHost` before the game starts, takes calls by
 * name with up to three texts, and answers by a name and a text.
 */
export interface NativeHost {
  readonly system: 'android' | 'ios';
  call(name: string, ...texts: string[]): void;
  /** Set by the game. */
  onAnswer?: (name: string, text: string) => void;
}

export function nativeHost(): NativeHost | null {
  return (globalThis as { nativeHost?: NativeHost }).nativeHost ?? null;
}
