import { fashionAttributes, MOST_STARS, SKILLS_PER_SLOT, skillPower, wornPower } from '#shell/rules/fashionGrowth';
import { total } from '#shell/rules/weights';
import { FashionJson, type FashionRow } from '#shell/tables/FashionJson';
import type { Feature } from '../Feature.ts';
import { type Player, section } from '../Player.ts';
import { must } from '../Refusal.ts';
import { held, take } from './items.ts';

const own = section('fashions', () => ({
  /** The worn fashion; 0 for none. */
  worn: 0,
  /** By fashion id; a missing fashion is locked. */
  stars: {} as Record<number, number>,
  /** The equipped skills; a skill has the id of its fashion. */
  slots: [[], [], []] as [number[], number[], number[]],
}));

const starOf = (player: Player, fashion: number): number => own(player).stars[fashion] ?? 0;

export const ownsFashion = (player: Player, fashion: number): boolean => starOf(player, fashion) > 0;

function rowOf(id = 0): FashionRow {
  const row = FashionJson.getData(id);
  must(row, '请求无法识别');
  return row;
}

/** Unlocks a fashion with its own item, or adds a star, which may also be paid with the universal item. */
function raise(player: Player, fashion: FashionRow): void {
  const star = starOf(player, fashion.id);
  must(star < MOST_STARS, '星级已满');
  const [item, general] = fashion.starUpItem;
  const price = fashion.starUpItemNum[star] ?? 0;
  if (star === 0) take(player, fashion.itemId, price);
  else take(player, held(player, item) < price && held(player, general) >= price ? general : item, price);
  own(player).stars[fashion.id] = star + 1;
}

/** Puts a skill into a slot, or takes it out. A slot holds skills of one element, and each element uses one slot. */
function equip(player: Player, slotId: number, skill: FashionRow): void {
  const { slots } = own(player);
  const slot = slots[slotId - 1];
  must(slot && ownsFashion(player, skill.id), '请求无法识别');
  if (slot.includes(skill.id)) {
    slot.splice(slot.indexOf(skill.id), 1);
    return;
  }
  const isAlike = (id: number): boolean => rowOf(id).flag === skill.flag;
  must(!slots.some((other) => other !== slot && other.some(isAlike)), '该属性技能已装备在其他槽位');
  if (!slot.every(isAlike)) slot.length = 0;
  must(slot.length < SKILLS_PER_SLOT, '槽位已满');
  slot.push(skill.id);
}

/** Fashions, the main hero's skins. Each owned one adds attributes, and the worn one adds power. */
export const fashions: Feature = {
  state(player) {
    const { worn, stars, slots } = own(player);
    const list = Object.entries(stars).map(([id, Star]) => ({ Id: Number(id), Star }));
    const [skill1, skill2, skill3] = slots;
    return { fashionData: { UpFashionId: worn, allList: { list }, skills: { skill1, skill2, skill3 } } };
  },

  strength(player) {
    const { worn, stars, slots } = own(player);
    const skills = slots.flat().map((id) => skillPower(rowOf(id), starOf(player, id)));
    return [
      ...Object.entries(stars).map(([id, star]) => ({ attributes: fashionAttributes(rowOf(Number(id)), star) })),
      { share: total(skills) + (worn ? wornPower(rowOf(worn), starOf(player, worn)) : 0) },
    ];
  },

  routes: {
    'POST fashion/fashionUp'(player, { fashionId }) {
      raise(player, rowOf(fashionId));
      return undefined;
    },

    /** Wears a fashion, or takes it off when it is already worn. */
    'POST fashion/dress'(player, { fashionId = 0 }) {
      must(ownsFashion(player, fashionId), '未拥有该时装');
      own(player).worn = own(player).worn === fashionId ? 0 : fashionId;
      return undefined;
    },

    'POST fashion/skillUp'(player, { SlotId = 0, SkillId }) {
      equip(player, SlotId, rowOf(SkillId));
      return undefined;
    },
  },
};
