import type { BundleIndex, FrameEntry } from '../../engine/assets/formats.ts';
import { packPrefabs } from '../../engine/assets/prefabPack.ts';
import { packRows } from '../../engine/assets/rows.ts';
import type { AssetAddress } from './names.ts';
import type { SourceAsset } from './readSource.ts';

/** An asset that goes into a pack, with the assets that it references. */
export interface Packed extends SourceAsset {
  kind: Exclude<SourceAsset['kind'], 'frame'>;
  uses: AssetAddress[];
}

/** Maximum bytes of a pack; every file of the build stays below 512 KB. */
const LARGEST = 480 * 1024;

/** Packs the assets of a bundle by folder. Returns the index and the JSON text of each pack. */
export function packBundle(
  name: string,
  assets: Packed[],
  frames: Map<string, FrameEntry>,
): { index: BundleIndex; packs: Map<string, string> } {
  const folders = new Map<string, Packed[]>();
  for (const asset of assets) {
    const folder = asset.path.split('/').slice(0, -1).join('.') || 'root';
    folders.set(folder, [...(folders.get(folder) ?? []), asset]);
  }
  const index: BundleIndex = { name, assets: {} };
  const packs = new Map<string, string>();
  for (const [folder, inside] of folders) {
    for (const [number, pack] of cut(inside).entries()) {
      const file = `${folder}${number ? `-${number + 1}` : ''}.json`;
      const json = `{${pack.map(({ text }) => text).join(',')}}`;
      const isPrefabs = pack.every(({ asset }) => asset.kind === 'prefab' || asset.kind === 'scene');
      packs.set(file, isPrefabs ? JSON.stringify(packPrefabs(JSON.parse(json))) : json);
      for (const { asset } of pack) {
        const known = index.assets[asset.path];
        if (known && known.kind !== 'frame') known.more = [...(known.more ?? []), file];
        else index.assets[asset.path] = { kind: asset.kind, pack: file };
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
  asset: Packed;
  text: string;
}

/** Distributes assets over packs of limited size. */
function cut(assets: Packed[]): Entry[][] {
  const packs: Entry[][] = [];
  let free = 0;
  for (const entry of assets.flatMap((asset) => entriesOf(asset, asset.content))) {
    const bytes = Buffer.byteLength(entry.text) + 1;
    if (bytes > free || packs.length === 0) {
      packs.push([]);
      free = LARGEST;
    }
    packs.at(-1)?.push(entry);
    free -= bytes;
  }
  return packs;
}

/** The pack entry of an asset, or several entries if it is an array too long for one file. */
function entriesOf(asset: Packed, content: unknown): Entry[] {
  const text = `${JSON.stringify(asset.path)}:${JSON.stringify(asset.kind === 'json' ? packRows(content) : content)}`;
  if (Buffer.byteLength(text) <= LARGEST || !Array.isArray(content) || content.length < 2) return [{ asset, text }];
  const half = Math.ceil(content.length / 2);
  return [...entriesOf(asset, content.slice(0, half)), ...entriesOf(asset, content.slice(half))];
}
