/*
 * Builds the enemy rigs, adding the golem under the name `enemy_shitouBoss`.
 */
import { rigsOf } from '../_figures/Figure.ts';
import { golem } from '../_figures/golem.ts';
import { monsters } from '../_figures/monsters.ts';

export default rigsOf('textures/monsters', { ...monsters, enemy_shitouBoss: golem });
