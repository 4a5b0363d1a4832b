import { defineHooks } from '../events/hooks.ts';

/** A part of the saved game, kept by one manager. */
export interface SavedSection {
  /** Runs before any section is written, for state that other sections depend on. */
  beforeSave?(): void;
  getSaveObj(): unknown;
  /** Receives what `getSaveObj` returned. Without a section it keeps or sets its defaults. */
  setSaveObj(section?: unknown): void;
}

/** The owners of the sections of the saved game. */
export const savedGame = defineHooks('savedGame', {
  /** Key and owner, in the order in which they are written. */
  sections: {} as Record<string, () => SavedSection>,
  /** Keys in the order in which they are handed out; owners rely on it. */
  readingOrder: [] as string[],
  /** Who forgets daily hints when the device's date has changed, in this order. */
  daily: [] as (() => { newDay(): void })[],
  /** The user id, for the analytics. */
  setAnalyticsUser: (_id: string): void => {},
});

declare module '#shell/events/hooks' {
  interface HookSets {
    savedGame: typeof savedGame;
  }
}
