import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

const FOLDER = 'build/cache/assets';
/** Milliseconds that a file stays which no build uses any more: going back to an older state is quick for so long. */
const KEPT = 60 * 60 * 1000;

/** Work that was done before, in files named for what it was made of. */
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

  /** Throws away what has not been used since this cache was opened, unless it is new. */
  sweep(): void {
    const folder = join(this.root, FOLDER);
    if (!existsSync(folder)) return;
    for (const entry of readdirSync(folder, { recursive: true }) as string[]) {
      const file = join(folder, entry);
      if (this.used.has(entry.replaceAll('\\', '/'))) continue;
      const facts = statSync(file);
      if (facts.isFile() && Date.now() - facts.mtimeMs > KEPT) rmSync(file);
    }
  }
}
