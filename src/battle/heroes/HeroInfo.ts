/*
 * Combines a hero's table row with its level and star count, and derives its strength, bullet and
 * skill levels, texts and upgrade costs from them. Level and stars change only through
 * `resetInfo`, which also passes the matching levels on to the bullet and the skill. Attack, hit
 * points and score are not cached: they are computed from the current level and stars on every
 * read. `reqLvUp` only sends the request, so nothing here changes until new state is applied
 * through `resetInfo`. The save methods always carry the "new" mark, but level and stars only when
 * playing without a server.
 */
import type { EFlag_Type } from '#shell/data/GameConsts';
import { ItemManager } from '#shell/data/ItemManager';
import { Consts } from '#shell/launch/Consts';
import { askGame } from '#shell/net/askGame';
import {
  type Growth,
  heroAttack,
  heroBulletLevel,
  heroElementBonus,
  heroHp,
  heroPower,
  heroSkillLevel,
  milestonesReached,
} from '#shell/rules/heroStrength';
import type { BulletRow } from '#shell/tables/BulletJson';
import { HeroFiveLevelJson, type HeroMilestone } from '#shell/tables/HeroFiveLevelJson';
import type { HeroRow } from '#shell/tables/HeroJson';
import { HeroUpgradeJson, type HeroUpgradeRow } from '#shell/tables/HeroUpgradeJson';
import { Language } from '#shell/text/Language';
import { HeroUtil } from '#ui/widgets/HeroUtil';
import { EBulletEffect_Type } from './BulletConsts.ts';
import type { BulletInfo } from './BulletInfo.ts';
import { BulletManager } from './BulletManager.ts';
import { HeroSkillInfo } from './HeroSkillInfo.ts';

/** Levels between two milestones. */
const MILESTONE = 5;
/**
 * Item ids of the currencies checked in `isCanUpgrade`: this one pays `lvCoin`, the next one
 * `starCoin`.
 */
const HERO_UP_COIN = 102001;
const HERO_STAR_COIN = 102002;
/** Base number of bullets that each hero adds to the volley. */
const GIFT = 2;

interface HeroDesc {
  desc: string;
  /** Whether the gain applies to all heroes. */
  isQuanju: boolean;
}

/**
 * `star` and `lv` are written only without a server. Everything but `id` may be absent, and
 * `setSaveObj` then fills in defaults.
 */
export interface HeroInfoSave {
  id: number;
  isNew?: boolean;
  _newTimes?: number;
  star?: number;
  lv?: number;
}

/** A hero of the roster: its state from the server and the values derived from its level and stars. */
export class HeroInfo {
  readonly id: number;
  readonly name: string;
  readonly quality: number;
  readonly instruction: string;
  readonly bulletConf: BulletRow | undefined;
  readonly skill = new HeroSkillInfo();
  /** Shared by all heroes that use this bullet. */
  readonly bullet: BulletInfo | undefined;

  private level = 0;
  private stars = 0;
  private slot = 0;
  /**
   * True while the level comes from `unlockForRun`; the next `resetInfo` clears it.
   */
  private provisional = false;
  private _isNew = true;
  private _newTimes = 2;

  /**
   * Texts and bullet are looked up once, so the language and BulletManager's data must be ready
   * before the roster is built. An unknown bullet stays undefined, which later uses allow for.
   */
  constructor(readonly config: HeroRow) {
    this.id = config.id;
    this.name = Language.getStrByStr(config.name);
    this.quality = config.quality;
    this.instruction = Language.getStrByStr(config.instruction);
    const bullets = BulletManager.getInstance().data_all;
    this.bulletConf = bullets.getConfById(config.bullet);
    this.bullet = bullets.getBulletInfo(config.bullet);
    this.skill.init(config.skillId);
  }

  // ---- server state -------------------------------------------------------------------------------------------------

  /** 0: not owned. */
  get lv(): number {
    return this.level;
  }

  get star(): number {
    return this.stars;
  }

  /** Its team slot, 1 to 8; 0 for none. */
  get teamIndex(): number {
    return this.slot;
  }

  /**
   * Stores the number only. HeroAllData must keep it in step with the `hero` of its slots,
   * clearing the old holder before setting the new one.
   */
  setTeamIndex(slot: number): void {
    this.slot = slot;
  }

  getIsActive(): boolean {
    return this.level > 0;
  }

  /** Whether the server has unlocked the hero; see `unlockForRun`. */
  get isOwned(): boolean {
    return this.getIsActive() && !this.provisional;
  }

  /** Lets a hero freed from a cage fight at once. It is not owned until the server has settled the run. */
  unlockForRun(): void {
    this.resetInfo({ level: 1, star: 0 });
    // Must follow `resetInfo`, which clears the flag; in the other order the hero would count as
    // owned at once.
    this.provisional = true;
  }

  /**
   * Replaces both values: a missing or null field becomes 0, so passing only `star` would make the
   * hero not owned.
   */
  resetInfo(hero: { level?: number | null; star?: number | null }): void {
    this.provisional = false;
    this.level = hero.level ?? 0;
    this.stars = hero.star ?? 0;
    this.refreshAttribute();
  }

  refreshAttribute(): void {
    this.bullet?.resetLv(this.getBulletLvByHeroLv(this.level));
    this.skill.resetLV(this.getSkillLvByHeroLv(this.level));
  }

  // ---- strength ----------------------------------------------------------------------------------------------------

  getAttack(): number {
    return heroAttack(this.config, this.growth);
  }

  getHp(): number {
    return heroHp(this.config, this.growth);
  }

  get score(): number {
    return heroPower(this.config, this.growth);
  }

  /** The element damage that it adds for the whole team, per mille. */
  getFlagDamageAdd(): { type: EFlag_Type; value: number } {
    return { type: this.config.addFlagType as EFlag_Type, value: heroElementBonus(this.config, this.growth) };
  }

  /** Shots of its own in every volley. */
  getSelfBullet(): number {
    const { baseBulletNum, selfBulletAdd } = this.config;
    // With a base of 1, a gain of 1 and two such milestones reached, the result is 1 + 1 * 2 = 3.
    return baseBulletNum + selfBulletAdd * milestonesReached(this.config, this.level, 'selfBulletAdd');
  }

  /** Bullets that it gives to the main hero's volley. */
  getAddBulletInfo(): { id: number; num: number } | null {
    // A hero that is not owned gives nothing, not even the base number. An owned one whose bullet
    // has an effect value of 1 gives 2 + 1 = 3.
    if (!this.getIsActive()) return null;
    return {
      id: this.config.bullet,
      num: GIFT + (this.bullet?.getEffectValue(EBulletEffect_Type.ADD_HERO_BULLET) ?? 0),
    };
  }

  getBulletLvByHeroLv(level: number): number {
    return heroBulletLevel(this.config, level);
  }

  getSkillLvByHeroLv(level: number): number {
    return heroSkillLevel(this.config, level);
  }

  private get growth(): Growth {
    return { level: this.level, star: this.stars };
  }

  /** The gain at a milestone level. */
  private milestone(level: number): HeroMilestone | undefined {
    // Levels 1 to 4 have no milestone. Levels in between round down, so 12 reads row 2, the same
    // as 10; callers that need an exact milestone must check the level themselves.
    const row = level >= MILESTONE ? HeroFiveLevelJson.getData(Math.floor(level / MILESTONE)) : undefined;
    // The column follows the hero's quality, for example `quality3`; the cast only satisfies the
    // type checker.
    return row?.[`quality${this.quality}` as 'quality1'];
  }

  // ---- texts -------------------------------------------------------------------------------------------------------

  /** The kind of milestone at this level: 2 a skill upgrade, 1 a bullet upgrade, otherwise 0. */
  isNeedShowUpTip(level: number): 0 | 1 | 2 {
    if (level <= 0 || level % MILESTONE !== 0) return 0;
    const kind = this.milestone(level);
    return kind === 'skillLvUp' ? 2 : kind === 'bulletLvUp' ? 1 : 0;
  }

  /**
   * Picks the text by the kind of milestone, then by the skill or bullet level the hero has at
   * `level`. When no text fits, the cases break out to the fallback at the end.
   */
  getLvDesc(level: number, colored = false, color = '#f68619'): HeroDesc {
    const paint = (text: string): string => (colored ? `<color=${color}>${text}</color>` : text);
    const say = (text: string, parameters: Record<string, string>, isQuanju = false): HeroDesc => ({
      desc: Language.getStrByStr(text, parameters),
      isQuanju,
    });
    const named = (name = ''): string => paint(`【${Language.getStrByStr(name)}】`);
    const { name: skill, awakeName: awakeSkill } = this.skill.config ?? {};
    const { name: bullet, awakeName: awakeBullet } = this.bulletConf ?? {};
    switch (this.milestone(level)) {
      case 'skillLvUp': {
        const texts: [string, string | undefined, string][] = [
          ['解锁技能{name}', skill, ''],
          ['技能{name}升级到{skillLv}阶', skill, '2'],
          ['觉醒技能{name}', awakeSkill, ''],
          ['觉醒技能{name}升级到{skillLv}阶', awakeSkill, '2'],
          ['技能{name}升级到{skillLv}阶', skill, '3'],
        ];
        // Skill level 1 is the first text, the unlocking; level 4 takes index 3, the second stage
        // of the awakened skill. Level 0 gives index -1 and so the fallback.
        const found = texts[this.getSkillLvByHeroLv(level) - 1];
        if (found) return say(found[0], { name: named(found[1]), skillLv: paint(found[2]) });
        break;
      }
      case 'bulletLvUp': {
        const plain = this.quality === 1;
        const texts: [string, string | undefined, string][] = [
          plain ? ['子弹{bulletName}升级到{skillLv}阶', bullet, '2'] : ['解锁觉醒技能{bulletName}', awakeBullet, ''],
          ['子弹{bulletName}升级到{skillLv}阶', bullet, plain ? '3' : '2'],
          ['觉醒技能{bulletName}升级到{skillLv}阶', awakeBullet, '2'],
          ['子弹{bulletName}升级到{skillLv}阶', bullet, '3'],
        ];
        // The list starts at bullet level 2, as level 1 needs no upgrade, hence the offset: level
        // 3 takes index 1.
        const found = texts[this.getBulletLvByHeroLv(level) - 2];
        if (found) return say(found[0], { bulletName: named(found[1]), skillLv: paint(found[2]) });
        break;
      }
      case 'addFlagValue': {
        const flagName = HeroUtil.getFlagName(this.config.addFlagType as EFlag_Type);
        // The table value is per mille, so 25 is shown as 2.5%.
        return say('{flagName}伤害增加{v}', { flagName, v: paint(`${this.config.addFlagValue / 10}%`) }, true);
      }
      case 'selfBulletAdd':
        return say('伙伴自身子弹数{num}', { num: paint(`+${this.config.selfBulletAdd}`) });
    }
    return { desc: `没有该等级的说明。。。lv${level}`, isQuanju: false };
  }

  getStarDesc(star: number, colored = false, color = '#1db1ef'): HeroDesc {
    const { atkStarBase, atkStarGrowup, hpStarBase, hpStarGrowup, flagStarGrowup } = this.config;
    // Star 1 has its own base value and the lists begin at star 2, so star 3 reads index 1. Stars
    // outside the list give 0.
    const gain = (first: number, list: readonly number[]): number => (star === 1 ? first : (list[star - 2] ?? 0));
    const say = (text: string, value: number, isQuanju = false): HeroDesc => {
      const percent = `${value / 10}%`;
      const flagName = HeroUtil.getFlagName(this.config.addFlagType as EFlag_Type);
      const v = colored ? `<color=${color}>${percent}</color>` : percent;
      return { desc: Language.getStrByStr(text, { flagName, v }), isQuanju };
    };
    // The first gain above 0 wins, in the order element damage, attack, hit points. Star 1 has no
    // element gain, hence the 0.
    const flag = gain(0, flagStarGrowup);
    if (flag > 0) return say('{flagName}伤害增加{v}', flag, true);
    const attack = gain(atkStarBase, atkStarGrowup);
    if (attack > 0) return say('自身攻击力增加{v}', attack);
    const hp = gain(hpStarBase, hpStarGrowup);
    return hp > 0 ? say('自身生命值增加{v}', hp) : { desc: '', isQuanju: false };
  }

  // ---- the next upgrade --------------------------------------------------------------------------------------------

  /** Item id of its shards. */
  get partId(): number {
    return this.config.partId;
  }

  get partNum(): number {
    return ItemManager.getInstance().getNum(this.partId);
  }

  private get next(): HeroUpgradeRow | undefined {
    return HeroUpgradeJson.getHeroUpgradeTabe(this.level, this.stars)?.next;
  }

  private get isLocked(): boolean {
    return this.level === 0 && this.stars === 0;
  }

  /** Shards required for the next upgrade. */
  getNextPart(): number {
    // Unlocking takes one shard whatever the table says. The result is 0 when there is no further
    // upgrade.
    return this.isLocked ? 1 : (this.next?.heroPart ?? 0);
  }

  /** 1 when the next upgrade is a star. */
  nextUpgradeType(): 0 | 1 {
    // Also 0 when no upgrade is left, so it does not prove that a level can be bought.
    const { next } = this;
    return next && next.star > this.stars ? 1 : 0;
  }

  /** `showTip`: reports the first missing resource to the player. */
  isCanUpgrade(showTip = false): boolean {
    if (this.isLocked) return this.partNum >= 1;
    const { next } = this;
    if (!next) return false;
    const items = ItemManager.getInstance();
    // `every` stops at the first shortage, so this order decides which resource is reported. Costs
    // of 0 or none are skipped.
    return [
      [this.partId, next.heroPart],
      [HERO_UP_COIN, next.lvCoin],
      [HERO_STAR_COIN, next.starCoin],
    ].every(([id, count]) => !count || items.hasEnough(id as number, count, showTip));
  }

  /** Buys the next level or star. The server pushes the hero and the items before `onDone` is called. */
  reqLvUp(onDone?: () => void, onFail?: (message: string) => void): void {
    askGame('POST hero/lvl/up', { heroId: this.id }, onDone, { refused: onFail });
  }

  // ---- the "new" mark ----------------------------------------------------------------------------------------------

  get isNew(): boolean {
    // The mark goes at level 2, after two counted openings, or through `setIsNew(false)`.
    return this._isNew && this.level === 1 && this._newTimes > 0;
  }

  setIsNew(on: boolean): void {
    this._isNew = on;
  }

  /** Counts one more opening of the hero list, towards removing the "new" mark. */
  delNewTimes(): void {
    // Openings before the hero is owned do not count, so the mark still lasts its full number
    // afterwards.
    if (this.getIsActive() && this._newTimes > 0) this._newTimes--;
  }

  getSaveObj(): HeroInfoSave {
    const save: HeroInfoSave = { id: this.id, isNew: this._isNew, _newTimes: this._newTimes };
    return Consts.IS_USESERCER ? save : { ...save, star: this.stars, lv: this.level };
  }

  setSaveObj(save?: HeroInfoSave): void {
    // Without a save the initial values stay.
    if (!save) return;
    this._isNew = save.isNew ?? true;
    this._newTimes = save._newTimes ?? 2;
    // With a server, level and stars come from there, and saved ones must not overwrite them.
    if (Consts.IS_USESERCER) return;
    const { star = 0, lv = 0 } = save;
    // Only the pair of star 15 and level 50 is loaded as 6 stars; star 15 at level 49 stays 15.
    // Going through `resetInfo` also updates the bullet and the skill.
    this.resetInfo({ level: lv, star: star === 15 && lv === 50 ? 6 : star });
  }
}
