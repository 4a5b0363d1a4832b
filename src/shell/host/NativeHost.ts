/**
 * The native phone application that embeds the game. It sets `globalThis.nativeHost` before the game starts, takes
 * calls by name with up to three string arguments, and replies with a name and a string.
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
