/*
 * Draws the buttons: a stretchable `button/` plate and a fixed `round/` picture for each colour in
 * `PAINTS`, plus a larger gold `title` plate.
 */
import { type Picture, pictures } from '#art/picture';
import { fade, PAINTS, type Paint, plate, SHADOW } from './_shapes.ts';

/** A round raised button, not nine-sliced. */
function round(paint: Paint): Picture {
  // The edge circle repeats the face's radius of 38 but sits 8 lower, which makes the height 76 +
  // 8 = 84.
  const svg = `<defs>${fade('face', paint.light, paint.dark)}
    <filter id="soft" x="-50%" y="-50%" width="200%" height="200%"><feGaussianBlur stdDeviation="5"/></filter></defs>
    <ellipse cx="38" cy="48" rx="35" ry="35" fill="#1a1030" fill-opacity=".4" filter="url(#soft)"/>
    <circle cx="38" cy="46" r="38" fill="${paint.edge}"/>
    <circle cx="38" cy="38" r="38" fill="url(#face)"/>
    <circle cx="38" cy="38" r="36" fill="none" stroke="#fff" stroke-opacity=".45" stroke-width="4"/>`;
  return { svg, width: 76, height: 84, overhang: SHADOW };
}

const all = Object.entries(PAINTS);

export default pictures({
  ...Object.fromEntries(all.map(([name, paint]) => [`button/${name}`, plate(paint, 22, 8)])),
  ...Object.fromEntries(all.map(([name, paint]) => [`round/${name}`, round(paint)])),
  title: plate(PAINTS.gold, 28, 8),
});
