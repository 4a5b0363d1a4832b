interface RowRules {
  count: number;
  /** Number of cells side by side. */
  columns: number;
  /** Size of a cell, along the scroll direction and across it. */
  length: (index: number) => number;
  width: number;
  /** Between cells, along and across. */
  gap: [along: number, across: number];
  /** Padding before the first and after the last line. */
  margin: [before: number, after: number];
}

/** Computes the cell positions of a list: along the scroll direction from the start, across it from the centre. */
export class RowPlan {
  /** Start of each line; the last entry is where another one would begin. */
  private readonly starts: number[] = [];

  constructor(private readonly rules: RowRules) {
    const { count, columns, length, gap, margin } = rules;
    let at = margin[0];
    for (let index = 0; index < count; index += columns) {
      this.starts.push(at);
      let longest = 0;
      for (let i = index; i < Math.min(count, index + columns); i++) longest = Math.max(longest, length(i));
      at += longest + gap[0];
    }
    this.starts.push(at);
  }

  /** Length of the whole content. */
  get total(): number {
    const { gap, margin } = this.rules;
    return (this.starts.at(-1) ?? 0) + margin[1] - (this.starts.length > 1 ? gap[0] : 0);
  }

  /** The start of a cell along the scroll direction, and its centre across it. */
  place(index: number): { along: number; across: number } {
    const { columns, width, gap } = this.rules;
    const column = index % columns;
    return { along: this.start(index), across: (column - (columns - 1) / 2) * (width + gap[1]) };
  }

  start(index: number): number {
    return this.starts[Math.floor(index / this.rules.columns)] ?? 0;
  }

  /** The first cell of the line at that distance from the start. */
  at(distance: number): number {
    let low = 0;
    let high = this.starts.length - 2;
    while (low < high) {
      const middle = (low + high + 1) >> 1;
      if ((this.starts[middle] as number) <= distance) low = middle;
      else high = middle - 1;
    }
    return low * this.rules.columns;
  }

  /** The index range of the cells between two distances; `end` is exclusive. */
  range(from: number, to: number): [first: number, end: number] {
    const { count, columns } = this.rules;
    if (count === 0) return [0, 0];
    return [this.at(from), Math.min(count, this.at(to) + columns)];
  }
}
