/*
 * Merges the figures of all groups into one record by name; for equal names the later spread wins.
 */
import { beasts } from './beasts.ts';
import { effects } from './effects.ts';
import type { Figure } from './Figure.ts';
import { golem } from './golem.ts';
import { heroes } from './heroes.ts';
import { monsters } from './monsters.ts';

export const figures: Record<string, Figure> = {
  ...heroes,
  ...monsters,
  enemy_shitouBoss: golem,
  ...effects,
  ...beasts,
};
