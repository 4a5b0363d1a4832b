import { game } from '#proto';
import type { AttributeMap } from '#shell/data/battleSources';
import type { EAttribute, EFlag_Type } from '#shell/data/GameConsts';
import { GameData } from '#shell/data/GameData';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { singleton } from '#shell/events/singleton';
import { askGame } from '#shell/net/askGame';
import { netChannel } from '#shell/net/netChannel';
import { SKILLS_PER_SLOT, skillPower, wornPower } from '#shell/rules/fashionGrowth';
import { FashionJson } from '#shell/tables/FashionJson';
import { FashionInfo } from './FashionInfo.ts';

type Refused = (message: string) => void;

/** The player's fashions: which are owned, which is worn, and which skills are equipped in the three slots. */
export class FashionManager {
  static getInstance(): FashionManager {
    return singleton(FashionManager);
  }

  /** Attribute totals of all owned fashions, worn or not. */
  fashionAllAttrMap: AttributeMap = {};

  fashionInfoMap: ReadonlyMap<number, FashionInfo> = new Map();
  fashionSkillIdMapFashionId: ReadonlyMap<number, number> = new Map();
  private wornId = 0;
  /** Skill ids in slots 1 to 3; empty before the first push. */
  private slots: readonly (readonly number[])[] = [];

  parseConf(): void {
    this.fashionInfoMap = new Map(FashionJson.jsonData.map((row) => [row.id, new FashionInfo(row)]));
    this.fashionSkillIdMapFashionId = new Map(FashionJson.jsonData.map(({ id, skillId }) => [skillId, id]));
    netChannel.subscribeHttp(game.FashionData, this.updateFashionDataFromNet, this);
  }

  // ---- fashions ----------------------------------------------------------------------------------------------------

  get fashionInfoList(): FashionInfo[] {
    return [...this.fashionInfoMap.values()];
  }

  getFashionInfoByFashionId(id: number): FashionInfo | undefined {
    return this.fashionInfoMap.get(id);
  }

  getFashionInfoByItemId(itemId: number): FashionInfo | undefined {
    return this.fashionInfoList.find(({ c, isUnlock }) => (isUnlock ? c.starUpItem[0] : c.itemId) === itemId);
  }

  /** 0 for an unknown skill. */
  getFashionIdBySkillId(skillId: number): number {
    return this.fashionSkillIdMapFashionId.get(skillId) ?? 0;
  }

  /** Higher quality first, then by id. */
  fashionSortCompareFn(a: FashionInfo, b: FashionInfo): number {
    return b.c.quality - a.c.quality || a.configId - b.configId;
  }

  hasUnlockFashion(): boolean {
    return this.fashionInfoList.some(({ isUnlock }) => isUnlock);
  }

  get curRoleWearFashion(): FashionInfo | null {
    const fashion = this.fashionInfoMap.get(this.wornId);
    return fashion?.isUnlock ? fashion : null;
  }

  /** Id of the worn fashion, or 0. */
  get UpFashionId(): number {
    return this.wornId;
  }

  get upFashionBulletId(): number {
    return this.fashionInfoMap.get(this.wornId)?.c.bulletId ?? 0;
  }

  /** The fashions' share of the player's power. */
  get score(): number {
    const { currentData } = GameData.getInstance();
    const base = 5 * currentData.getSingleAttack() + currentData.getSingleHp();
    const worn = this.curRoleWearFashion;
    const shares = this.slots.flat().map((id) => {
      const fashion = this.fashionInfoMap.get(this.getFashionIdBySkillId(id));
      return fashion ? base * skillPower(fashion.c, fashion.fashionStarLevel) : 0;
    });
    if (worn) shares.push(base * wornPower(worn.c, worn.fashionStarLevel));
    return shares.reduce((sum, share) => sum + share, 0);
  }

  // ---- skill slots -------------------------------------------------------------------------------------------------

  isEquipFashionSkill(skillId: number): boolean {
    return this.slots.some((slot) => slot.includes(skillId));
  }

  getSkillSlotFashionSkills(withEmpty = true): readonly (readonly number[])[] {
    return this.slots.filter((slot) => withEmpty || slot.length > 0);
  }

  /** Maps each equipped element to the number of its slot. */
  getSkillSlotFashionSkillFlags(): { [flag in EFlag_Type]?: number } {
    const flags: { [flag in EFlag_Type]?: number } = {};
    this.slots.forEach((_, i) => {
      const flag = this.getSkillSlotFashionSkillFlagByPosIdx(i + 1);
      if (flag) flags[flag] = i + 1;
    });
    return flags;
  }

  getSkillSlotFashionSkillFlagByPosIdx(slot: number): EFlag_Type | undefined {
    const [first] = this.slots[slot - 1] ?? [];
    return first === undefined ? undefined : this.fashionInfoMap.get(this.getFashionIdBySkillId(first))?.c.flag;
  }

  isFashionSkillSlotFull(slot: number): boolean {
    return (this.slots[slot - 1]?.length ?? 0) >= SKILLS_PER_SLOT;
  }

  /** Whether an unequipped skill of an owned fashion fits into the slot without replacing another. */
  hasSkillForSlot(slot: number): boolean {
    const flag = this.getSkillSlotFashionSkillFlagByPosIdx(slot);
    const taken = this.getSkillSlotFashionSkillFlags();
    if (this.isFashionSkillSlotFull(slot)) return false;
    return this.idleSkillFashions.some(({ c }) => (flag ? c.flag === flag : !taken[c.flag]));
  }

  /** The owned fashions whose skills are not equipped. */
  get idleSkillFashions(): FashionInfo[] {
    return this.fashionInfoList.filter(({ isUnlock, c }) => isUnlock && !this.isEquipFashionSkill(c.skillId));
  }

  // ---- requests and pushes ------------------------------------------------------------------------------------------

  /** Unlocks a fashion, or raises it one star. */
  reqFashionUp(fashionId: number, ok?: () => void, refused?: Refused): void {
    askGame('POST fashion/fashionUp', { fashionId }, ok, { refused });
  }

  /** Wears a fashion, or takes it off if it is already worn. */
  reqFashionDress(fashionId: number, ok?: () => void, refused?: Refused): void {
    askGame('POST fashion/dress', { fashionId }, ok, { refused });
  }

  /** Equips a skill in a slot, or removes it if it is already there. */
  reqFashionSkillUp(SlotId: number, SkillId: number, ok?: () => void, refused?: Refused): void {
    askGame('POST fashion/skillUp', { SlotId, SkillId }, ok, { refused });
  }

  private updateFashionDataFromNet({ UpFashionId, allList, skills }: game.FashionData): void {
    if (UpFashionId !== undefined) {
      this.wornId = UpFashionId;
      eventer.emit(GameEvent.EVENT_UPDATE_FASHION_UPID);
    }
    if (allList) this.applyRecords(allList.list);
    if (skills) {
      this.slots = [skills.skill1, skills.skill2, skills.skill3].map((slot) => [...(slot ?? [])]);
      eventer.emit(GameEvent.EVENT_RESET_FASHION_EQUIPSKILL, this.slots.flat());
    }
    eventer.emit(GameEvent.EVENT_UPDATE_FASHION_DATA);
    eventer.emit(GameEvent.EVENT_REFRESH_ATTRIBUTE);
  }

  /** The server always sends all owned fashions, so the totals are rebuilt from this list. */
  private applyRecords(records: readonly game.FashionInfo[]): void {
    const totals: { [K in EAttribute]?: number } = {};
    for (const record of records) {
      const fashion = this.fashionInfoMap.get(record.Id ?? 0);
      fashion?.resetProxy(record);
      for (const { attrType, attrVal } of fashion?.getFashionAttrDataArray() ?? []) {
        totals[attrType] = (totals[attrType] ?? 0) + attrVal;
      }
    }
    this.fashionAllAttrMap = totals;
  }
}
