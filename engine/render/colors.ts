const channels = [16, 8, 0] as const;

/** Two colours as light through two panes. */
export function multiply(a: number, b: number): number {
  if (b === 0xffffff) return a;
  if (a === 0xffffff) return b;
  let color = 0;
  for (const shift of channels) color |= Math.round((((a >> shift) & 255) * ((b >> shift) & 255)) / 255) << shift;
  return color;
}

export function blend(from: number, to: number, share: number): number {
  if (from === to) return from;
  let color = 0;
  for (const shift of channels) {
    const low = (from >> shift) & 255;
    color |= Math.round(low + (((to >> shift) & 255) - low) * share) << shift;
  }
  return color;
}
