import { type Repaint, repaint } from '#art/repaint';
import { cut } from './emoji.ts';
import type { Layer } from './Figure.ts';

interface Placement {
  /** The position of the drawing's centre. */
  x?: number;
  y?: number;
  /** Side length; 32 is the original size. */
  size?: number;
  /** Degrees clockwise. */
  turn?: number;
  flip?: boolean;
}

/** Moves, scales, rotates or mirrors a drawing within the box. */
export function place(art: string, { x = 16, y = 16, size = 32, turn = 0, flip = false }: Placement): string {
  const scale = size / 32;
  const side = flip ? -scale : scale;
  return `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${side} ${scale}) translate(-16 -16)">${art}</g>`;
}

/** A whole emoji, positioned in the box. */
export const piece = (name: string, where: Placement = {}, colours?: Repaint): string =>
  place(cut(name, '', colours), where);

/** Recolours a drawing in stone grey. */
export const stone = (art: string): string => repaint(art, { all: '#9aa0ae' });

interface Eyes {
  x: number;
  y: number;
  /** Distance between the centres of the eyes. */
  gap: number;
  /** Radius. */
  size: number;
  /** 0 is calm, 1 furious, below 0 worried. */
  anger?: number;
  color?: string;
}

/** Big round eyes that look down to the left, with brows. They blink. */
export function eyes({ x, y, gap, size, anger = 0.7, color = '#3b2a4a' }: Eyes): Layer {
  const both = (one: (at: number, brow: string) => string): string =>
    [-1, 1]
      .map((side) => {
        const at = x + (side * gap) / 2;
        const top = y - size * 1.05;
        const inner = `${at - side * size * 0.85} ${top + size * 0.45 * anger}`;
        const outer = `${at + side * size * 0.95} ${top - size * 0.35 * anger}`;
        return one(at, anger === 0 ? '' : line(`M${inner}Q${at} ${top - size * 0.25} ${outer}`));
      })
      .join('');
  const line = (path: string): string =>
    `<path d="${path}" stroke="${color}" stroke-width="${size * 0.42}" stroke-linecap="round" fill="none"/>`;
  return {
    blinks: true,
    art: both(
      (at, brow) =>
        `<ellipse cx="${at}" cy="${y}" rx="${size}" ry="${size * 1.08}" fill="#fff"/>` +
        `<circle cx="${at - size * 0.18}" cy="${y + size * 0.16}" r="${size * 0.56}" fill="${color}"/>` +
        `<circle cx="${at + size * 0.08}" cy="${y - size * 0.12}" r="${size * 0.19}" fill="#fff"/>${brow}`,
    ),
    shut: both((at, brow) => {
      const lid = line(`M${at - size * 0.75} ${y}Q${at} ${y + size * 0.75} ${at + size * 0.75} ${y}`);
      return lid + brow;
    }),
  };
}

/** A mouth. `open` sets its height and `teeth` the number of teeth. */
export function mouth(x: number, y: number, width: number, open = 0.5, teeth = 2): string {
  const half = width / 2;
  const height = width * open;
  const tooth = (i: number): string => {
    const left = x - half + (width * (i + 0.5)) / (teeth + 0.5) - width * 0.06;
    return `<path d="M${left} ${y}h${width * 0.16}l${-width * 0.08} ${height * 0.45}z" fill="#fff"/>`;
  };
  return (
    `<path d="M${x - half} ${y}H${x + half}Q${x + half} ${y + height} ${x} ${y + height}T${x - half} ${y}Z" fill="#4a1637"/>` +
    `<ellipse cx="${x}" cy="${y + height * 0.8}" rx="${half * 0.5}" ry="${height * 0.2}" fill="#ff6f91"/>` +
    Array.from({ length: teeth }, (_, i) => tooth(i)).join('')
  );
}
