/*
 * Draws the symbol of an element from an emoji, recoloured where the sign uses the colour it is
 * given.
 */
import type { Art } from './Art.ts';
import { ELEMENTS, type Element } from './colours.ts';
import { emoji } from './emoji.ts';

/** The symbol of each element. */
const SIGNS: Record<Element, (colour: string) => Art> = {
  Physics: () => emoji('dagger'),
  Ice: () => emoji('snowflake'),
  Fire: () => emoji('fire'),
  Lightning: (colour) => emoji('high-voltage').repaint({ orange: colour, yellow: colour, red: colour }),
  Wind: (colour) => emoji('cyclone').repaint({ blue: colour, purple: colour }),
};

/**
 * Every sign receives the base colour, but only Lightning and Wind use it; the others keep the
 * emoji's own colours.
 */
export const element = (name: Element): Art => SIGNS[name](ELEMENTS[name].base);

/** The elements that have magic. */
export const MAGIC = ['Ice', 'Fire', 'Lightning', 'Wind'] as const satisfies readonly Element[];
