/*
 * Turns a word into SVG outlines, so that the picture needs no font when it is rendered. Each
 * letter is looked up in the table of code point ranges, which names the font file to load; its
 * glyph is then placed after the previous one. The table and the opened fonts are kept for later
 * words.
 */
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { create, type Font } from 'fontkit';
import { type Art, shape, short, sum } from './Art.ts';

const from = createRequire(import.meta.url);
const HOME = '@fontsource/zcool-kuaile';
const HEIGHT = 20;

/** The font is split into many files, each covering some ranges of code points. */
let ranges: [file: string, spans: [first: number, last: number][]][] | undefined;
const fonts = new Map<string, Font>();

/**
 * Draws a word with a gradient and a dark outline, for titles and signs that are pictures. All other text is drawn by
 * the game, so that it can be translated.
 */
export function lettering(text: string, colours: readonly [light: string, deep: string], line = '#33244d'): Art {
  // The pen position: each letter starts here and moves it on by its scaled advance width.
  let x = 0;
  // Spreading splits by code point, so a character stored as two UTF-16 units stays whole.
  const paths = [...text].map((letter) => {
    const font = fontOf(letter);
    const { path, advanceWidth } = font.glyphForCodePoint(letter.codePointAt(0) as number);
    const size = HEIGHT / font.unitsPerEm;
    // Font outlines have y upwards and SVG downwards, hence the negative scale; the baseline lies
    // at 20 * 0.85 = 17.
    const placed = path.transform(size, 0, 0, -size, x, HEIGHT * 0.85).toSVG();
    x += advanceWidth * size;
    return placed.replace(/\d+\.\d+/g, (number) => String(short(Number(number))));
  });
  // The tag stays open because the same path is used twice: first with a thick stroke as the
  // outline, then with the gradient on top.
  const word = `<path d="${paths.join('')}"`;
  const id = `word${sum(colours.join())}`;
  // The box starts at -2.2, half the outline's stroke width, and is 4.4 wider than the text to
  // hold the outline on both sides.
  return shape(
    `<linearGradient id="${id}" x2="0" y2="1"><stop stop-color="${colours[0]}"/><stop offset="1" stop-color="${colours[1]}"/></linearGradient>
    ${word} fill="${line}" stroke="${line}" stroke-width="4.4" stroke-linejoin="round"/>${word} fill="url(#${id})" stroke="url(#${id})" stroke-width=".6" stroke-linejoin="round"/>`,
    -2.2,
    -1,
    short(x + 4.4),
    HEIGHT + 3,
  );
}

function fontOf(letter: string): Font {
  const code = letter.codePointAt(0) as number;
  ranges ??= readRanges();
  const file = ranges.find(([, spans]) => spans.some(([first, last]) => code >= first && code <= last))?.[0];
  if (!file) throw new Error(`the typeface has no "${letter}"`);
  let font = fonts.get(file);
  if (!font) {
    font = create(readFileSync(from.resolve(`${HOME}/files/zcool-kuaile-${file}-400-normal.woff`))) as Font;
    fonts.set(file, font);
  }
  return font;
}

function readRanges(): NonNullable<typeof ranges> {
  const all = JSON.parse(readFileSync(from.resolve(`${HOME}/unicode.json`), 'utf8')) as Record<string, string>;
  return Object.entries(all).map(([key, text]) => [
    key.replace(/[[\]]/g, ''),
    text.split(',').map((span): [number, number] => {
      // Drops the "U+" and reads hexadecimal: "U+20-7e" becomes 32 to 126, and a single code such
      // as "U+20" is its own last one.
      const [first = 0, last = first] = span
        .trim()
        .slice(2)
        .split('-')
        .map((code) => Number.parseInt(code, 16));
      return [first, last];
    }),
  ]);
}
