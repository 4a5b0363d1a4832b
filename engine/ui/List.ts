import type { Prefab } from '../assets/Prefab.ts';
import { Component } from '../core/Component.ts';
import type { Node } from '../core/Node.ts';

export interface Row {
  readonly row: Node;
  readonly index: number;
}

/** Shows thousands of rows with the few nodes that are in sight. Sits on a node with a ScrollView, or adds one. */
export class List extends Component {
  /** What a row is copied from; a node among the content's children is taken out of it. */
  template: Node | Prefab | null = null;
  render: ((row: Node, index: number) => void) | null = null;
  /** Length of a row along the scroll direction, when rows differ. */
  heightOf: ((index: number) => number) | null = null;
  direction: 'vertical' | 'horizontal' = 'vertical';
  /** Rows side by side; 0 for as many as fit. */
  columns = 1;
  /** Between rows, across and along: x, y. */
  spacing: [number, number] = [0, 0];
  /** Top, right, bottom, left. */
  padding: [number, number, number, number] = [0, 0, 0, 0];

  select: 'none' | 'single' | 'multiple' = 'none';
  /** Most rows selected at once; 0 for no limit. */
  limit = 0;
  onSelect: ((row: Node | null, index: number, previous: number, on: boolean) => void) | null = null;
  /** The player tried to select more than `limit` rows. */
  onLimit: (() => void) | null = null;

  /** Rows of a page; 0 scrolls freely. */
  pageSize = 0;
  onPage: ((page: number) => void) | null = null;

  /** Setting it, also to the same number, draws every row in sight again. */
  get count(): number {
    return 0;
  }
  set count(_value: number) {}

  /** Index of the selected row, -1 for none; the list of them with 'multiple'. Setting it calls `onSelect` like a tap. */
  get selected(): number | number[] {
    return -1;
  }
  set selected(_value: number | number[]) {}

  /** Nothing is selected any more; nobody is called. */
  resetSelection(): void {}

  get page(): number {
    return 0;
  }
  set page(_value: number) {}

  /** Brings the row to the top (or left) edge, `offset` units from it. */
  scrollTo(_index: number, _seconds = 0, _offset = 0): void {}

  /** The node that shows that row now. */
  rowAt(_index: number): Node | null {
    return null;
  }

  get visible(): readonly Row[] {
    return [];
  }

  /** Draws the rows in sight again. */
  refresh(): void {}

  /** Shrinks the row away, closes the gap and lowers `count`; change the data in `done`, the rows are drawn after it. */
  remove(_index: number, _done?: () => void): void {}
}
