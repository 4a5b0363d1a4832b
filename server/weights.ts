export const total = (weights: readonly number[]): number => weights.reduce((sum, weight) => sum + weight, 0);

/** The position that `value` falls on when the weights are laid out one after another from 0 on. */
export function positionAt(weights: readonly number[], value: number): number {
  let end = 0;
  const position = weights.findIndex((weight) => {
    end += weight;
    return value < end;
  });
  return Math.max(0, position);
}
