import { Component } from '../core/Component.ts';

export type EditKind = 'text' | 'password' | 'number' | 'multiline';

/** A text that the player can change. Node events: 'edit-began', 'edit-changed' (text), 'edit-done' (text). */
export class EditBox extends Component {
  text = '';
  placeholder = '';
  /** Letters; 0 for no limit. */
  maxLength = 0;
  kind: EditKind = 'text';

  /** Opens the keyboard. */
  focus(): void {}

  blur(): void {}
}
