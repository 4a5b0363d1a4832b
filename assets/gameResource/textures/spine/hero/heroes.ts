import { beasts } from '../_figures/beasts.ts';
import { rigsOf } from '../_figures/Figure.ts';
import { heroes } from '../_figures/heroes.ts';

/** Scale of the large hero rigs that panels show. */
const LARGE = 3.4;
const all = { ...heroes, ...beasts };
const large = Object.entries(rigsOf('textures/heroes', heroes, LARGE));

export default {
  ...rigsOf('textures/heroes', all),
  ...Object.fromEntries(large.map(([name, rig]) => [name.replace('hero_', 'heroBigShow_'), rig])),
};
