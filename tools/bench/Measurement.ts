/** One figure of `npm run bench`. Each file in this folder exports an array of them as its default. */
export interface Measurement {
  name: string;
  unit: 'ms' | 'ns' | 'bytes' | 'ratio' | 'MB' | 's' | '/s';
  measure(): number | Promise<number>;
}

export function median(values: readonly number[]): number {
  const sorted = [...values].sort((a, b) => a - b);
  const middle = sorted.length >> 1;
  return sorted.length % 2 ? (sorted[middle] ?? 0) : ((sorted[middle - 1] ?? 0) + (sorted[middle] ?? 0)) / 2;
}
