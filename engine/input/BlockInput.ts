import { Component } from '../core/Component.ts';

/** Blocks touches on its node's box: neither the nodes behind it nor its ancestors receive them. */
export class BlockInput extends Component {
  /** A touch that began before the node appeared still ends with 'touchend' on what is behind. */
  onlyNew = false;
}
