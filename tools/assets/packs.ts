import type { BundleIndex, FrameEntry } from '../../engine/assets/formats.ts';
import { packRows } from '../../engine/assets/rows.ts';
import type { Place } from './names.ts';
import type { Thing } from './things.ts';

/** An asset that goes into a pack, with the assets that it references. */
export interface Packed extends Thing {
  kind: Exclude<Thing['kind'], 'frame'>;
  uses: Place[];
}

/** Maximum bytes of a pack; every file of the build stays below 512 KB. */
const LARGEST = 480 * 1024;

/** Packs the assets of a bundle by folder. Returns the index and the JSON text of each pack. */
export function packBundle(
  name: string,
  things: Packed[],
  frames: Map<string, FrameEntry>,
): { index: BundleIndex; packs: Map<string, string> } {
  const folders = new Map<string, Packed[]>();
  for (const thing of things) {
    const folder = thing.path.split('/').slice(0, -1).join('.') || 'root';
    folders.set(folder, [...(folders.get(folder) ?? []), thing]);
  }
  const index: BundleIndex = { name, assets: {} };
  const packs = new Map<string, string>();
  for (const [folder, inside] of folders) {
    for (const [number, pack] of cut(inside).entries()) {
      const file = `${folder}${number ? `-${number + 1}` : ''}.json`;
      packs.set(file, `{${pack.map(({ text }) => text).join(',')}}`);
      for (const { thing } of pack) {
        const known = index.assets[thing.path];
        if (known && known.kind !== 'frame') known.more = [...(known.more ?? []), file];
        else index.assets[thing.path] = { kind: thing.kind, pack: file };
      }
    }
  }
  for (const [path, frame] of frames) index.assets[path] = frame;
  return { index, packs };
}

/** The files of its bundle that hold an asset. */
export function filesOf({ assets }: BundleIndex, path: string): string[] {
  const entry = assets[path];
  if (!entry) return [];
  return entry.kind === 'frame' ? [entry.atlas] : [entry.pack, ...(entry.more ?? [])];
}

interface Entry {
  thing: Packed;
  text: string;
}

/** Distributes assets over packs of limited size. */
function cut(things: Packed[]): Entry[][] {
  const packs: Entry[][] = [];
  let room = 0;
  for (const entry of things.flatMap((thing) => entriesOf(thing, thing.content))) {
    const bytes = Buffer.byteLength(entry.text) + 1;
    if (bytes > room || packs.length === 0) {
      packs.push([]);
      room = LARGEST;
    }
    packs.at(-1)?.push(entry);
    room -= bytes;
  }
  return packs;
}

/** The pack entry of an asset, or several entries if it is an array too long for one file. */
function entriesOf(thing: Packed, content: unknown): Entry[] {
  const text = `${JSON.stringify(thing.path)}:${JSON.stringify(thing.kind === 'json' ? packRows(content) : content)}`;
  if (Buffer.byteLength(text) <= LARGEST || !Array.isArray(content) || content.length < 2) return [{ thing, text }];
  const half = Math.ceil(content.length / 2);
  return [...entriesOf(thing, content.slice(0, half)), ...entriesOf(thing, content.slice(half))];
}
