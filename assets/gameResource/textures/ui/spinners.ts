/*
 * Draws one ring in two colour pairs from PAINTS.
 */
import { type Picture, pictures } from '#art/picture';
import { PAINTS } from './_shapes.ts';

/** An open ring that turns while something is waited for. */
const spinner = ({ light, dark }: { light: string; dark: string }): Picture => {
  const arc = 'M64 12A46 46 0 1 1 22 30';
  const stroke = (color: string, width: number) =>
    `<path d="${arc}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round"/>`;
  // The strokes share one path and go from wide to narrow, 22, 13, 6, so each later one leaves
  // 4.5, then 3.5 units of the one below on either side.
  return {
    width: 104,
    height: 104,
    svg: `<g transform="translate(-6,-4)">${stroke('#3b2a52', 22)}${stroke(dark, 13)}${stroke(light, 6)}</g>`,
  };
};

export default pictures({
  'spinner/blue': spinner(PAINTS.blue),
  'spinner/gold': spinner(PAINTS.gold),
});
