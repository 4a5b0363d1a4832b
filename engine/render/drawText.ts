/*
 * Paints laid-out text runs on a 2D canvas and measures characters through the same font strings,
 * so that layout and drawing agree on the font.
 */
import { type CharWidth, FONT_FAMILY } from '../draw/text/fonts.ts';
import type { PlacedRun, TextStyle } from '../draw/text/TextLayout.ts';

type Context = CanvasRenderingContext2D;

/**
 * Without the padding, pure blue would become `#ff`, which is not a valid colour.
 */
const css = (rgb: number): string => `#${rgb.toString(16).padStart(6, '0')}`;

const fontOf = ({ size, bold, italic }: Pick<TextStyle, 'size' | 'bold' | 'italic'>): string =>
  `${italic ? 'italic ' : ''}${bold ? 700 : 400} ${size}px ${FONT_FAMILY}`;

/** Draws runs in units, with the block's top left at the origin. All outlines are drawn first, then all letters. */
export function drawText(context: Context, runs: readonly PlacedRun[]): void {
  context.lineJoin = 'round';
  context.textBaseline = 'alphabetic';
  // Widths are measured one character at a time, so kerning between pairs would make a run differ
  // from their sum.
  context.fontKerning = 'none';
  for (const { style, text, x, y } of runs) {
    if (!style.outline) continue;
    context.font = fontOf(style);
    context.strokeStyle = css(style.outlineColor);
    // A stroke is centred on the letter's edge; the fill later covers the inner half, leaving
    // `outline` visible outside.
    context.lineWidth = style.outline * 2;
    context.strokeText(text, x, y);
  }
  for (const { style, text, x, y, width } of runs) {
    context.font = fontOf(style);
    context.fillStyle = css(style.color);
    context.fillText(text, x, y);
    if (style.underline) context.fillRect(x, y + style.size * 0.12, width, style.size * 0.06);
  }
}

/** Measures character widths with the browser's fonts. */
export function realWidths(): CharWidth {
  const context = document.createElement('canvas').getContext('2d') as Context;
  const size = 200;
  return (char, bold) => {
    context.font = fontOf({ size, bold });
    // Width at size 1, to be scaled by any font size: 100 pixels here gives 0.5.
    return context.measureText(char).width / size;
  };
}
