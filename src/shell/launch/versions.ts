/** Compares part by part, numerically. Negative when `remote` is newer. */
export function compareVersions(local: string, remote: string): number {
  const mine = local.split('.');
  const theirs = remote.split('.');
  for (const [i, part] of mine.entries()) {
    const difference = Number.parseInt(part, 10) - Number.parseInt(theirs[i] ?? '0', 10);
    if (difference !== 0) return difference;
  }
  return theirs.length > mine.length ? -1 : 0;
}

/** The major version. A client with a lower one cannot be updated and must be reinstalled. */
export const majorOf = (version: string): number => Number.parseInt(version, 10) || 0;

/** "489kb", "1.50M". */
export function byteText(bytes: number): string {
  const kilobytes = Math.ceil(bytes / 1024);
  return kilobytes > 1024 ? `${(kilobytes / 1024).toFixed(2)}M` : `${kilobytes}kb`;
}
