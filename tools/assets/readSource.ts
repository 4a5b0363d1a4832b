import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { AssetEntry } from '../../engine/assets/formats.ts';
import type { Picture } from './art/picture.ts';
import type { Cache } from './Cache.ts';
import { layOut } from './prefab/layOut.ts';
import type { Children, SourceNode } from './prefab/node.ts';
import { list } from './prefab/node.ts';
import { hash, type Source } from './sources.ts';
import { type Table, tableJson } from './table.ts';

/** One asset as read from its source module. */
export interface SourceAsset {
  kind: AssetEntry['kind'];
  /** Path within the bundle. */
  path: string;
  name: string;
  content: unknown;
}

/** The metadata of a picture; its SVG stays in the cache until an atlas needs it. */
export interface PictureInfo {
  width: number;
  height: number;
  borders?: Sides;
  overhang: Sides;
  scale: number;
  /** Content hash: identical pictures share one rectangle in the atlas. */
  contentHash: string;
  /** The cache file that holds the SVG. */
  drawings: string;
}

type Sides = [top: number, right: number, bottom: number, left: number];

const SCALE = 1.5;
/** The module in the root of a bundle that lists the stages of loading. It is read by the compiler and not shipped. */
export const LOAD_ORDER = 'loadOrder';

/** The kind of asset that a folder's modules define; the first match wins. */
const KINDS: readonly [start: RegExp, kind: AssetEntry['kind']][] = [
  [/^prefabs(\/|$)/, 'prefab'],
  [/^scenes(\/|$)/, 'scene'],
  [/^textures\/spine(\/|$)/, 'rig'],
  [/^textures(\/|$)/, 'frame'],
  [/^audio(\/|$)/, 'sound'],
  [/^clips(\/|$)/, 'clip'],
  [/^particles(\/|$)/, 'particles'],
  [/^(jsons|tableJsons)$/, 'json'],
];

/** Evaluates a source module, or returns the cached result if none of its dependencies has changed. */
export async function readSource(
  root: string,
  source: Source,
  dependencyHash: string,
  cache: Cache,
): Promise<SourceAsset[]> {
  const key = hash(source.file, dependencyHash);
  const drawings = `drawings/${key}.json`;
  const known = cache.read<SourceAsset[]>(`modules/${key}.json`);
  if (known && (known[0]?.kind !== 'frame' || existsSync(cache.path(drawings)))) return known;
  const module = (await import(pathToFileURL(join(root, source.file)).href)) as { default?: unknown };
  if (module.default === undefined) throw new Error('has no default export');
  const svgs: Record<string, string> = {};
  const assets = read(source, module.default, (contentHash, svg) => {
    svgs[contentHash] = svg;
    return drawings;
  });
  if (Object.keys(svgs).length) cache.write(drawings, svgs);
  cache.write(`modules/${key}.json`, assets);
  return assets;
}

/** Stores a picture's SVG and returns the name of the cache file that will hold it. */
type Keep = (contentHash: string, svg: string) => string;

function read(source: Source, given: unknown, keep: Keep): SourceAsset[] {
  if (source.folder === '' && source.name === LOAD_ORDER)
    return [{ kind: 'json', path: LOAD_ORDER, name: LOAD_ORDER, content: given }];
  const kind = KINDS.find(([start]) => start.test(source.folder))?.[1];
  if (!kind) throw new Error(`is in "${source.folder}", which is not an asset folder (see docs/assets.md)`);
  const asset = (key: string, content: unknown, as = kind): SourceAsset => {
    const name = key.slice(key.lastIndexOf('/') + 1);
    if (!name) throw new Error(`"${key}" is not a name`);
    return { kind: as, path: source.folder ? `${source.folder}/${key}` : key, name, content };
  };
  if (kind === 'prefab' || kind === 'scene') {
    return list(given as Children).map((root) => asset(rootName(root), layOut(root)));
  }
  if (kind === 'json') {
    return [asset(source.name, source.folder === 'tableJsons' ? checkedTable(given as Table) : given)];
  }
  if (typeof given !== 'object' || given === null) throw new Error('its default export is not an object');
  if (kind === 'frame') return framesOf(given as Record<string, Picture>, asset, keep);
  const music = kind === 'sound' && source.name.startsWith('music');
  return Object.entries(given).map(([key, content]) => asset(key, content, music ? 'music' : kind));
}

function rootName(root: SourceNode): string {
  if (!root.props?.name) throw new Error('a prefab needs a name on its root');
  return root.props.name;
}

function checkedTable(table: Table): unknown[] {
  if (!Array.isArray(table.rows) || !Array.isArray(table.key))
    throw new Error("is not a table: export table('id', rows)");
  for (const [index, row] of table.rows.entries()) {
    const missing = table.key.find((column) => row[column] === undefined);
    if (missing) throw new Error(`row ${index} has no "${missing}", a key column: ${JSON.stringify(row).slice(0, 80)}`);
  }
  return tableJson(table);
}

function framesOf(
  pictures: Record<string, Picture>,
  asset: (key: string, content: PictureInfo) => SourceAsset,
  keep: Keep,
): SourceAsset[] {
  return Object.entries(pictures).map(([key, { svg, width, height, borders, overhang = 0, scale = SCALE }]) => {
    if (!(width > 0 && height > 0) || typeof svg !== 'string')
      throw new Error(`"${key}" needs svg, width and height, it has ${typeof svg}, ${width}, ${height}`);
    const [top, right, bottom, left] = sides(borders ?? 0);
    if (top + bottom >= height || left + right >= width)
      throw new Error(`"${key}" has borders that leave nothing to stretch between them`);
    const beyond = sides(overhang);
    const contentHash = hash(svg, `${width} ${height} ${beyond} ${scale} ${borders !== undefined}`);
    const made = asset(key, {
      width,
      height,
      ...(borders !== undefined && { borders: sides(borders) }),
      overhang: beyond,
      scale,
      contentHash,
      drawings: keep(contentHash, svg),
    });
    return { ...made, path: `${made.path}/spriteFrame` };
  });
}

const sides = (all: number | Sides): Sides => (typeof all === 'number' ? [all, all, all, all] : all);
