/**
 * Renders figures to a PNG for review. Names give film strips with one row per action:
 * `npx tsx assets/gameResource/textures/spine/_figures/strip.ts out.png hero_1 enemy_5_1:idle,attack`.
 * A prefix shows all matching figures side by side: `... strip.ts out.png 'hero_*'`.
 */
import { writeFileSync } from 'node:fs';
import { Resvg } from '@resvg/resvg-js';
import type { Picture } from '#art/picture';
import { SLOT } from '#engine/fx/Poses';
import type { Rig } from '#engine/fx/rig';
import { SHUT } from '#engine/fx/Skeleton';
import { SkeletonData } from '#engine/fx/SkeletonData';
import type { Figure } from './Figure.ts';
import { picturesOf, rigsOf } from './Figure.ts';
import { figures } from './figures.ts';

/**
 * The first argument is the output path; the rest choose what to draw, and each may add several
 * rows.
 */
const [out = 'strip.png', ...wanted] = process.argv.slice(2);
/**
 * Columns of the sheet: frames of one action in a film strip, or figures side by side for a
 * prefix.
 */
const FRAMES = 12;
const CELL = 130;
/**
 * Height of the text strip above the cells, so a row takes 130 + 14 = 144 units.
 */
const LABEL = 14;

interface Shot {
  name: string;
  action: string;
  /** Fraction of the action's duration. */
  at: number;
}

/** One row of the sheet. */
interface Row {
  label: string;
  shots: Shot[];
}

/**
 * This runs before `svg` and `images` below are initialised, so the functions it reaches must not
 * use them; drawing waits until `content`.
 */
const rows = wanted.flatMap((text) => (text.endsWith('*') ? overviewRows(text.slice(0, -1)) : filmRows(text)));

function overviewRows(start: string): Row[] {
  const names = Object.keys(figures).filter((name) => name.startsWith(start));
  const result: Row[] = [];
  for (let i = 0; i < names.length; i += FRAMES) {
    const shots = names.slice(i, i + FRAMES).map((name) => {
      // Uses the figure's first action. An idle is shown at its start, others 35% in, where the
      // pose differs from the start.
      const [action = ''] = rig(name).actions;
      return { name, action, at: action === 'idle' ? 0 : 0.35 };
    });
    // Drops the text up to the first underscore, so `enemy_5_1` is labelled `5_1`.
    result.push({ label: shots.map(({ name }) => name.replace(/^\w+?_/, '')).join(' · '), shots });
  }
  return result;
}

function filmRows(text: string): Row[] {
  const [name = '', actions] = text.split(':');
  // Without a list after the colon, all actions of the rig get a row.
  return (actions ? actions.split(',') : rig(name).actions).map((action) => {
    // An unknown action passes here with zero seconds, but `draw` then throws with its name.
    const { seconds, events } = rig(name)._action(action) ?? { seconds: 0, events: [] };
    const times = events.map((event) => `, ${event.name} at ${event.time.toFixed(2)}`).join('');
    // Dividing by 11 rather than 12 makes the last frame land exactly on the action's end.
    const shots = Array.from({ length: FRAMES }, (_, i) => ({ name, action, at: i / (FRAMES - 1) }));
    return { label: `${name} ${action}: ${seconds.toFixed(2)} s${times}`, shots };
  });
}

function rig(name: string): SkeletonData {
  const figure = figures[name];
  if (!figure) throw new Error(`there is no figure "${name}"`);
  return new SkeletonData(name, rigsOf('', { [name]: figure })[name] as Rig);
}

/**
 * `pixels` enlarges only the output, not the coordinates: 40 by 60 units at 2 give 80 by 120
 * pixels.
 */
const svg = (art: string, width: number, height: number, pixels = 1): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" viewBox="0 0 ${width} ${height}" width="${width * pixels}" height="${height * pixels}">${art}</svg>`;

/**
 * Shared by all shots, so a key has to mean the same picture in every figure on the sheet.
 */
const images = new Map<string, string>();

/** Rasterises a layer's picture, with a cache by `key`. */
function image(key: string, { svg: art, width, height }: Picture): string {
  let data = images.get(key);
  if (!data) {
    const png = new Resvg(svg(art, width, height, 2)).render().asPng();
    data = `data:image/png;base64,${Buffer.from(png).toString('base64')}`;
    images.set(key, data);
  }
  return data;
}

function draw({ name, action: actionName, at }: Shot): string {
  const data = rig(name);
  const action = data._action(actionName);
  if (!action) throw new Error(`${name} has no action "${actionName}"`);
  const poses = data._poses(action);
  const pictures = picturesOf({ [name]: figures[name] as Figure });
  // Poses lie in one flat array, one row per sampled moment. With 31 rows, `at` 0.5 picks row 15,
  // and the product is its offset.
  const row = Math.round(at * (poses.rows - 1)) * poses.width;
  return data.rig.slots
    .map((slot, i) => {
      const pose = poses.data.subarray(row + i * SLOT, row + (i + 1) * SLOT);
      const [x = 0, y = 0, sx = 1, open = 1, angle = 0, opacity] = pose;
      // A slot squeezed below `SHUT` of its width swaps to its shut picture, drawn at full height
      // instead of flattened.
      const shut = slot.shut !== undefined && open < Math.abs(sx) * SHUT;
      const sy = shut ? Math.abs(sx) : open;
      const key = (shut ? slot.shut : slot.frame)?.replace('frame:/', '') ?? '';
      const picture = pictures[key];
      if (!picture || !opacity) return '';
      const { width, height } = picture;
      // Read from right to left: centre the picture on the origin, scale, rotate, move. Poses have
      // y pointing up and SVG down, hence the negated y and angle.
      const place = `translate(${x} ${-y}) rotate(${-angle}) scale(${sx} ${sy}) translate(${-width / 2} ${-height / 2})`;
      return `<image transform="${place}" width="${width}" height="${height}" opacity="${opacity}" href="${image(key, picture)}"/>`;
    })
    .join('');
}

const content = rows.map(({ label, shots }, row) => {
  const top = row * (CELL + LABEL);
  const cells = shots.map((shot, i) => {
    // Fits rigs of different sizes into equal cells: a size of 180 is drawn at half scale.
    const zoom = 90 / rig(shot.name).rig.size;
    const ground = `translate(${i * CELL + CELL / 2} ${top + LABEL + CELL - 20}) scale(${zoom})`;
    return `<g transform="${ground}"><path d="M-50 0H50" stroke="#0003"/>${draw(shot)}</g>`;
  });
  return `<text x="4" y="${top + 11}" font-size="11" font-family="DejaVu Sans">${label}</text>${cells.join('')}`;
});

const sheet = `<rect width="100%" height="100%" fill="#8fc98a"/>${content.join('')}`;
writeFileSync(
  out,
  new Resvg(svg(sheet, FRAMES * CELL, rows.length * (CELL + LABEL)), { font: { loadSystemFonts: true } })
    .render()
    .asPng(),
);
