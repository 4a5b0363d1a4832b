import { BEAST_IDS, beast } from '#art/beasts';
import type { Figure } from './Figure.ts';

/** Beasts that hang in the air. */
const FLYING = [1, 8, 12];

/** The guardian beasts as they are drawn everywhere, alive. */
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
