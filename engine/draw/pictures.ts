/** Loads the pixels of atlases. There is none when the game runs without a renderer. */
export interface PictureLoader {
  fetch(address: string): Promise<void>;
  has(address: string): boolean;
  load(address: string): Promise<void>;
  free(address: string): void;
}

/** Atlases by address. Without a renderer the promises resolve at once; they reject for a missing or broken file. */
export const pictures = {
  loader: null as PictureLoader | null,

  /** Downloads the atlas and keeps it compressed. Its frames can then be drawn: the first drawing decodes it. */
  fetch: (address: string): Promise<void> => pictures.loader?.fetch(address) ?? Promise.resolve(),

  /** Whether the atlas has been downloaded. */
  has: (address: string): boolean => pictures.loader?.has(address) ?? false,

  /** Downloads the atlas and decodes it off the main thread, so that the first drawing does not stall a frame. */
  load: (address: string): Promise<void> => pictures.loader?.load(address) ?? Promise.resolve(),

  /** Frees the memory of the atlas. */
  free: (address: string): void => pictures.loader?.free(address),
};
