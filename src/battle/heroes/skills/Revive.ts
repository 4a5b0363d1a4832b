import { GameData } from '#shell/data/GameData';
import { playSound } from '#ui/audio';
import { GameControl } from '../../core/GameControl.ts';
import { EnemyManager } from '../../enemies/EnemyManager.ts';
import { shake } from '../../enemies/shake.ts';
import { LevelManager } from '../../levels/LevelManager.ts';
import { EEffect_Type } from '../EEffect_Type.ts';
import { EHero_SkillEffect } from '../HeroConsts.ts';
import { HeroManager } from '../HeroManager.ts';

/** Seconds from the hero's death to the partner's cast, and the minimum from there to the revive. */
const CALL = 1.5;
const RISE = 1.5;

export interface ReviveSave {
  reLifeTime?: number;
  reLifeHpPre?: number;
  reLifeCd?: number;
}

/** The skill of a partner that revives the main hero. */
export class Revive {
  /** Revives left. */
  private times = 0;
  /** Hit points restored, per mille of the maximum. */
  private share = 0;
  /** Turns until the last one is ready. */
  private turns = 0;

  setRelife(times: number, share: number, turns: number): void {
    this.times = times;
    this.share = share;
    this.turns = turns;
  }

  isCanRelife(): boolean {
    return this.times > 1 || (this.times === 1 && this.turns <= 0);
  }

  /** Turns to wait; only the last revive makes the player wait. */
  getRelifeCd(): number {
    return this.times === 1 ? this.turns : 0;
  }

  countDown(): void {
    if (this.getRelifeCd() > 0) this.turns--;
  }

  /** Revives the dead main hero. `call` plays the partner's cast. */
  doRelife(call: () => void): void {
    const { turn } = GameControl.getInstance();
    turn.after(CALL, () => {
      call();
      // The remaining attackers must finish before the turn continues.
      const seconds = Math.max(RISE, EnemyManager.getInstance().monsterAttackInterval);
      turn.after(seconds, () => this.rise());
    });
  }

  private rise(): void {
    const hero = HeroManager.getInstance().mainHero;
    if (!hero) return;
    const total = GameData.getInstance().getHp();
    const heal = Math.ceil((total * this.share) / 1000);
    const source = { type: 2, skillId: EHero_SkillEffect.Skill_Relife };
    LevelManager.getInstance().currentLevel.analytics.analAddHp(heal, source);
    this.times--;
    hero.initHp(heal, total);
    hero.onShootEnd();
    hero.showskillEffect(EEffect_Type.Relife);
    hero.showHightLinght();
    shake('mid');
    playSound('revive');
    GameControl.getInstance().resumeAfterRevive();
  }

  getSaveObj(): ReviveSave {
    return { reLifeTime: this.times, reLifeHpPre: this.share, reLifeCd: this.turns };
  }

  setSaveObj({ reLifeTime = 0, reLifeHpPre = 0, reLifeCd = 0 }: ReviveSave): void {
    this.setRelife(reLifeTime, reLifeHpPre, reLifeCd);
  }
}
