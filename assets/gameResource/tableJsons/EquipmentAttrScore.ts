/*
 * Holds the score of one point of each attribute. EquipmentRandomAttr.ts divides by these scores,
 * so hp at 2 against attack at 10 rolls five times as high at level 10.
 */
import type { EquipmentAttrScoreRow } from '#shell/tables/EquipmentAttrScoreJson';
import { table } from '../../../tools/assets/table.ts';

export default table<EquipmentAttrScoreRow>('id', [
  {
    id: 1,
    attack: 10,
    hp: 2,
    crit: 2,
    critDamageAdd: 1,
    meleeMissOdds: 4,
    rangedMissOdds: 4,
    meleeBlockingOdds: 2,
    rangedBlockingOdds: 2,
    meleeBlockingValueAdd: 2,
    rangedBlockingValueAdd: 2,
    leechOdds: 2,
    leechValueAdd: 2,
    recoverHp: 1,
    windDmgAdd: 2,
    fireDmgAdd: 2,
    lightningDmgAdd: 2,
    iceDmgAdd: 2,
    attack2: 40,
    hp2: 8,
  },
]);
