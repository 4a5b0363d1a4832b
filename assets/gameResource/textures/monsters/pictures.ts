import { pictures } from '#art/picture';
import { picturesOf } from '../spine/_figures/Figure.ts';
import { golem } from '../spine/_figures/golem.ts';
import { monsters } from '../spine/_figures/monsters.ts';

/** Body parts of the monsters and bosses. */
export default pictures(picturesOf({ ...monsters, enemy_shitouBoss: golem }));
