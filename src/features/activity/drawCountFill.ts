/** A fill of up to `SMALL` is mapped to the range from `LEAST` to `SMALL`, so that any progress is visible. */
const [LEAST, SMALL] = [0.024, 0.03];

/** Fill, from 0 to 1, of a bar that has one segment of equal length for each of the ascending targets. */
export function drawCountFill(count: number, targets: readonly number[]): number {
  const at = targets.findIndex((target) => count < target);
  if (at < 0) return 1;
  const [from, to] = [targets[at - 1] ?? 0, targets[at] ?? 0];
  const share = (at + (count - from) / (to - from)) / targets.length;
  return share > 0 && share <= SMALL ? LEAST + (share / SMALL) * (SMALL - LEAST) : share;
}
