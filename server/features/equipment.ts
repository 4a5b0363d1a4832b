/*
 * Keeps a player's pieces of equipment in one list, whether they are worn or not, and derives the
 * attributes of the worn ones for the player's strength. Pieces enter through the holder
 * registered for equipment ids, which mails what doesn't fit. Some must be identified before they
 * can be worn, and they leave the list by being dismantled for ore. The routes look up and check
 * the pieces, then hand them to the functions above.
 */
import type { game } from '#proto';
import { EQUIPMENT_TYPES } from '#shell/data/EquipmentConst';
import { EItemID } from '#shell/data/ItemConst';
import { bagCells } from '#shell/rules/bagCells';
import { ATTRIBUTES, rolledGains, wornAttributes } from '#shell/rules/equipmentAttributes';
import { positionAt, total } from '#shell/rules/weights';
import type { EquipmentAttr } from '#shell/tables/EquipmentAttrScoreJson';
import { EquipmentJson, type EquipmentRow } from '#shell/tables/EquipmentJson';
import { EquipmentRandomAttrJson } from '#shell/tables/EquipmentRandomAttrJson';
import type { Feature } from '../Feature.ts';
import { type Player, section } from '../Player.ts';
import { must } from '../Refusal.ts';
import { teamLevels } from './heroes.ts';
import { FIRST_EQUIPMENT, give, registerHolder, take } from './items.ts';
import { ELetter, sendMail } from './mail.ts';
import { playerLevel } from './player.ts';

/** Blue ore from dismantling a piece of level 10, by quality. It is proportional to the level. */
const SCRAP = [10, 25, 60, 150, 400];
const [WEAR, TAKE_OFF] = [1, 2];

/**
 * `lastId` counts up and is not lowered when pieces go, so the id of a dismantled piece is not
 * given to another.
 */
const own = section('equipment', () => ({
  cells: bagCells().free,
  lastId: 0,
  pieces: [] as game.EquipmentItem[],
}));

/**
 * Sends one mail for all the pieces, but adds one entry per piece to the notice, after those
 * already listed.
 */
function mailOverflow(player: Player, id: number, count: number): void {
  sendMail(player, ELetter.bagFull, { items: [[id, count]] });
  const list = [...(player.once.noticePutEmailList?.list ?? []), ...Array.from({ length: count }, () => ({ id }))];
  player.once = { ...player.once, noticePutEmailList: { list } };
}

/**
 * Worn pieces stay in the list and so take up cells too.
 */
const room = (player: Player): number => own(player).cells - own(player).pieces.length;

registerHolder(FIRST_EQUIPMENT, {
  room,

  /** Creates each piece with a random main value. Pieces that do not fit into the bag are mailed. */
  add(player, count, id) {
    const row = EquipmentJson.getData(id);
    const state = own(player);
    // With 248 of 250 cells filled, a gift of 5 creates 2 pieces and mails 3.
    const fitting = Math.min(count, Math.max(0, room(player)));
    if (row && fitting < count) mailOverflow(player, id, count - fitting);
    for (let piece = 0; row && piece < fitting; piece++) {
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

/**
 * Entity ids start at 1, so the default of 0 finds nothing and is refused.
 */
function pieceOf(player: Player, id = 0): game.EquipmentItem {
  const piece = own(player).pieces.find(({ entityId }) => entityId === id);
  must(piece, '装备不存在');
  return piece;
}

function rowOf({ itemId = 0 }: game.EquipmentItem): EquipmentRow {
  const row = EquipmentJson.getData(itemId);
  must(row, '装备不存在');
  return row;
}

/** Equips the piece, replacing the one in its slot. */
function wear(player: Player, slot: number, id?: number): void {
  const piece = pieceOf(player, id);
  const { type, level } = rowOf(piece);
  must(type === EQUIPMENT_TYPES[slot], '装备部位不符');
  must(piece.identification !== 1, '装备尚未鉴定');
  must(playerLevel(player) >= level, `需要玩家等级达到${level}`);
  // Clears the whole type, which keeps at most one piece worn per slot. It comes after the checks,
  // so a refusal leaves the old piece on, and before the assignment below, which it would
  // otherwise undo.
  for (const other of own(player).pieces) if (rowOf(other).type === type) other.isEquip = 0;
  piece.isEquip = 1;
}

/** Rolls the piece's random attributes: each type at most once, with a value from a grade drawn by weight. */
function identify({ world }: Player, piece: game.EquipmentItem): void {
  const { level, randomCount, randomAttrWeight } = rowOf(piece);
  const bands = EquipmentRandomAttrJson.jsonData.find((row) => row.level === level);
  must(bands, '装备不存在');
  // `type` is the attribute's position in `ATTRIBUTES` counted from 1. Attributes that the level's
  // row lacks can't be drawn.
  const open = ATTRIBUTES.flatMap((key, i) => (key in bands ? { type: i + 1, key: key as EquipmentAttr } : []));
  piece.attributes = [];
  for (let left = randomCount; left > 0 && open.length > 0; left--) {
    // Removing the drawn attribute from `open` is what prevents duplicates. If `open` runs out,
    // the piece gets fewer attributes than `randomCount`.
    const [attribute] = open.splice(world.draw(0, open.length - 1), 1);
    const grade = positionAt(randomAttrWeight, world.random() * total(randomAttrWeight));
    // The upper end is excluded: [10, 12] gives 10 or 11. A missing grade falls back to [0, 1],
    // which gives 0.
    const [low, high] = (attribute && bands[attribute.key][grade]) ?? [0, 1];
    piece.attributes.push({ type: attribute?.type, value: world.draw(Number(low), Number(high) - 1) });
  }
  piece.identification = 0;
}

/** Removes the pieces and gives their ore. */
function dismantle(player: Player, pieces: readonly game.EquipmentItem[]) {
  const state = own(player);
  // Compares objects, not ids, so the pieces must come from this player's own list.
  state.pieces = state.pieces.filter((piece) => !pieces.includes(piece));
  // A piece of quality 1 and level 20 gives 25 * 20 / 10 = 50. The sum is rounded once: two such
  // pieces of level 1 give 2.5 + 2.5 = 5, not 3 + 3.
  const ore = pieces.map(rowOf).reduce((sum, { quality, level }) => sum + ((SCRAP[quality] ?? 0) * level) / 10, 0);
  give(player, [[EItemID.BLUECOIN, Math.round(ore)]]);
  return { delEquipList: { entityList: pieces.map(({ entityId = 0 }) => entityId) } };
}

const isFree = ({ lock, isEquip }: game.EquipmentItem): boolean => lock !== 1 && isEquip !== 1;

/** The equipment bag and the worn pieces. */
export const equipment: Feature = {
  state(player) {
    const { cells, pieces } = own(player);
    return { equipmentBag: { num: cells, items: pieces } };
  },

  strength(player) {
    const worn = own(player).pieces.filter(({ isEquip }) => isEquip === 1);
    const pieces = worn.map((piece) => ({
      c: rowOf(piece),
      mainValue: piece.mainValue ?? 0,
      randomAttr: rolledGains(piece.attributes),
    }));
    return [{ attributes: wornAttributes(pieces, teamLevels(player)) }];
  },

  routes: {
    'POST equipment/change/part'(player, { opt, index = -1, entityId }) {
      must(opt === WEAR || opt === TAKE_OFF, '请求无法识别');
      if (opt === WEAR) wear(player, index, entityId);
      else pieceOf(player, entityId).isEquip = 0;
      return undefined;
    },

    'POST equipment/change/all'(player, { changeMap }) {
      for (const [slot, id] of Object.entries(changeMap)) wear(player, Number(slot), id);
      return undefined;
    },

    'POST equipment/lock'(player, { entityId }) {
      const piece = pieceOf(player, entityId);
      piece.lock = piece.lock === 1 ? 0 : 1;
      return undefined;
    },

    'POST equipment/rand-attr'(player, { entityId }) {
      const piece = pieceOf(player, entityId);
      // Pieces without random attributes are created with 0 here, so they are refused as well.
      must(piece.identification === 1, '装备已鉴定');
      identify(player, piece);
      return undefined;
    },

    // An absent `type` means any slot; 0 is the weapon.
    'POST equipment/cut-up'(player, { quality = 0, lvl, type }) {
      // Quality and level are upper limits. A level of 0 or none at all means no limit.
      const matches = ({ quality: found, level, type: slot }: EquipmentRow): boolean =>
        found <= quality && (!lvl || level <= lvl) && (type === undefined || slot === EQUIPMENT_TYPES[type]);
      const pieces = own(player).pieces.filter((piece) => isFree(piece) && matches(rowOf(piece)));
      must(pieces.length > 0, '没有符合条件的装备');
      return dismantle(player, pieces);
    },

    'POST equipment/cut-single'(player, { entityId }) {
      // A repeated id would otherwise count its ore twice.
      const pieces = [...new Set(entityId)].map((id) => pieceOf(player, id));
      // A single locked or worn piece refuses the whole request, so nothing is dismantled by
      // halves.
      must(pieces.every(isFree), '装备已锁定,无法分解');
      return dismantle(player, pieces);
    },

    'POST equipment/add/cell'(player, { num = 0 }) {
      const state = own(player);
      const { free, currency, price, forSale } = bagCells();
      // The cells bought so far follow from the total: 399 cells with 250 free means 149 sold. If
      // 150 are for sale, one more is allowed and two are refused.
      const sold = state.cells - free;
      must(num > 0 && sold + num <= forSale, '背包已达到最大容量');
      take(player, currency, num * price);
      state.cells += num;
      return undefined;
    },
  },
};
