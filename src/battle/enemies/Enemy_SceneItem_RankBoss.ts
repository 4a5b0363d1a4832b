import { type SpriteFrame, type Timer, tween, tweens } from '#engine';
import { EDamage_Direction } from '#shell/data/GameConsts';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { EnemyJson } from '#shell/tables/EnemyJson';
import { SysJson } from '#shell/tables/SysJson';
import { playSound } from '#ui/audio';
import { battleClock } from '../core/BattleClock.ts';
import { CellManager } from '../core/CellManager.ts';
import type { JumpZone } from '../core/CellPlan.ts';
import { chance } from '../core/chance.ts';
import { EAttackType } from '../core/EAttackType.ts';
import type { GameCell } from '../core/GameCell.ts';
import { ShowTextManager } from '../core/ShowTextManager.ts';
import { SpeedManager, timeBySpeed } from '../core/SpeedManager.ts';
import type { Bullet } from '../heroes/Bullet.ts';
import { type DamageOpt, ILevelAnalyDamageType } from '../heroes/DamageOpt.ts';
import { EEffect_Type } from '../heroes/EEffect_Type.ts';
import { EffecManager } from '../heroes/EffecManager.ts';
import type { Effect } from '../heroes/Effect.ts';
import { HeroManager } from '../heroes/HeroManager.ts';
import type { Level_Rank } from '../levels/Level_Rank.ts';
import { LevelManager } from '../levels/LevelManager.ts';
import { Enemy_Base, type EnemySave } from './Enemy_Base.ts';
import { EEnemy_Action, EEnemy_Type } from './EnemyConst.ts';
import { EnemyManager } from './EnemyManager.ts';
import { shake } from './shake.ts';

interface RankBossSave extends EnemySave {
  _currPartIndex: number;
  _partHp: number;
  _isKuangbao: boolean;
}

/** A skeleton slot that draws one part, in its plain or its weak form. */
interface PartSlot {
  name: string;
  part: number;
  isWeak: boolean;
  frame: SpriteFrame | null;
}

const SKELETON = 'enemy_shitouBoss';
/** Entrance animation; the parts are shown when it ends. */
const APPEAR = 'effect1_2';
const PART_SLOT = /^part(\d)_(\d+)$/;

/** Column and row offset of each part from the centre: the left side from the top down, then the right side. */
const PARTS = [
  [-1, -1],
  [-1, 0],
  [-1, 1],
  [1, -1],
  [1, 0],
  [1, 1],
] as const;
const FIRST_RIGHT = 3;
/** Weak part used when a save names none. */
const SPARE_PART = 1;

const SIZE = 3;
const PIECES = 6;
const CONSTANTS = 21;
const FURY_SIZE = 2.7;
const RANGED = 2;

/** Each blow of its attack: seconds of game time from the start, and the side of the hero. */
const BLOWS = [
  [0.4, 1],
  [1.1, -1],
] as const;
const ASIDE = 30;
/** Scroll progress at which it disappears and reappears. */
const FLASH = { gone: 0.1, back: 0.6 } as const;
/** The hit flash is white only at its start, so that the boss stays recognisable under a volley. */
const FLINCH = { seconds: 0.15, dark: 0.08, scale: 1.1 } as const;

/** The boss of the ranked match. It splits into pieces when its weak part breaks, and cannot be killed. */
export class Enemy_SceneItem_RankBoss extends Enemy_Base {
  private _currPartIndex = 0;
  /** Hits left on the weak part. */
  private _partHp = 0;
  private _isKuangbao = false;

  private slots: PartSlot[] = [];
  /** The berserk effect. */
  private fury: Effect | null = null;
  private blows: Timer[] = [];
  /** True while it is invisible during its teleport. */
  private isAway = false;
  /** Seconds left of the hit flash. */
  private flinching = 0;

  private get level(): Level_Rank {
    return LevelManager.getInstance().level_rank;
  }

  override init(): void {
    super.init();
    this.data.type = EEnemy_Type.SCENE_ITEM_RANKBOSS;
    this.data.cellCount = SIZE * SIZE;
    this._currPartIndex = Math.floor(PARTS.length * chance.roll());
  }

  override reset(): void {
    super.reset();
    this.data.isJumpEnemy = true;
    this.resetPartHp();
  }

  /** The weak part's hit count grows with the boss's level. */
  resetPartHp(): void {
    const [least = 0, byLevel = 0] = EnemyJson.getData(this.data.id)?.mult_spe ?? [];
    this._partHp = least + byLevel * this.level.bossLv;
    this.markPart();
  }

  /** Loads the skeleton and shows the boss. */
  initSpine(): void {
    const percent = EnemyJson.getData(this.data.id)?.mult_att ?? 100;
    this.data.attack = Math.floor((this.level.bossAttack * percent) / 100);
    eventer.on(GameEvent.EVENT_CHANGE_SPEED, this.refreshGameSpeed, this);
    this.refreshGameSpeed();
    this.spine?.initArmature(SKELETON).then((isHere) => {
      if (isHere) this.readSlots();
    });
    this.playAction(EEnemy_Action.Idle);
    if (this.level.isKuangbaoFloor()) this.addBuffView(EEffect_Type.BuffKuangbao);
  }

  refreshGameSpeed(): void {
    this.spine?.setBaseSpeed(SpeedManager.getInstance().getGameSpeed());
  }

  override onDestroy(): void {
    eventer.offTarget(this);
    this.dispose();
  }

  // ---- cells --------------------------------------------------------------------------------------------------------

  /** The weak part's cell is the main cell, the only one that bullets damage. */
  override setCell(cell: GameCell): void {
    super.setCell(cell);
    const [dx, dy] = PARTS[this._currPartIndex] ?? PARTS[SPARE_PART];
    for (const one of this.getMyCells()) {
      one.isMain = one.index_X === cell.index_X + dx && one.index_Y === cell.index_Y + dy;
    }
    this.data.isFrozen = false;
  }

  /** Keeps the weak part away from the edge of the field, where bullets could not reach it. */
  override getSaveZone(): JumpZone {
    const isLeft = this._currPartIndex < FIRST_RIGHT;
    return { startX: isLeft ? 2 : 1, endX: isLeft ? 6 : 5, startY: 2, endY: 8 };
  }

  override get isLeaving(): boolean {
    return this.isCanMove();
  }

  override moveY(progress: number): void {
    if (!this.isLeaving) return;
    super.moveY(progress);
    if (progress < FLASH.gone && !this.isAway) this.vanish();
    else if (progress >= FLASH.back && this.isAway) this.comeBack();
  }

  /** It never walks. */
  protected override travel(): void {}

  private vanish(): void {
    this.isAway = true;
    this.showEffect(EEffect_Type.FlashHide);
    playSound('bossShanxian', false, 100);
    this.node.opacity = 0;
  }

  private comeBack(): void {
    const { node } = this;
    this.isAway = false;
    const target = CellManager.getInstance().getCellByIndex(this.nextIndexX, this.nextIndexY);
    if (target) node.setPosition(target.pos_X, target.pos_Y);
    node.opacity = 10;
    tween(node).to(timeBySpeed(0.3), { opacity: 255 }).start();
    this.showEffect(EEffect_Type.FlashShow);
    this.playAction(EEnemy_Action.Idle);
  }

  /** At most one mine goes off under it. */
  override cellDilei(): boolean {
    const mine = this.getMyCells().find((cell) => cell.getDileiValue() > 0);
    if (mine) this.explode(mine, false);
    return mine !== undefined;
  }

  // ---- hits --------------------------------------------------------------------------------------------------------

  /** A bullet takes one point off the weak part, whatever its damage. Skill damage adds to the score. */
  override beAttack(
    damage: number,
    { type }: DamageOpt,
    _source: Bullet | null = null,
    _direction = EDamage_Direction.mind,
    attackType = EAttackType.NORMAL,
    textSize?: number,
    _quiet = false,
    struck: GameCell | null = null,
  ): boolean {
    const { cell, data } = this;
    if (data.isDie || !cell) return false;
    const texts = ShowTextManager.getInstance();
    if (damage < 1) {
      texts.showDamage_Miss(struck ?? cell);
      return false;
    }
    if (type === ILevelAnalyDamageType.bullet) this._partHp--;
    if (type === ILevelAnalyDamageType.heroSkill) {
      texts.showDamageByType(attackType, cell, damage, textSize);
      this.level.addDamage(damage);
    }
    this.refreshHp(true);
    if (this._partHp > 0) this.flinch();
    else {
      shake('small');
      this.die();
    }
    return false;
  }

  private flinch(): void {
    const { spine } = this;
    if (!spine) return;
    if (spine.current !== EEnemy_Action.beAttack) this.act(EEnemy_Action.beAttack);
    if (this.flinching > 0) return;
    this.flinching = FLINCH.seconds;
    spine.material = 'white';
    spine.node.setScale(FLINCH.scale);
  }

  override update(dt: number): void {
    const { spine } = this;
    if (this.flinching <= 0 || !spine) return;
    this.flinching -= dt * SpeedManager.getInstance().getGameSpeed();
    if (this.flinching < FLINCH.dark) spine.material = 'normal';
    if (this.flinching <= 0) spine.node.setScale(1);
  }

  // ---- attack -------------------------------------------------------------------------------------------------------

  /** Two blows at the main hero, from any row. */
  override checkAttack(): boolean {
    if (!this.data.isCanAttack()) return false;
    this.act(EEnemy_Action.Attack);
    this.blows = BLOWS.map(([seconds, side]) => battleClock.after(seconds, () => this.doOneAttack(side)));
    return true;
  }

  /** `direction`: 1 to the left of the hero, -1 to the right. */
  doOneAttack(direction: 1 | -1 = 1): void {
    const heroes = HeroManager.getInstance();
    const { x, y } = heroes.getMainHeroPos();
    const at = x - direction * ASIDE * (1 + Math.random());
    playSound('rankBossAttack');
    shake('max');
    EffecManager.getInstance().showEffect_ByType(EEffect_Type.RankBossAttack, at, y);
    const attack = this.data.attack * (this._isKuangbao ? SysJson.int(CONSTANTS, 3) : 1);
    heroes.mainHero?.beAttack(Math.ceil(attack / 2), RANGED, true, this._isKuangbao, true);
  }

  // ---- the end, and the next beginning -----------------------------------------------------------------------------

  override doOut(): void {
    this.die();
  }

  override die(): void {
    const { data, node } = this;
    if (data.isDie) return;
    this.letGo();
    this.showEffect(EEffect_Type.EnemyDie);
    this.clearCell();
    data.isDie = true;
    this.doFission(node);
    EnemyManager.getInstance().removeEnemy(this);
  }

  override clear(): void {
    this.letGo();
    super.clear();
  }

  /** Its pieces may land where it stood. */
  private doFission(from: { x: number; y: number }): void {
    this.level.setIsPartFloor();
    playSound('split', false, 60);
    for (const cell of CellManager.getInstance().getRandomCells_ForEmpty2(PIECES, false)) {
      EnemyManager.getInstance().newEnemy_RankMonster(cell).flyFrom(from);
    }
  }

  /** Hides it until its pieces have merged. */
  doHide(): void {
    this.data.isFrozen = true;
    this.node.active = false;
  }

  doShow(): void {
    const { node, data } = this;
    shake('mid');
    data.isFrozen = false;
    node.active = true;
    EffecManager.getInstance().showEffect_ByType(EEffect_Type.EnemyShow, 0, 0, SIZE, node);
    this.act(APPEAR);
    this.cellDilei();
  }

  private letGo(): void {
    this.clearAllBuffView();
    for (const timer of this.blows.splice(0)) timer.dispose();
    tweens.stopTarget(this.node);
  }

  // ---- display ------------------------------------------------------------------------------------------------------

  playAction(action: string, times = 0, done?: () => void): void {
    this.spine?.play(action, { times, done: done ?? null });
    this.refreshPart();
  }

  /** Plays an animation once, then returns to idle. */
  private act(action: string): void {
    this.playAction(action, 1, () => this.playAction(EEnemy_Action.Idle));
  }

  private showEffect(type: EEffect_Type): void {
    EffecManager.getInstance().showEffect_ByType(type, this.node.x, this.node.y, SIZE);
  }

  /** Reads the plain and weak attachments of each part from the skeleton. */
  private readSlots(): void {
    const { spine } = this;
    EnemyManager.getInstance().data_all.keepRig(spine?.data ?? null);
    this.slots = [];
    for (const name of spine?.data?.slots ?? []) {
      const [, part, place] = PART_SLOT.exec(name) ?? [];
      if (!part) continue;
      this.slots.push({
        name,
        part: Number(part),
        isWeak: Number(place) % 2 === 1,
        frame: spine?.findSlot(name) ?? null,
      });
    }
    this.refreshPart();
  }

  /** Draws the weak part in its glowing form and the others plain. */
  private refreshPart(): void {
    const { spine, _currPartIndex: weak } = this;
    const isPiling = spine?.current === APPEAR;
    for (const { name, part, isWeak, frame } of this.slots) {
      spine?.setSlot(name, !isPiling && isWeak === (part === weak) ? frame : null);
    }
  }

  /** Shows the remaining hits over the weak part. */
  private markPart(): void {
    PARTS.forEach((_, part) => {
      for (const name of [`lb_hp${part}`, `img_hp${part}`]) {
        const mark = this.node.find(name);
        if (mark) mark.active = part === this._currPartIndex;
      }
    });
    this.refreshHp();
  }

  refreshHp(pulses = false): void {
    const label = this.node.find(`lb_hp${this._currPartIndex}`);
    if (!label) return;
    this.setText(label, this._partHp);
    tweens.stopTarget(label);
    if (pulses) tween(label).to(0.2, { scale: 1.2 }).to(0.1, { scale: 1 }).start();
    else label.setScale(1);
  }

  /** Shows the berserk effect, its only buff icon. */
  addBuffView(type: EEffect_Type): void {
    if (type !== EEffect_Type.BuffKuangbao) return;
    this._isKuangbao = true;
    this.fury ??= EffecManager.getInstance().showEffect_ByType(type, 0, 0, FURY_SIZE, this.node);
  }

  clearAllBuffView(): void {
    if (this.fury) EffecManager.getInstance().removeEffect(this.fury);
    this.fury = null;
  }

  // ---- the run -----------------------------------------------------------------------------------------------------

  override getSaveObj(): RankBossSave {
    const { _currPartIndex, _partHp, _isKuangbao } = this;
    return { ...super.getSaveObj(), _currPartIndex, _partHp, _isKuangbao };
  }

  override setSaveObj(save?: Partial<RankBossSave> | null): void {
    if (!save) return;
    super.setSaveObj(save);
    this._currPartIndex = save._currPartIndex ?? SPARE_PART;
    this._partHp = save._partHp ?? this._partHp;
    if (save._isKuangbao) this.addBuffView(EEffect_Type.BuffKuangbao);
    this.markPart();
    this.refreshPart();
    if (this.cell) this.setCell(this.cell);
  }
}
