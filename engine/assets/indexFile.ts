import type { AssetEntry, BundleIndex, FrameEntry, PackedEntry } from './formats.ts';

/** The stored form of a bundle's index, grouped by file to keep thousands of entries small. */
interface IndexFile {
  name: string;
  /** Paths by pack and kind: "audio.json sound". */
  packs: Record<string, string[]>;
  more?: Record<string, string[]>;
  /** By atlas and scale ("ui.webp 1.5"), then by path. */
  frames: Record<string, Record<string, PackedFrame>>;
}

/** Four numbers for `at`, optionally followed by four for `full` and four for `borders`. */
type PackedFrame = number[];

export function packIndex({ name, assets }: BundleIndex): IndexFile {
  const file: IndexFile = { name, packs: {}, more: {}, frames: {} };
  for (const [path, entry] of Object.entries(assets)) {
    if (entry.kind === 'frame') {
      const atlas = `${entry.atlas} ${entry.scale}`;
      file.frames[atlas] ??= {};
      file.frames[atlas][path] = packFrame(entry);
      continue;
    }
    const pack = `${entry.pack} ${entry.kind}`;
    file.packs[pack] ??= [];
    file.packs[pack].push(path);
    if (entry.more) file.more = { ...file.more, [path]: entry.more };
  }
  return file;
}

export function unpackIndex({ name, packs, more = {}, frames }: IndexFile): BundleIndex {
  const assets: Record<string, AssetEntry> = {};
  for (const [key, paths] of Object.entries(packs)) {
    const [pack = '', kind] = key.split(' ');
    for (const path of paths) {
      assets[path] = { kind: kind as PackedEntry['kind'], pack, ...(more[path] && { more: more[path] }) };
    }
  }
  for (const [key, places] of Object.entries(frames)) {
    const [atlas = '', scale] = key.split(' ');
    for (const [path, numbers] of Object.entries(places)) assets[path] = unpackFrame(atlas, Number(scale), numbers);
  }
  return { name, assets };
}

type Four = [number, number, number, number];

function packFrame({ at, scale, full, borders }: FrameEntry): PackedFrame {
  if (borders) return [...at, ...(full ?? [at[2] / scale, at[3] / scale, 0, 0]), ...borders];
  return full ? [...at, ...full] : at;
}

function unpackFrame(atlas: string, scale: number, numbers: PackedFrame): FrameEntry {
  return {
    kind: 'frame',
    atlas,
    at: numbers.slice(0, 4) as Four,
    scale,
    ...(numbers.length > 4 && { full: numbers.slice(4, 8) as Four }),
    ...(numbers.length > 8 && { borders: numbers.slice(8) as Four }),
  };
}
