import type { EFlag_Type } from '#shell/data/GameConsts';
import { singleton } from '#shell/events/singleton';

/** Skills of the worn fashion. Not built yet: none ever starts. */
export class FashionSkillManager {
  static getInstance(): FashionSkillManager {
    return singleton(FashionSkillManager);
  }

  /** Starts the skills that are charged; true when one runs. */
  checkDoSkill(): boolean {
    return false;
  }

  /** An element was triggered once more. */
  doOneFlagCd(_flag: EFlag_Type): void {}
  clearAll(): void {}

  getSaveObj(): object {
    return {};
  }

  setSaveObj(_save?: object): void {}
}
