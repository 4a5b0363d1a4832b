import { singleton } from '#shell/events/singleton';
import type { Hero } from './Hero.ts';
import { EHero_Buff } from './HeroConsts.ts';
import { HeroManager } from './HeroManager.ts';

/** Comes at once and then every `every` turns. */
interface Recurring {
  values: number[];
  every: number;
  passed: number;
}

interface SkillSave {
  _guruoArr?: Recurring | null;
  _smzqArr?: Recurring | null;
  _mqhzArr?: number[] | null;
}

/**
 * Counts the turns of everything that helps the main hero by itself: the shield and the heal that bonuses grant. Partner
 * skills are not built yet: none is created, and a run starts at once.
 */
export class HeroSkillManager {
  static getInstance(): HeroSkillManager {
    return singleton(HeroSkillManager);
  }

  private shield: Recurring | null = null;
  private heal: Recurring | null = null;
  /** Chance per mille and turns by which partner skills count faster. */
  private friends: number[] | null = null;

  // ---- bonuses -----------------------------------------------------------------------------------------------------

  /** A shield for `rounds` turns, of so many per mille of the hit points. */
  setGuruoArr(values: number[]): void {
    this.shield = { values, every: values[0] ?? 0, passed: 0 };
    this.giveShield();
  }

  /** A heal of so many per mille of the hit points. */
  setSmzqValue(values: number[]): void {
    this.heal = { values, every: values[0] ?? 0, passed: 0 };
    this.giveHeal();
  }

  setMqhzArr(values: number[]): void {
    this.friends = values;
  }

  private giveShield(): void {
    const [, rounds = 1, perMille = 0] = this.shield?.values ?? [];
    const hero = HeroManager.getInstance().mainHero;
    hero?.buffs.add(EHero_Buff.Jintang, rounds, [Math.ceil((hero.data.totalHp * perMille) / 1000)]);
  }

  private giveHeal(): void {
    const [, perMille = 0] = this.heal?.values ?? [];
    const hero = HeroManager.getInstance().mainHero;
    hero?.addHp(Math.ceil((hero.data.totalHp * perMille) / 1000), { type: 1 }, false);
  }

  private count(one: Recurring | null, give: () => void): void {
    if (!one || ++one.passed < one.every) return;
    one.passed = 0;
    give();
  }

  // ---- turns -------------------------------------------------------------------------------------------------------

  /** Counts down by a turn and starts what is due; true when a partner's skill runs. */
  checkDoOneCD(_slowly = false): boolean {
    this.count(this.shield, () => this.giveShield());
    this.count(this.heal, () => this.giveHeal());
    return false;
  }

  /** Runs the skills that open a run, then goes on. */
  checkDoFirstSkill(then: () => void): void {
    then();
  }

  // ---- partner skills, to come -------------------------------------------------------------------------------------

  /** The skill of a hero that enters the battle. */
  checkCreateSkill(_hero: Hero): null {
    return null;
  }

  /** A partner can bring the main hero back. */
  isCanRelife(): boolean {
    return false;
  }

  doRelife(): void {}

  /** A wall stands below the field at this place. */
  processWall(_x: number): boolean {
    return false;
  }

  /** What skills add to the main hero's hit points, per mille. */
  getHpPrecent(): number {
    return 0;
  }

  mUpdate(_dt: number): void {}

  // ---- the run -----------------------------------------------------------------------------------------------------

  clearAll(): void {
    this.shield = null;
    this.heal = null;
    this.friends = null;
  }

  getSaveObj(): SkillSave {
    return { _guruoArr: this.shield, _smzqArr: this.heal, _mqhzArr: this.friends };
  }

  private saved: SkillSave = {};

  setSaveObj(save?: SkillSave): void {
    this.saved = save ?? {};
  }

  continueGame(): void {
    const { _guruoArr = null, _smzqArr = null, _mqhzArr = null } = this.saved;
    this.shield = _guruoArr;
    this.heal = _smzqArr;
    this.friends = _mqhzArr;
  }
}
