import { SysJson } from '#shell/tables/SysJson';
import type { Occupant } from '../core/Occupant.ts';
import { EEnemy_Buff } from './EnemyConst.ts';

/** Turns that it lasts: longer than any run. */
const ROUNDS = 100;
const TOWER_CONSTANTS = 19;

/** From now on the monster's attacks are many times as strong. */
export const goBerserk = (monster: Occupant): void =>
  monster.addBuff(EEnemy_Buff.KuangBao, ROUNDS, [SysJson.int(TOWER_CONSTANTS, 2)]);
