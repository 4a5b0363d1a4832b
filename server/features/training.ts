/*
 * Teaches talents in two chains and turns the learned ones into strength. Only the highest id of
 * each chain is saved, so `learned` rebuilds the rows from the tables when strength is asked for.
 * An upgrade finds the next row, checks the level, takes the price and then moves the saved id.
 */
import { EItemID } from '#shell/data/ItemConst';
import { talentPower } from '#shell/rules/talents';
import { ETaskCount } from '#shell/tables/OftenTaskJson';
import { TrainNormalJson } from '#shell/tables/TrainNormalJson';
import { TrainSpecialJson } from '#shell/tables/TrainSpecialJson';
import type { TrainRow } from '#shell/tables/TrainTable';
import type { Feature } from '../Feature.ts';
import { type Player, section } from '../Player.ts';
import { must } from '../Refusal.ts';
import { count } from './counts.ts';
import { openTeamSlot } from './heroes.ts';
import { take } from './items.ts';
import { playerLevel } from './player.ts';

/** The highest talent learned in each chain. */
const own = section('training', () => ({ normal: 0, special: 0 }));

/**
 * The keys are the values of `t` in a request. `name` is also the field of the saved state that
 * holds the chain's progress.
 */
const CHAINS = {
  1: { name: 'normal', table: TrainNormalJson, currency: EItemID.BLUECOIN },
  2: { name: 'special', table: TrainSpecialJson, currency: EItemID.SYNKARYON },
} as const;

function learned(player: Player): TrainRow[] {
  const { normal, special } = own(player);
  return [
    ...TrainNormalJson.jsonData.filter(({ id }) => id <= normal),
    ...TrainSpecialJson.jsonData.filter(({ id }) => id <= special),
  ];
}

/** Talents of the training camp, learned one after another. */
export const training: Feature = {
  state: (player) => ({ trainingInfo: own(player) }),

  strength: (player) =>
    learned(player).map(({ talent_type, talent_value }) =>
      talentPower(talent_type) > 0 ? { score: talentPower(talent_type) } : { [talent_type]: talent_value },
    ),

  routes: {
    'POST train/info': (player) => ({ trainingInfo: own(player) }),

    'POST train/upgrade'(player, { t }) {
      must(t === 1 || t === 2, '请求无法识别');
      const { name, table, currency } = CHAINS[t];
      // With 0 learned this looks for id 1. Ids must run without gaps, or the chain would end at
      // the gap.
      const next = table.jsonData.find(({ id }) => id === own(player)[name] + 1);
      must(next, '已学会全部天赋');
      must(playerLevel(player) >= next.need_lvl, `玩家等级达到${next.need_lvl}级后可学习`);
      // Paid before the id moves, so a refusal here leaves the chain as it was.
      take(player, currency, next.cost);
      own(player)[name] = next.id;
      count(player, ETaskCount.training);
      if (next.talent_type === 'addHero') openTeamSlot(player);
      return undefined;
    },
  },
};
