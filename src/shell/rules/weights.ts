export const total = (weights: readonly number[]): number => weights.reduce((sum, weight) => sum + weight, 0);

/**
 * The position that `value` falls on when the weights are laid out one after another from 0 on. A value on a border
 * belongs to the later one, with `early` to the earlier.
 */
export function positionAt(weights: readonly number[], value: number, early = false): number {
  let end = 0;
  const position = weights.findIndex((weight) => {
    end += weight;
    return value < end || (early && value === end);
  });
  return Math.max(0, position);
}
