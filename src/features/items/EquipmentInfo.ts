import type { game } from '#proto';
import { GameData } from '#shell/data/GameData';
import { type AttributeGain, rolledGains, secondGain } from '#shell/rules/equipmentAttributes';
import { EquipmentAttrScoreJson, type EquipmentAttrScoreRow } from '#shell/tables/EquipmentAttrScoreJson';
import { EquipmentGroupJson, type EquipmentGroupRow } from '#shell/tables/EquipmentGroupJson';
import type { EquipmentRow } from '#shell/tables/EquipmentJson';
import type { EquipmentFacts } from '#ui/widgets/EquipmentComponent';
import { EquipmentManager } from './EquipmentManager.ts';

/** Score per point of an attribute. A piece's second attribute is listed under its name plus "2". */
function worthOf(attribute: string): number {
  const worths = EquipmentAttrScoreJson.getData(1);
  return worths?.[attribute as keyof EquipmentAttrScoreRow] ?? 0;
}

/** A piece of equipment: its row of the table and, when the player owns it, the server's record. */
export class EquipmentInfo implements EquipmentFacts {
  /** The server's record; null for a piece known only from the table (a preview, a drop, or one sent by mail). */
  p: game.EquipmentItem | null = null;
  randomAttr: readonly AttributeGain[] = [];

  private score: number | null = null;

  constructor(
    readonly c: EquipmentRow,
    record?: game.EquipmentItem | null,
  ) {
    if (record) this.resetProxy(record);
  }

  resetProxy(record: game.EquipmentItem): void {
    this.p = record;
    this.score = null;
    this.randomAttr = rolledGains(record.attributes ?? []);
  }

  /** The unique entity id of an owned piece; 0 without a record. */
  get id(): number {
    return this.p?.entityId ?? 0;
  }

  get configId(): number {
    return this.c.id;
  }

  // ---- state -------------------------------------------------------------------------------------------------------

  /** Identified. */
  get isCheckEquip(): boolean {
    return this.p !== null && this.p.identification !== 1;
  }

  get isNeedCheck(): boolean {
    return this.p ? this.p.identification === 1 : this.c.randomCount >= 1;
  }

  get isLockEquip(): boolean {
    return this.p?.lock === 1;
  }

  /** Worn. */
  get isRoleEquip(): boolean {
    return this.p?.isEquip === 1;
  }

  /** Neither worn nor locked. */
  get isSpare(): boolean {
    return !this.isRoleEquip && !this.isLockEquip;
  }

  get isRoleCanEquip(): boolean {
    return this.c.level <= GameData.getInstance().getPlayerLevel();
  }

  get isHasEquipGroup(): boolean {
    return this.c.groupId !== 0;
  }

  get equipGroupConf(): EquipmentGroupRow | undefined {
    return EquipmentGroupJson.getData(this.c.groupId);
  }

  /** Whether it scores higher than the piece worn in its slot. */
  get isHigherZhanLi(): boolean {
    const worn = EquipmentManager.getInstance().getRoleEquipInfoByEquipType(this.c.type);
    return !worn || this.equipScore > worn.equipScore;
  }

  // ---- attributes --------------------------------------------------------------------------------------------------

  getMainAttr(): AttributeGain {
    return { type: this.c.mainAttr, value: this.p?.mainValue ?? 0 };
  }

  /** The second attribute, scaled by the hero team; null when the piece has none. */
  getSecondAttr(): AttributeGain | null {
    return secondGain(this.c, GameData.getInstance().equipmentHeroLvs);
  }

  /** The second attribute's value for one hero of the required level. */
  getSecondAttrFromConfig(): AttributeGain | null {
    return secondGain(this.c, [this.c.secondLv]);
  }

  get equipScore(): number {
    this.score ??= this.rate();
    return this.score;
  }

  private rate(): number {
    const main = this.getMainAttr();
    const second = this.getSecondAttrFromConfig();
    const random = this.randomAttr.reduce((sum, { type, value }) => sum + worthOf(type) * value, 0);
    return worthOf(main.type) * main.value + (second ? worthOf(`${second.type}2`) * second.value : 0) + random;
  }
}
