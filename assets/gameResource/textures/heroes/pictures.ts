import { pictures } from '#art/picture';
import { beasts } from '../spine/_figures/beasts.ts';
import { picturesOf } from '../spine/_figures/Figure.ts';
import { heroes } from '../spine/_figures/heroes.ts';

/** Body parts of the heroes and beasts. */
export default pictures(picturesOf({ ...heroes, ...beasts }));
