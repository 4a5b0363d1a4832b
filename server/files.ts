import { createHash } from 'node:crypto';
import { readFile, stat } from 'node:fs/promises';
import { extname, join, posix, resolve, sep } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';

export interface ServedFile {
  type: string;
  /** Hash of the content. */
  tag: string;
  bytes: Buffer;
  /** Compressed versions, the smallest first. Browsers accept Brotli only from localhost and over HTTPS. */
  packed: ['br' | 'gzip', Buffer][];
}

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json',
  '.svg': 'image/svg+xml',
  '.txt': 'text/plain; charset=utf-8',
  '.webp': 'image/webp',
  '.png': 'image/png',
  '.ico': 'image/x-icon',
  '.woff2': 'font/woff2',
  '.wasm': 'application/wasm',
};
const COMPRESSED = new Set(['.html', '.js', '.css', '.json', '.svg', '.txt', '.wasm']);

export const typeOf = (path: string): string => TYPES[extname(path)] ?? 'application/octet-stream';

const brotli = promisify<Buffer, object, Buffer>(brotliCompress);
const zip = promisify<Buffer, Buffer>(gzip);

/** Serves the built page and assets. Each file is read and compressed once, and again when it has changed. */
export class Files {
  private readonly cache = new Map<string, { changed: number; file: ServedFile }>();

  /** `page` is served at "/", `assets` at "/assets/". */
  constructor(
    private readonly page: string,
    private readonly assets: string,
  ) {}

  async find(address: string): Promise<ServedFile | null> {
    const file = await this.locate(address);
    return file && this.read(file.path, file.changed);
  }

  /** Returns the path and the modification time of the file at an address. */
  async locate(address: string): Promise<{ path: string; changed: number } | null> {
    // Rejects malformed and non-ASCII escapes; the names of all served files are ASCII.
    if (!/^(?:[^%]|%[0-7][0-9a-f])*$/i.test(address)) return null;
    const name = posix.normalize(decodeURIComponent(address.endsWith('/') ? `${address}index.html` : address));
    const root = resolve(name.startsWith('/assets/') ? this.assets : this.page);
    const path = join(root, name.replace(/^\/assets\//, '/'));
    // A name with ".." must not leave the folder. On Windows, a backslash separates names, too.
    const info = path.startsWith(root + sep) ? await stat(path).catch(() => null) : null;
    return info?.isFile() ? { path, changed: info.mtimeMs } : null;
  }

  private async read(path: string, changed: number): Promise<ServedFile> {
    const cached = this.cache.get(path);
    if (cached?.changed === changed) return cached.file;
    const bytes = await readFile(path);
    const packed: ServedFile['packed'] = [];
    if (COMPRESSED.has(extname(path))) {
      packed.push(['br', await brotli(bytes, { params: { [constants.BROTLI_PARAM_QUALITY]: 9 } })]);
      packed.push(['gzip', await zip(bytes)]);
    }
    const file: ServedFile = {
      type: typeOf(path),
      tag: `"${createHash('sha256').update(bytes).digest('base64url').slice(0, 22)}"`,
      bytes,
      packed,
    };
    this.cache.set(path, { changed, file });
    return file;
  }
}
