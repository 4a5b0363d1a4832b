import { singleton } from '../events/singleton.ts';

/** A part of the saved game, owned by one manager. */
export interface SavedSection {
  getSaveObj(): unknown;
  /** Given nothing, it keeps or sets its defaults. */
  // biome-ignore lint/suspicious/noExplicitAny: every owner knows its own section.
  setSaveObj(section?: any): void;
}

/** The one saved game on this device: what the server does not keep. */
export class SaveManager {
  static getInstance(): SaveManager {
    return singleton(SaveManager);
  }

  /** False suspends writing. */
  canSave = true;

  /** Writes the document now and returns its text. */
  saveGame(): string | undefined {
    return undefined;
  }

  loadGame(): void {}

  setUserID(_id: string): void {}
}
