/** What a version of the program consists of. */
export interface Manifest {
  /** Where the files lie, ending in "/". */
  packageUrl: string;
  remoteManifestUrl: string;
  remoteVersionUrl: string;
  version: string;
  assets: Record<string, { size: number; md5: string }>;
  searchPaths?: string[];
}

export type UpdateEvent =
  | { type: 'no-local-manifest' | 'manifest-download-failed' | 'manifest-parse-failed' }
  | { type: 'up-to-date' | 'new-version'; version: string; bytes: number }
  | { type: 'progress'; bytes: number; totalBytes: number; files: number; totalFiles: number }
  | { type: 'file-failed'; file: string; message: string }
  | { type: 'finished' | 'failed' };

/** Brings the program up to a newer version: fetches the files that changed and puts them before the shipped ones. */
export class UpdateManager {
  /** Every answer of `check` and `update`. */
  onEvent: ((event: UpdateEvent) => void) | null = null;
  /** Negative when the remote version is newer than the local one. */
  compare: (local: string, remote: string) => number = () => 0;

  get version(): string {
    return '';
  }

  /** The manifest that the program was shipped with. */
  loadLocal(_text: string): boolean {
    return false;
  }

  /** Asks for the remote manifest. */
  check(): Promise<void> {
    return Promise.resolve();
  }

  /** Fetches what `check` found to be new. */
  update(): Promise<void> {
    return Promise.resolve();
  }
}
