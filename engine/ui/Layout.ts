import { Component } from '../core/Component.ts';

/** Puts the active children of its node in a row, a column or a grid. */
export class Layout extends Component {
  type: 'none' | 'horizontal' | 'vertical' | 'grid' = 'none';
  spacingX = 0;
  spacingY = 0;
  /** Top, right, bottom, left. */
  padding: [number, number, number, number] = [0, 0, 0, 0];
  /** 'container': the node takes the size of its content. 'children': they share the size of the node. */
  resize: 'none' | 'container' | 'children' = 'none';
  /** Of a grid; 0 for as many as fit. */
  columns = 0;
  /** Across the direction of the row or column, and of the last row of a grid. */
  align: 'start' | 'center' | 'end' = 'center';

  /** Places the children at once; otherwise it happens by itself before the frame is drawn. */
  refresh(): void {}
}
