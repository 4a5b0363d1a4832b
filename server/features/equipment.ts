import type { game } from '#proto';
import { EquipmentJson } from '#shell/tables/EquipmentJson';
import { SysJson } from '#shell/tables/SysJson';
import type { Feature } from '../Feature.ts';
import { section } from '../Player.ts';
import { holdElsewhere, ofEquipment } from './items.ts';

const own = section('equipment', () => ({
  cells: SysJson.int(22, 0),
  lastId: 0,
  pieces: [] as game.EquipmentItem[],
}));

holdElsewhere(ofEquipment, {
  /** A new piece for each, with a main value of its own. */
  add(player, count, id) {
    const row = EquipmentJson.getData(id);
    const state = own(player);
    for (let piece = 0; row && piece < count; piece++) {
      state.pieces.push({
        entityId: ++state.lastId,
        itemId: id,
        mainValue: player.world.draw(...row.mainValue),
        attributes: [],
        identification: row.randomCount > 0 ? 1 : 0,
        lock: 0,
        isEquip: 0,
      });
    }
  },
});

/** The pieces that a player has found. */
export const equipment: Feature = {
  tell(player) {
    const { cells, pieces } = own(player);
    return { equipmentBag: { num: cells, items: pieces } };
  },
};
