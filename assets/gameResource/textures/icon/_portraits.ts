import { type Art, shape } from '#art/Art';
import { figures } from '../spine/_figures/figures.ts';

/** Returns a figure's rest pose without its rim, so that icons match the animated figure. */
export function figure(name: string): Art {
  const found = figures[name];
  if (!found) throw new Error(`there is no figure "${name}"`);
  const { layers, bones } = found;
  const isBust = name.startsWith('hero') && 'head' in layers; // portraits of people omit the feet
  const visible = Object.entries(layers).filter(
    ([layer, { bone = layer, rim }]) => !rim && !bones[bone]?.hidden && !(isBust && layer.startsWith('leg')),
  );
  return shape(visible.map(([, { art }]) => art).join(''));
}

/** A hero by id; 0 is the main hero. */
export const hero = (id: number): Art => figure(`hero_${id}`);
/** The main hero in a costume. */
export const costume = (id: number): Art => figure(`hero_0_${id}`);
export const enemy = (id: number, look = 1): Art => figure(`enemy_${id}_${look}`);
