import { SysJson } from '#shell/tables/SysJson';
import type { Occupant } from '../core/Occupant.ts';
import { EEnemy_Buff } from './EnemyConst.ts';

/** Duration in turns; longer than any run. */
const ROUNDS = 100;
const TOWER_CONSTANTS = 19;

/** Multiplies the monster's attack for the rest of the run. */
export const goBerserk = (monster: Occupant): void =>
  monster.addBuff(EEnemy_Buff.KuangBao, ROUNDS, [SysJson.int(TOWER_CONSTANTS, 2)]);
