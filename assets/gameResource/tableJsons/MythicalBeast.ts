/*
 * Builds the table of guardian beasts, deriving ids, shard items and attribute gains from a short
 * list. The gains depend on quality and on the secondary attribute alone, so rebalancing means
 * changing STEP or DOUBLED and not single beasts.
 */
import type { EAttribute } from '#shell/data/GameConsts';
import type { MythicalBeastRow } from '#shell/tables/MythicalBeastJson';
import { table } from '../../../tools/assets/table.ts';

interface Beast {
  name: string;
  quality: number;
  /**
   * Defaults to 1000 when left out.
   */
  weight?: number;
  /** Its element attribute and its secondary attribute. Every beast also gives attack and hit points. */
  attrs: [element: EAttribute, secondary: EAttribute];
  desc: string;
}

/**
 * Position gives the id, and with it the shard item and the skill of the same number: 炽炎龙 is
 * eleventh and so has shard 104011 and skill 11. Append new beasts at the end, or existing ones
 * change their skills.
 */
const beasts: Beast[] = [
  {
    name: '灵鹰',
    quality: 2,
    attrs: ['windDmgAdd', 'rangedBlockingValueAdd'],
    desc: '看得比谁都远，降落却总是撞树。',
  },
  { name: '绒球', quality: 2, attrs: ['lightningDmgAdd', 'recoverHp'], desc: '摸一下电一下，大家还是排队摸。' },
  { name: '魔犬', quality: 2, attrs: ['fireDmgAdd', 'critDamageAdd'], desc: '三个脑袋抢一个饭碗，吵得直冒火。' },
  { name: '玄蛙', quality: 2, attrs: ['iceDmgAdd', 'meleeBlockingValueAdd'], desc: '蹲在冰上打坐，舌头偶尔粘住。' },
  { name: '墨舞', quality: 2, attrs: ['windDmgAdd', 'leechValueAdd'], desc: '尾巴一甩就是一笔好字，从不署名。' },
  { name: '焰翠兽', quality: 3, attrs: ['fireDmgAdd', 'recoverHp'], desc: '背上开着不会烧焦的花，冬天很抢手。' },
  { name: '墨影狐', quality: 3, attrs: ['lightningDmgAdd', 'leechValueAdd'], desc: '你看到的是影子，本尊在偷吃点心。' },
  {
    name: '冰角鲸',
    quality: 3,
    weight: 800,
    attrs: ['iceDmgAdd', 'meleeBlockingValueAdd'],
    desc: '在天上游泳，打个喷嚏就下冰锥。',
  },
  {
    name: '破晓狼',
    quality: 3,
    weight: 800,
    attrs: ['fireDmgAdd', 'critDamageAdd'],
    desc: '每天准时叫太阳起床，周末也不例外。',
  },
  {
    name: '怒棘兽',
    quality: 3,
    attrs: ['windDmgAdd', 'rangedBlockingValueAdd'],
    desc: '脾气都写在刺上，顺着毛摸要戴手套。',
  },
  {
    name: '炽炎龙',
    quality: 4,
    weight: 600,
    attrs: ['fireDmgAdd', 'critDamageAdd'],
    desc: '守着一座金山，其实只是喜欢暖和。',
  },
  {
    name: '青翎鹰兽',
    quality: 4,
    weight: 1200,
    attrs: ['windDmgAdd', 'rangedBlockingValueAdd'],
    desc: '前半是鹰后半是狮，吵架时两边都有理。',
  },
  { name: '雪域神狐', quality: 4, attrs: ['iceDmgAdd', 'leechValueAdd'], desc: '九条尾巴轮流当被子，从没着过凉。' },
  {
    name: '破军霸皇',
    quality: 4,
    weight: 600,
    attrs: ['lightningDmgAdd', 'meleeBlockingValueAdd'],
    desc: '一站出来对面就想回家，它自己也想。',
  },
  { name: '寒霄灵卫', quality: 4, attrs: ['iceDmgAdd', 'recoverHp'], desc: '守夜从不打盹，只是眨眼特别慢。' },
];

/** Base attribute gain per level, for qualities 2 to 4. */
const STEP = [2, 8, 20];
/** A point of these attributes is worth half as much, so their gain is doubled. */
const DOUBLED: EAttribute[] = ['recoverHp', 'critDamageAdd'];

export default table<MythicalBeastRow>(
  'id',
  beasts.map(({ name, quality, weight, attrs: [element, secondary], desc }, i) => {
    const id = i + 1;
    // STEP starts at quality 2, hence the offset. A quality outside 2 to 4 yields gains of 0.
    const step = STEP[quality - 2] ?? 0;
    // Same order as `attrKeys`: element, attack, hit points, secondary. 魔犬 has quality 2 and a
    // doubled secondary attribute, which gives [2, 20, 100, 4].
    const values = [step, 10 * step, 50 * step, DOUBLED.includes(secondary) ? 2 * step : step];
    // `attrValues2` is a copy, so changing one list does not alter the other.
    return {
      id,
      name,
      quality,
      weight: weight ?? 1000,
      partId: 104000 + id,
      skillId: id,
      desc,
      attrKeys: [element, 'attack', 'hp', secondary],
      attrValues1: values,
      attrValues2: [...values],
    };
  }),
);
