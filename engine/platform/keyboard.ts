import type { Rect } from '../core/math.ts';
import { FONT_FAMILY } from '../draw/text/fonts.ts';
import { screen } from './screen.ts';

export interface Writing {
  text: string;
  kind: 'text' | 'password' | 'number' | 'multiline';
  /** On the screen, in units from the lower left; asked again when the keyboard changed the shape of the window. */
  place(): Rect;
  /** Height of the letters, in units. */
  size: number;
  color: number;
  align: 'left' | 'center' | 'right';
  /** The text as it stands now; returns what is allowed of it. */
  change(text: string): string;
  /** Tab was pressed, with Shift if `isBackwards`. */
  tab(isBackwards: boolean): void;
  /** The keyboard was closed. */
  done(): void;
}

/**
 * The device's keyboard. A real text field lies over the canvas while somebody writes, since only that opens the keyboard
 * of a phone and works with Chinese input. Without a page nothing opens.
 */
export const keyboard = {
  /** Returns the way to close it. */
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

  /** Letters of an unfinished Chinese word stay untouched. */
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

/** Puts the field exactly over its place on the canvas, in the look of the game's own text. */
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
