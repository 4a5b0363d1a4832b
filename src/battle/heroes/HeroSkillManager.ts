import { EGame_StageType } from '#shell/data/GameConsts';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { singleton } from '#shell/events/singleton';
import { playSound } from '#ui/audio';
import { battleClock } from '../core/BattleClock.ts';
import { chance } from '../core/chance.ts';
import { EGameControl_Step } from '../core/EGameControl_Step.ts';
import { GameControl } from '../core/GameControl.ts';
import { shake } from '../enemies/shake.ts';
import type { UI_HeroUseSkill } from '../hud/UI_HeroUseSkill.ts';
import { LevelManager } from '../levels/LevelManager.ts';
import { EEffect_Type } from './EEffect_Type.ts';
import type { Hero } from './Hero.ts';
import { EHero_Buff } from './HeroConsts.ts';
import { HeroManager } from './HeroManager.ts';
import { HeroSkill, type HeroSkillSave } from './skills/HeroSkill.ts';
import { IceWall, type IceWallSave } from './skills/IceWall.ts';
import { Revive, type ReviveSave } from './skills/Revive.ts';

/** Game seconds of the pause around casts. */
const PAUSE = 0.8;

/** A bonus that repeats: its interval in turns, its values, and last the turns elapsed. */
type Recurring = number[];

interface SkillSave extends IceWallSave, ReviveSave {
  hpAddPrecent?: number;
  _guruoArr?: Recurring | null;
  _smzqValueArr?: Recurring | null;
  _mqhzArr?: number[] | null;
  /** Only in older saves: the cooldowns by hero id, which are now saved with the heroes. */
  skills?: Record<string, HeroSkillSave>;
}

/** Runs the partners' skills and the bonuses that repeat every few turns. */
export class HeroSkillManager {
  static getInstance(): HeroSkillManager {
    return singleton(HeroSkillManager);
  }

  /** The banner that announces a cast. It registers itself on load. */
  ui: UI_HeroUseSkill | null = null;
  readonly skills: HeroSkill[] = [];
  readonly iceWall = new IceWall(EEffect_Type.IceWall, 'effect_ice1');
  readonly revive = new Revive();

  /** Hit points that skills have added to the main hero, per mille. */
  private _hpAddPrecent = 0;
  private _guruoArr: Recurring | null = null;
  private _smzqValueArr: Recurring | null = null;
  /** The chance per mille of an extra cooldown reduction, and its size in turns. */
  private _mqhzArr: number[] | null = null;
  /** This manager's part of the run snapshot. Only `resetSaveObj` and loading the saved game replace it. */
  private saved: SkillSave = {};

  // ---- skills ------------------------------------------------------------------------------------------------------

  /** Creates the battle skill of a partner that joins the run; null when it has not learned one. */
  checkCreateSkill(hero: Hero): HeroSkill | null {
    const info = hero.data.info?.skill;
    if (!info?.isActive) return null;
    const skill = new HeroSkill(info, hero);
    this.skills.push(skill);
    if (skill.isRevive) this.revive.setRelife(info.getEffectValue(2), info.getEffectValue(1), info.getEffectValue(0));
    return skill;
  }

  /** Counts the cooldowns down and returns whether a skill is cast. `slowly`: no extra reduction, used in the tower. */
  checkDoOneCD(slowly = false, turns = 1): boolean {
    this.iceWall.melt();
    this.revive.countDown();
    const isFast = !slowly && LevelManager.getInstance().gameType === EGame_StageType.TOWER;
    const due = this.skills.filter((skill) => skill.doOneCd(turns + (isFast ? 1 : 0) + this.luckyTurns(skill)));
    if (due.length > 0) this.cast(due);
    if (passed(this._guruoArr)) this.giveShield();
    if (passed(this._smzqValueArr)) this.giveHeal();
    return due.length > 0;
  }

  private luckyTurns({ owner }: HeroSkill): number {
    const [odds = 0, turns = 0] = this._mqhzArr ?? [];
    if (odds <= 0 || chance.roll() * 1000 > odds) return 0;
    owner.showskillEffect(EEffect_Type.NaoZhong);
    return turns;
  }

  /** Casts the skills that act at the start of a run, then calls `then`. */
  checkDoFirstSkill(then: () => void): void {
    const first = this.skills.filter((skill) => skill.checkDoFirst());
    for (const skill of first) skill.setIsFirstRound(true);
    if (first.length > 0) this.cast(first, then);
    else then();
  }

  /** Casts the skills one after the other, then calls `then` or returns to aiming. */
  private cast(due: HeroSkill[], then?: () => void): void {
    eventer.emit(GameEvent.EVENT_CHANGEUI_GAME);
    let start = then ? PAUSE : 0;
    let end = PAUSE;
    for (const skill of chance.shuffle(due)) {
      battleClock.after(start, () => this.doSkill(skill));
      const seconds = (skill.info.config?.actionTime ?? 0) / 1000;
      start += seconds;
      end += seconds;
    }
    battleClock.after(end, then ?? (() => GameControl.getInstance().skillOver(true)));
  }

  private doSkill(skill: HeroSkill): void {
    this.ui?.show(skill);
    skill.doSkill();
  }

  /** Strengthens all skills for the run and shortens their cooldowns. Returns whether a skill is cast. */
  setSkillUp(turns: number, perMille: number): boolean {
    for (const skill of this.skills) {
      skill.setEffectUpValue(perMille);
      skill.owner.showskillEffect(EEffect_Type.HeroSkillAdd);
    }
    playSound('addATK');
    shake('lit');
    if (!this.checkDoOneCD(true, turns)) return false;
    GameControl.getInstance().changeStep(EGameControl_Step.HEROSKILL);
    return true;
  }

  // ---- lasting effects ----------------------------------------------------------------------------------------------

  isCanRelife(): boolean {
    return this.revive.isCanRelife();
  }

  doRelife(): void {
    const skill = this.skills.find(({ isRevive }) => isRevive);
    this.revive.doRelife(() => skill && this.doSkill(skill));
  }

  /** Whether a partner's wall covers this x position below the field. */
  processWall(x: number): boolean {
    return this.iceWall.processWall(x);
  }

  addHpPrecent(perMille: number): void {
    this._hpAddPrecent += perMille;
    eventer.emit(GameEvent.EVENT_REFRESH_ATTRIBUTE, false);
  }

  getHpPrecent(): number {
    return this._hpAddPrecent;
  }

  // ---- bonuses -----------------------------------------------------------------------------------------------------

  /** Starts the repeating shield. `values`: interval in turns, duration in turns, size per mille of the hit points. */
  setGuruoArr(values: readonly number[]): void {
    this._guruoArr = [...values, 0];
    this.giveShield();
  }

  /** Starts the repeating heal. `values`: interval in turns, amount per mille of the hit points. */
  setSmzqValue(values: readonly number[]): void {
    this._smzqValueArr = [...values, 0];
    this.giveHeal();
  }

  setMqhzArr(values: readonly number[]): void {
    this._mqhzArr = [...values];
  }

  private giveShield(): void {
    const [, rounds = 1, perMille = 0] = this._guruoArr ?? [];
    const hero = HeroManager.getInstance().mainHero;
    hero?.buffs.addBuff(EHero_Buff.Jintang, rounds, [Math.ceil((hero.data.totalHp * perMille) / 1000)]);
  }

  private giveHeal(): void {
    const [, perMille = 0] = this._smzqValueArr ?? [];
    const hero = HeroManager.getInstance().mainHero;
    if (!hero) return;
    hero.addHp(Math.ceil((hero.data.totalHp * perMille) / 1000), { type: 1 }, false);
    hero.showskillEffect();
    playSound('effect_huifu');
  }

  // ---- the run -----------------------------------------------------------------------------------------------------

  /** One fixed step. */
  mUpdate(dt: number): void {
    this.iceWall.mUpdate(dt);
  }

  clearAll(): void {
    this.ui?.clearAll();
    for (const skill of this.skills.splice(0)) skill.clear();
    this.iceWall.melt();
    this.revive.setRelife(0, 0, 0);
    this._hpAddPrecent = 0;
    this._guruoArr = null;
    this._smzqValueArr = null;
    this._mqhzArr = null;
  }

  /** Called whenever the run takes its snapshot. */
  resetSaveObj(): void {
    const { _hpAddPrecent: hpAddPrecent, _guruoArr, _smzqValueArr, _mqhzArr } = this;
    const bonuses = structuredClone({ _guruoArr, _smzqValueArr, _mqhzArr });
    this.saved = { ...this.iceWall.getSaveObj(), ...this.revive.getSaveObj(), hpAddPrecent, ...bonuses };
  }

  getSaveObj_Info(): SkillSave {
    return this.saved;
  }

  setSaveObj_Info(save: SkillSave = {}): void {
    this.saved = save;
  }

  /** Restores the snapshot when its run resumes, after the partners were rebuilt. */
  continueGame(): void {
    const saved = structuredClone(this.saved);
    this.iceWall.setSaveObj(saved);
    this.revive.setSaveObj(saved);
    this._hpAddPrecent = saved.hpAddPrecent ?? 0;
    this._guruoArr = saved._guruoArr ?? null;
    this._smzqValueArr = saved._smzqValueArr ?? null;
    this._mqhzArr = saved._mqhzArr ?? null;
    for (const skill of this.skills) skill.setSaveObj(saved.skills?.[skill.owner.data.id]);
  }
}

/** Counts a turn and returns whether the interval has elapsed. */
function passed(state: Recurring | null): boolean {
  if (!state) return false;
  const at = state.length - 1;
  const turns = (state[at] ?? 0) + 1;
  const isDue = turns >= (state[0] ?? 0);
  state[at] = isDue ? 0 : turns;
  return isDue;
}
