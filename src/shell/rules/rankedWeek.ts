import type { ItemCount } from '../tables/ItemCount.ts';
import { type Places, RankedJson, type RankedRow } from '../tables/RankedJson.ts';

/** The zones of a ranked group: promotion, no change, relegation. */
export enum ERankZone {
  up = 0,
  keep = 1,
  down = 2,
}

/** The outcome of a ranked week, by tier and final rank. */
export const rankedWeek = {
  ranksOf(row: RankedRow | undefined, zone: ERankZone): Places {
    if (!row) return [];
    return { [ERankZone.up]: row.upRank, [ERankZone.keep]: row.noChange, [ERankZone.down]: row.downRank }[zone];
  },

  zoneOf(row: RankedRow | undefined, rank: number): ERankZone {
    const [, lastUp = 0] = row?.upRank ?? [];
    const [firstDown = Number.POSITIVE_INFINITY] = row?.downRank ?? [];
    if (rank <= lastUp) return ERankZone.up;
    return rank >= firstDown ? ERankZone.down : ERankZone.keep;
  },

  tierAfter(tier: number, rank: number, season: number): number {
    return tier + 1 - rankedWeek.zoneOf(RankedJson.getConfigBySeasonLv(tier, season), rank);
  },

  /** The weekly reward for a rank; ranks beyond the table get its last row. */
  rewardOf(row: RankedRow | undefined, rank: number): ItemCount[] {
    const rows = row?.weekReward ?? [];
    const [, ...items] = rows.find(([[from, to]]) => from <= rank && rank <= to) ?? rows.at(-1) ?? [[0, 0]];
    return items;
  },
};

/** Free ranked matches per day. */
export const FREE_TIMES = 2;
/** Sent in place of a tier to claim the reward of the previous week. */
export const WEEK_REWARD = 1000;
