import { pictures } from '#art/picture';
import { picturesOf } from '../spine/_figures/Figure.ts';
import { golem } from '../spine/_figures/golem.ts';
import { monsters } from '../spine/_figures/monsters.ts';

/** The limbs of the monsters, bosses last. */
export default pictures(picturesOf({ ...monsters, enemy_shitouBoss: golem }));
