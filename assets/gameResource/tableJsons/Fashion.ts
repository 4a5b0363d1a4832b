/*
 * Builds the table of fashions, whose attributes are lists with one value per star. `fashion`
 * gives all of them the same base and takes the one elemental bonus that sets them apart as its
 * last argument.
 */
import type { EFlag_Type } from '#shell/data/GameConsts';
import type { FashionRow } from '#shell/tables/FashionJson';
import { table } from '../../../tools/assets/table.ts';

/** The universal item, which upgrades any fashion. */
const GENERAL_STAR_ITEM = 430000;

/**
 * Index 0 is the first star: `stars(100)` gives 100, 200, 300, 400, 500.
 */
const stars = (step: number): number[] => [1, 2, 3, 4, 5].map((star) => star * step);
const NONE = stars(0);

function fashion(
  id: number,
  name: string,
  flag: EFlag_Type,
  bulletId: number,
  element: Partial<FashionRow>,
): FashionRow {
  // One id drives the rest: fashion 2 uses skill 2 of FashionSkill.ts and item 430002. `element`
  // comes last so that it replaces one of the `NONE` lists, which are a single shared array.
  return {
    id,
    name,
    quality: 3,
    flag,
    skillId: id,
    bulletId,
    itemId: 430000 + id,
    starUpItem: [430000 + id, GENERAL_STAR_ITEM],
    starUpItemNum: [1, 1, 1, 1, 1],
    attack: stars(100),
    hp: stars(300),
    crit: NONE,
    critDamageAdd: stars(100),
    meleeMissOdds: NONE,
    rangedMissOdds: NONE,
    meleeBlockingOdds: NONE,
    rangedBlockingOdds: NONE,
    meleeBlockingValueAdd: NONE,
    rangedBlockingValueAdd: NONE,
    leechOdds: NONE,
    leechValueAdd: NONE,
    reciverHp: NONE,
    fireDmgAdd: NONE,
    lightningDmgAdd: NONE,
    windDmgAdd: NONE,
    iceDmgAdd: NONE,
    ...element,
  };
}

export default table<FashionRow>('id', [
  fashion(1, '烈焰战士', 'Fire', 203, { fireDmgAdd: stars(200) }),
  fashion(2, '雷影忍者', 'Lightning', 201, { lightningDmgAdd: stars(200) }),
  fashion(3, '追风剑客', 'Wind', 204, { windDmgAdd: stars(200) }),
  fashion(4, '碧浪船长', 'Ice', 202, { iceDmgAdd: stars(200) }),
]);
