import { Component } from '../core/Component.ts';
import type { Node } from '../core/Node.ts';

type Alignment = 'start' | 'center' | 'end';
const SHARE: Record<Alignment, number> = { start: 0, center: 0.5, end: 1 };

interface Cell {
  node: Node;
  width: number;
  height: number;
}

/**
 * Arranges the active children of its node in a row, a column or a grid, from the top left. It checks every frame for
 * added, removed or resized children; when disabled, it leaves them where they are.
 */
export class Layout extends Component {
  type: 'none' | 'horizontal' | 'vertical' | 'grid' = 'none';
  spacingX = 0;
  spacingY = 0;
  /** Top, right, bottom, left. */
  padding: [number, number, number, number] = [0, 0, 0, 0];
  /** 'container': the node takes the size of its content. 'children': they share the size of the node. */
  resize: 'none' | 'container' | 'children' = 'none';
  /** Columns of a grid; 0 for as many as fit. */
  columns = 0;
  /** Alignment along the row or column, when there is spare space. */
  justify: Alignment = 'center';
  /** Alignment across it; 'start' is the top of a row and the left of a column. */
  align: Alignment = 'center';

  /** The signature of the children at the last layout. */
  private seen = Number.NaN;

  override onEnable(): void {
    this.node.on('children', this.forget, this);
    this.refresh();
  }

  override onDisable(): void {
    this.node.offTarget(this);
  }

  override lateUpdate(): void {
    if (this.type === 'none') return;
    // A nested layout may change the size of a child.
    for (const child of this.node.children) if (child.active) child.get(Layout)?.lateUpdate();
    if (this.signature() !== this.seen) this.refresh();
  }

  /** Arranges the children now, nested layouts first. */
  refresh(): void {
    if (this.type === 'none') return;
    for (const child of this.node.children) if (child.active) child.get(Layout)?.refresh();
    const cells = this.node.children.filter((child) => child.active).map(cellOf);
    if (this.resize === 'children') this.share(cells);
    const lines = this.lines(cells);
    const content = this.measure(lines);
    const [top, right, bottom, left] = this.padding;
    if (this.resize === 'container') {
      const across = this.type === 'vertical' ? this.node.width : content.width + left + right;
      const down = this.type === 'horizontal' ? this.node.height : content.height + top + bottom;
      this.node.setSize(across, down);
    }
    this.place(lines, content);
    this.seen = this.signature();
  }

  private place(lines: Cell[][], content: { width: number; height: number }): void {
    const { node, type } = this;
    const [top, right, bottom, left] = this.padding;
    const { x, y } = node.box;
    const room = { width: node.width - left - right, height: node.height - top - bottom };
    const across = SHARE[type === 'vertical' ? this.align : this.justify];
    const down = type === 'grid' ? 0 : SHARE[type === 'horizontal' ? this.align : this.justify];
    const start = x + left + (room.width - content.width) * across;
    let lineTop = y + bottom + room.height - (room.height - content.height) * down;
    for (const line of lines) {
      const height = tallest(line);
      let at = type === 'vertical' ? x + left + (room.width - (line[0]?.width ?? 0)) * across : start;
      for (const cell of line) {
        const { node: child, width } = cell;
        const sink = type === 'horizontal' ? (height - cell.height) * SHARE[this.align] : (height - cell.height) / 2;
        child.setPosition(at + width * child.anchorX, lineTop - sink - cell.height * (1 - child.anchorY));
        at += width + this.spacingX;
      }
      lineTop -= height + this.spacingY;
    }
  }

  private lines(cells: Cell[]): Cell[][] {
    if (this.type === 'horizontal') return cells.length > 0 ? [cells] : [];
    const columns = this.type === 'vertical' ? 1 : this.columns || this.fitting(cells);
    const lines: Cell[][] = [];
    for (let at = 0; at < cells.length; at += columns) lines.push(cells.slice(at, at + columns));
    return lines;
  }

  private fitting(cells: Cell[]): number {
    const width = Math.max(1, ...cells.map((cell) => cell.width)) + this.spacingX;
    return Math.max(1, Math.floor((this.innerWidth + this.spacingX + 0.01) / width));
  }

  private get innerWidth(): number {
    return this.node.width - this.padding[1] - this.padding[3];
  }

  private measure(lines: Cell[][]): { width: number; height: number } {
    const widths = lines.map((line) => line.reduce((sum, cell) => sum + cell.width + this.spacingX, -this.spacingX));
    const height = lines.reduce((sum, line) => sum + tallest(line) + this.spacingY, -this.spacingY);
    return { width: Math.max(0, ...widths), height: Math.max(0, height) };
  }

  /** Divides the node's size among the children along the row or column. */
  private share(cells: Cell[]): void {
    const vertical = this.type === 'vertical';
    const columns = this.type === 'grid' ? this.columns || 1 : cells.length;
    const height = this.node.height - this.padding[0] - this.padding[2];
    for (const cell of cells) {
      if (vertical) cell.height = (height - this.spacingY * (cells.length - 1)) / cells.length;
      else cell.width = (this.innerWidth - this.spacingX * (columns - 1)) / columns;
      cell.node.setSize(cell.width / (cell.node.scaleX || 1), cell.height / (cell.node.scaleY || 1));
    }
  }

  /** Forces a new layout: new children may have the same signature as the ones they replace. */
  private forget(): void {
    this.seen = Number.NaN;
  }

  /** A hash of everything that the layout depends on. */
  private signature(): number {
    let sum = this.node.width * 3 + this.node.height * 7;
    for (const { active, width, height, scaleX, scaleY } of this.node.children) {
      sum = sum * 31 + (active ? 1 + width * scaleX + height * scaleY * 5 : 0);
      if (sum > 1e12) sum %= 1e6 + 3;
    }
    return sum;
  }
}

const cellOf = (node: Node): Cell => ({
  node,
  width: node.width * Math.abs(node.scaleX),
  height: node.height * Math.abs(node.scaleY),
});

const tallest = (line: Cell[]): number => Math.max(0, ...line.map((cell) => cell.height));
