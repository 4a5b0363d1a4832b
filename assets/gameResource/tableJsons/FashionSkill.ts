/*
 * Builds the skills of the fashions, which differ only in name and element. The numbers come from
 * `EFFECTS`, and each row carries them both raw and as text. The ids must match those in
 * Fashion.ts, where a fashion uses its own id as skill id.
 */
import type { EFlag_Type } from '#shell/data/GameConsts';
import type { FashionSkillRow } from '#shell/tables/FashionSkillJson';
import { table } from '../../../tools/assets/table.ts';
import { ELEMENT_NAMES } from './_powers.ts';

/** Values at each star: triggers needed, damage per mille, columns, weakness per mille, turns of weakness. */
const EFFECTS = [
  [200, 300000, 2, 0, 0],
  [200, 360000, 2, 0, 0],
  [180, 360000, 3, 0, 0],
  [180, 420000, 3, 0, 0],
  [180, 420000, 3, 200, 2],
] as const;

/**
 * `{color0}` has no dollar sign, so it stays in the text as a literal placeholder.
 */
const highlight = (text: string | number): string => `<color={color0}>${text}</color>`;

function skill(id: number, name: string, flag: EFlag_Type): FashionSkillRow {
  const element = ELEMENT_NAMES[flag];
  // Per mille becomes percent here, so 300000 reads as 30000%. The weakness clause appears only
  // when its value is not 0, which is at the fifth star.
  const whole = EFFECTS.map(
    ([triggers, damage, columns, weakness, rounds]) =>
      `每触发${highlight(triggers)}次${element}魔法，可以横扫${highlight(columns)}列敌人，造成攻击力${highlight(`${damage / 10}%`)}的${element}伤害` +
      (weakness
        ? `，并使其受到的${element}伤害提高${highlight(`${weakness / 10}%`)}，持续${highlight(rounds)}回合`
        : ''),
  ) as [string, string, string, string, string];
  const [singleDesc1, singleDesc2, singleDesc3, singleDesc4, singleDesc5] = whole;
  const [effect1, effect2, effect3, effect4, effect5] = EFFECTS;
  // The `effectDesc` texts tell what each star adds. Their numbers are typed by hand, so a change
  // in `EFFECTS`, such as 360000 for 36000%, must be repeated here.
  return {
    id,
    name,
    flag,
    tiggerType: 1,
    useType: 2,
    effectDesc1: singleDesc1,
    effectDesc2: `伤害提高到攻击力的${highlight('36000%')}`,
    effectDesc3: `只需触发${highlight(180)}次，并且多扫${highlight(1)}列`,
    effectDesc4: `伤害提高到攻击力的${highlight('42000%')}`,
    effectDesc5: `使敌人受到的${element}伤害提高${highlight('20%')}，持续${highlight(2)}回合`,
    singleDesc1,
    singleDesc2,
    singleDesc3,
    singleDesc4,
    singleDesc5,
    effect1: [...effect1],
    effect2: [...effect2],
    effect3: [...effect3],
    effect4: [...effect4],
    effect5: [...effect5],
  };
}

export default table<FashionSkillRow>('id', [
  skill(1, '赤炎火柱', 'Fire'),
  skill(2, '碎空雷鹰', 'Lightning'),
  skill(3, '疾风剑气', 'Wind'),
  skill(4, '碧海鱼梭', 'Ice'),
]);
