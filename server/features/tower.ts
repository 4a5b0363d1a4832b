import { EItemID } from '#shell/data/ItemConst';
import { SysJson } from '#shell/tables/SysJson';
import type { Feature } from '../Feature.ts';
import { type Player, section } from '../Player.ts';
import { holdElsewhere } from './items.ts';
import { Refill } from './Refill.ts';

const refill = new Refill(
  () => SysJson.int(14, 0),
  () => SysJson.int(14, 1),
);

const own = section('tower', (player) => ({ points: SysJson.int(14, 0), since: player.now, lvl: 1, claimed: 0 }));

holdElsewhere(EItemID.TowerVoucher, {
  held: (player) => refill.grow(own(player), player.now),
  add: (player, count) => refill.add(own(player), count, player.now),
});

function tell(player: Player) {
  const state = own(player);
  const { lvl, claimed } = state;
  return { endlessTower: { lvl, claimed, voucher: refill.grow(state, player.now), nextFullAt: refill.fullAt(state) } };
}

/** The endless tower: vouchers and the next floor. */
export const tower: Feature = {
  tell,
  routes: {
    'GET endless-tower': tell,
  },
};
