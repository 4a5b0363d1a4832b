import type { Node } from '../core/Node.ts';
import { Button } from './Button.ts';

/** A button with two states. Its node emits 'toggle' (checked) when the player switches it. */
export class Toggle extends Button {
  /** Shown while it is checked. */
  mark: Node | null = null;
  checked = false;
}
