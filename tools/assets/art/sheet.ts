/*
 * Collects the pictures from the source modules below `textures`, keeps those whose path matches a
 * word of the command line, and lays them out in a grid with their names. Rendering happens twice:
 * `drawn` turns each picture into a PNG of its own, then `main` embeds these in one large SVG and
 * renders that. Separate documents keep equal ids in different pictures apart.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import { renderAsync } from '@resvg/resvg-js';
import { findSources } from '../sources.ts';
import type { Picture } from './picture.ts';

/**
 * Draws a contact sheet of the game's pictures: `npx tsx tools/assets/art/sheet.ts itemIcon_ --cell=96 --ground=night`
 * writes every picture whose path contains "itemIcon_" to build/sheet.png.
 */
const root = resolve(fileURLToPath(import.meta.url), '../../../..');
/**
 * A ground that is not listed here is used as an SVG colour as it stands.
 */
const GROUNDS: Record<string, string> = { cream: '#f7ead0', night: '#2c2550', grass: '#5da552', white: '#ffffff' };
const LABEL = 14;
/**
 * Upper limit for the sheet: cells of 96 give 15 columns and 1440 pixels. A cell must not be wider
 * than this, or there are no columns.
 */
const WIDTH = 1500;

async function main(words: string[], { cell = 96, ground = 'cream' }: { cell?: number; ground?: string }) {
  const all: [path: string, picture: Picture][] = [];
  for (const { file, folder } of findSources(root)) {
    if (!/^textures(\/|$)/.test(folder) || folder.startsWith('textures/spine')) continue;
    const { default: found } = (await import(pathToFileURL(join(root, file)).href)) as {
      default: Record<string, Picture>;
    };
    // Cuts off `textures/`, so the words are matched against paths such as
    // `icon/itemIcon/itemIcon_1`.
    for (const [key, picture] of Object.entries(found)) all.push([`${folder.slice(9)}/${key}`, picture]);
  }
  const shown = all.filter(([path]) => words.length === 0 || words.some((word) => new RegExp(word).test(path)));
  if (shown.length === 0) throw new Error(`no picture has "${words.join(' ')}" in its path`);
  const columns = Math.floor(WIDTH / cell);
  const cells = await Promise.all(
    shown.map(async ([path, picture], index) => {
      // With 15 columns of 96, index 17 lands at x = 2 * 96 = 192 and y = 1 * (96 + 14) = 110.
      const [x, y] = [(index % columns) * cell, Math.floor(index / columns) * (cell + LABEL)];
      const name = path.slice(path.lastIndexOf('/') + 1);
      // Allows 5.2 pixels per letter, so 18 letters in a cell of 96. Long names keep their end,
      // where numbered pictures differ.
      const letters = Math.floor(cell / 5.2);
      return `<image x="${x + 2}" y="${y + 2}" width="${cell - 4}" height="${cell - 4}" href="${await drawn(picture, cell - 4)}"/>
        <text x="${x + cell / 2}" y="${y + cell + 9}" font-size="9" text-anchor="middle" font-family="sans-serif" fill="${ground === 'night' ? '#fff' : '#432'}">${name.slice(-letters)}</text>`;
    }),
  );
  const height = Math.ceil(shown.length / columns) * (cell + LABEL);
  const sheet = await renderAsync(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${columns * cell}" height="${height}"><rect width="100%" height="100%" fill="${GROUNDS[ground] ?? ground}"/>${cells.join('')}</svg>`,
  );
  mkdirSync(join(root, 'build'), { recursive: true });
  writeFileSync(join(root, 'build/sheet.png'), sheet.asPng());
  console.log(`build/sheet.png: ${shown.length} pictures`);
}

async function drawn({ svg, width, height, overhang = 0 }: Picture, cell: number): Promise<string> {
  const [top, right, bottom, left] = typeof overhang === 'number' ? [overhang, overhang, overhang, overhang] : overhang;
  const [across, up] = [width + left + right, height + top + bottom];
  // Limits the pixels rendered, not the size shown: a 20 by 20 picture for 92 pixels becomes a PNG
  // of 40 by 40, which the sheet's `<image>` then enlarges.
  const scale = Math.min(2, cell / Math.max(across, up));
  const image = await renderAsync(
    `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" viewBox="${-left} ${-top} ${across} ${up}" width="${across * scale}" height="${up * scale}">${svg}</svg>`,
    { font: { loadSystemFonts: false } },
  );
  return `data:image/png;base64,${image.asPng().toString('base64')}`;
}

const options = process.argv.slice(2).filter((word) => word.startsWith('--'));
const option = (name: string): string | undefined => options.find((one) => one.startsWith(`--${name}=`))?.split('=')[1];
// The 96 is repeated here because Number(undefined) is NaN, which would not trigger the default in
// `main`.
await main(
  process.argv.slice(2).filter((word) => !word.startsWith('--')),
  { cell: Number(option('cell') ?? 96), ground: option('ground') },
);
