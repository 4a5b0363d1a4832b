/*
 * Composes the picture of each guardian beast from emoji that are recoloured, turned or combined
 * with small extra parts. The table holds functions, so a beast is drawn only when its id is asked
 * for, while the shared hound and horn are built as soon as the module loads.
 */
import { type Art, shape } from './Art.ts';
import { emoji } from './emoji.ts';
import { eyes, solid } from './shapes.ts';

const hound = emoji('dog-face').repaint({ orange: '#a8322a', red: '#a8322a', yellow: '#d8562f', grey: '#3b1a2a' });
/**
 * The box is given, so the horn is not measured; a spot's size scales its longer side, the 20.
 */
const horn = shape(solid('M0 20L3 0L6 20Z', ['#ffffff', '#a9dcff', '#5fa8ef']), 0, 0, 6, 20);

/** Guardian beasts by id. */
const BEASTS: Record<number, () => Art> = {
  1: () => emoji('eagle'),
  2: () =>
    emoji('hamster')
      .repaint({ orange: '#a468f2', red: '#a468f2', pink: '#e59cff' })
      .with(emoji('high-voltage'), { x: 0.5, y: 0.08, size: 0.36 }),
  // The first side head widens the box before the second is placed, and the second spot refers to
  // that wider box. From a square of 32 units the width grows to about 44, so the second head is
  // 29 units large and the first 21.
  3: () =>
    hound
      .with(hound, { x: 0.02, y: 0.62, size: 0.66, turn: -14, behind: true })
      .with(hound, { x: 0.98, y: 0.62, size: 0.66, turn: 14, behind: true }),
  4: () => emoji('frog').repaint({ green: '#2f8fe0', blue: '#2f8fe0', yellow: '#d8f2ff', orange: '#a9dcff' }),
  5: () => emoji('snake').repaint({ green: '#4a4466', blue: '#4a4466', yellow: '#cfc8e8' }),
  6: () => emoji('sauropod').with(emoji('hibiscus'), { x: 0.16, y: 0.02, size: 0.32 }),
  7: () => emoji('fox').repaint({ orange: '#6a3ab8', red: '#6a3ab8', yellow: '#8a5ad0' }),
  8: () => emoji('whale').with(horn, { x: 0.2, y: 0.06, size: 0.5, turn: -14, behind: true }),
  9: () => emoji('wolf').repaint({ grey: '#ef8f3a' }),
  10: () => emoji('hedgehog').with(eyes(1), { x: 0.16, y: 0.56, size: 0.22 }),
  11: () =>
    emoji('dragon').repaint({ green: '#f0442a', blue: '#f0442a', pink: '#ffb81f', red: '#ffb81f', yellow: '#ffdf6b' }),
  12: () => emoji('phoenix-bird').repaint({ red: '#1f9ed0', orange: '#3fc9b0', yellow: '#b8f5d0' }),
  13: () => emoji('fox').repaint({ orange: '#cfe8ff', red: '#8fc8ff', yellow: '#eef8ff' }),
  14: () => emoji('lion').with(emoji('crown'), { y: 0.02, size: 0.5 }),
  15: () => emoji('unicorn').repaint({ purple: '#5fc4f7', pink: '#3f9bf5' }),
};

export const BEAST_IDS = Object.keys(BEASTS).map(Number);

export function beast(id: number): Art {
  // An id outside the table gives undefined, which must throw here rather than at the call below.
  const draw = BEASTS[id];
  if (!draw) throw new Error(`beast ${id} has no drawing: add one to tools/assets/art/beasts.ts`);
  return draw();
}
