import type { BulletInfo } from '#battle/heroes/BulletInfo';
import { BulletManager } from '#battle/heroes/BulletManager';
import type { game } from '#proto';
import type { AttributeMap } from '#shell/data/battleSources';
import type { EAttribute } from '#shell/data/GameConsts';
import { ItemManager } from '#shell/data/ItemManager';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { fashionAttributes, MOST_STARS } from '#shell/rules/fashionGrowth';
import type { FashionRow } from '#shell/tables/FashionJson';
import { FashionSkillJson, type FashionSkillRow } from '#shell/tables/FashionSkillJson';
import { FashionManager } from './FashionManager.ts';
import { FashionUtil } from './FashionUtil.ts';

/** A skin of the main hero, owned or not. */
export class FashionInfo {
  /** The bullet record shared with the battle. Its level equals the fashion's star. */
  readonly bullet: BulletInfo | undefined;
  /** Attributes at the current star; a locked fashion has those of star 1. */
  fashionAttrMap: AttributeMap = {};

  constructor(
    readonly c: FashionRow,
    /** The server's record; null while the fashion is locked. */
    private p: game.FashionInfo | null = null,
  ) {
    this.bullet = BulletManager.getInstance().data_all.getBulletInfo(c.bulletId);
    this.initFashionAttrMap();
  }

  get configId(): number {
    return this.c.id;
  }

  get fashionSkillConf(): FashionSkillRow | undefined {
    return FashionSkillJson.getData(this.configId);
  }

  /** Full description of the skill at the current star, or at star 1 while locked. */
  get skillDesc(): string {
    const star = Math.max(1, this.fashionStarLevel);
    return FashionUtil.getFashionSkillDesc(this.fashionSkillConf?.[`singleDesc${star}` as 'singleDesc1'] ?? '');
  }

  /** 0 while locked. */
  get fashionStarLevel(): number {
    return this.p?.Star ?? 0;
  }

  get isMaxFashionStarLevel(): boolean {
    return this.fashionStarLevel >= MOST_STARS;
  }

  get isUnlock(): boolean {
    return this.p !== null;
  }

  get isRoleWear(): boolean {
    return this.isUnlock && FashionManager.getInstance().curRoleWearFashion?.configId === this.configId;
  }

  get isCanUnlock(): boolean {
    return !this.isUnlock && ItemManager.getInstance().hasEnough(this.c.itemId, this.price);
  }

  get isCanStarLevelUp(): boolean {
    return this.isUnlock && !this.isMaxFashionStarLevel && this.payableStarItem !== undefined;
  }

  get isShowRed(): boolean {
    return this.isCanUnlock || this.isCanStarLevelUp;
  }

  /** Number of items that the next star costs. The first star is the unlock. */
  get price(): number {
    return this.c.starUpItemNum[this.fashionStarLevel] ?? Number.POSITIVE_INFINITY;
  }

  /** The item that can pay for the next star: the fashion's own, or else the universal one. */
  get payableStarItem(): number | undefined {
    return this.c.starUpItem.find((id) => ItemManager.getInstance().hasEnough(id, this.price));
  }

  initFashionAttrMap(): void {
    this.fashionAttrMap = this.getFashionAttrMapBySatrLv(this.fashionStarLevel);
  }

  getFashionAttrMapBySatrLv(star: number): AttributeMap {
    return fashionAttributes(this.c, star);
  }

  getFashionAttrDataArray(): { attrType: EAttribute; attrVal: number }[] {
    return (Object.entries(this.fashionAttrMap) as [EAttribute, number][]).map(([attrType, attrVal]) => ({
      attrType,
      attrVal,
    }));
  }

  /** A copy at another star, for display only: it changes nothing in the battle. */
  copyAt(star: number): FashionInfo {
    return new FashionInfo(this.c, { Id: this.configId, Star: star });
  }

  /** Applies the server's record, and sets the levels of the bullet and the skill to the star. */
  resetProxy(record: game.FashionInfo): void {
    this.p = record;
    this.initFashionAttrMap();
    this.bullet?.resetLv(this.fashionStarLevel);
    eventer.emit(GameEvent.EVENT_RESET_FASHIONSKILL, this.c.skillId, this.fashionStarLevel);
  }
}
