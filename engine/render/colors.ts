/*
 * Works on colours packed as 0xRRGGBB, one 8-bit channel at a time, so that rounding never carries
 * into a neighbouring channel.
 */
import type { Material } from '../draw/Renderable.ts';

const channels = [16, 8, 0] as const;

/** Multiplies two colours channel by channel. */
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
    // `share` must stay within 0 to 1, or a channel can spill into the next; 0 to 255 at 0.25
    // gives 64.
    color |= Math.round(low + (((to >> shift) & 255) - low) * share) << shift;
  }
  return color;
}

/** Applies a material to a plain colour. */
export function shade(color: number, material: Material): number {
  if (material === 'white') return 0xffffff;
  if (material === 'highlight') return blend(color, 0xffffff, 0.25);
  if (material !== 'grey') return color;
  const light = Math.round(((color >> 16) & 255) * 0.3 + ((color >> 8) & 255) * 0.59 + (color & 255) * 0.11);
  // Copies the grey into all three channels: pure green gives 150, so 0x969696.
  return light * 0x010101;
}
