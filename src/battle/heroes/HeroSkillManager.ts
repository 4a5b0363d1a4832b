import { singleton } from '#shell/events/singleton';
import type { Hero } from './Hero.ts';

/** Skills of the partners. Not built yet: none is created, and a run starts at once. */
export class HeroSkillManager {
  static getInstance(): HeroSkillManager {
    return singleton(HeroSkillManager);
  }

  /** The skill of a hero that enters the battle. */
  checkCreateSkill(_hero: Hero): null {
    return null;
  }

  /** Counts the cooldowns down by a turn and starts what is due; true when a skill runs. */
  checkDoOneCD(_slowly = false): boolean {
    return false;
  }

  /** Runs the skills that open a run, then goes on. */
  checkDoFirstSkill(then: () => void): void {
    then();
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

  /** Bonuses: a shield, a heal and faster partner skills every so many turns. */
  setGuruoArr(_values: number[]): void {}
  setSmzqValue(_values: number[]): void {}
  setMqhzArr(_values: number[]): void {}

  mUpdate(_dt: number): void {}
  clearAll(): void {}
  continueGame(): void {}

  getSaveObj(): object {
    return {};
  }

  setSaveObj(_save?: object): void {}
}
