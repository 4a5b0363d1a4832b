import { EGame_StageType, GameConsts } from '#shell/data/GameConsts';
import { GameData } from '#shell/data/GameData';
import type { Disposable } from '#shell/events/Disposable';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { singleton } from '#shell/events/singleton';
import { SaveManager } from '#shell/save/SaveManager';
import { toast } from '#shell/toast';
import { playSound, resumeMusic } from '#ui/audio';
import { EnemyManager } from '../enemies/EnemyManager.ts';
import { BeastSkillManager } from '../heroes/BeastSkillManager.ts';
import { BonusManager } from '../heroes/BonusManager.ts';
import { BulletManager } from '../heroes/BulletManager.ts';
import { EEffect_Type } from '../heroes/EEffect_Type.ts';
import { EffecManager } from '../heroes/EffecManager.ts';
import { FashionSkillManager } from '../heroes/FashionSkillManager.ts';
import { HeroManager } from '../heroes/HeroManager.ts';
import { HeroSkillManager } from '../heroes/HeroSkillManager.ts';
import { MagicManager } from '../heroes/MagicManager.ts';
import { ELevelTermEffectType } from '../levels/ELevelTermEffectType.ts';
import { GuideManager } from '../levels/GuideManager.ts';
import { LevelManager } from '../levels/LevelManager.ts';
import { AutoManager } from './AutoManager.ts';
import { battleClock, STEP } from './BattleClock.ts';
import { CellManager } from './CellManager.ts';
import { ComboManager } from './ComboManager.ts';
import { chance } from './chance.ts';
import { EGameControl_Step as Step } from './EGameControl_Step.ts';
import { GameControlConst } from './GameControlConst.ts';
import { GameScene } from './GameScene.ts';
import type { Occupant } from './Occupant.ts';
import { SpeedManager } from './SpeedManager.ts';
import { Turn } from './Turn.ts';

/** Seconds from the start of the last enemy's attack to the end of the attack phase. */
const ATTACK_TAIL = 1.5;
/** Seconds that the ranked boss's pieces take to merge. */
const MERGE_SECONDS = 2.8;
/** Smallest angle to the horizontal, in degrees, at which a bullet with random spread is launched. */
const FLATTEST = 10;

const { NORMAL, DAILY_CHALLENGE, DAILY_CLEAR, TOWER, RANK, PRESKILL, HOME } = EGame_StageType;

/**
 * How a run has ended. `won` and `lost` last until the battle is cleared. `fallen` is a defeat that is not settled yet: a
 * revive undoes it, and so does a boss that dies in the same attack phase.
 */
type Ending = 'won' | 'fallen' | 'lost';

/** The turn state machine: aim, volley, enemy attack, scroll, next floor, hero move, bonus picks, and again. */
export class GameControl {
  static getInstance(): GameControl {
    return singleton(GameControl);
  }

  step = Step.WAIT;
  /** Every delay, callback and panel that advances the state machine belongs to this turn. */
  turn = new Turn();

  private ending: Ending | null = null;
  /** The main hero was revived, but the remaining attackers have not finished. */
  private isRevived = false;
  private moveSceneTimer = 0;
  /** Number of running enemy moves that outlast the scroll and delay its end. */
  private _specialEnemyMoveNum = 0;
  private shootX = 0;
  private shootY = 0;
  private shootNum = 0;
  private shootTimer = 0;
  /** Earned bonus picks that are not offered yet. */
  waitBonusNum = 0;
  /** An open panel holds the turn until the player answers; see `hold`. */
  isHeld = false;
  /** Shots are left on this floor, so the next aim phase follows without an enemy attack. */
  private _isContinueShoot = false;
  /** In the tower the first aim phase counts the heroes' cooldowns down more slowly. */
  private _firstNoCheckHeroCd = false;
  private attackTimers: Disposable[] = [];
  /** The `battleClock` step at which the last attacker of the current attack phase is done. */
  private attackEndStep = 0;

  private get levels(): LevelManager {
    return LevelManager.getInstance();
  }

  private get guide(): GuideManager {
    return GuideManager.getInstance();
  }

  /** True from the win or the hero's fall until a revive or until the battle is cleared. */
  get hasEnded(): boolean {
    return this.ending !== null;
  }

  /** Like `hasEnded`, but also true from `clearAll` until the first step of the next run. */
  private get isOver(): boolean {
    return this.step === Step.WIN || this.step === Step.LOST;
  }

  /**
   * Whether a snapshot of this moment resumes as the run that was left: while aiming or while a panel holds the turn, once
   * all strikes have landed, and after a defeat. A revived hero is saved with the next of these; until then the server's
   * record revives it again.
   */
  get isAtRest(): boolean {
    if (this.step === Step.LOST) return !this.isRevived;
    return this.awaitsPlayer && battleClock.isIdle && MagicManager.getInstance().data_all.magic.length === 0;
  }

  private get awaitsPlayer(): boolean {
    return this.step === Step.WAIT || this.isHeld;
  }

  /**
   * Called when the turn has to wait until the player closes a panel, which can take long: saves the run, so that a restart
   * goes on from here. `LevelManager.resume` must be able to get back to this point. The next step ends it.
   */
  hold(): void {
    if (this.hasEnded) return; // the result is saved instead
    this.isHeld = true;
    this.saveAtRest();
  }

  /** Earned bonus picks, with the one that is offered. */
  get openBonusNum(): number {
    return this.waitBonusNum + Number(this.isHeld && this.step === Step.BONUS);
  }

  /** Entering WIN or LOST cancels the turn. Neither can be left by this call. */
  changeStep(step: Step): void {
    if (this.hasEnded) return;
    if (step === Step.WIN) this.breakOff('won');
    if (step === Step.LOST) this.breakOff('fallen');
    this.step = step;
    this.isHeld = false;
    eventer.emit(GameEvent.GAME_STEP_CHANGE);
  }

  private breakOff(ending: Ending | null): void {
    const { turn } = this;
    this.ending = ending;
    this.isRevived = false;
    this.turn = new Turn();
    turn.cancel();
  }

  /** One fixed step. The order of the calls affects the outcome. */
  mUpdate(dt: number): void {
    this.updateShoot();
    BulletManager.getInstance().mUpdate();
    EnemyManager.getInstance().mUpdate(dt);
    HeroManager.getInstance().mUpdate();
    HeroSkillManager.getInstance().mUpdate(dt);
    BeastSkillManager.getInstance().mUpdate(dt);
    MagicManager.getInstance().mUpdate(dt);
    AutoManager.getInstance().mUpdate(dt);
    this.guide.mUpdate(dt);
    EffecManager.getInstance().mUpdate(dt);
    this.updateMoveScene();
  }

  // ---- aim ---------------------------------------------------------------------------------------------------------

  /** Opens the aim phase, or skips to the scroll when there is no target. */
  wait(continueShot = false, showTip = true): void {
    if (this.hasEnded) return;
    const again = continueShot || this._isContinueShoot;
    const tip = showTip && !this._isContinueShoot;
    this._isContinueShoot = false;
    if (this.levels.gameType !== RANK && !this.hasTarget()) {
      this.skipShot(tip);
      return;
    }
    this.changeStep(Step.WAIT);
    eventer.emit(GameEvent.EVENT_LEVEL_CHANGE_WAIT);
    this.levels.isShooted = false;
    this.levels.isCountdownDue = !again;
    SaveManager.getInstance().saveGame();
    if (this.levels.currentLevel.data.challenge_bonus_time > 0) {
      this.turn.ask({ panel: 'PrefabTip_ChallengeBonus' });
      return;
    }
    if (this.startSkills(again)) {
      this.changeStep(Step.HEROSKILL);
      return;
    }
    this.levels.isCountdownDue = false;
    this.saveAtRest();
    if (this.levels.getEnemyAttackNum() > 0) {
      this.checkShootOver(true);
      return;
    }
    this.guide.checkGuideFirstBoss();
    this.guide.checkShowTip();
    this.autoShoot();
  }

  /** Saves the run once the last strikes of a skill have landed. */
  private saveAtRest(): void {
    if (this.isAtRest) SaveManager.getInstance().saveGame();
    else if (this.awaitsPlayer) this.turn.after(STEP, () => this.saveAtRest());
  }

  private hasTarget(): boolean {
    return CellManager.getInstance().hasBeAttackEnemy(this.levels.gameType === TOWER);
  }

  /** No monster is left in the tower, and its formation has no boss. */
  private isTowerEmpty(): boolean {
    return (
      this.levels.gameType === TOWER &&
      EnemyManager.getInstance().getAllMonster().length === 0 &&
      (this.levels.level_tower.data.bossId ?? 0) <= 0
    );
  }

  private skipShot(showTip: boolean): void {
    if (this.guide.isGuideLevel() && this.levels.currentLevel.data.currentLevel === 1) return;
    if (this.isTowerEmpty()) {
      this.winEarly();
      return;
    }
    if (showTip) toast('没有可攻击的怪，进入一下层');
    this.checkEnemyMove();
  }

  /** Starts the partner or fashion skills that are due before aiming. Returns whether any started. */
  private startSkills(again: boolean): boolean {
    const fashion = FashionSkillManager.getInstance();
    if (again) return fashion.checkDoSkill();
    BeastSkillManager.getInstance().resetIsUsedSelfRound();
    const heroes = HeroSkillManager.getInstance();
    if (this.levels.gameType === TOWER && this._firstNoCheckHeroCd) {
      this._firstNoCheckHeroCd = false;
      return heroes.checkDoOneCD(true);
    }
    return heroes.checkDoOneCD() || fashion.checkDoSkill();
  }

  private autoShoot(): void {
    const { gameType } = this.levels;
    const mayAim = gameType === NORMAL || gameType === DAILY_CHALLENGE || gameType === TOWER;
    if (this.step !== Step.WAIT || !mayAim || !AutoManager.getInstance().getIsAutoShoot()) return;
    if (BeastSkillManager.getInstance().checkAutoUseBeastSkill(gameType)) return;
    GameScene.getInstance()?.lineManager.autoShoot();
  }

  // ---- volley ------------------------------------------------------------------------------------------------------

  startShoot(vx: number, vy: number): void {
    if (this.hasEnded) return;
    const [retry, x, y] = this.guide.checkRetryStartShoot(vx, vy);
    if (retry) return;
    this.shootX = this.term(ELevelTermEffectType.ShootBack) ? -x : x;
    this.shootY = y;
    this.levels.subShootNum();
    SpeedManager.getInstance().doStartShoot();
    this.changeStep(Step.SHOOTING);
    this.shootNum = GameData.getInstance().getTotalBulletNum();
    this.shootTimer = 0;
    ComboManager.getInstance().start();
    HeroManager.getInstance().readyShoot();
    SaveManager.getInstance().saveGame();
  }

  private updateShoot(): void {
    if (this.step !== Step.SHOOTING) return;
    const heroes = HeroManager.getInstance();
    heroes.updateShoot();
    if (this.shootTimer > 1) {
      this.shootTimer--;
      return;
    }
    const data = GameData.getInstance();
    const total = data.getTotalBulletNum();
    if (this.shootNum <= 0) {
      heroes.shoot(total, 1);
      return;
    }
    const index = total - this.shootNum--;
    this.shootTimer = GameControlConst.SHOOT_INTERVAL;
    const [vx, vy] = this.launchVelocity();
    const bullets = BulletManager.getInstance();
    bullets.newBullet(
      data.getBulletByIndex(index),
      heroes.getMainHeroX(),
      GameConsts.getHeroY(true),
      vx,
      vy,
      heroes.mainHero,
    );
    heroes.shoot(index, this.shootNum);
    playSound('effect_attack', false, 30);
  }

  /** The launch velocity, with the random spread of the term `ShootRandom`. */
  private launchVelocity(): [number, number] {
    const degrees = this.term(ELevelTermEffectType.ShootRandom);
    if (degrees <= 0) return [this.shootX, this.shootY];
    const aimed = (Math.atan2(this.shootY, this.shootX) * 180) / Math.PI;
    let angle = aimed + chance.sway() * degrees;
    if (angle > 180 - FLATTEST || angle < FLATTEST) angle = 2 * aimed - angle;
    const radians = (angle * Math.PI) / 180;
    return [Math.cos(radians) * GameConsts.BULLET_SPEED, Math.sin(radians) * GameConsts.BULLET_SPEED];
  }

  startRecover(): void {
    this.changeStep(Step.RECOVING);
    this.hideRecall();
    this.shootNum = 0;
    BulletManager.getInstance().startRecover();
    playSound('effect_recove');
    HeroManager.getInstance().mainHero?.onShootEnd();
  }

  /**
   * Ends the volley once no bullet is in flight. `extraAttack`: there was no volley, only a further enemy attack is
   * due.
   */
  checkShootOver(extraAttack = false): void {
    if (BulletManager.getInstance().data_all.bullets.length > 0) return;
    this.hideRecall();
    ComboManager.getInstance().over();
    if (this.isOver) return;
    const { turn } = this;
    const scheduleAttack = turn.guard((seconds: number) => {
      for (const timer of this.attackTimers) timer.dispose();
      this.attackTimers = [turn.after(seconds, () => this.startAttack(extraAttack))];
    });
    this.guide.checkEndShoot(
      turn.guard(() => {
        this.changeStep(Step.ENEMYATTACK);
        this.levels.currentLevel.doBackAllDrop(scheduleAttack);
      }),
    );
  }

  /** Collects the drops on the field and runs `then` when they have arrived. */
  private collectDrops(then: () => void): void {
    const { turn } = this;
    this.levels.currentLevel.doBackAllDrop((seconds) => turn.after(seconds, then));
  }

  // ---- the enemies' turn -------------------------------------------------------------------------------------------

  private startAttack(extraAttack: boolean): void {
    if (this.levels.gameType === DAILY_CLEAR) {
      this.endAttack();
      return;
    }
    if (!extraAttack && this.levels.getShootNum() > 0) {
      this._isContinueShoot = true;
      this.startMoveHero();
      return;
    }
    if (!extraAttack) this.levels.resetEnemyAttackNum();
    this.levels.subEnemyAttackNum();
    const { turn } = this;
    const merges = this.levels.gameType === RANK && this.levels.level_rank.checkPartMerge();
    const seconds = merges ? MERGE_SECONDS : EnemyManager.getInstance().checkAttack();
    const wait = seconds > 0 ? seconds + ATTACK_TAIL : 0;
    this.attackEndStep = battleClock.step + Math.round(wait / STEP);
    this.attackTimers.push(turn.after(wait, () => this.finishAttack()));
  }

  /** Continues the turn after the last attack, also in a resumed run. The attacks can produce drops too. */
  finishAttack(): void {
    this.levels.isAttackOver = true;
    this.collectDrops(() => this.endAttack());
  }

  private endAttack(): void {
    HeroManager.getInstance().doBuffRound();
    this.checkEnemyMove();
  }

  /** Continues the turn after the enemy attack: the scroll, then the next floor. */
  checkEnemyMove(): void {
    if (this.hasEnded) return;
    this.levels.resetShootNum();
    if (this.guide.checkDoNextStep()) return;
    if (this.levels.gameType === DAILY_CLEAR) this.nextFloor();
    else this.startMoveScene();
  }

  private startMoveScene(): void {
    const enemies = EnemyManager.getInstance();
    if (enemies.data_all.enemys.length === 0) {
      this.nextFloor();
      return;
    }
    this.changeStep(Step.SHOW_SCENE);
    this.moveSceneTimer = 0;
    this._specialEnemyMoveNum = 0;
    enemies.startMove();
  }

  private updateMoveScene(): void {
    if (this.step !== Step.SHOW_SCENE) return;
    this.moveSceneTimer++;
    if (this.moveSceneTimer <= GameControlConst.MOVE_JUMP_FRAME) {
      EnemyManager.getInstance().updateMoveEnemy(this.moveSceneTimer);
    } else if (this.moveSceneTimer === GameControlConst.MOVE_JUMP_FRAME + 1) this.checkDoEndMoveEnemy();
  }

  addSpecialEnemyMoveNum(): void {
    this._specialEnemyMoveNum++;
  }

  delSpecialEnemyMoveNum(): void {
    this._specialEnemyMoveNum--;
    this.checkDoEndMoveEnemy();
  }

  private checkDoEndMoveEnemy(): void {
    if (this.step !== Step.SHOW_SCENE || this._specialEnemyMoveNum > 0) return;
    if (this.moveSceneTimer <= GameControlConst.MOVE_JUMP_FRAME) return;
    const { turn } = this; // a mine that goes off on arrival can end the run
    turn.after(EnemyManager.getInstance().endMoveEnemy(), () => this.nextFloor());
  }

  /** Runs the per-turn effects, then adds a new floor if there is room. */
  nextFloor(): void {
    if (this.hasEnded) return;
    const { turn } = this;
    const seconds = EnemyManager.getInstance().doRound();
    BonusManager.getInstance().data_all.doRound();
    turn.after(seconds, () => {
      const { gameType } = this.levels;
      if (gameType === DAILY_CLEAR || gameType === RANK) {
        this.levels.nextFloor();
        this.addEnemy();
        return;
      }
      if (CellManager.getInstance().checkCanGoNext() || this.guide.isGuideLevel() || gameType === TOWER) {
        this.levels.nextFloor();
        this.addEnemy();
      } else this.startMoveHero();
    });
  }

  addEnemy(first = false): void {
    if (this.hasEnded) return;
    if (first) {
      this.addFirstEnemy();
      return;
    }
    this.changeStep(Step.SHOW_ENEMY);
    this.guide.checkClearEnemy();
    this.levels.addEnemy();
    this.levels.checkBossWarn(() => this.startMoveHero());
    EnemyManager.getInstance().checkCellDilei();
  }

  private addFirstEnemy(): void {
    this._firstNoCheckHeroCd = true;
    const heroes = HeroManager.getInstance();
    if (this.guide.isGuideLevel()) {
      heroes.mainHero?.node.setPosition(0, GameConsts.HERO_Y);
      this.guide.doLevelStep1(() => this.changeStep(Step.SHOW_ENEMY));
      return;
    }
    const addFloor = this.turn.guard(() => {
      for (let i = GameData.getInstance().getFistBonusTimes(); i > 0; i--) this.getBonus();
      this.changeStep(Step.SHOW_ENEMY);
      this.levels.addEnemy();
      this.levels.checkBossWarn(() => heroes.checkAddFightBullet(() => this.startMoveHero()));
      EnemyManager.getInstance().checkCellDilei();
    });
    HeroSkillManager.getInstance().checkDoFirstSkill(addFloor);
  }

  // ---- heroes and bonuses ------------------------------------------------------------------------------------------

  startMoveHero(): void {
    if (this.isOver) return;
    CellManager.getInstance().doCellRound();
    if (this.levels.getEnemyAttackNum() > 0) {
      this.checkShootOver(true);
      return;
    }
    this.changeStep(Step.HERO_MOVE);
    HeroManager.getInstance().startMoveHero();
  }

  /** Called when all heroes have arrived. A mine under the boss may have ended the run meanwhile. */
  endMoveHero(): void {
    if (this.isOver) return;
    this.guide.checkGuideHeroIns();
    this.startBonus();
  }

  /** Queues one bonus pick for the end of this turn. */
  getBonus(): void {
    this.waitBonusNum++;
    this.guide.closeGuideTip();
  }

  /** Offers the next queued bonus pick, or opens the aim phase when there is none. */
  startBonus(): void {
    if (this.hasEnded) return;
    this.turn.answered();
    this.isHeld = false;
    const { gameType, level_normal } = this.levels;
    const bonus = BonusManager.getInstance();
    const isNewestChapter = gameType === NORMAL && level_normal.maxStage === level_normal.stage;
    if (isNewestChapter && bonus.data_all.checkShowUnlockBonus(level_normal.stage)) return;
    if (this.waitBonusNum <= 0 || gameType === TOWER) {
      if (gameType === TOWER) this.levels.level_tower.showKuangbaoTip(() => this.wait());
      else if (gameType === RANK) this.levels.level_rank.showKuangbaoTip(() => this.wait());
      else this.wait();
      return;
    }
    if (gameType === HOME) return;
    this.changeStep(Step.BONUS);
    bonus.showBonusTip();
    this.waitBonusNum--;
    if (this._isContinueShoot) return;
    this.levels.isShooted = false;
    this.levels.isCountdownDue = true;
    this.hold();
  }

  /** Called when a skill between volleys has ended. */
  skillOver(continueShot = false): void {
    if (this.isOver) return;
    const { gameType } = this.levels;
    if (gameType === RANK || this.hasTarget()) this.wait(continueShot);
    else if (
      gameType === DAILY_CLEAR ||
      (gameType === TOWER && EnemyManager.getInstance().getAllMonster().length === 0)
    ) {
      this.gameWin();
    } else {
      toast('全部击败，进入一下层');
      this.checkEnemyMove();
    }
  }

  // ---- ends --------------------------------------------------------------------------------------------------------

  /** Called after each removed occupant. With no target left, wins the run or ends the volley early. */
  checkHasMonster(): void {
    const { gameType } = this.levels;
    if (gameType === RANK || this.isOver || this.hasTarget()) return;
    const inAction = this.step === Step.SHOOTING || this.step === Step.SKILL;
    if (gameType === DAILY_CLEAR || gameType === PRESKILL || this.isTowerEmpty()) this.winEarly();
    else if (inAction) {
      this.startRecover();
      if (gameType !== TOWER) this.levels.removeEnemyAttack();
      this.guide.closeGuideTip();
      this.checkShootOver();
    }
  }

  doBossKilled(enemy: Occupant): void {
    this.levels.doBossKilled(enemy);
  }

  private winEarly(): void {
    this.gameWin();
    this.guide.closeGuideTip();
  }

  gameWin(delay = 0.8): void {
    if (this.ending === 'fallen') this.breakOff(null);
    if (this.hasEnded) return;
    this.startRecover();
    this.changeStep(Step.WIN);
    this.turn.after(delay, () => this.collectDrops(() => this.doWin()));
  }

  doWin(): void {
    this.levels.doWin();
  }

  /** Called when the main hero falls or the turns are used up. A revive may be offered. */
  gameOver(): void {
    if (this.isOver) return;
    this.changeStep(Step.LOST);
    this.turn.after(1, () => {
      this.levels.preLost();
      ComboManager.getInstance().over();
    });
  }

  /** The player gives up. */
  gameOverByControl(): void {
    if (this.isOver) return;
    this.changeStep(Step.LOST);
    this.levels.doLost();
    ComboManager.getInstance().over();
  }

  /** Makes the defeat final: from now on there is neither a revive nor a win. */
  confirmLoss(): void {
    this.breakOff('lost');
  }

  /** Revives the main hero, with full or `half` hit points, and completes the interrupted turn. */
  contiueGame(half = false): void {
    if (this.ending !== 'fallen') return;
    const { gameType, level_normal, level_dailyChallenge } = this.levels;
    if (gameType === NORMAL) level_normal.continueTimer--;
    if (gameType === DAILY_CHALLENGE) level_dailyChallenge.continueTimer--;
    const hero = HeroManager.getInstance().mainHero;
    const total = GameData.getInstance().getHp();
    if (hero) {
      hero.initHp(half ? Math.ceil(total / 2) : total, total);
      playSound('revive');
      EffecManager.getInstance().showEffect_ByType(EEffect_Type.Relife, hero.node.x, hero.node.y, 1);
      hero.showHightLinght();
    }
    resumeMusic();
    this.breakOff('fallen');
    this.isRevived = true;
    const resume = (): void => {
      EnemyManager.getInstance().backEnemy();
      this.resumeAfterRevive();
    };
    // After a quick revive the remaining attackers finish first. They cannot hurt the hero until the turn resumes.
    const steps = this.attackEndStep - battleClock.step;
    if (steps > 0) this.turn.after(steps * STEP, resume);
    else resume();
  }

  /** Leaves LOST and continues the interrupted turn with the scroll, unless the run was decided meanwhile. */
  resumeAfterRevive(): void {
    if (this.ending !== 'fallen') return;
    this.breakOff(null);
    this.changeStep(Step.ENEMYATTACK);
    this.checkEnemyMove();
  }

  clearAll(): void {
    this.breakOff(null);
    this.attackTimers = [];
    this.attackEndStep = 0;
    this.hideRecall();
    this.step = Step.LOST;
    this.moveSceneTimer = 0;
    this.shootNum = 0;
    this.shootTimer = 0;
    this.waitBonusNum = 0;
    this.isHeld = false;
    this._firstNoCheckHeroCd = false;
    this._isContinueShoot = false; // a run left between two shots of a floor must not affect the next run
  }

  private term(key: ELevelTermEffectType): number {
    return this.levels.currentLevel.getTermEffectValue(key);
  }

  private hideRecall(): void {
    const line = GameScene.getInstance()?.lineManager;
    if (line) line.btnRecover.active = false;
  }
}
