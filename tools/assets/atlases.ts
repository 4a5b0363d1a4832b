import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { Transformer } from '@napi-rs/image';
import { type RenderedImage, renderAsync } from '@resvg/resvg-js';
import potpack from 'potpack';
import type { FrameEntry } from '../../engine/assets/formats.ts';
import type { Cache } from './Cache.ts';
import type { PictureInfo, SourceAsset } from './readSource.ts';
import { hash } from './sources.ts';
import { writeChanged } from './writeChanged.ts';

/** Part of the cache key: increment it when the same pictures would give different atlases. */
const VERSION = '4';
const PAGE = 2048;
/** Pixels between pictures. The innermost one repeats the picture's edge, so that stretched frames have no seam. */
const GAP = 4;
/**
 * Pixels of the pictures in one atlas. Those of a stage are all needed together. The others are packed in small atlases,
 * because a single icon makes its whole atlas occupy memory.
 */
const FILL = { staged: 800_000, other: 300_000 };
/** WebP quality out of 100: the lowest that leaves no visible blocks in flat areas. */
const QUALITY = 86;
const LARGEST_FILE = 500 * 1024;

type Region = Pick<FrameEntry, 'at' | 'full'>;

/** An atlas in the cache. */
interface Atlas {
  file: string;
  /** Rectangles by the content hash of the picture. */
  places: Record<string, Region>;
}

/**
 * Draws the pictures of a bundle into atlases below `out` and returns their index entries by path. `stages` holds the
 * stage of loading by path, the earliest first. `fail` is called for each picture that cannot be drawn.
 */
export async function packFrames(
  cache: Cache,
  frames: SourceAsset[],
  stages: ReadonlyMap<string, string>,
  out: string,
  fail: (frame: SourceAsset, reason: string) => void,
): Promise<Map<string, FrameEntry>> {
  const packed = new Map<string, Region & { atlas: string }>();
  const failed = new Map<string, string>();
  for (const [group, assets] of groupsOf(frames, stages)) {
    const fill = [...stages.values()].includes(group) ? FILL.staged : FILL.other;
    const atlases = await Promise.all(pagesOf(assets, fill).map((page) => atlasesOf(cache, page, failed)));
    for (const { file, places } of atlases.flat()) {
      const data = readFileSync(cache.path(file));
      // The hash in the name lets browsers cache the file without revalidation.
      const atlas = `${group}.${hash(data).slice(0, 8)}.webp`;
      writeChanged(join(out, atlas), data);
      for (const [contentHash, region] of Object.entries(places)) packed.set(contentHash, { atlas, ...region });
    }
  }
  const entries = new Map<string, FrameEntry>();
  for (const frame of frames) {
    const { contentHash, scale, borders } = infoOf(frame);
    const region = packed.get(contentHash);
    if (region) entries.set(frame.path, { kind: 'frame', scale, ...region, ...(borders && { borders }) });
    else fail(frame, failed.get(contentHash) ?? 'unknown error');
  }
  return entries;
}

const infoOf = (frame: SourceAsset): PictureInfo => frame.content as PictureInfo;
const folderOf = (frame: SourceAsset): string[] => frame.path.split('/').slice(0, -2);

/**
 * Groups the pictures by their stage of loading, and those without one by their first folder below `textures`.
 * Identical pictures are packed once, in the earliest group.
 */
function groupsOf(frames: SourceAsset[], stages: ReadonlyMap<string, string>): Map<string, SourceAsset[]> {
  const byPath = new Map(frames.map((frame) => [frame.path, frame]));
  const staged = [...stages.keys()].flatMap((path) => byPath.get(path) ?? []);
  const groups = new Map<string, SourceAsset[]>();
  const hashes = new Set<string>();
  for (const frame of [...staged, ...frames]) {
    if (hashes.has(infoOf(frame).contentHash)) continue;
    hashes.add(infoOf(frame).contentHash);
    const group = stages.get(frame.path) ?? folderOf(frame).slice(0, 2).join('.');
    groups.set(group, [...(groups.get(group) ?? []), frame]);
  }
  return groups;
}

/**
 * Splits a group into pages of `fill` pixels. A folder (one figure, one family of icons) that fits on a page is not split.
 * Nine-slice pictures get pages of their own, which are encoded without loss.
 */
function pagesOf(frames: SourceAsset[], fill: number): PictureInfo[][] {
  const pages: PictureInfo[][] = [];
  for (const isSliced of [true, false]) {
    const folders = new Map<string, PictureInfo[]>();
    for (const frame of frames.filter((frame) => Boolean(infoOf(frame).borders) === isSliced)) {
      const folder = folderOf(frame).join('/');
      folders.set(folder, [...(folders.get(folder) ?? []), infoOf(frame)]);
    }
    const units = [...folders.values()].flatMap((all) => (pixelsOf(all) <= fill ? [all] : all.map((one) => [one])));
    let free = 0;
    for (const unit of units) {
      if (pixelsOf(unit) > free) {
        pages.push([]);
        free = fill;
      }
      pages.at(-1)?.push(...unit);
      free -= pixelsOf(unit);
    }
  }
  return pages;
}

const pixelsOf = (pictures: PictureInfo[]): number =>
  pictures.reduce((sum, { width, height, scale }) => sum + (width * scale + GAP) * (height * scale + GAP), 0);

async function atlasesOf(cache: Cache, page: PictureInfo[], failed: Map<string, string>): Promise<Atlas[]> {
  const stretched = page.some(({ borders }) => borders);
  const key = hash(VERSION, String(stretched), ...page.map(({ contentHash }) => contentHash));
  const known = cache.read<Atlas[]>(`atlases/${key}.json`);
  if (known) return known;
  const tries = await Promise.all(
    page.map((info) => draw(cache, info).catch((error: Error) => void failed.set(info.contentHash, error.message))),
  );
  const drawn = tries.filter((one) => one !== undefined);
  const atlases = await encode(drawn, stretched, (data, index) => {
    const file = `atlases/${key}-${index}.webp`;
    cache.write(file, data);
    return file;
  });
  if (drawn.length === page.length) cache.write(`atlases/${key}.json`, atlases);
  return atlases;
}

/** A rasterised picture with its transparent edges trimmed. */
interface Drawn {
  contentHash: string;
  image: RenderedImage;
  left: number;
  top: number;
  width: number;
  height: number;
  full?: FrameEntry['full'];
}

const drawings = new Map<string, Record<string, string>>();

async function draw(cache: Cache, info: PictureInfo): Promise<Drawn> {
  let svgs = drawings.get(info.drawings);
  if (!svgs) {
    svgs = cache.read<Record<string, string>>(info.drawings) ?? {};
    drawings.set(info.drawings, svgs);
  }
  const { width, height, scale, contentHash } = info;
  const [above, right, below, left] = info.overhang;
  const size = [width + left + right, height + above + below] as const;
  const image = await renderAsync(
    `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" preserveAspectRatio="none"
      viewBox="${-left} ${-above} ${size.join(' ')}" width="${Math.round(size[0] * scale)}" height="${Math.round(size[1] * scale)}"
      >${svgs[contentHash]}</svg>`,
    { font: { loadSystemFonts: false } },
  );
  if (Math.max(image.width, image.height) > PAGE - GAP)
    throw new Error(`${image.width} x ${image.height} pixels do not fit an atlas: give it a smaller scale`);
  const whole = { left: 0, top: 0, width: image.width, height: image.height };
  const box = info.borders ? whole : contentOf(image);
  const exact = box.width === image.width && box.height === image.height && left + right + above + below === 0;
  const full: FrameEntry['full'] = [width, height, round(box.left / scale - left), round(box.top / scale - above)];
  return { contentHash, image, ...box, ...(!exact && { full }) };
}

const round = (value: number): number => Math.round(value * 100) / 100;

function contentOf({ pixels, width, height }: RenderedImage): Pick<Drawn, 'left' | 'top' | 'width' | 'height'> {
  let [left, top, right, bottom] = [width, height, 0, 0];
  for (let y = 0, at = 3; y < height; y++) {
    for (let x = 0; x < width; x++, at += 4) {
      if (pixels[at] === 0) continue;
      if (x < left) left = x;
      if (x >= right) right = x + 1;
      if (y < top) top = y;
      bottom = y + 1;
    }
  }
  return right > 0
    ? { left, top, width: right - left, height: bottom - top }
    : { left: 0, top: 0, width: 1, height: 1 };
}

/** Packs and encodes the pictures. A set that does not fit one page, or whose file is too large, is split in half. */
async function encode(
  drawn: Drawn[],
  stretched: boolean,
  keep: (data: Buffer, index: number) => string,
  first = 0,
): Promise<Atlas[]> {
  if (drawn.length === 0) return [];
  const boxes = drawn.map((one): Box => ({ w: one.width + GAP, h: one.height + GAP, x: 0, y: 0, one }));
  const { w, h } = potpack(boxes);
  const data = w <= PAGE && h <= PAGE ? await paint(w, h, boxes, stretched) : null;
  if (data && (data.length <= LARGEST_FILE || drawn.length === 1)) {
    const places = boxes.map(({ x, y, one }): [string, Region] => [
      one.contentHash,
      { at: [x + GAP / 2, y + GAP / 2, one.width, one.height], ...(one.full && { full: one.full }) },
    ]);
    return [{ file: keep(data, first), places: Object.fromEntries(places) }];
  }
  const half = Math.ceil(drawn.length / 2);
  const left = await encode(drawn.slice(0, half), stretched, keep, first);
  return [...left, ...(await encode(drawn.slice(half), stretched, keep, first + left.length))];
}

/** A picture's rectangle in its atlas, with half the gap on each side. */
interface Box {
  x: number;
  y: number;
  w: number;
  h: number;
  one: Drawn;
}

/** Nine-slice frames are encoded without loss, because compression artefacts would be stretched into stripes. */
function paint(width: number, height: number, boxes: Box[], stretched: boolean): Promise<Buffer> {
  const sheet = Buffer.alloc(width * height * 4);
  for (const { x, y, one } of boxes) copy(one, sheet, width, x + GAP / 2, y + GAP / 2);
  const picture = Transformer.fromRgbaPixels(sheet, width, height);
  return stretched ? picture.webpLossless() : picture.webp(QUALITY);
}

/** Copies a picture into the sheet, repeating its edge by one pixel and converting premultiplied to straight alpha. */
function copy(
  { image, left, top, width, height }: Drawn,
  sheet: Buffer,
  sheetWidth: number,
  atX: number,
  atY: number,
): void {
  const { pixels } = image;
  for (let y = -1; y <= height; y++) {
    const row = top + Math.max(0, Math.min(height - 1, y));
    for (let x = -1; x <= width; x++) {
      const from = (row * image.width + left + Math.max(0, Math.min(width - 1, x))) * 4;
      const to = ((atY + y) * sheetWidth + atX + x) * 4;
      const alpha = pixels[from + 3] ?? 0;
      if (alpha === 0) continue;
      const share = 255 / alpha;
      sheet[to] = Math.min(255, (pixels[from] ?? 0) * share);
      sheet[to + 1] = Math.min(255, (pixels[from + 1] ?? 0) * share);
      sheet[to + 2] = Math.min(255, (pixels[from + 2] ?? 0) * share);
      sheet[to + 3] = alpha;
    }
  }
}
