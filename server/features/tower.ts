import { EGame_StageType } from '#shell/data/GameConsts';
import { EItemID } from '#shell/data/ItemConst';
import { isChestFloor } from '#shell/rules/floors';
import { towerRules, WON } from '#shell/rules/modes';
import { EndlessTowerJson } from '#shell/tables/EndlessTowerJson';
import { ETaskCount } from '#shell/tables/OftenTaskJson';
import type { Feature } from '../Feature.ts';
import { type Player, section } from '../Player.ts';
import { must } from '../Refusal.ts';
import { count, measure } from './counts.ts';
import { give, registerHolder, take } from './items.ts';
import { Refill } from './Refill.ts';
import { closeRun, openRun } from './runs.ts';

const refill = new Refill(towerRules.mostVouchers, towerRules.secondsAVoucher);

const own = section('tower', (player) => ({
  points: towerRules.mostVouchers(),
  since: player.now,
  /** The next floor. */
  lvl: 1,
  claimed: 0,
  inRun: false,
  /** Floors were cleared while those above 100 still gave fewer soul stones. New players have none to be paid for. */
  isOwedStones: true,
}));

/** The soul stones that a floor above 100 used to give. */
const formerStones = (floor: number): number =>
  Math.round(200 + ((floor - 80) * 800) / 220) * (isChestFloor(floor) ? 4 : 1);

/** Pays the difference once, because floors cannot be repeated and the altar needs all their stones. */
function payOwedStones(player: Player): void {
  const state = own(player);
  if (!state.isOwedStones) return;
  state.isOwedStones = false;
  for (let floor = 101; floor < state.lvl + state.claimed; floor++) {
    const [, stones = 0] = EndlessTowerJson.getData(floor)?.items.find(([id]) => id === EItemID.SiritStone) ?? [];
    give(player, [[EItemID.SiritStone, stones - formerStones(floor)]]);
  }
}

registerHolder(EItemID.TowerVoucher, {
  held: (player) => refill.grow(own(player), player.now),
  add: (player, count) => refill.add(own(player), count, player.now),
});

// The last floor has no successor, so it counts as done once its chest is claimed.
measure(ETaskCount.towerFloor, (player) => own(player).lvl - 1 + own(player).claimed);

function clientState(player: Player) {
  const state = own(player);
  const { lvl, claimed } = state;
  return { endlessTower: { lvl, claimed, voucher: refill.grow(state, player.now), nextFullAt: refill.fullAt(state) } };
}

/** Gives the floor's reward and moves to the next floor, if there is one. */
function climb(player: Player): void {
  payOwedStones(player);
  const state = own(player);
  give(player, EndlessTowerJson.getData(state.lvl)?.items ?? []);
  if (EndlessTowerJson.isMax(state.lvl)) state.claimed = 1;
  else state.lvl++;
}

/** The endless tower: one floor after another, for a voucher per attempt. */
export const tower: Feature = {
  state: clientState,
  newDay: payOwedStones,

  routes: {
    'GET endless-tower': clientState,

    'POST endless-tower/enter'(player, { stageId }) {
      const state = own(player);
      must(stageId === state.lvl && !isChestFloor(state.lvl), '请先通过前面的层数');
      take(player, EItemID.TowerVoucher, 1);
      state.inRun = true;
      openRun(player, EGame_StageType.TOWER, state.lvl);
      count(player, ETaskCount.tower);
      return undefined;
    },

    /** A loss is accepted even when no run is open. */
    'POST endless-tower/settle'(player, { msg }) {
      const state = own(player);
      must(msg !== WON || state.inRun, '本次战斗已结算');
      state.inRun = false;
      closeRun(player, EGame_StageType.TOWER);
      if (msg === WON) climb(player);
      return undefined;
    },

    'GET endless-tower/box'(player) {
      const state = own(player);
      must(isChestFloor(state.lvl) && !state.claimed, '宝箱已领取');
      climb(player);
      return undefined;
    },
  },
};
