import type { EGame_StageType } from '#shell/data/GameConsts';
import { singleton } from '#shell/events/singleton';

/** Skills of the guardian beasts. Not built yet: none can be used. */
export class BeastSkillManager {
  static getInstance(): BeastSkillManager {
    return singleton(BeastSkillManager);
  }

  /** A new turn: each may be used again. */
  resetIsUsedSelfRound(): void {}

  /** Auto battle uses one; true when it runs. */
  checkAutoUseBeastSkill(_gameType: EGame_StageType): boolean {
    return false;
  }

  /** A wall stands below the field at this place. */
  processWall(_x: number): boolean {
    return false;
  }

  mUpdate(_dt: number): void {}
  clearAll(): void {}
  continueGame(): void {}

  getSaveObj(): object {
    return {};
  }

  setSaveObj(_save?: object): void {}
}
