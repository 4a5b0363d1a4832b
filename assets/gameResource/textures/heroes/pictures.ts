import { pictures } from '#art/picture';
import { picturesOf } from '../spine/_figures/Figure.ts';
import { heroes } from '../spine/_figures/heroes.ts';

/** The limbs of the heroes. Whole heroes for icons: `portrait` in `textures/spine/_figures/Figure.ts`. */
export default pictures(picturesOf(heroes));
