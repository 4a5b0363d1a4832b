import type { Node } from '../core/Node.ts';
import { Button } from './Button.ts';

/** A button with two states. Its node emits 'toggle' (checked) when the player switches it. */
export class Toggle extends Button {
  private _checked = false;
  private _mark: Node | null = null;

  get checked(): boolean {
    return this._checked;
  }

  set checked(value: boolean) {
    this._checked = value;
    if (this._mark) this._mark.active = value;
  }

  /** Shown while it is checked. */
  get mark(): Node | null {
    return this._mark;
  }

  set mark(node: Node | null) {
    this._mark = node;
    this.checked = this._checked;
  }

  override click(): void {
    this.checked = !this._checked;
    super.click();
    this.node.emit('toggle', this._checked);
  }
}
