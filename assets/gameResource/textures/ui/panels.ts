/*
 * Draws the backgrounds that content sits on: windows, rows, cards, slots and dark frames. Shapes
 * are stacked from back to front, usually shadow, edge, rim and face, each inset from the one
 * behind it so that a rim stays visible. Borders are at least as large as the corner radius, which
 * keeps round corners out of the stretched middle. Where an edge shows below the face, the bottom
 * border grows by its height: a card has 30 on top and 30 + 8 = 38 below.
 */
import { type Picture, pictures } from '#art/picture';
import { blur, box, fade, PAINTS, QUALITIES } from './_shapes.ts';

/** The window background: cream, with a wooden rim. */
const window: Picture = {
  width: 120,
  height: 130,
  borders: [44, 44, 54, 44],
  overhang: [6, 20, 28, 20],
  svg: `<defs>${fade('cream', '#fff7e6', '#f4e1bb')}${blur('soft', 9)}</defs>
    ${box(4, 16, 112, 116, 32, 'fill="#0c0820" fill-opacity=".5" filter="url(#soft)"')}
    ${box(0, 10, 120, 120, 34, 'fill="#87581f"')}
    ${box(0, 0, 120, 120, 34, 'fill="#c98f45"')}
    ${box(5, 5, 110, 110, 29, 'fill="url(#cream)"')}
    ${box(7, 7, 106, 106, 27, 'fill="none" stroke="#fff" stroke-opacity=".7" stroke-width="3"')}`,
};

/** A slightly darker area within a window. */
const inset: Picture = {
  width: 64,
  height: 64,
  borders: 26,
  svg: `${box(0, 0, 64, 64, 22, 'fill="#e6cfa0" fill-opacity=".55"')}
    ${box(1.5, 1.5, 61, 61, 20.5, 'fill="none" stroke="#c9a768" stroke-opacity=".55" stroke-width="3"')}`,
};

/** A bright raised area within a window, for list rows and notes. */
const sheet: Picture = {
  width: 64,
  height: 68,
  borders: [26, 26, 30, 26],
  svg: `${box(0, 4, 64, 64, 22, 'fill="#c9a768" fill-opacity=".55"')}${box(0, 0, 64, 64, 22, 'fill="#fffdf7"')}
    ${box(1.5, 1.5, 61, 61, 20.5, 'fill="none" stroke="#e4cd9c" stroke-width="3"')}`,
};

/** White, with the rim and the edge in the colour of a quality. */
const card = (line: string, edge: string): Picture => ({
  width: 72,
  height: 80,
  borders: [30, 30, 38, 30],
  overhang: [0, 6, 8, 6],
  svg: `<defs>${fade('face', '#fffefb', '#fdf8ec')}${blur('soft', 3)}</defs>
    ${box(2, 12, 68, 70, 24, 'fill="#5a3a10" fill-opacity=".22" filter="url(#soft)"')}
    ${box(0, 8, 72, 72, 26, `fill="${edge}" fill-opacity=".6"`)}
    ${box(0, 0, 72, 72, 26, `fill="${line}"`)}${box(4, 4, 64, 64, 22, 'fill="url(#face)"')}`,
});

/** The background of an item slot, lighter in the centre. */
const slot = (light: string, line: string): Picture => ({
  width: 124,
  height: 124,
  borders: 30,
  svg: `<defs><radialGradient id="glow" r=".72"><stop stop-color="#fff"/><stop offset=".35" stop-color="${light}" stop-opacity=".45"/>
    <stop offset="1" stop-color="${line}" stop-opacity=".62"/></radialGradient></defs>
    ${box(0, 0, 124, 124, 26, `fill="${line}"`)}${box(4, 4, 116, 116, 22, 'fill="#fff"')}${box(4, 4, 116, 116, 22, 'fill="url(#glow)"')}
    ${box(5.5, 5.5, 113, 113, 20.5, 'fill="none" stroke="#fff" stroke-opacity=".5" stroke-width="3"')}`,
});

/** A dark frame with a coloured rim and an edge, for skills on the battlefield. */
const dark = (line: string): Picture => ({
  width: 72,
  height: 78,
  borders: [30, 30, 36, 30],
  overhang: [2, 8, 12, 8],
  svg: `<defs>${fade('face', '#352a52', '#231a3c')}${blur('soft', 4)}</defs>
    ${box(2, 10, 68, 68, 24, 'fill="#120a26" fill-opacity=".5" filter="url(#soft)"')}
    ${box(0, 6, 72, 72, 26, 'fill="#1a1233"')}${box(0, 0, 72, 72, 26, `fill="${line}"`)}${box(5, 5, 62, 62, 21, 'fill="url(#face)"')}`,
});

/** A dark translucent area with a thin rim. */
const shade = (size: number, radius: number, fill: string, opacity: number): Picture => ({
  width: size,
  height: size,
  borders: radius,
  svg: `${box(0, 0, size, size, radius, `fill="${fill}" fill-opacity="${opacity}"`)}
    ${box(1.5, 1.5, size - 3, size - 3, radius - 1.5, 'fill="none" stroke="#fff" stroke-opacity=".2" stroke-width="3"')}`,
});

/**
 * Calls `make` once per quality and pairs the result with the colour name. The name also indexes
 * `PAINTS`, so a new quality needs a paint of the same name; teal and night have a paint but are
 * no quality.
 */
const byQuality = (make: (name: (typeof QUALITIES)[number]) => Picture): [string, Picture][] =>
  QUALITIES.map((name) => [name, make(name)]);
/**
 * Puts the folder before each name, so `grey` in `card` becomes `card/grey`. Without it the three
 * families would overwrite each other, as they share the same names.
 */
const named = (folder: string, all: [string, Picture][]): Record<string, Picture> =>
  Object.fromEntries(all.map(([name, picture]) => [`${folder}/${name}`, picture]));

/** The frame of a player's avatar. */
const avatar: Picture = {
  width: 92,
  height: 92,
  borders: 30,
  svg: `<defs>${fade('sky', '#8fd0ff', '#4a90ee')}</defs>${box(0, 0, 92, 92, 26, 'fill="#fff"')}${box(4.5, 4.5, 83, 83, 21.5, 'fill="url(#sky)"')}`,
};

/**
 * Seven single pictures and three families of six. Cards get the same colour for rim and edge, but
 * `card` draws the edge at 60% opacity, so it still stands apart. The colour and opacity of
 * `bubble` equal those of `bubble/tail` among the marks; change both together, or the tail no
 * longer blends in.
 */
export default pictures({
  avatar,
  window,
  inset,
  sheet,
  shade: shade(72, 32, '#2c2348', 0.88),
  pill: shade(56, 26, '#2c2348', 0.78),
  bubble: { ...shade(64, 24, '#241b40', 0.95) },
  ...named(
    'card',
    byQuality((name) => card(PAINTS[name].line, PAINTS[name].line)),
  ),
  ...named(
    'slot',
    byQuality((name) => slot(PAINTS[name].light, PAINTS[name].line)),
  ),
  ...named(
    'dark',
    byQuality((name) => dark(PAINTS[name].line)),
  ),
});
