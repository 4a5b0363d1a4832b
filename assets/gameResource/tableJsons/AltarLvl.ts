import type { AltarLvlRow } from '#shell/tables/AltarLvlJson';
import { table } from '../../../tools/assets/table.ts';

/** Altar ranks: the last level, the cost of entering the rank in star soul stones, and the number of beast slots. */
const RANKS = [
  { last: 50, price: null, seats: 1 },
  { last: 100, price: 80, seats: 2 },
  { last: 250, price: 200, seats: 3 },
  { last: 500, price: 500, seats: 3 },
];

export default table<AltarLvlRow>(
  'id',
  Array.from({ length: 501 }, (_, id) => {
    const index = RANKS.findIndex(({ last }) => id <= last);
    const rank = index + 1;
    const isFirst = id > 0 && id === (RANKS[index - 1]?.last ?? 0) + 1;
    return {
      id,
      rank,
      majorAtkAdd: id % 2 === 1 ? 50 * rank : 0,
      majorHpAdd: id > 0 && id % 2 === 0 ? 250 * rank : 0,
      cost: id > 0 ? 20 * Math.ceil(id / 5) : null,
      rankCost: isFirst ? (RANKS[index]?.price ?? null) : null,
      openSite: RANKS[index]?.seats ?? 0,
      rank4atk: isFirst && rank === 4 ? 200 : 0,
    };
  }),
);
