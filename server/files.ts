import { createHash } from 'node:crypto';
import { readFile, stat } from 'node:fs/promises';
import { extname, join, normalize, sep } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants } from 'node:zlib';

export interface ServedFile {
  type: string;
  /** Hash of the content. */
  tag: string;
  bytes: Buffer;
  /** The same, compressed; none where it saves nothing. */
  brotli: Buffer | null;
}

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json',
  '.svg': 'image/svg+xml',
  '.webp': 'image/webp',
  '.png': 'image/png',
  '.ico': 'image/x-icon',
  '.woff2': 'font/woff2',
  '.wasm': 'application/wasm',
};
const COMPRESSED = new Set(['.html', '.js', '.css', '.json', '.svg', '.wasm']);

const compress = promisify(brotliCompress);

/** The page and the assets as they were built. Each is read and compressed once, and again after it has changed. */
export class Files {
  private readonly held = new Map<string, { changed: number; file: ServedFile }>();

  /** `page` is served at "/", `assets` at "/assets/". */
  constructor(
    private readonly page: string,
    private readonly assets: string,
  ) {}

  async find(address: string): Promise<ServedFile | null> {
    // Our files have plain names; anything else is no address of ours.
    if (!/^(?:[^%]|%[0-7][0-9a-f])*$/i.test(address)) return null;
    const path = normalize(decodeURIComponent(address.endsWith('/') ? `${address}index.html` : address));
    const root = path.startsWith('/assets/') ? this.assets : this.page;
    const full = join(root, path.replace(/^\/assets\//, '/'));
    // An address with ".." must not lead out of the folder.
    const info = full.startsWith(root + sep) ? await stat(full).catch(() => null) : null;
    return info?.isFile() ? this.read(full, info.mtimeMs) : null;
  }

  private async read(path: string, changed: number): Promise<ServedFile> {
    const held = this.held.get(path);
    if (held?.changed === changed) return held.file;
    const bytes = await readFile(path);
    const brotli = COMPRESSED.has(extname(path))
      ? await compress(bytes, { params: { [constants.BROTLI_PARAM_QUALITY]: 9 } })
      : null;
    const file: ServedFile = {
      type: TYPES[extname(path)] ?? 'application/octet-stream',
      tag: `"${createHash('sha256').update(bytes).digest('base64url').slice(0, 22)}"`,
      bytes,
      brotli: brotli && brotli.length < bytes.length ? brotli : null,
    };
    this.held.set(path, { changed, file });
    return file;
  }
}
