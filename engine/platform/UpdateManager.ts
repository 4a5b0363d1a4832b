import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex } from '@noble/hashes/utils.js';
import { files } from './files.ts';
import { http } from './http.ts';
import { restart } from './restart.ts';

/** Lists the files of one version of the program. */
export interface Manifest {
  /** URL of the folder that holds the files. */
  packageUrl: string;
  remoteManifestUrl: string;
  remoteVersionUrl: string;
  version: string;
  /** Size in bytes and MD5 of each file, by path. */
  assets: Record<string, { size: number; md5: string }>;
  searchPaths?: string[];
}

export type UpdateEvent =
  | { type: 'no-local-manifest' | 'manifest-download-failed' | 'manifest-parse-failed' }
  | { type: 'up-to-date' | 'new-version'; version: string; bytes: number }
  | { type: 'progress'; bytes: number; totalBytes: number; files: number; totalFiles: number }
  | { type: 'file-failed'; file: string; message: string }
  | { type: 'finished' | 'failed' };

/** File name under which a completely downloaded version stores its manifest. */
const MANIFEST = 'project.manifest';
/** Number of parallel downloads. */
const PARALLEL_DOWNLOADS = 4;
/** Timeout for one file, in seconds. */
const TIMEOUT = 600;

/**
 * Updates the program to a newer version. Each version has its own folder for the changed files. Once all of them are
 * downloaded and their checksums verified, the folder is put first in the search paths and takes effect at the next
 * start. An interrupted update resumes with the missing files.
 */
export class UpdateManager {
  /** Receives the progress and the results of `check` and `update`. */
  onEvent: ((event: UpdateEvent) => void) | null = null;
  /** Negative when the remote version is newer than the local one. */
  compare: (local: string, remote: string) => number = (local, remote) =>
    local.localeCompare(remote, 'en', { numeric: true });

  private readonly folder: string;
  private local: Manifest | null = null;
  private remote: Manifest | null = null;

  /** `folder`: where downloads are stored on the device. */
  constructor({ folder }: { folder: string }) {
    this.folder = folder;
  }

  /** The version that is in use. */
  get version(): string {
    return this.local?.version ?? '';
  }

  /** Parses the manifest that was shipped with the program; returns false if it is invalid. */
  loadLocal(text: string): boolean {
    this.local = parse(text);
    return this.local !== null;
  }

  /** Asks whether there is a newer version. */
  async check(): Promise<void> {
    if (!this.local) return this.emit({ type: 'no-local-manifest' });
    const local = await this.useDownloaded(this.local);
    this.local = local;
    // The small version file spares an up-to-date client the full manifest. If it fails, the full one decides.
    const brief = local.remoteVersionUrl ? parse((await fetchText(local.remoteVersionUrl)) ?? '') : null;
    if (brief && this.compare(local.version, brief.version) >= 0) {
      return this.emit({ type: 'up-to-date', version: brief.version, bytes: 0 });
    }
    const text = await fetchText(local.remoteManifestUrl);
    if (text === null) return this.emit({ type: 'manifest-download-failed' });
    this.remote = parse(text);
    if (!this.remote) return this.emit({ type: 'manifest-parse-failed' });
    const { version } = this.remote;
    if (this.compare(local.version, version) >= 0) return this.emit({ type: 'up-to-date', version, bytes: 0 });
    const bytes = this.changed().reduce((sum, path) => sum + this.sizeOf(path), 0);
    this.emit({ type: 'new-version', version, bytes });
  }

  /** Downloads the version that `check` found. */
  async update(): Promise<void> {
    const { remote } = this;
    if (!remote) return this.emit({ type: 'failed' });
    const paths = this.changed();
    const total = { totalBytes: paths.reduce((sum, path) => sum + this.sizeOf(path), 0), totalFiles: paths.length };
    const done = { bytes: 0, files: 0 };
    const progress = (bytes: number, more = 0): void => {
      done.bytes += bytes;
      done.files += more;
      this.emit({ type: 'progress', ...done, ...total });
    };

    const waiting = [...paths];
    const lane = async (): Promise<void> => {
      for (let path = waiting.shift(); path !== undefined; path = waiting.shift()) {
        let came = 0;
        try {
          await this.downloadFile(path, remote, (bytes) => {
            came += bytes;
            progress(bytes);
          });
          progress(this.sizeOf(path) - came, 1);
        } catch (error) {
          progress(-came);
          this.emit({ type: 'file-failed', file: path, message: String(error) });
        }
      }
    };
    await Promise.all(Array.from({ length: PARALLEL_DOWNLOADS }, lane));
    if (done.files < paths.length) return this.emit({ type: 'failed' });
    await files.store.write(`${this.folderOf(remote)}/${MANIFEST}`, new TextEncoder().encode(JSON.stringify(remote)));
    files.searchPaths = [this.folderOf(remote), ...files.searchPaths.filter((path) => path !== this.folderOf(remote))];
    this.emit({ type: 'finished' });
  }

  /**
   * Returns the manifest of the version in use: the shipped one or a newer download. Downloads that are older than the
   * shipped files (a new package was installed) are discarded.
   */
  private async useDownloaded(shipped: Manifest): Promise<Manifest> {
    const bytes = await files.downloaded(MANIFEST);
    const downloaded = bytes && parse(new TextDecoder().decode(bytes));
    if (downloaded && this.compare(shipped.version, downloaded.version) < 0) return downloaded;
    if (files.searchPaths.length > 0) {
      files.searchPaths = [];
      for (const path of await files.store.paths()) {
        if (path.startsWith(`${this.folder}/`)) await files.store.remove(path);
      }
      restart(); // the running program uses some of the discarded files
    }
    return shipped;
  }

  /** Downloads one file, unless an earlier attempt has stored it intact. */
  private async downloadFile(path: string, remote: Manifest, onPiece: (bytes: number) => void): Promise<void> {
    const place = `${this.folderOf(remote)}/${path}`;
    const sum = remote.assets[path]?.md5.toLowerCase();
    const here = await files.store.read(place);
    if (here && checksumOf(here) === sum) return;
    const url = new URL(path, remote.packageUrl.replace(/\/?$/, '/')).href;
    const { status, body } = await http.send({ url, seconds: TIMEOUT, onPiece });
    if (status !== 200) throw new Error(`${url}: the server answered ${status}`);
    if (checksumOf(body) !== sum)
      throw new Error(`${url}: damaged, its checksum is ${checksumOf(body)} instead of ${sum}`);
    await files.store.write(place, body);
  }

  /** The files that are missing or different in the version in use. */
  private changed(): string[] {
    const { local, remote } = this;
    return Object.keys(remote?.assets ?? {}).filter(
      (path) => remote?.assets[path]?.md5.toLowerCase() !== local?.assets[path]?.md5.toLowerCase(),
    );
  }

  private sizeOf(path: string): number {
    return this.remote?.assets[path]?.size ?? 0;
  }

  private folderOf({ version }: Manifest): string {
    return `${this.folder}/${version}`;
  }

  private emit(event: UpdateEvent): void {
    this.onEvent?.(event);
  }
}

const checksumOf = (bytes: Uint8Array): string => bytesToHex(md5(bytes));

async function fetchText(url: string): Promise<string | null> {
  try {
    const { status, body } = await http.send({ url });
    return status === 200 ? new TextDecoder().decode(body) : null;
  } catch {
    return null;
  }
}

function parse(text: string): Manifest | null {
  try {
    const manifest = JSON.parse(text) as Partial<Manifest> | null;
    const { version, assets = {}, packageUrl = '', remoteManifestUrl = '', remoteVersionUrl = '' } = manifest ?? {};
    if (typeof version !== 'string' || typeof assets !== 'object') return null;
    return { version, assets, packageUrl, remoteManifestUrl, remoteVersionUrl };
  } catch {
    return null;
  }
}
