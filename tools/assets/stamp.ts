/*
 * Decides whether a build can be skipped by comparing the project with a record of the last one.
 * `stamp` saves the list of sources, the modification times of the inputs and the paths of the
 * outputs; `isFresh` demands that all three still hold. A missing or unreadable record counts as
 * not fresh, which is how `forgetStamp` takes effect.
 */
import { existsSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { componentLists, type Dependencies, findSources, type Source } from './sources.ts';

const STAMP = 'build/cache/stamp.json';

interface Stamp {
  sources: string[];
  /** Modification time of every input file; 0 for a missing one. */
  files: Record<string, number>;
  written: string[];
}

/** Whether nothing has changed since the last successful build. */
export function isFresh(root: string): boolean {
  try {
    const sources = findSources(root);
    const known = JSON.parse(readFileSync(join(root, STAMP), 'utf8')) as Stamp;
    // The list is compared too, since a newly added module has no entry in `files`.
    return (
      known.sources.join() === sources.map(({ file }) => file).join() &&
      Object.entries(known.files).every(([file, time]) => changed(root, file) === time) &&
      known.written.every((file) => existsSync(join(root, file)))
    );
  } catch {
    return false;
  }
}

export function stamp(
  root: string,
  sources: Source[],
  dependencies: Dependencies,
  began: number,
  written: Set<string>,
): void {
  const modules = [...sources.map(({ file }) => file), 'tools/assets/build.ts'].flatMap((file) => [
    ...dependencies.reach(file),
  ]);
  const counting = new Set([...modules, ...componentLists(root), 'package-lock.json']);
  const files = Object.fromEntries([...counting].map((file) => [file, changed(root, file)]));
  if (Object.values(files).some((time) => time >= began)) return; // an input changed during the build
  // Paths in `written` must start with `root` and one separator, which the slice cuts off.
  const content: Stamp = {
    sources: sources.map(({ file }) => file),
    files,
    written: ['build/gen/views.ts', ...[...written].map((file) => file.slice(root.length + 1))],
  };
  writeFileSync(join(root, STAMP), JSON.stringify(content));
}

export const forgetStamp = (root: string): void => rmSync(join(root, STAMP), { force: true });

/**
 * Because a missing file gives 0, creating it later makes the build stale.
 */
function changed(root: string, file: string): number {
  return statSync(join(root, file), { throwIfNoEntry: false })?.mtimeMs ?? 0;
}
