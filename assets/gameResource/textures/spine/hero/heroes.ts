import { rigOf } from '../_figures/Figure.ts';
import { heroes } from '../_figures/heroes.ts';

/** The same heroes as on the field, large, for panels. */
const LARGE = 3.4;

export default Object.fromEntries(
  Object.entries(heroes).flatMap(([name, figure]) => [
    [name, rigOf('textures/heroes', name, figure)],
    [name.replace('hero_', 'heroBigShow_'), rigOf('textures/heroes', name, figure, LARGE)],
  ]),
);
