/** A part of the saved game, kept by one manager. */
export interface SavedSection {
  getSaveObj(): unknown;
  /** Given nothing, it keeps or sets its defaults. */
  // biome-ignore lint/suspicious/noExplicitAny: every owner knows its own section.
  setSaveObj(section?: any): void;
}

/** Who keeps a part of the saved game. `src/main.ts` fills the lists. */
export const savedGame = {
  /** Key and owner, in the order in which they are written. */
  sections: {} as Record<string, () => SavedSection>,
  /** Keys in the order in which they are handed out; owners rely on it. */
  readingOrder: [] as string[],
  /** Who forgets daily hints when the device's date has changed, in this order. */
  daily: [] as (() => { newDay(): void })[],
  /** The user id, for the analytics. */
  setAnalyticsUser: (_id: string): void => {},
};
