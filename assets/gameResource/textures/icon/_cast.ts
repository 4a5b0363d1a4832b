import { type Art, shape } from '#art/Art';
import { figures } from '../spine/_figures/figures.ts';

/** The living figure at rest, so that everybody looks the same in lists and in battle. */
export function figure(name: string): Art {
  const found = figures[name];
  if (!found) throw new Error(`there is no figure "${name}"`);
  const { layers, bones } = found;
  const isBust = name.startsWith('hero') && 'head' in layers; // people: no feet in portraits
  const seen = Object.entries(layers).filter(
    ([layer, { bone = layer, rim }]) => !rim && !bones[bone]?.hidden && !(isBust && layer.startsWith('leg')),
  );
  return shape(seen.map(([, { art }]) => art).join(''));
}

/** A hero by id; 0 is the player's own. */
export const hero = (id: number): Art => figure(`hero_${id}`);
/** The player's hero in one of the costumes. */
export const costume = (id: number): Art => figure(`hero_0_${id}`);
export const enemy = (id: number, look = 1): Art => figure(`enemy_${id}_${look}`);
