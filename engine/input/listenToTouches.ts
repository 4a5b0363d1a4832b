import { screen } from '../platform/screen.ts';
import { touches } from './touches.ts';

/** Feeds the fingers on a canvas to the game. Returns the way to stop it. */
export function listenToTouches(canvas: HTMLCanvasElement): () => void {
  const feed = (event: PointerEvent): void => {
    const box = canvas.getBoundingClientRect();
    const x = ((event.clientX - box.left) / box.width) * screen.size.width;
    const y = ((box.bottom - event.clientY) / box.height) * screen.size.height;
    if (event.type === 'pointerdown') {
      if (event.isPrimary) touches.clear(); // the first of all fingers
      canvas.setPointerCapture(event.pointerId);
      touches.start(x, y, event.pointerId);
    } else if (event.type === 'pointermove') touches.move(x, y, event.pointerId);
    else if (event.type === 'pointerup') touches.end(x, y, event.pointerId);
    else touches.cancel(event.pointerId);
  };
  const types = ['pointerdown', 'pointermove', 'pointerup', 'pointercancel'] as const;
  for (const type of types) canvas.addEventListener(type, feed);
  // No scrolling, zooming or long-press menu.
  canvas.style.touchAction = 'none';
  const refuse = (event: Event) => event.preventDefault();
  canvas.addEventListener('contextmenu', refuse);
  return () => {
    for (const type of types) canvas.removeEventListener(type, feed);
    canvas.removeEventListener('contextmenu', refuse);
  };
}
