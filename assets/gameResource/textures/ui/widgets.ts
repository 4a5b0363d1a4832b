import { emoji } from '#art/emoji';
import { type Picture, pictures } from '#art/picture';
import { PAINTS } from './_shapes.ts';

/** The loading spinner, an open ring. */
const spinner = ({ light, dark }: { light: string; dark: string }): Picture => {
  const arc = 'M64 12A46 46 0 1 1 22 30';
  const stroke = (color: string, width: number) =>
    `<path d="${arc}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round"/>`;
  return {
    width: 104,
    height: 104,
    svg: `<g transform="translate(-6,-4)">${stroke('#3b2a52', 22)}${stroke(dark, 13)}${stroke(light, 6)}</g>`,
  };
};

/** A white band of light that sweeps over rare items; it can be tinted. */
const sheen: Picture = {
  width: 40,
  height: 180,
  svg: `<linearGradient id="sheen"><stop stop-color="#fff" stop-opacity="0"/><stop offset=".5" stop-color="#fff" stop-opacity=".85"/>
    <stop offset="1" stop-color="#fff" stop-opacity="0"/></linearGradient><rect width="40" height="180" fill="url(#sheen)"/>`,
};

/** A star of light with four points. */
const spark: Picture = {
  width: 48,
  height: 48,
  svg: `<radialGradient id="spark"><stop stop-color="#fff"/><stop offset=".35" stop-color="#fff3b8"/>
    <stop offset="1" stop-color="#ffd95a" stop-opacity="0"/></radialGradient>
    <path d="M24 0Q26 20 48 24Q26 28 24 48Q22 28 0 24Q22 20 24 0Z" fill="url(#spark)"/>`,
};

/** The dark band under a toast, soft at its ends. */
const toast: Picture = {
  width: 200,
  height: 76,
  borders: [10, 90, 10, 90],
  svg: `<linearGradient id="band"><stop stop-color="#1a1133" stop-opacity="0"/><stop offset=".4" stop-color="#1a1133" stop-opacity=".86"/>
    <stop offset=".6" stop-color="#1a1133" stop-opacity=".86"/><stop offset="1" stop-color="#1a1133" stop-opacity="0"/></linearGradient>
    <rect width="200" height="76" fill="url(#band)"/>`,
};

/** A dark band across the screen, soft above and below. */
const band: Picture = {
  width: 40,
  height: 200,
  borders: [60, 0, 60, 0],
  svg: `<linearGradient id="band" x2="0" y2="1"><stop stop-color="#1a1133" stop-opacity="0"/><stop offset=".3" stop-color="#1a1133" stop-opacity=".8"/>
    <stop offset=".7" stop-color="#1a1133" stop-opacity=".8"/><stop offset="1" stop-color="#1a1133" stop-opacity="0"/></linearGradient>
    <rect width="40" height="200" fill="url(#band)"/>`,
};

export default pictures({
  'spinner/blue': spinner(PAINTS.blue),
  'spinner/gold': spinner(PAINTS.gold),
  sheen,
  spark,
  toast,
  band,
  bag: emoji('backpack').picture(64),
  forbidden: emoji('prohibited').picture(64),
  video: emoji('clapper-board').picture(64),
});
