/** Gets the pixels of atlases. There is none when the game runs without a screen. */
export interface PictureLoader {
  load(address: string): Promise<void>;
  free(address: string): void;
}

/** Atlases by address. Frames may be made before their atlas is there; they show a placeholder until then. */
export const pictures = {
  loader: null as PictureLoader | null,

  /** Resolves when frames of this atlas can be drawn, at once without a screen; rejects when it is missing or broken. */
  load: (address: string): Promise<void> => pictures.loader?.load(address) ?? Promise.resolve(),

  /** Gives the memory back. */
  free: (address: string): void => pictures.loader?.free(address),
};
