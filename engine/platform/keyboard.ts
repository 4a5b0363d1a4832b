import type { Rect } from '../core/math.ts';
import { FONT_FAMILY } from '../draw/text/fonts.ts';
import { screen } from './screen.ts';

/** `keyCode` of a key that an input method has handled. */
const COMPOSITION_KEY = 229;

interface TextInput {
  text: string;
  kind: 'text' | 'password' | 'number' | 'multiline';
  /** The field's rectangle in screen units from the lower left; called again when the window is resized. */
  bounds(): Rect;
  /** Font size in units. */
  size: number;
  color: number;
  align: 'left' | 'center' | 'right';
  /** Called with the field's current text; returns the text that is allowed. */
  change(text: string): string;
  /** Tab was pressed, with Shift if `isBackwards`. */
  tab(isBackwards: boolean): void;
  /** The keyboard was closed. */
  done(): void;
}

/**
 * Text input. While the player types, a real text field overlays the canvas, because only that opens a phone's keyboard
 * and supports Chinese input methods. Does nothing outside a page.
 */
export const keyboard = {
  /** Returns a function that closes the field. */
  open(input: TextInput): () => void {
    const canvas = globalThis.document?.querySelector('canvas');
    return canvas ? openField(canvas, input) : () => {};
  },
};

function openField(canvas: HTMLCanvasElement, input: TextInput): () => void {
  const { kind } = input;
  const field = document.createElement(kind === 'multiline' ? 'textarea' : 'input');
  if (field instanceof HTMLInputElement) field.type = kind === 'password' ? 'password' : 'text';
  if (kind === 'number') field.inputMode = 'numeric';
  field.value = input.text;
  field.autocomplete = 'off';
  field.spellcheck = false;
  // A phone's keyboard would otherwise change names and codes: "anna" to "Anna".
  field.autocapitalize = 'none';
  field.setAttribute('autocorrect', 'off');

  const reposition = (): void => positionField(field, canvas, input);
  const stop = screen.onResize(reposition);
  reposition();

  /** Also reads the text that an input method is composing: a tap elsewhere would lose it. */
  const read = (isComposing = false): void => {
    const allowed = input.change(field.value);
    // A changed value would break the composition.
    if (allowed !== field.value && !isComposing) field.value = allowed;
  };
  // Browsers follow a tap with a simulated mouse click. When that misses the new field it would take the focus away again.
  const keepFocus = (event: Event): void => event.preventDefault();
  const close = (): void => {
    if (!field.isConnected) return;
    stop();
    field.removeEventListener('blur', close);
    canvas.removeEventListener('mousedown', keepFocus);
    canvas.removeEventListener('pointerdown', close);
    field.remove();
    input.done();
  };
  field.addEventListener('input', (event) => read((event as InputEvent).isComposing));
  field.addEventListener('compositionend', () => read());
  field.addEventListener('blur', close);
  canvas.addEventListener('mousedown', keepFocus);
  canvas.addEventListener('pointerdown', close);
  field.addEventListener('keydown', (event) => {
    const { key, isComposing, keyCode, shiftKey } = event as KeyboardEvent;
    // Safari ends the composition before it sends the key that confirmed it.
    if (isComposing || keyCode === COMPOSITION_KEY) return;
    if (key === 'Tab') {
      event.preventDefault();
      input.tab(shiftKey);
    } else if (key === 'Escape' || (key === 'Enter' && kind !== 'multiline')) close();
  });
  document.body.append(field);
  field.focus({ preventScroll: true });
  return close;
}

/** Positions the field over its box on the canvas and styles it like the game's text. */
function positionField(field: HTMLElement, canvas: HTMLCanvasElement, { bounds, size, color, align }: TextInput): void {
  const box = canvas.getBoundingClientRect();
  const scale = box.width / screen.size.width;
  const { x, y, width, height } = bounds();
  Object.assign(field.style, {
    position: 'fixed',
    left: `${box.left + x * scale}px`,
    top: `${box.bottom - (y + height) * scale}px`,
    width: `${width * scale}px`,
    height: `${height * scale}px`,
    font: `700 ${size * scale}px ${FONT_FAMILY}`,
    color: `#${color.toString(16).padStart(6, '0')}`,
    textAlign: align,
    boxSizing: 'border-box',
    margin: '0',
    padding: '0',
    border: 'none',
    outline: 'none',
    resize: 'none',
    background: 'transparent',
  });
}
