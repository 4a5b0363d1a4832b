import type { Point } from '../core/math.ts';
import { screen } from '../platform/screen.ts';
import { touches } from './touches.ts';

/** CSS pixels per line, for browsers that report the wheel in lines. */
const LINE = 32;

/** Forwards the pointer and wheel events of a canvas to `touches`. Returns a function that stops it. */
export function listenToTouches(canvas: HTMLCanvasElement): () => void {
  const positionOf = (event: MouseEvent): Point => {
    const box = canvas.getBoundingClientRect();
    return {
      x: ((event.clientX - box.left) / box.width) * screen.size.width,
      y: ((box.bottom - event.clientY) / box.height) * screen.size.height,
    };
  };
  const wheel = (event: WheelEvent): void => {
    if (event.ctrlKey) return; // the browser's zoom
    event.preventDefault();
    const { x, y } = positionOf(event);
    const pixels = [1, LINE, canvas.clientHeight][event.deltaMode] ?? 1;
    const units = (pixels * screen.size.width) / canvas.clientWidth;
    touches.wheel(x, y, event.deltaX * units, event.deltaY * units);
  };
  const feed = (event: PointerEvent): void => {
    const { x, y } = positionOf(event);
    if (event.type === 'pointerdown') {
      if (event.isPrimary) touches.clear(); // no other finger is down
      canvas.setPointerCapture(event.pointerId);
      touches.start(x, y, event.pointerId);
    } else if (event.type === 'pointermove') touches.move(x, y, event.pointerId);
    else if (event.type === 'pointerup') touches.end(x, y, event.pointerId);
    else touches.cancel(event.pointerId);
  };
  const types = ['pointerdown', 'pointermove', 'pointerup', 'pointercancel'] as const;
  for (const type of types) canvas.addEventListener(type, feed);
  canvas.addEventListener('wheel', wheel, { passive: false });
  // No scrolling, zooming or long-press menu.
  canvas.style.touchAction = 'none';
  const refuse = (event: Event) => event.preventDefault();
  canvas.addEventListener('contextmenu', refuse);
  return () => {
    for (const type of types) canvas.removeEventListener(type, feed);
    canvas.removeEventListener('wheel', wheel);
    canvas.removeEventListener('contextmenu', refuse);
  };
}
