import type { Texture } from 'pixi.js';
import { fonts } from '../draw/text/fonts.ts';
import { BASELINE, type TextStyle } from '../draw/text/TextLayout.ts';
import { drawText } from './drawText.ts';
import type { Sheet } from './Sheet.ts';

/** Font sizes in pixels at which glyphs are rasterised; the next larger one is used and scaled down. */
const SIZES = [24, 36, 54, 80, 120];

interface Glyph {
  /** The white character. */
  fill: Texture;
  /** Its outline, a picture of the same size; a text draws all outlines below all characters. */
  outline: Texture | null;
  /** Size of the glyph's picture as fractions of the font size; the character is centred in it. */
  width: number;
  height: number;
}

/** A cache of single white glyphs with outlines, for texts that change often. */
export class Glyphs {
  private readonly known = new Map<string, Glyph>();

  constructor(private readonly sheet: Sheet) {}

  /** `pixels`: the font size on the screen. */
  get(char: string, { size, bold, outline, outlineColor }: TextStyle, pixels: number): Glyph {
    const drawn = SIZES.find((one) => one >= pixels) ?? (SIZES.at(-1) as number);
    const edge = Math.ceil((outline / size) * drawn);
    const key = `${char}${bold ? 'b' : ''}${drawn},${edge},${edge && outlineColor}`;
    let glyph = this.known.get(key);
    if (!glyph) {
      const letter = fonts.width(char, bold) * drawn;
      const width = Math.ceil(letter + 2 * edge + 4);
      const height = Math.ceil(drawn * 1.2 + 2 * edge);
      const style = { size: drawn, bold, outlineColor };
      const x = (width - letter) / 2;
      const y = height / 2 + drawn * BASELINE;
      const picture = (outline: number, color: number): Texture =>
        this.sheet.add(width, height, (context) =>
          drawText(context, [{ style: { ...style, outline, color }, text: char, x, y, width: letter }]),
        );
      glyph = {
        fill: picture(0, 0xffffff),
        outline: edge ? picture(edge, outlineColor) : null,
        width: width / drawn,
        height: height / drawn,
      };
      this.known.set(key, glyph);
    }
    return glyph;
  }
}
