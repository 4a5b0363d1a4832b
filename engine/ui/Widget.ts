import { Component } from '../core/Component.ts';

/** Units, or a share of the parent's size: '10%'. */
export type Distance = number | `${number}%`;

/** Pins its node to edges of the parent; two opposite edges stretch it. */
export class Widget extends Component {
  top?: Distance;
  bottom?: Distance;
  left?: Distance;
  right?: Distance;
  /** Distance of the centres. */
  centerX?: Distance;
  centerY?: Distance;

  /** Places the node at once; otherwise it happens by itself before the frame is drawn. */
  refresh(): void {}
}
