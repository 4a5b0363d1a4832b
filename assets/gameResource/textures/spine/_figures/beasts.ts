import { BEAST_IDS, beast } from '#art/beasts';
import type { Figure } from './Figure.ts';

/** Ids of the beasts that hover. */
const FLYING = [1, 8, 12];

/** Animated figures of the guardian beasts, made from their icon drawings. */
export const beasts: Record<string, Figure> = Object.fromEntries(
  BEAST_IDS.map((id) => [
    `beast_${id}`,
    {
      scale: 4,
      bones: { body: { at: [16, 30] } },
      layers: { body: { art: beast(id).in(16, 16.5, 27) } },
      actions: { idle: FLYING.includes(id) ? 'float' : 'breathe', animation: 'skill', attack: 'slam' },
    },
  ]),
);
