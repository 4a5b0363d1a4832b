export const total = (weights: readonly number[]): number => weights.reduce((sum, weight) => sum + weight, 0);

/**
 * Returns the index of the interval that contains `value`, when the weights are laid end to end from 0. A value on a
 * boundary belongs to the later interval, or with `early` to the earlier one.
 */
export function positionAt(weights: readonly number[], value: number, early = false): number {
  let end = 0;
  const position = weights.findIndex((weight) => {
    end += weight;
    return value < end || (early && value === end);
  });
  return Math.max(0, position);
}
