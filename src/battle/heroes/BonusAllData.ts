import { EFlag_Type, EGame_StageType } from '#shell/data/GameConsts';
import { GameData } from '#shell/data/GameData';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { BonusJson } from '#shell/tables/BonusJson';
import { Language } from '#shell/text/Language';
import { playSound } from '#ui/audio';
import { TipManager } from '#ui/tips/TipManager';
import { battleHooks } from '../core/battleHooks.ts';
import { chance } from '../core/chance.ts';
import { GameControl } from '../core/GameControl.ts';
import { GuideManager } from '../levels/GuideManager.ts';
import { LevelManager } from '../levels/LevelManager.ts';
import { BonusConst, BonusInfo, EBonus_Type } from './BonusInfo.ts';
import { AWAKE_LEVEL, type BulletInfo } from './BulletInfo.ts';
import { BulletManager } from './BulletManager.ts';
import { HeroManager } from './HeroManager.ts';

const TOP_LEVEL = 3;
/** Total picks required before a bonus is offered at level 1, 2 and 3. */
const RISE = [0, 2, 4];
/** Maximum number of different normal bonuses in a run. */
const MOST_NORMAL = 6;
/** Bullets of an element required before its damage bonus is offered. */
const ENOUGH_BULLETS = 4;
const TEASER_CHANCE = 0.2;
const OFFER = 3;
/** Volleys for which a newly picked super attack has twice its chance. */
const SUPER_START = 2;

type ByFlag = Partial<Record<EFlag_Type, number>>;
type Values = readonly number[] | null;

/** The accumulated effects of this run's picks, saved with the run. Rates are per mille. */
const freshState = () => ({
  /** Level of every picked bonus. */
  getBoundIdsMap: {} as Record<string, number>,
  useRefreshTimes: 0,
  useAllTimes: 0,
  /** Masteries whose first advanced bonus was picked. */
  jintongIdsMap: {} as Record<string, true>,
  /** Set when no more previews of locked blessings may be offered in this run. */
  _isSureUnlockInfo: false,
  data_ComboDouble: 0,
  data_ComboSale: 0,
  _data_Attack_ADD: 0,
  _data_Attack_ADD_Sword: 0,
  _addAtkBySword: 0,
  data_Hp_ADD: 0,
  data_RECOVER_HP: 0,
  _data_hero_skill: 0,
  data_FlagAttack: {} as ByFlag,
  data_MagicAttack: {} as ByFlag,
  _iceZeroRotaAdd: 0,
  _killEnemyIce: null as Values,
  _killEnemyFire: null as Values,
  _killEnemyWind: null as Values,
  _killEnemyLightning: null as Values,
  _killEnemyDoubleAttack: 0,
  _data_Attack_Super: 0,
  _data_Attack_SuperRound: 0,
  _superBody: false,
  bulletEffectMap: {} as Record<string, number[]>,
  bulletMap: {} as Record<string, 1>,
  /** Always 0; part of the save format. */
  noGetHeroExtendsTime: 0,
});

export type BonusSave = ReturnType<typeof freshState>;

/** The bonuses of a run: draws the offers and records the picks and their effects. */
export class BonusAllData {
  infos: BonusInfo[] = [];

  private state = freshState();
  /** Index of the current draw within an offer. */
  private drawn = 0;
  /** Plain swords not yet reserved by a bonus of the current offer. */
  private freeSwords = 0;

  parseConf(): void {
    this.infos = BonusJson.jsonData.map((row) => new BonusInfo(row, this));
  }

  getInfoById(id: number): BonusInfo | undefined {
    return this.infos.find((info) => info.id === id);
  }

  getHeroExtendsBonusInfoByHeroId(heroId: number): BonusInfo | undefined {
    return this.infos.find((info) => info.type === EBonus_Type.HERO_EXTENDS && Number(info.conf.subType) === heroId);
  }

  // ---- offers ------------------------------------------------------------------------------------------------------

  /** Draws the three bonuses of an offer. */
  getRandInfos(): BonusInfo[] {
    const { maxStage } = LevelManager.getInstance().level_normal;
    const isChapter = LevelManager.getInstance().gameType === EGame_StageType.NORMAL;
    if (maxStage === 1 || !isChapter || maxStage > BonusConst.SHOW_UNLOCK_INFO_MAXSTAGE) {
      this.state._isSureUnlockInfo = true;
    }
    return this.randomUseInfos(this.checkJoinArr(false), OFFER);
  }

  getRandInfos_challange(count = 9): BonusInfo[] {
    this.state._isSureUnlockInfo = true;
    return this.randomUseInfos(this.checkJoinArr(true), count);
  }

  private levelOf(id: number): number {
    return this.state.getBoundIdsMap[id] ?? 0;
  }

  private checkJoinArr(challenge: boolean): BonusInfo[] {
    const { gameType, level_normal } = LevelManager.getInstance();
    const picked = this.infos.filter((info) => this.levelOf(info.id) > 0);
    const levels = picked.reduce((sum, info) => sum + this.levelOf(info.id), 0);
    const isFull = !challenge && picked.filter((info) => info.conf.quality === 1).length >= MOST_NORMAL;
    return this.infos.filter((info) => {
      if ((info.conf.unlock || 0) > level_normal.maxStage || !info.isFor(gameType)) return false;
      const level = this.levelOf(info.id);
      if (info.conf.quality !== 1) {
        info.setLv(1);
        return level === 0 && this.isReady(info) && (!info.hero || this.checkHeroExtendsCross(info.hero.id));
      }
      if (level >= TOP_LEVEL || levels < (RISE[level] ?? 0) || (isFull && level === 0)) return false;
      info.setLv(level + 1);
      return info.type !== EBonus_Type.flagDamage || this.hasBullets(info.conf.subType as EFlag_Type);
    });
  }

  /** Whether enough of the bonus's prerequisites are at their maximum level. */
  private isReady({ conf }: BonusInfo): boolean {
    const needed = conf.quality === 2 ? 1 : 2;
    return conf.preIds.every((group) => group.filter((id) => this.levelOf(id) >= TOP_LEVEL).length >= needed);
  }

  /**
   * Whether a hero's blessing may be offered: its bullet has awakened, or, outside the team, as a preview once per run.
   */
  checkHeroExtendsCross(heroId: number): boolean {
    const hero = HeroManager.getInstance().getInfoById(heroId);
    if (!hero) return false;
    if (hero.teamIndex > 0) return (hero.bullet?.lv ?? 0) >= AWAKE_LEVEL;
    if (this.state._isSureUnlockInfo || hero.quality < 3 || chance.roll() >= TEASER_CHANCE) return false;
    this.state._isSureUnlockInfo = true;
    return true;
  }

  private hasBullets(flag: EFlag_Type): boolean {
    const types = BulletManager.getInstance().data_all;
    const sword = battleHooks.fashionFlag();
    const own = GameData.getInstance()
      .getTotalBullets()
      .filter((id) => (id === 0 && sword ? sword : types.getConfById(id)?.flag) === flag);
    return own.length >= ENOUGH_BULLETS;
  }

  private randomUseInfos(candidates: BonusInfo[], count: number): BonusInfo[] {
    this.freeSwords = GameData.getInstance().currentData.getSwordBulletNum();
    const offered: BonusInfo[] = [];
    for (this.drawn = 0; this.drawn < count; this.drawn++) {
      const info = this.randomOneInfo(candidates);
      if (info) offered.push(info);
    }
    return chance.shuffle(offered);
  }

  /** Draws one candidate by weight and removes it from the list. */
  private randomOneInfo(candidates: BonusInfo[]): BonusInfo | null {
    for (const info of candidates) info.resetWeith();
    let rest = chance.roll() * candidates.reduce((sum, info) => sum + info.getWeith(), 0);
    const at = candidates.findIndex((info) => {
      rest -= info.getWeith();
      return rest < 0;
    });
    const [info] = at >= 0 ? candidates.splice(at, 1) : [];
    if (!info) return null;
    const swords = info.type === EBonus_Type.swordMagic ? (info.getEffectValues()[1] ?? 0) : 0;
    if (swords > this.freeSwords) return this.randomOneInfo(candidates);
    this.freeSwords -= swords;
    return info;
  }

  // ---- picks -------------------------------------------------------------------------------------------------------

  gotBonus(info: BonusInfo): void {
    this.state.getBoundIdsMap[info.id] = info.lv;
    eventer.emit(GameEvent.EVENT_REFRESH_ATTRIBUTE, false);
  }

  /** Picked bonuses with their levels. */
  getGotBoundIds(): [id: number, level: number][] {
    return Object.entries(this.state.getBoundIdsMap).map(([id, level]) => [Number(id), level]);
  }

  get useRefreshTimes(): number {
    return this.state.useRefreshTimes;
  }

  addUseRefresh(): void {
    this.state.useRefreshTimes++;
  }

  get useAllTimes(): number {
    return this.state.useAllTimes;
  }

  addUseAll(): void {
    this.state.useAllTimes++;
  }

  /** Whether a mastery was just reached, so that the bonuses that require it are offered soon. */
  getIsJingtongFirst(info: BonusInfo): boolean {
    return this.drawn < 2 && this.freshMastery(info) !== undefined;
  }

  doneJingtongFirst(info: BonusInfo): void {
    const id = this.freshMastery(info);
    if (id !== undefined) this.state.jintongIdsMap[id] = true;
  }

  private freshMastery({ conf }: BonusInfo): number | undefined {
    return conf.preIds[0]?.find((id) => this.levelOf(id) >= TOP_LEVEL && !this.state.jintongIdsMap[id]);
  }

  /** Shows the bonuses that this chapter unlocks, once. Returns whether it did. */
  checkShowUnlockBonus(stage: number): boolean {
    const ids = this.infos.filter((info) => info.conf.unlock === stage).map((info) => info.id);
    const guide = GuideManager.getInstance();
    if (ids.length === 0 || guide.hasShowBonusUnlock(stage)) return false;
    guide.reqShowBonunUnlock(stage);
    const control = GameControl.getInstance();
    control.turn.present(
      (cb) => ({ panel: 'PrefabUI_BonusAdditionUnlockTip', data: { ids, cb } }),
      () => control.startBonus(),
    );
    return true;
  }

  // ---- effects of picks ---------------------------------------------------------------------------------------------

  refreshAttackADD(value: number): void {
    this.state._data_Attack_ADD = value;
  }

  refreshHpADD(value: number): void {
    this.state.data_Hp_ADD = value;
  }

  refreshRecoverHp(value: number): void {
    this.state.data_RECOVER_HP = value;
  }

  refreshHeroSkillValue(value: number): void {
    this.state._data_hero_skill = value;
  }

  getData_Attack_ADD(): number {
    return this.state._data_Attack_ADD + this.state._data_Attack_ADD_Sword;
  }

  /** Hit point gain in percent. */
  getData_Hp_ADD(): number {
    return this.state.data_Hp_ADD / 10;
  }

  getRecoverHp(): number {
    return this.state.data_RECOVER_HP;
  }

  getHeroSkillAdd(): number {
    return this.state._data_hero_skill;
  }

  refreshData_FlagAttack(flag: EFlag_Type, value: number): void {
    this.state.data_FlagAttack[flag] = value;
  }

  refreshData_MagicAttack(flag: EFlag_Type, value: number): void {
    this.state.data_MagicAttack[flag] = value;
  }

  /** Raises the freeze chance of ice magic. */
  get iceZeroRotaAdd(): number {
    return this.state._iceZeroRotaAdd;
  }

  addIceZeroRotaAdd(value: number): void {
    this.state._iceZeroRotaAdd += value;
  }

  /** Chance that a combo casts its magic twice. */
  get data_ComboDouble(): number {
    return this.state.data_ComboDouble;
  }

  addComboDouble(value: number): void {
    this.state.data_ComboDouble += value;
  }

  /** Reduction of the combo intervals. */
  get data_ComboSale(): number {
    return this.state.data_ComboSale;
  }

  addComboSale(value: number): void {
    this.state.data_ComboSale += value;
  }

  getData_FlagAttack(flag: EFlag_Type): number {
    return this.state.data_FlagAttack[flag] ?? 0;
  }

  getData_MagicAttack(flag: EFlag_Type): number {
    return this.state.data_MagicAttack[flag] ?? 0;
  }

  /** Sets the effect that an element triggers when a monster dies. */
  refreshKillEnemy(flag: EFlag_Type, values: readonly number[]): void {
    if (flag === EFlag_Type.Ice) this.state._killEnemyIce = values;
    else if (flag === EFlag_Type.Fire) this.state._killEnemyFire = values;
    else if (flag === EFlag_Type.Wind) this.state._killEnemyWind = values;
    else if (flag === EFlag_Type.Lightning) this.state._killEnemyLightning = values;
  }

  getKillEnemyIce(): Values {
    return this.state._killEnemyIce;
  }

  getKillEnemyFire(): Values {
    return this.state._killEnemyFire;
  }

  getKillEnemyWind(): Values {
    return this.state._killEnemyWind;
  }

  getKillEnemyLightning(): Values {
    return this.state._killEnemyLightning;
  }

  refreshKillEnemyDoubleAttack(value: number): void {
    this.state._killEnemyDoubleAttack = value;
  }

  getKillEnemyDoubleAttack(): number {
    return this.state._killEnemyDoubleAttack;
  }

  refreshAttackADDSword(value: number): void {
    this.state._data_Attack_ADD_Sword = value;
    this.showAttackGain(value);
  }

  /** Sets the attack gain of each enchanted sword. */
  refreshAddAtkBySword(value: number): void {
    this.state._addAtkBySword = value;
  }

  /** Adds attack for `count` new enchanted swords, if the sword mastery was picked. */
  checkAddAtkBySword(count: number): void {
    const add = this.state._addAtkBySword * count;
    if (add <= 0) return;
    this.state._data_Attack_ADD_Sword += add;
    this.showAttackGain(add);
  }

  private showAttackGain(perMille: number): void {
    const num = Math.floor((GameData.getInstance().currentData.getBonusAttackAddBase() * perMille) / 1000);
    TipManager.getInstance().showBonusAttackAdd(Language.getStrByStr('攻击力+{num}', { num }));
  }

  refreAttack_Super(value: number): void {
    this.state._data_Attack_Super = value;
    this.state._data_Attack_SuperRound = 0;
  }

  getData_Attack_Super(): number {
    const { _data_Attack_Super, _data_Attack_SuperRound } = this.state;
    return _data_Attack_Super * (_data_Attack_SuperRound < SUPER_START ? 2 : 1);
  }

  isSuperBody(): boolean {
    return this.state._superBody;
  }

  setSuperBody(on: boolean): void {
    playSound('skill_qishi');
    this.state._superBody = on;
  }

  /** Applies the shareable effects of a hero's bullet to all bullets. */
  addBulletEffect(bullet: BulletInfo): void {
    this.state.bulletMap[bullet.id] = 1;
    for (const [key, values] of bullet.getEffectMap()) {
      const known = this.state.bulletEffectMap[key] ?? [];
      this.state.bulletEffectMap[key] = values.map((value, at) => value + (known[at] ?? 0));
    }
  }

  getBulletEffectValue(key: string, at = 0): number {
    return Math.max(0, this.state.bulletEffectMap[key]?.[at] ?? 0);
  }

  /** Whether this bullet's effects are already shared with all bullets. */
  hasBulletEffect(bulletId: number): boolean {
    return this.state.bulletMap[bulletId] !== undefined;
  }

  // ---- the run -----------------------------------------------------------------------------------------------------

  doRound(): void {
    if (this.state._data_Attack_Super > 0) this.state._data_Attack_SuperRound++;
  }

  clearAll(): void {
    this.state = freshState();
  }

  getSaveObj(): BonusSave {
    return structuredClone(this.state);
  }

  /** Older saves hold the healing gain under `_data_RECOVER_HP`. */
  setSaveObj(save?: Partial<BonusSave> & { _data_RECOVER_HP?: number }): void {
    const { _data_RECOVER_HP = 0, ...rest } = structuredClone(save ?? {});
    this.state = { ...freshState(), data_RECOVER_HP: _data_RECOVER_HP, ...rest };
  }

  /** Applies the restored gains to attack and hit points. Call it after the rest of the run is restored. */
  continueGame(): void {
    GameData.getInstance().resetAttibute();
  }
}
