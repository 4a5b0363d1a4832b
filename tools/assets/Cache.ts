import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

const FOLDER = 'build/cache/assets';
/** Milliseconds for which an unused cache file is kept, so that going back to an earlier state stays quick. */
const KEPT = 60 * 60 * 1000;

/** The build cache: results of earlier work, in files named by the hash of their inputs. */
export class Cache {
  private readonly used = new Set<string>();

  constructor(private readonly root: string) {}

  path(name: string): string {
    this.used.add(name);
    return join(this.root, FOLDER, name);
  }

  read<T>(name: string): T | undefined {
    const file = this.path(name);
    return existsSync(file) ? (JSON.parse(readFileSync(file, 'utf8')) as T) : undefined;
  }

  write(name: string, content: unknown): void {
    const file = this.path(name);
    mkdirSync(dirname(file), { recursive: true });
    writeFileSync(file, Buffer.isBuffer(content) ? content : JSON.stringify(content));
  }

  /** Deletes the files that this build has not used, except recent ones. */
  sweep(): void {
    const folder = join(this.root, FOLDER);
    if (!existsSync(folder)) return;
    for (const entry of readdirSync(folder, { recursive: true }) as string[]) {
      const file = join(folder, entry);
      if (this.used.has(entry.replaceAll('\\', '/'))) continue;
      const info = statSync(file);
      if (info.isFile() && Date.now() - info.mtimeMs > KEPT) rmSync(file);
    }
  }
}
