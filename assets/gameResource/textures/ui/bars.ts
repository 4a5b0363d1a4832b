import { type Picture, pictures } from '#art/picture';
import { box, fade, PAINTS } from './_shapes.ts';

/** The fill of a progress bar, with round ends and a highlight along the top. */
const fill = (light: string, dark: string): Picture => ({
  width: 28,
  height: 20,
  borders: [6, 10, 6, 10],
  svg: `<defs>${fade('face', light, dark)}</defs>${box(0, 0, 28, 20, 10, 'fill="url(#face)"')}
    ${box(5, 3, 18, 5, 2.5, 'fill="#fff" fill-opacity=".26"')}`,
});

export default pictures({
  'bar/back': {
    width: 36,
    height: 28,
    borders: [12, 14, 12, 14],
    svg: `${box(0, 0, 36, 28, 14, 'fill="#0f0a1e"')}${box(3, 3, 30, 22, 11, 'fill="#241a3c"')}`,
  },
  ...Object.fromEntries(Object.entries(PAINTS).map(([name, { light, dark }]) => [`bar/${name}`, fill(light, dark)])),
});
