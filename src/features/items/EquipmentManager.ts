import { GuideManager } from '#battle/levels/GuideManager';
import { type FieldsOf, type GameRoute, game } from '#proto';
import type { AttributeMap } from '#shell/data/battleSources';
import { EEquipmentStateType, type EEquipmentType } from '#shell/data/EquipmentConst';
import { GameData } from '#shell/data/GameData';
import type { RewardEntry } from '#shell/data/RewardEntry';
import { ESystem_ID } from '#shell/data/SystemConst';
import { SystemManager } from '#shell/data/SystemManager';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { singleton } from '#shell/events/singleton';
import { askGame } from '#shell/net/askGame';
import { netChannel } from '#shell/net/netChannel';
import { wornAttributes } from '#shell/rules/equipmentAttributes';
import { SaveManager } from '#shell/save/SaveManager';
import { EquipmentJson } from '#shell/tables/EquipmentJson';
import { EquipmentInfo } from './EquipmentInfo.ts';
import { EquipmentUtil } from './EquipmentUtil.ts';

type Done = () => void;
type Fail = (message: string) => void;

/** The last filter of the bulk dismantling panel, as indices into the qualities, levels and slots. */
interface Section {
  equipment_BatchDel_quality?: number;
  equipment_BatchDel_level?: number;
  equipment_BatchDel_type?: number;
}

/** The order of piece states in lists. */
const STATE_ORDER = [
  EEquipmentStateType.equip,
  EEquipmentStateType.notKnow,
  EEquipmentStateType.canEquip,
  EEquipmentStateType.canNotEquip,
];

function stateOf(piece: EquipmentInfo): EEquipmentStateType {
  if (piece.isNeedCheck) return EEquipmentStateType.notKnow;
  if (piece.isRoleEquip) return EEquipmentStateType.equip;
  return piece.isRoleCanEquip ? EEquipmentStateType.canEquip : EEquipmentStateType.canNotEquip;
}

/** Holds the player's equipment. Only server pushes change it. */
export class EquipmentManager {
  static getInstance(): EquipmentManager {
    return singleton(EquipmentManager);
  }

  /** Capacity of the bag; 0 until the first push. */
  packItemNum = 0;
  batchDelSelectedIdx0 = 0;
  batchDelSelectedIdx1 = 0;
  batchDelSelectedIdx2 = 0;

  /** By entity id, in order of arrival. */
  private readonly pieces = new Map<number, EquipmentInfo>();
  private worn = new Map<EEquipmentType, EquipmentInfo>();
  private totals: AttributeMap = {};
  private known = new Set<number>();
  /** Table ids of pieces that were mailed because the bag was full. */
  private mailed: readonly number[] = [];

  parseConf(): void {
    netChannel.subscribeHttp(game.EquipmentBag, this.refreshEquipmentBag, this);
    netChannel.subscribeHttp(game.DelEquipList, this.refreshDelEquipments, this);
    netChannel.subscribeHttp(game.NoticePutEmailList, this.refreshNoticePutEmailList, this);
    eventer.on(GameEvent.EVENT_EQUIPMENT_DOREFRESHATTR, this.updateRoleEquipAllAttrMap, this);
  }

  // ---- queries ------------------------------------------------------------------------------------------------------

  getAllList(): EquipmentInfo[] {
    return [...this.pieces.values()];
  }

  getEquipedList(): EquipmentInfo[] {
    return this.getAllList().filter((piece) => piece.isRoleEquip);
  }

  getAllEquipInfosByEquipmengtType(slot: EEquipmentType): EquipmentInfo[] {
    return this.getAllList().filter(({ c }) => c.type === slot);
  }

  /** The strongest first. */
  getEquipInfoForEquipScoreByEquipType(slot: EEquipmentType): EquipmentInfo[] {
    return this.getAllEquipInfosByEquipmengtType(slot).sort((a, b) => b.equipScore - a.equipScore);
  }

  getEquipmentInfoByEquipmentEntityId(id: number): EquipmentInfo | undefined {
    return this.pieces.get(id);
  }

  /** The piece worn in a slot. */
  getRoleEquipInfoByEquipType(slot: EEquipmentType): EquipmentInfo | undefined {
    return this.worn.get(slot);
  }

  getAllRoleEquipmentScore(): number {
    return [...this.worn.values()].reduce((sum, { equipScore }) => sum + equipScore, 0);
  }

  /** Whether the slot is empty and a wearable piece exists for it. */
  canFill(slot: EEquipmentType): boolean {
    return !this.worn.has(slot) && this.getWearable(slot).length > 0;
  }

  /** Whether a better piece exists than the one worn in the slot. */
  canImprove(slot: EEquipmentType): boolean {
    return this.getWearable(slot).some((piece) => piece.isHigherZhanLi);
  }

  private getWearable(slot: EEquipmentType): EquipmentInfo[] {
    return this.getAllEquipInfosByEquipmengtType(slot).filter((piece) => piece.isCheckEquip && piece.isRoleCanEquip);
  }

  /** Number of worn pieces of a set. */
  getEquipCountByEquipGroupId(group: number): number {
    return [...this.worn.values()].filter(({ c }) => group !== 0 && c.groupId === group).length;
  }

  /** The summed attributes of all worn pieces, including set bonuses. */
  get RoleEquipAllFightAttrMap(): AttributeMap {
    return this.totals;
  }

  get equipmentLevelArray(): number[] {
    return EquipmentJson.getEquipmentLevelArray();
  }

  /** Sorts by state (worn, unidentified, wearable, level too high), then by descending quality. */
  getEquipmentInfosBySort(pieces: readonly EquipmentInfo[], slot?: EEquipmentType): EquipmentInfo[] {
    const listed = pieces.filter(({ c }) => !slot || c.type === slot);
    return STATE_ORDER.flatMap((state) =>
      listed.filter((piece) => stateOf(piece) === state).sort(EquipmentUtil.equipSort),
    );
  }

  /** The piece for the equipment tutorial. A player who already wears one needs no tutorial. */
  getGuideEquipmentInfo(): EquipmentInfo | undefined {
    if (!SystemManager.getInstance().isOpenSystem(ESystem_ID.Equipment)) return undefined;
    if (this.worn.size > 0) {
      GuideManager.getInstance().reqDoUnlockSystemGuide('guideEquipment', 1);
      return undefined;
    }
    return this.getAllList().find((piece) => piece.isRoleCanEquip);
  }

  // ---- rewards -----------------------------------------------------------------------------------------------------

  recordMap(): void {
    this.known = new Set(this.pieces.keys());
    this.mailed = [];
  }

  /** Pieces that came since `recordMap`, and those that went to the mail because the bag was full. */
  doCheckRewardByRecords(): EquipmentInfo[] {
    const isNew = ({ id }: EquipmentInfo): boolean => !this.known.has(id);
    const mailed = this.mailed.flatMap((id) => {
      const row = EquipmentJson.getData(id);
      return row ? new EquipmentInfo(row) : [];
    });
    return [
      ...this.getAllList()
        .filter(isNew)
        .sort((a, b) => a.id - b.id),
      ...mailed,
    ];
  }

  /** The new pieces as reward entries, by descending quality. */
  getNewRewards(): RewardEntry[] {
    const pieces = this.doCheckRewardByRecords().sort((a, b) => b.c.quality - a.c.quality);
    return pieces.map((addition) => ({ id: addition.configId, addition }));
  }

  // ---- requests ----------------------------------------------------------------------------------------------------

  /** `opt`: 1 wears the piece, 2 takes it off. */
  reqPartChange(entityId: number, opt: 1 | 2, slot: EEquipmentType, ok?: Done, err?: Fail): void {
    const index = EquipmentUtil.getTypeIndexByType(slot);
    ask('POST equipment/change/part', { opt, index, entityId }, ok, err);
  }

  /** Takes the entity id for each slot number that changes. */
  reqEquipmentChangeAll(changeMap: Record<number, number>, ok?: Done, err?: Fail): void {
    ask('POST equipment/change/all', { changeMap }, ok, err);
  }

  /** Locks the piece, or unlocks it. */
  reqEquipmentLock(entityId: number, ok?: Done, err?: Fail): void {
    ask('POST equipment/lock', { entityId }, ok, err);
  }

  /** Identifies the piece. */
  reqEquipmentCheck(entityId: number, ok?: Done, err?: Fail): void {
    ask('POST equipment/rand-attr', { entityId }, ok, err);
  }

  /** Dismantles the pieces at or below this quality and level. An omitted level or slot matches all. */
  reqCutUp(quality: number, level?: number | null, slot?: EEquipmentType | null, ok?: Done, err?: Fail): void {
    // An absent slot means any; 0 is the weapon.
    const type = EquipmentUtil.getTypeIndexByType(slot);
    ask('POST equipment/cut-up', { quality, lvl: level ?? 0, type }, ok, err);
  }

  ReqCutSingle(entityId: number, ok?: Done, err?: Fail): void {
    ask('POST equipment/cut-single', { entityId: [entityId] }, ok, err);
  }

  reqEquipmentAddCell(num: number, ok?: Done, err?: Fail): void {
    ask('POST equipment/add/cell', { num }, ok, err);
  }

  // ---- pushes ------------------------------------------------------------------------------------------------------

  /** Pieces that are not in the push stay unchanged. */
  refreshEquipmentBag({ num, items }: game.EquipmentBag): void {
    this.packItemNum = num || this.packItemNum;
    for (const record of items) {
      const id = record.entityId ?? 0;
      const piece = this.pieces.get(id);
      const row = piece ? piece.c : EquipmentJson.getData(record.itemId ?? 0);
      if (piece) piece.resetProxy(record);
      else if (row) this.pieces.set(id, new EquipmentInfo(row, record));
    }
    this.refreshRoleEquipMap();
  }

  refreshDelEquipments({ entityList }: game.DelEquipList): void {
    for (const id of entityList) this.pieces.delete(id);
    this.refreshRoleEquipMap();
  }

  refreshNoticePutEmailList({ list }: game.NoticePutEmailList): void {
    this.mailed = list.map(({ id = 0 }) => id);
  }

  private refreshRoleEquipMap(): void {
    this.worn = new Map(this.getEquipedList().map((piece) => [piece.c.type, piece]));
    this.updateRoleEquipAllAttrMap();
    eventer.emit(GameEvent.EVENT_REFRESH_EQUIPMENTLIST);
  }

  /** Recomputes the worn attributes. Also called when the team changes, as second attributes depend on it. */
  updateRoleEquipAllAttrMap(): void {
    const worn = [...this.worn.values()].map(({ c, p, randomAttr }) => ({
      c,
      mainValue: p?.mainValue ?? 0,
      randomAttr,
    }));
    this.totals = wornAttributes(worn, GameData.getInstance().equipmentHeroLvs);
    eventer.emit(GameEvent.EVENT_REFRESH_ATTRIBUTE);
  }

  // ---- saved game --------------------------------------------------------------------------------------------------

  setbatchDelSelectedIdx(which: 0 | 1 | 2, index: number): void {
    const choice = `batchDelSelectedIdx${which}` as const;
    if (this[choice] === index) return;
    this[choice] = index;
    SaveManager.getInstance().saveGame();
  }

  getSaveObj(): Section {
    return {
      equipment_BatchDel_quality: this.batchDelSelectedIdx0,
      equipment_BatchDel_level: this.batchDelSelectedIdx1,
      equipment_BatchDel_type: this.batchDelSelectedIdx2,
    };
  }

  setSaveObj(section?: Section): void {
    if (!section) return;
    this.batchDelSelectedIdx0 = section.equipment_BatchDel_quality ?? 0;
    this.batchDelSelectedIdx1 = section.equipment_BatchDel_level ?? 0;
    this.batchDelSelectedIdx2 = section.equipment_BatchDel_type ?? 0;
  }
}

function ask<R extends GameRoute>(route: R, fields: FieldsOf<R>, ok?: Done, err?: Fail): void {
  askGame(route, fields, ok && (() => ok()), { refused: err });
}
