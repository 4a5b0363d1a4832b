/** Any progress shows: up to the second share the bar is filled from the first on. */
const [LEAST, SMALL] = [0.024, 0.03];

/** How full a bar is that has a piece of the same length for each of the rising targets. */
export function turnsBar(count: number, targets: readonly number[]): number {
  const at = targets.findIndex((target) => count < target);
  if (at < 0) return 1;
  const [from, to] = [targets[at - 1] ?? 0, targets[at] ?? 0];
  const share = (at + (count - from) / (to - from)) / targets.length;
  return share > 0 && share <= SMALL ? LEAST + (share / SMALL) * (SMALL - LEAST) : share;
}
