import { GameData } from '#shell/data/GameData';
import type { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { talentPower } from '#shell/rules/talents';
import { TrainNormalJson } from '#shell/tables/TrainNormalJson';
import { TrainSpecialJson } from '#shell/tables/TrainSpecialJson';
import type { TalentType, TrainRow, TrainTable } from '#shell/tables/TrainTable';

interface TalentValue {
  type: TalentType;
  value: number;
}

/** One of the two chains of talents, each learned strictly in the order of its ids. */
export class TalentChain {
  /** Id of the highest talent learned, 0 for none. */
  learned = 0;

  constructor(
    readonly table: TrainTable,
    /** The currency of its talents. */
    readonly currency: EItemID,
  ) {}

  /** The talent to learn next; ids are counted from 1. */
  get next(): TrainRow | undefined {
    return this.table.jsonData[this.learned];
  }

  isActive(row: TrainRow | undefined): boolean {
    return row !== undefined && this.learned >= row.id;
  }

  isNext(row: TrainRow | undefined): boolean {
    return row?.id === this.learned + 1;
  }

  /** Whether the player's level is high enough for the talent. */
  hasLevel(row: TrainRow | undefined): boolean {
    return row !== undefined && row.need_lvl <= GameData.getInstance().getPlayerLevel();
  }

  hasEnough(row: TrainRow | undefined, showTip: boolean): boolean {
    return row !== undefined && ItemManager.getInstance().hasEnough(this.currency, row.cost, showTip);
  }
}

/** A node of the talent tree: a normal talent, and on the last one of some levels a special talent beside it. */
export class TrainInfo {
  /** Whether this is the last normal talent of its level. */
  readonly isMax: boolean;
  readonly normalConfig: TrainRow;
  readonly specialConfig: TrainRow | undefined;

  constructor(
    /** The required player level, and the index within that level, from 0. */
    readonly lv: number,
    readonly index: number,
    private readonly normal: TalentChain,
    private readonly special: TalentChain,
  ) {
    this.normalConfig = TrainNormalJson.getConfig(lv, index) as TrainRow;
    this.isMax = !TrainNormalJson.getConfig(lv, index + 1);
    this.specialConfig = this.isMax ? TrainSpecialJson.getConfig(lv, 0) : undefined;
  }

  isActiveNormal(): boolean {
    return this.normal.isActive(this.normalConfig);
  }

  isActiveSpecial(): boolean {
    return this.special.isActive(this.specialConfig);
  }

  /** Whether it is next in its chain and the player's level is high enough. */
  isCanActiveNormal(): boolean {
    return this.normal.isNext(this.normalConfig) && this.hasEnoughNormalLevel();
  }

  isCanActiveSpecial(): boolean {
    return this.special.isNext(this.specialConfig) && this.hasEnoughSpecialLevel();
  }

  hasEnoughNormalLevel(): boolean {
    return this.normal.hasLevel(this.normalConfig);
  }

  hasEnoughSpecialLevel(): boolean {
    return this.special.hasLevel(this.specialConfig);
  }

  hasEnoughNormal(showTip = false): boolean {
    return this.normal.hasEnough(this.normalConfig, showTip);
  }

  hasEnoughSpecial(showTip = false): boolean {
    return this.special.hasEnough(this.specialConfig, showTip);
  }

  /** Whether it is available and affordable. */
  hasRed(): boolean {
    return (this.isCanActiveNormal() && this.hasEnoughNormal()) || this.isReadySpecial();
  }

  isReadySpecial(): boolean {
    return this.isCanActiveSpecial() && this.hasEnoughSpecial();
  }

  getNormalAttribute(): TalentValue | null {
    return this.isActiveNormal() ? gainOf(this.normalConfig) : null;
  }

  getSpecialAttribute(): TalentValue | null {
    return this.isActiveSpecial() ? gainOf(this.specialConfig) : null;
  }

  get score(): number {
    return talentPower(this.getSpecialAttribute()?.type);
  }

  // ---- display state ------------------------------------------------------------------------------------------------

  isCurMaxActiveNormal(): boolean {
    return this.normalConfig.id === this.normal.learned;
  }

  /** The background is coloured up to the last learned talent. */
  isShowBlueBack(): boolean {
    return this.isActiveNormal();
  }

  /** The chain's line is lit up to the next talent. */
  isNormalLineShow(): boolean {
    const { learned, next } = this.normal;
    return learned > 0 && (!next || this.normalConfig.id <= next.id);
  }

  isSpecialLineShow(): boolean {
    const { learned, next } = this.special;
    return learned > 0 && (!next || this.lv <= next.need_lvl);
  }
}

const gainOf = (row: TrainRow | undefined): TalentValue | null =>
  row ? { type: row.talent_type, value: row.talent_value } : null;
