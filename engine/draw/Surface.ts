import type { Rect } from '../core/math.ts';
import type { SpriteFrame } from './SpriteFrame.ts';

/** An interval on one axis. */
interface Span {
  from: number;
  to: number;
}

/** A piece of a frame on one axis: its interval in the frame and the interval at which it is drawn. */
interface Piece {
  source: Span;
  shown: Span;
}

export interface Triangles {
  /** x, y pairs in local coordinates. */
  readonly positions: readonly number[];
  /** Texture coordinates of the same vertices, 0 to 1 from the top left. */
  readonly uvs: readonly number[];
  readonly indices: readonly number[];
}

/** Number of vertices of a full circle. */
const CORNERS = 64;

/** A triangle mesh textured with a frame. */
export class Surface implements Triangles {
  readonly positions: number[] = [];
  readonly uvs: number[] = [];
  readonly indices: number[] = [];

  constructor(private readonly frame: SpriteFrame) {}

  /** An ellipse that fills the box, textured with the centre of the picture. */
  static ellipse({ x, y, width, height }: Rect): Triangles {
    const positions = [x + width / 2, y + height / 2];
    const indices: number[] = [];
    for (let i = 0; i < CORNERS; i++) {
      const angle = (i / CORNERS) * 2 * Math.PI;
      positions.push(x + (width / 2) * (1 + Math.cos(angle)), y + (height / 2) * (1 + Math.sin(angle)));
      indices.push(0, i + 1, ((i + 1) % CORNERS) + 1);
    }
    return { positions, indices, uvs: positions.map(() => 0.5) };
  }

  /** Adds a quad for each column and row; rows run from the top down. Trimmed parts of the frame are left out. */
  addGrid(columns: readonly Piece[], rows: readonly Piece[]): this {
    const { left, top, width, height } = this.frame.part;
    const across = columns.flatMap((piece) => cut(piece, left, left + width));
    const down = rows.flatMap((piece) => cut(piece, top, top + height));
    for (const row of down) for (const column of across) this.addQuad(column, row);
    return this;
  }

  /** Adds a triangle fan around the centre of `box` between two angles; the whole frame would fill `box`. */
  addFan(box: Rect, from: number, to: number): this {
    const { part, width, height } = this.frame;
    const scaleX = box.width / width;
    const scaleY = box.height / height;
    const centerX = box.x + box.width / 2;
    const centerY = box.y + box.height / 2;
    const left = box.x + part.left * scaleX;
    const top = box.y + box.height - part.top * scaleY;
    const right = left + part.width * scaleX;
    const bottom = top - part.height * scaleY;
    const corner = (x: number, y: number) => {
      this.positions.push(x, y);
      this.uvs.push((x - left) / (right - left || 1), (top - y) / (top - bottom || 1));
    };
    const edge = (angle: number) => {
      const dx = Math.cos(angle);
      const dy = Math.sin(angle);
      const reachX = dx > 0 ? (right - centerX) / dx : dx < 0 ? (left - centerX) / dx : Number.POSITIVE_INFINITY;
      const reachY = dy > 0 ? (top - centerY) / dy : dy < 0 ? (bottom - centerY) / dy : Number.POSITIVE_INFINITY;
      const reach = Math.max(0, Math.min(reachX, reachY));
      corner(centerX + dx * reach, centerY + dy * reach);
    };
    const corners = [right, left, left, right].map((x, i) => Math.atan2((i < 2 ? top : bottom) - centerY, x - centerX));
    const turns = corners.flatMap((angle) => [-2, -1, 0, 1, 2].map((turn) => angle + turn * 2 * Math.PI));
    const between = turns.filter((angle) => angle > from && angle < to).sort((a, b) => a - b);
    corner(centerX, centerY);
    for (const angle of [from, ...between, to]) edge(angle);
    for (let i = 1; i < this.positions.length / 2 - 1; i++) this.indices.push(0, i, i + 1);
    return this;
  }

  private addQuad(column: Piece, row: Piece): void {
    const { left, top, width, height } = this.frame.part;
    const first = this.positions.length / 2;
    const { from: x0, to: x1 } = column.shown;
    const { from: y0, to: y1 } = row.shown;
    const u0 = (column.source.from - left) / width;
    const u1 = (column.source.to - left) / width;
    const v0 = (row.source.from - top) / height;
    const v1 = (row.source.to - top) / height;
    this.positions.push(x0, y0, x1, y0, x1, y1, x0, y1);
    this.uvs.push(u0, v0, u1, v0, u1, v1, u0, v1);
    this.indices.push(first, first + 1, first + 2, first, first + 2, first + 3);
  }
}

/** Clips a piece to the source interval from `low` to `high`; returns nothing if it lies outside. */
function cut({ source, shown }: Piece, low: number, high: number): Piece[] {
  const from = Math.max(source.from, low);
  const to = Math.min(source.to, high);
  if (to <= from) return [];
  const scale = (shown.to - shown.from) / (source.to - source.from);
  const place = (at: number) => shown.from + (at - source.from) * scale;
  return [{ source: { from, to }, shown: { from: place(from), to: place(to) } }];
}

/**
 * The three pieces of a nine-slice on one axis. The borders keep their size unless both do not fit. `sign` -1 runs
 * downwards. Pixels beyond the frame's box (it spans `low` to `high`) belong to the borders.
 */
function stretch(
  { size, near, far, low, high }: { size: number; near: number; far: number; low: number; high: number },
  start: number,
  length: number,
  sign: 1 | -1,
): Piece[] {
  const squeeze = Math.min(1, length / (near + far || 1));
  const first = Math.min(0, low);
  const last = Math.max(size, high);
  const source = [first, near, size - far, last];
  const ends = [first * squeeze, near * squeeze, length - far * squeeze, length + (last - size) * squeeze];
  return pieces(
    source,
    ends.map((at) => start + at * sign),
  );
}

/** Repeats the frame at its own size over `length`; the last piece is clipped. */
function repeat(size: number, start: number, length: number, sign: 1 | -1): Piece[] {
  const found: Piece[] = [];
  for (let at = 0; at < length && size > 0; at += size) {
    const part = Math.min(size, length - at);
    const from = start + at * sign;
    found.push({ source: { from: 0, to: part }, shown: { from, to: from + part * sign } });
  }
  return found;
}

/** The piece between two fractions of the frame. */
function share(size: number, from: number, to: number, start: number, length: number, sign: 1 | -1): Piece[] {
  return pieces([size * from, size * to], [start + length * from * sign, start + length * to * sign]);
}

function pieces(source: readonly number[], shown: readonly number[]): Piece[] {
  const found: Piece[] = [];
  for (let i = 1; i < source.length; i++) {
    found.push({
      source: { from: source[i - 1] as number, to: source[i] as number },
      shown: { from: shown[i - 1] as number, to: shown[i] as number },
    });
  }
  return found;
}

export function slicedSurface(frame: SpriteFrame, box: Rect): Surface {
  const [top, right, bottom, left] = frame.borders;
  const { part } = frame;
  const across = { size: frame.width, near: left, far: right, low: part.left, high: part.left + part.width };
  const down = { size: frame.height, near: top, far: bottom, low: part.top, high: part.top + part.height };
  return new Surface(frame).addGrid(
    stretch(across, box.x, box.width, 1),
    stretch(down, box.y + box.height, box.height, -1),
  );
}

export function tiledSurface(frame: SpriteFrame, box: Rect): Surface {
  return new Surface(frame).addGrid(
    repeat(frame.width, box.x, box.width, 1),
    repeat(frame.height, box.y + box.height, box.height, -1),
  );
}

/** `start` and `range` are fractions: of the width from the left, of the height from the bottom, or of a full turn. */
export function filledSurface(
  frame: SpriteFrame,
  box: Rect,
  fill: 'horizontal' | 'vertical' | 'radial',
  start: number,
  range: number,
): Surface {
  const surface = new Surface(frame);
  const low = Math.min(start, start + range);
  const high = Math.max(start, start + range);
  if (fill === 'radial') {
    const turn = 2 * Math.PI;
    return high > low ? surface.addFan(box, low * turn, Math.min(high, low + 1) * turn) : surface;
  }
  const from = Math.max(0, Math.min(1, low));
  const to = Math.max(0, Math.min(1, high));
  const [x0, x1] = fill === 'horizontal' ? [from, to] : [0, 1];
  const [y0, y1] = fill === 'vertical' ? [1 - to, 1 - from] : [0, 1];
  return surface.addGrid(
    share(frame.width, x0, x1, box.x, box.width, 1),
    share(frame.height, y0, y1, box.y + box.height, box.height, -1),
  );
}
