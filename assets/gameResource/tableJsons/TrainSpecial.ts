/*
 * Lists the special talents, each with the player level it needs, its effect and its cost, and
 * fills their texts from one template per type. `typicalPlayer` adds up the values of all learned
 * rows, so each value is an increment and not a new total.
 */
import type { TalentType, TrainRow } from '#shell/tables/TrainTable';
import { table } from '../../../tools/assets/table.ts';

/**
 * Only the types used in `TALENTS` need a text; a type without one gets an empty name and
 * description.
 */
const TEXTS: Partial<Record<TalentType, { name: string; desc: string }>> = {
  addHero: { name: '上阵人数', desc: '上阵伙伴数+#' },
  bonus: { name: '初始加成', desc: '初始获得#个额外加成' },
  bulletNum: { name: '初始子弹', desc: '初始子弹数+#' },
  attackRate: { name: '攻击力', desc: '攻击力+#%' },
  hpRate: { name: '生命值', desc: '生命值+#%' },
};

/** In the order in which they are learned. */
const TALENTS: [level: number, type: TalentType, value: number, cost: number][] = [
  [1, 'addHero', 1, 1],
  [3, 'addHero', 1, 1],
  [5, 'bonus', 1, 2],
  [7, 'bulletNum', 2, 5],
  [10, 'addHero', 1, 6],
  [12, 'bulletNum', 2, 8],
  [14, 'attackRate', 5, 10],
  [17, 'addHero', 1, 10],
  [20, 'hpRate', 5, 12],
  [25, 'bulletNum', 2, 15],
  [30, 'addHero', 1, 20],
  [35, 'attackRate', 5, 25],
  [40, 'addHero', 1, 30],
  [45, 'hpRate', 5, 35],
  [50, 'bulletNum', 2, 40],
  [53, 'attackRate', 5, 50],
  [56, 'hpRate', 5, 60],
  [60, 'bulletNum', 1, 70],
  [63, 'attackRate', 5, 80],
  [66, 'hpRate', 5, 90],
  [70, 'bulletNum', 1, 100],
  [73, 'attackRate', 5, 120],
  [76, 'hpRate', 5, 120],
  [80, 'bulletNum', 1, 120],
  [83, 'attackRate', 5, 150],
  [86, 'hpRate', 5, 150],
  [90, 'bulletNum', 1, 150],
  [93, 'attackRate', 5, 200],
  [96, 'hpRate', 5, 200],
  [100, 'bulletNum', 1, 200],
];

export default table<TrainRow>(
  'id',
  TALENTS.map(([need_lvl, talent_type, talent_value, cost], i) => {
    const { name, desc } = TEXTS[talent_type] ?? { name: '', desc: '' };
    // The value replaces the "#", so `attackRate` with 5 reads "攻击力+5%". Only the first "#" of a
    // template is replaced.
    return { id: i + 1, need_lvl, name, desc: desc.replace('#', `${talent_value}`), talent_type, talent_value, cost };
  }),
);
