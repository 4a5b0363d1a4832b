import type { SourceNode } from './node.ts';

/** How a row (left to right), column (top to bottom) or grid places its children. */
export interface Flow {
  type: 'row' | 'column' | 'grid';
  /** Space between children: one value, or horizontal and vertical. */
  gap?: number | [x: number, y: number];
  /** One value for all sides, or top, right, bottom, left. */
  padding?: number | [top: number, right: number, bottom: number, left: number];
  /** Alignment across the direction: top (left), centre or bottom (right). */
  align?: 'start' | 'center' | 'end';
  /** Alignment along the direction, when there is spare space. */
  justify?: 'start' | 'center' | 'end' | 'between';
  /** Number of columns of a grid. */
  columns?: number;
}

/** A child's box, measured from the parent's left and top edges. */
export interface Slot {
  left: number;
  top: number;
  width: number;
  height: number;
}

/** The size that the children need. */
export function measureFlow(flow: Flow, children: readonly SourceNode[]): { width: number; height: number } {
  const [top, right, bottom, left] = sides(flow.padding);
  const lines = linesOf(flow, children);
  const [gapX, gapY] = gaps(flow);
  const width = Math.max(0, ...lines.map((line) => sum(line, 'width', gapX)));
  const height = lines.reduce((total, line) => total + tallest(line) + gapY, lines.length ? -gapY : 0);
  return { width: width + left + right, height: height + top + bottom };
}

/** Computes the children's boxes within a box of that size. */
export function arrange(flow: Flow, children: readonly SourceNode[], width: number, height: number): Slot[] {
  const [top, right, bottom, left] = sides(flow.padding);
  const space = { width: width - left - right, height: height - top - bottom };
  const slots = flow.type === 'grid' ? grid(flow, children, space) : line(flow, children, space, flow.type === 'row');
  return slots.map((slot) => ({ ...slot, left: slot.left + left, top: slot.top + top }));
}

type Space = { width: number; height: number };

function line(flow: Flow, children: readonly SourceNode[], space: Space, across: boolean): Slot[] {
  const [along, aside] = across ? (['width', 'height'] as const) : (['height', 'width'] as const);
  const gap = gaps(flow)[across ? 0 : 1];
  const left = space[along] - sum(children, along, gap);
  const shares = children.reduce((total, child) => total + (child.props.grow ?? 0), 0);
  const spread = shares === 0 && flow.justify === 'between' && children.length > 1 ? left / (children.length - 1) : 0;
  let at = shares === 0 && !spread ? left * SHARE[flow.justify ?? 'center'] : 0;
  return children.map((child) => {
    const length = child[along] + (shares ? (left * (child.props.grow ?? 0)) / shares : 0);
    const side = (space[aside] - child[aside]) * SHARE[flow.align ?? 'center'];
    const slot = across
      ? { left: at, top: side, width: length, height: child.height }
      : { left: side, top: at, width: child.width, height: length };
    at += length + gap + spread;
    return slot;
  });
}

function grid(flow: Flow, children: readonly SourceNode[], space: Space): Slot[] {
  const [gapX, gapY] = gaps(flow);
  const slots: Slot[] = [];
  let top = 0;
  for (const row of linesOf(flow, children)) {
    const full = Math.max(row.length, flow.columns ?? 1);
    const wide = Math.max(...row.map((child) => child.width));
    let left = (space.width - full * wide - (full - 1) * gapX) / 2;
    for (const child of row) {
      slots.push({ left, top, width: child.width, height: child.height });
      left += wide + gapX;
    }
    top += tallest(row) + gapY;
  }
  return slots;
}

const SHARE = { start: 0, center: 0.5, end: 1, between: 0 };

function linesOf(flow: Flow, children: readonly SourceNode[]): SourceNode[][] {
  if (children.length === 0) return [];
  const columns = flow.type === 'row' ? children.length : flow.type === 'column' ? 1 : (flow.columns ?? 1);
  const lines: SourceNode[][] = [];
  for (let at = 0; at < children.length; at += columns) lines.push(children.slice(at, at + columns));
  return lines;
}

const sum = (children: readonly SourceNode[], side: 'width' | 'height', gap: number): number =>
  children.reduce((total, child) => total + child[side] + gap, children.length ? -gap : 0);

const tallest = (children: readonly SourceNode[]): number => Math.max(...children.map((child) => child.height));

export const gaps = ({ gap = 0 }: Flow): [number, number] => (typeof gap === 'number' ? [gap, gap] : gap);

export const sides = (padding: Flow['padding'] = 0): [number, number, number, number] =>
  typeof padding === 'number' ? [padding, padding, padding, padding] : padding;
