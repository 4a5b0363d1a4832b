import type { Art } from '#art/Art';
import { quality } from '#art/colours';
import { emoji } from '#art/emoji';
import { breastplate, helm } from '#art/shapes';

/** Equipment slots, spelled as in the equipment table. */
export const SLOTS = ['weapon', 'gloves', 'shoes', 'cloth', 'helmet', 'troser'] as const;
export type Slot = (typeof SLOTS)[number];

/** Draws the piece of each slot in the given colours. */
const PIECES: Record<Slot, (colour: string, tones: [string, string, string]) => Art> = {
  weapon: (colour) => emoji('dagger').repaint({ grey: colour }),
  gloves: (colour) => emoji('gloves').repaint({ purple: colour, blue: colour, pink: colour }),
  shoes: (colour) => emoji('womans-boot').repaint({ pink: colour, red: colour }),
  cloth: (_, tones) => breastplate(tones),
  helmet: (_, tones) => helm(tones),
  troser: (colour) => emoji('jeans').repaint({ blue: colour }),
};

/** Returns a slot's piece in a quality. Higher qualities glow, and the highest have wings. */
export function slot(word: Slot, number: number): Art {
  const { light, base, deep } = quality(number);
  const piece = PIECES[word](base, [light, base, deep]);
  if (number < 2) return piece;
  const starred = piece.with(emoji('sparkles'), { x: 0.86, y: 0.16, size: 0.34 });
  if (number < 4) return number === 2 ? starred : starred.glow(light, 0.08);
  const wing = emoji('wing').repaint({ grey: '#ffe3a8' });
  return piece
    .with(wing, { x: 0.9, y: 0.36, size: 0.5, behind: true })
    .with(wing.flip(), { x: 0.1, y: 0.36, size: 0.5, behind: true })
    .glow(light, 0.05);
}
