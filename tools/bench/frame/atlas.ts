/** Pictures drawn at run time, 64 by 64 pixels each, in one row. */
export const PICTURES = ['bullet', 'body', 'head', 'arm', 'shadow', 'bar', 'fill'] as const;
export type PictureName = (typeof PICTURES)[number];
export const SIDE = 64;

export function drawAtlas(): HTMLCanvasElement {
  const canvas = document.createElement('canvas');
  canvas.width = 1024;
  canvas.height = 1024;
  const context = canvas.getContext('2d') as CanvasRenderingContext2D;
  // Matched to `PICTURES` by index, so both lists must keep the same order.
  const colors = ['#ffd34d', '#8b5cf6', '#f472b6', '#22c55e', '#00000055', '#1d1230', '#ff6b5e'];
  PICTURES.forEach((name, i) => {
    context.fillStyle = colors[i] as string;
    context.beginPath();
    // Shapes stay at least 2 pixels inside their cell, which separates neighbours. The ellipse's
    // end angle of 7 exceeds a full turn of about 6.28, so its outline closes.
    if (name === 'bar' || name === 'fill') context.roundRect(i * SIDE + 2, 2, SIDE - 4, SIDE - 4, 20);
    else context.ellipse((i + 0.5) * SIDE, SIDE / 2, SIDE / 2 - 4, name === 'bullet' ? 12 : SIDE / 2 - 4, 0, 0, 7);
    context.fill();
  });
  return canvas;
}
