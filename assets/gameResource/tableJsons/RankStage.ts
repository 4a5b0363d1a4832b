import type { RankStageRow } from '#shell/tables/RankStageJson';
import { table } from '../../../tools/assets/table.ts';

/** Tiers of a ranking by damage alone. The game does not read this table. */
const RANKS = ['青铜', '白银', '黄金', '铂金', '钻石', '星钻', '大师', '宗师', '王者', '传奇'];
const STEPS = ['Ⅲ', 'Ⅱ', 'Ⅰ'];

/** Each rank needs twice the damage of the one before. */
const damageAt = (step: number): number => (step === 0 ? 0 : Math.round(100000 * 2 ** (step / STEPS.length)));

export default table<RankStageRow>(
  'id',
  Array.from({ length: RANKS.length * STEPS.length }, (_, i) => {
    const rank_big = Math.floor(i / STEPS.length) + 1;
    const rank_small = (i % STEPS.length) + 1;
    return {
      id: i + 1,
      rank_big,
      rank_small,
      rankName: `${RANKS[rank_big - 1]}${STEPS[rank_small - 1]}`,
      startDamage: damageAt(i),
      endDamage: damageAt(i + 1),
      reward1: [2, 10 * (i + 1)],
      reward2: [1, 50 * (i + 1)],
      reward3: [102001, 500 * (i + 1)],
      reward4: [102002, 1 + Math.floor(i / 3)],
    };
  }),
);
