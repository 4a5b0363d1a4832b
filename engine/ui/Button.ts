import { Component } from '../core/Component.ts';

/** Sinks under the finger and emits 'click' on its node when the touch ends on it. */
export class Button extends Component {
  /** Called for every button whose touch ended on it, before its own 'click'. */
  static onRelease: ((button: Button) => void) | null = null;

  interactable = true;
  /** Scale while it is pressed; 1 for none. */
  pressScale = 0.92;
}
