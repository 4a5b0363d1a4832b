import type { Point } from '#engine';
import { singleton } from '#shell/events/singleton';

/** The tutorial. Not built yet: every player counts as one who knows the game. */
export class GuideManager {
  static getInstance(): GuideManager {
    return singleton(GuideManager);
  }

  newPlayerMaxStep = 0;

  /** The first level of the tutorial is played. */
  isGuideLevel(): boolean {
    return false;
  }

  checkSysGuide(): void {}
  mUpdate(_dt: number): void {}

  // ---- the turn ----------------------------------------------------------------------------------------------------

  /** Another aim is asked for, or the velocity is put right. */
  checkRetryStartShoot(vx: number, vy: number): [retry: boolean, vx: number, vy: number] {
    return [false, vx, vy];
  }

  checkEndShoot(then: () => void): void {
    then();
  }

  /** The tutorial brings the next floor itself. */
  checkDoNextStep(): boolean {
    return false;
  }

  doLevelStep1(then: () => void): void {
    then();
  }

  checkClearEnemy(): void {}
  checkGuideFirstBoss(): void {}
  checkShowTip(): void {}
  closeGuideTip(): void {}
  checkGuideHeroIns(): void {}
  continueGame(): void {}

  /** Where the main hero must stand for a lesson. */
  getGuideBossPos(): Point | null {
    return null;
  }

  checkGetHero(_heroId: number, then: () => void): void {
    then();
  }

  reqNextStep(): void {}
  reqNewPlayerMaxStep(_step: number): void {}

  // ---- aiming ------------------------------------------------------------------------------------------------------

  startGuideShoot(): void {}
  checkGuideShootStep(_aimY: number): void {}
  isShowLine(): boolean {
    return true;
  }
  checkRetryGuideShoot(): void {}
  closeGuideShoot(): void {}

  // ---- hints that were given ---------------------------------------------------------------------------------------

  hasShowBonusUnlock(_stage: number): boolean {
    return true;
  }

  reqShowBonunUnlock(_stage: number): void {}

  /** The bullet was introduced. */
  hasShowNewBullet(_id: number): boolean {
    return true;
  }

  reqShowBulletIdS(_ids: number[]): void {}
}
