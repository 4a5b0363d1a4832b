import type { Rect } from '../core/math.ts';
import { FONT_FAMILY } from '../draw/text/fonts.ts';
import { screen } from './screen.ts';

export interface Writing {
  text: string;
  kind: 'text' | 'password' | 'number' | 'multiline';
  /** The field's rectangle in screen units from the lower left; called again when the window is resized. */
  place(): Rect;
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
  open(writing: Writing): () => void {
    const canvas = globalThis.document?.querySelector('canvas');
    return canvas ? openField(canvas, writing) : () => {};
  },
};

function openField(canvas: HTMLCanvasElement, writing: Writing): () => void {
  const { kind } = writing;
  const field = document.createElement(kind === 'multiline' ? 'textarea' : 'input');
  if (field instanceof HTMLInputElement) field.type = kind === 'password' ? 'password' : 'text';
  if (kind === 'number') field.inputMode = 'numeric';
  field.value = writing.text;
  field.autocomplete = 'off';
  field.spellcheck = false;

  const lay = (): void => lie(field, canvas, writing);
  const stop = screen.onResize(lay);
  lay();

  /** Not called during an input method's composition, which a changed value would break. */
  const read = (): void => {
    const allowed = writing.change(field.value);
    if (allowed !== field.value) field.value = allowed;
  };
  const close = (): void => {
    if (!field.isConnected) return;
    stop();
    field.removeEventListener('blur', close);
    field.remove();
    writing.done();
  };
  field.addEventListener('input', (event) => (event as InputEvent).isComposing || read());
  field.addEventListener('compositionend', read);
  field.addEventListener('blur', close);
  field.addEventListener('keydown', (event) => {
    const { key, isComposing, shiftKey } = event as KeyboardEvent;
    if (isComposing) return;
    if (key === 'Tab') {
      event.preventDefault();
      writing.tab(shiftKey);
    } else if (key === 'Escape' || (key === 'Enter' && kind !== 'multiline')) close();
  });
  document.body.append(field);
  field.focus({ preventScroll: true });
  return close;
}

/** Positions the field over its box on the canvas and styles it like the game's text. */
function lie(field: HTMLElement, canvas: HTMLCanvasElement, { place, size, color, align }: Writing): void {
  const box = canvas.getBoundingClientRect();
  const scale = box.width / screen.size.width;
  const { x, y, width, height } = place();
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
