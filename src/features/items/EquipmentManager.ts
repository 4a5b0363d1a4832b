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

/** What was chosen last for dismantling many at once: places in the lists of qualities, levels and slots. */
interface Section {
  equipment_BatchDel_quality?: number;
  equipment_BatchDel_level?: number;
  equipment_BatchDel_type?: number;
}

/** Lists show pieces by what can be done with them. */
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

/** The player's equipment, as the server pushes it: nothing is changed here. */
export class EquipmentManager {
  static getInstance(): EquipmentManager {
    return singleton(EquipmentManager);
  }

  /** How many pieces the bag holds; 0 until the server has told. */
  packItemNum = 0;
  batchDelSelectedIdx0 = 0;
  batchDelSelectedIdx1 = 0;
  batchDelSelectedIdx2 = 0;

  /** By entity id, in the order in which they came. */
  private readonly pieces = new Map<number, EquipmentInfo>();
  private worn = new Map<EEquipmentType, EquipmentInfo>();
  private totals: AttributeMap = {};
  private known = new Set<number>();
  /** Rows of pieces that found no room in the bag. */
  private mailed: readonly number[] = [];

  parseConf(): void {
    netChannel.subscribeHttp(game.EquipmentBag, this.refreshEquipmentBag, this);
    netChannel.subscribeHttp(game.DelEquipList, this.refreshDelEquipments, this);
    netChannel.subscribeHttp(game.NoticePutEmailList, this.refreshNoticePutEmailList, this);
    eventer.on(GameEvent.EVENT_EQUIPMENT_DOREFRESHATTR, this.updateRoleEquipAllAttrMap, this);
  }

  // ---- what there is -----------------------------------------------------------------------------------------------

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

  /** What is worn there. */
  getRoleEquipInfoByEquipType(slot: EEquipmentType): EquipmentInfo | undefined {
    return this.worn.get(slot);
  }

  getAllRoleEquipmentScore(): number {
    return [...this.worn.values()].reduce((sum, { equipScore }) => sum + equipScore, 0);
  }

  /** Nothing is worn there, but something could be. */
  canFill(slot: EEquipmentType): boolean {
    return !this.worn.has(slot) && this.getWearable(slot).length > 0;
  }

  /** Something waits that is better than what is worn there. */
  canImprove(slot: EEquipmentType): boolean {
    return this.getWearable(slot).some((piece) => piece.isHigherZhanLi);
  }

  private getWearable(slot: EEquipmentType): EquipmentInfo[] {
    return this.getAllEquipInfosByEquipmengtType(slot).filter((piece) => piece.isCheckEquip && piece.isRoleCanEquip);
  }

  /** Worn pieces of a set. */
  getEquipCountByEquipGroupId(group: number): number {
    return [...this.worn.values()].filter(({ c }) => group !== 0 && c.groupId === group).length;
  }

  /** What all worn pieces add, sets included. */
  get RoleEquipAllFightAttrMap(): AttributeMap {
    return this.totals;
  }

  get equipmentLevelArray(): number[] {
    return EquipmentJson.getEquipmentLevelArray();
  }

  /** As lists show them: worn, unknown, wearable, too high; each the better quality first. */
  getEquipmentInfosBySort(pieces: readonly EquipmentInfo[], slot?: EEquipmentType): EquipmentInfo[] {
    const listed = pieces.filter(({ c }) => !slot || c.type === slot);
    return STATE_ORDER.flatMap((state) =>
      listed.filter((piece) => stateOf(piece) === state).sort(EquipmentUtil.equipSort),
    );
  }

  /** The piece with which the first lesson about equipment is given. Who wears something needs none. */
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

  /** The same as the reward display wants them, the better quality first. */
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

  /** Entity ids by the numbers of the slots that change. */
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

  /** Dismantles what is of this quality and level or below; without a level or a slot any will do. */
  reqCutUp(quality: number, level?: number | null, slot?: EEquipmentType | null, ok?: Done, err?: Fail): void {
    // An absent slot is any; the weapon's number is 0.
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

  /** What is not in the push stays as it is. */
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

  /** Also when the hero team changes: second attributes grow with it. */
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
