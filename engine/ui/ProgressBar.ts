import { Component } from '../core/Component.ts';
import type { Node } from '../core/Node.ts';

export class ProgressBar extends Component {
  /** 0 to 1. */
  progress = 0;
  /** The node that grows. */
  bar: Node | null = null;
  /** 'width': the bar gets wider. 'filled': its picture shows a larger piece. */
  mode: 'width' | 'filled' = 'width';
}
