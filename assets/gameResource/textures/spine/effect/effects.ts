/*
 * Builds the rigs of all effect figures for `textures/effects`.
 */
import { effects } from '../_figures/effects.ts';
import { rigsOf } from '../_figures/Figure.ts';

export default rigsOf('textures/effects', effects);
