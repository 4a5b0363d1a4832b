/** Reads the program's own files. Addresses are relative to its folder: "assets/gameResource/index.json". */
export interface FileSource {
  /** Rejects with the address when the file is missing. */
  read(address: string): Promise<Uint8Array>;
  /** Where a browser finds the file. */
  url(address: string): Promise<string>;
}

/** The files that the program was shipped with, over HTTP. */
const shipped: FileSource = {
  async read(address) {
    const reply = await fetch(address);
    if (!reply.ok) throw new Error(`${address}: ${reply.status} ${reply.statusText}`);
    return new Uint8Array(await reply.arrayBuffer());
  },
  url: async (address) => address,
};

/** The only way to the program's files, so that downloaded ones can stand before the shipped ones. */
export const files = {
  /** Tests read from disk. */
  source: shipped,

  read: (address: string): Promise<Uint8Array> => files.source.read(address),

  url: (address: string): Promise<string> => files.source.url(address),

  async json<T>(address: string): Promise<T> {
    return JSON.parse(new TextDecoder().decode(await files.read(address)));
  },
};
