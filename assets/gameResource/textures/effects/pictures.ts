/*
 * Exports the pictures of the effects defined among the spine figures.
 */
import { pictures } from '#art/picture';
import { effects } from '../spine/_figures/effects.ts';
import { picturesOf } from '../spine/_figures/Figure.ts';

export default pictures(picturesOf(effects));
