import { Component } from '#engine';
import { EDamage_Direction } from '#shell/data/GameConsts';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { HomeSceneJson } from '#shell/tables/HomeSceneJson';
import { StageJson } from '#shell/tables/StageJson';
import { playSound } from '#ui/audio';
import { battleClock } from '../core/BattleClock.ts';
import { CellManager } from '../core/CellManager.ts';
import { EGameControl_Step } from '../core/EGameControl_Step.ts';
import { GameControl } from '../core/GameControl.ts';
import { EEffect_Type } from '../heroes/EEffect_Type.ts';
import { EffecManager } from '../heroes/EffecManager.ts';
import { ELevelTermEffectType } from '../levels/ELevelTermEffectType.ts';
import { LevelManager } from '../levels/LevelManager.ts';
import type { Enemy_Monster } from './Enemy_Monster.ts';
import { EEnemyAttackType, EEnemyMoveType, EEnemySpecialType } from './EnemyConst.ts';
import { EnemyManager } from './EnemyManager.ts';
import { healAround } from './healAround.ts';
import { MonsterMove } from './MonsterMove.ts';
import { MonsterView } from './MonsterView.ts';
import { doAttack } from './monsterAttack.ts';
import { checkDie } from './monsterDeath.ts';
import { shake } from './shake.ts';

/** Turn counters of the kinds that alternate between two forms; an odd count is the ordinary form. */
export interface BehaviorSave {
  stoneIndex?: number;
  invisibleIndedx?: number;
  priestIndex?: number;
}

/** Distances to the heroes, in rows, at which buried monsters rise and short-range shooters attack. */
const RISE_RANGE = 6;
const SHORT_RANGE = 5;

/** Seconds of game time that the turn waits for each effect after a scroll. */
const SETTLE = { petrify: 1, thaw: 0.5, rise: 0.8, summon: 1, vanish: 0.5, other: 0.2, ground: 0.8 } as const;
/** A summon: seconds until the cells are chosen and from then until the monsters appear, their number and their id. */
const SUMMON = { choose: 0.2, appear: 0.25, graves: 2, monster: 3 } as const;
const HEAL_SECONDS = 0.2;

/** The rules of a monster's kind: forms, attacks, moves and death. */
export class MonsterBehavior extends Component {
  view!: MonsterView;
  /** Turned to stone. */
  isStone = false;

  private monster!: Enemy_Monster;
  private move!: MonsterMove;
  private stoneIndex = 0;
  private invisibleIndedx = 0;
  private priestIndex = 0;

  reset(monster: Enemy_Monster): void {
    this.monster = monster;
    this.view = new MonsterView(monster);
    this.move = new MonsterMove(monster);
    const { specialType } = monster.c;
    this.stoneIndex = specialType === EEnemySpecialType.stone ? 1 : 0;
    this.invisibleIndedx = specialType === EEnemySpecialType.ghost ? 1 : 0;
    this.priestIndex = specialType === EEnemySpecialType.priest ? 1 : 0;
  }

  readyClip(skin: number): void {
    eventer.on(GameEvent.EVENT_CHANGE_SPEED, this.view.syncSpeed, this.view);
    if (this.isShieldMonster()) eventer.on(GameEvent.GAME_STEP_CHANGE, this.updateShieldPose, this);
    this.view.loadSkeleton(skin);
    this.refreshState();
  }

  override update(dt: number): void {
    this.view?.update(dt);
  }

  /** Runs `work` after `seconds` of game time, unless the monster is gone by then. */
  later(seconds: number, work: () => void): void {
    battleClock.after(seconds, () => {
      if (!this.monster.data.isDie) work();
    });
  }

  /** Distance to the heroes in rows; 1 is the last row of the field. */
  getRangeToHero(): number {
    const row = this.monster.cell?.index_Y ?? 0;
    return (this.monster.data.cellCount === 9 ? 8 : 9) - row;
  }

  // ---- hits --------------------------------------------------------------------------------------------------------

  isShieldMonster(): boolean {
    return this.monster.c.specialType === EEnemySpecialType.shield;
  }

  /** Applies the kind's damage rule. A shield blocks hits from the front and doubles those from behind. */
  getRealDamage(damage: number, direction: EDamage_Direction): number {
    if (this.isShieldMonster()) {
      if (direction === EDamage_Direction.front) return 0;
      if (direction === EDamage_Direction.back) return Math.ceil(2 * damage);
    }
    const { specialType, mult_spe } = this.monster.c;
    const percent = specialType === EEnemySpecialType.normal ? (mult_spe?.[0] ?? 100) : 100;
    return Math.ceil((damage * percent) / 100);
  }

  doBeAttack(): void {
    this.view.flinch();
  }

  refreshBuffView(): void {
    if (!this.monster.data.isDie) this.view.refreshIcons();
  }

  /** The shield is up while bullets fly. */
  private updateShieldPose(): void {
    if (GameControl.getInstance().step === EGameControl_Step.SHOOTING) this.view.playShied();
    else this.view.playShiedEnd();
  }

  // ---- the scroll --------------------------------------------------------------------------------------------------

  /** Called at every scroll step for a monster that does not walk. */
  doJump(): void {
    this.move.begin();
  }

  drawMove(progress: number): void {
    this.move.draw(progress);
  }

  endMove(): void {
    this.move.end();
  }

  /** After the scroll: mines, burning ground and the next form. Returns the duration in seconds of game time. */
  checkBehaviorByRound(): number {
    const { monster } = this;
    // With several attacks in a turn the field scrolls after each; forms change only after the last.
    if (LevelManager.getInstance().getEnemyAttackNum() < 1) {
      if (this.stoneIndex > 0) this.stoneIndex++;
      if (this.invisibleIndedx > 0) this.invisibleIndedx++;
    }
    if (this.priestIndex > 0) this.priestIndex++;
    const burns = monster.cellFlag();
    const explodes = monster.cellDilei();
    if (monster.data.isDie) return 0;
    const extra = burns || explodes ? SETTLE.ground : 0;
    this.later(extra, () => {
      this.recover();
      this.refreshState(true);
    });
    return this.getRefreshStateTime() + extra;
  }

  /** The term `EnemyAddHpRound` heals all monsters except bosses. */
  private recover(): void {
    const { data, c } = this.monster;
    const share = LevelManager.getInstance().currentLevel.getTermEffectValue(ELevelTermEffectType.EnemyAddHpRound);
    if (share > 0 && !c.isBoss && !data.isInvincible) this.monster.addHp(Math.ceil((data.original_hp * share) / 1000));
  }

  private getRefreshStateTime(): number {
    const { specialType } = this.monster.c;
    if (this.stoneIndex > 0) return this.hasOtherForm(this.stoneIndex) ? SETTLE.petrify : SETTLE.thaw;
    if (specialType === EEnemySpecialType.tombstone && this.getRangeToHero() <= RISE_RANGE) return SETTLE.rise;
    if (specialType === EEnemySpecialType.summoner && this.monster.data.isCanAttack()) return SETTLE.summon;
    return this.invisibleIndedx > 0 ? SETTLE.vanish : SETTLE.other;
  }

  // ---- forms -------------------------------------------------------------------------------------------------------

  /** True on every second turn, except for a walker in the last row. */
  private hasOtherForm(turns: number): boolean {
    return turns % 2 === 0 && (this.getRangeToHero() > 1 || this.monster.c.moveType !== EEnemyMoveType.walk);
  }

  private refreshState(afterScroll = false): void {
    const { specialType } = this.monster.c;
    if (this.stoneIndex > 0) this.petrify(this.hasOtherForm(this.stoneIndex));
    if (specialType === EEnemySpecialType.tombstone) {
      if (this.getRangeToHero() <= RISE_RANGE) this.dotombUp();
      else this.dotombDown();
    }
    if (specialType === EEnemySpecialType.summoner && afterScroll && this.monster.data.isCanAttack()) this.doSummon();
    if (this.invisibleIndedx > 0) this.vanish(this.hasOtherForm(this.invisibleIndedx));
  }

  /** In stone form it is invincible. */
  private petrify(on: boolean): void {
    const { monster, view } = this;
    if (on === this.isStone) return;
    this.isStone = on;
    monster.data.isInvincible = on;
    if (on) {
      monster.hideHpBar();
      view.hideBuffView();
      view.playStone();
    } else {
      monster.showHpBar();
      view.showBuffView();
      view.playStoneEnd();
    }
  }

  /** While it is invisible bullets pass through, but other damage still applies. */
  private vanish(on: boolean): void {
    const { monster, view } = this;
    if (on === monster.data.isInvisible) return;
    monster.data.isInvisible = on;
    monster.showHpBar();
    if (on) monster.hideShodow();
    else monster.showShodow();
    view.rest();
  }

  /** Buries it, which makes it invincible. */
  dotombDown(): void {
    const { monster, view } = this;
    view.playerAppear1();
    monster.data.isInvincible = true;
    monster.hideHpBar();
    monster.hideShodow();
  }

  private dotombUp(): void {
    const { monster, view } = this;
    if (!monster.data.isInvincible) return;
    monster.data.isInvincible = false;
    view.playerAppear2();
    this.later(SETTLE.rise, () => {
      monster.showHpBar();
      monster.showShodow();
    });
  }

  /** Summons buried monsters on free cells. */
  private doSummon(): void {
    const { monster, view } = this;
    const grid = CellManager.getInstance();
    shake('small');
    playSound('mummySummon', false, 500);
    view.playSummon(SETTLE.summon);
    this.later(SUMMON.choose, () => {
      const cells = grid.getRandomCells_ForEmpty2(SUMMON.graves, false);
      for (const { pos_X, pos_Y } of cells) {
        EffecManager.getInstance().showEffect_ByType(EEffect_Type.EnemyShowSummon, pos_X, pos_Y, 1);
      }
      this.later(SUMMON.appear, () => {
        const { hp_total, attack } = monster.data;
        const [hpShare = 0, attackShare = 0] = monster.c.mult_spe;
        for (const cell of cells) {
          // Another summoner may have taken the cell meanwhile.
          if (cell.enemy) continue;
          EnemyManager.getInstance()
            .newEnemy_Normal(cell, SUMMON.monster, (hp_total * hpShare) / 100, (attack * attackShare) / 100, {
              ignoreShow: true,
              frameId: skinOfSummoned(),
            })
            .behavior.dotombDown();
        }
      });
    });
  }

  // ---- attacks -----------------------------------------------------------------------------------------------------

  /** Starts its attack or heal if it can act. Returns whether it does. */
  checkAttack(): boolean {
    const { monster } = this;
    if (!monster.data.isCanAttack()) return false;
    if (this.priestIndex > 0 && this.priestIndex % 2 === 0) {
      this.doPriest();
      return true;
    }
    const { attackType } = monster.c;
    const reach = { [EEnemyAttackType.melee]: 1, [EEnemyAttackType.archerRange]: SHORT_RANGE, archer: 9 }[attackType];
    if (this.getRangeToHero() > reach) return false;
    doAttack(monster);
    return true;
  }

  /** Heals itself and its neighbours. */
  private doPriest(): void {
    const { monster, view } = this;
    if (monster.data.isBoss()) shake('lit');
    view.playSkill();
    this.later(HEAL_SECONDS, () => {
      if (!monster.cell) return;
      playSound('jisi_healing', false, 500);
      healAround(
        monster.cell,
        Boolean(monster.c.isBoss),
        Math.ceil((monster.data.hp_total * (monster.c.mult_spe[0] ?? 0)) / 100),
      );
    });
  }

  // ---- the end -----------------------------------------------------------------------------------------------------

  checkDie(quiet: boolean, sound: boolean): void {
    checkDie(this.monster, quiet, sound);
  }

  clear(): void {
    eventer.offTarget(this);
    eventer.offTarget(this.view);
    this.view.clear();
  }

  getSaveObj(): BehaviorSave {
    const { stoneIndex, invisibleIndedx, priestIndex } = this;
    return {
      ...(stoneIndex && { stoneIndex }),
      ...(invisibleIndedx && { invisibleIndedx }),
      ...(priestIndex && { priestIndex }),
    };
  }

  setSaveObj(save: BehaviorSave = {}): void {
    this.stoneIndex = save.stoneIndex || this.stoneIndex;
    this.invisibleIndedx = save.invisibleIndedx || this.invisibleIndedx;
    this.priestIndex = save.priestIndex || this.priestIndex;
  }
}

/** In a chapter, summoned monsters get the skin of its scene. */
function skinOfSummoned(): number {
  const { gameType, level_normal } = LevelManager.getInstance();
  if (gameType !== 'normal') return 1;
  const scene = StageJson.getData(level_normal.stage)?.scene ?? 1;
  return HomeSceneJson.lookOf(scene, SUMMON.monster);
}
