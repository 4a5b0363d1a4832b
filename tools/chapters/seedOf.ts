/**
 * The seed of one of a chapter's runs. Consecutive seeds give correlated random streams: some rolls were alike in all
 * runs, which made a chapter look much harder or easier than it is.
 */
export function seedOf(series: number, chapter: number, run: number): number {
  let mixed = Math.imul(series * 1_000_003 + chapter * 1_009 + run, 0x9e3779b1);
  mixed = Math.imul(mixed ^ (mixed >>> 15), 0x85ebca6b);
  return 1 + (((mixed ^ (mixed >>> 13)) >>> 0) % 233_279);
}
