import { rigOf } from '../_figures/Figure.ts';
import { golem } from '../_figures/golem.ts';
import { monsters } from '../_figures/monsters.ts';

export default Object.fromEntries(
  Object.entries({ ...monsters, enemy_shitouBoss: golem }).map(([name, figure]) => [
    name,
    rigOf('textures/monsters', name, figure),
  ]),
);
