/*
 * Runs one floor of the endless tower from entry to result, on top of the shared flow in
 * Level_Base. startById loads the floor's config and formation into `data`; turn 1 lays out the
 * formation, and later turns on a floor with a boss id roll for newcomers. Once the turn passes
 * kuangbaoRound, the monsters are enraged. Entry and a won result go through the run tracker,
 * while a defeat is reported directly. Floor, kill count and turn travel through the saved game,
 * and a test run ends in the editor.
 */
import type { game } from '#proto';
import { EGame_StageType } from '#shell/data/GameConsts';
import { ItemManager } from '#shell/data/ItemManager';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { askGame } from '#shell/net/askGame';
import { ServerManager } from '#shell/net/ServerManager';
import { FELL, WON } from '#shell/rules/modes';
import type { EndlessTowerFormationRow, Placed } from '#shell/tables/EndlessTowerFormationJson';
import { Language } from '#shell/text/Language';
import { getLongNumber } from '#shell/text/numbers';
import { ui } from '#ui/panels/ui';
import { CellManager } from '../core/CellManager.ts';
import { chance } from '../core/chance.ts';
import { ExcessiveComponent } from '../core/ExcessiveComponent.ts';
import type { GameCell } from '../core/GameCell.ts';
import { GameControl } from '../core/GameControl.ts';
import type { Occupant } from '../core/Occupant.ts';
import { goBerserk } from '../enemies/berserk.ts';
import type { FlashStep } from '../enemies/Enemy_SceneItem_FlashStone.ts';
import { EnemyConst } from '../enemies/EnemyConst.ts';
import { EnemyManager } from '../enemies/EnemyManager.ts';
import { EEffect_Type } from '../heroes/EEffect_Type.ts';
import { EffecManager } from '../heroes/EffecManager.ts';
import { EnemyTipType } from './EnemyTipType.ts';
import { Level_Base, type RunSave, type TopInfo } from './Level_Base.ts';
import { BOSS_CODE, LevelData_Tower } from './LevelData_Tower.ts';
import { LevelManager } from './LevelManager.ts';
import type { RunResult } from './RunTracker.ts';
import { gatherDrops, showBossFall } from './runEnd.ts';

/** From this floor on, the monsters go berserk one turn earlier. */
const EARLY_BERSERK_FLOOR = 201;
/** Turns before the monsters go berserk, when there is no formation. */
const DEFAULT_BERSERK_ROUND = 10;
/** The boss of a formation that has a boss cell but no boss id. */
const DEFAULT_BOSS = 2;
/** The effect layer of the fog. */
const FOG_LAYER = 3;

/**
 * Adds the tower's progress to the base save. `_stageProxy.lvl` holds the floor while `level`
 * holds the turn, so the two must not be swapped.
 */
interface TowerSave extends RunSave {
  _stageProxy: { lvl: number };
  killEnemyNum: number;
  challenge_bonus_time: number;
  /** The turn. */
  level: number;
}

/** The endless tower: a fixed formation on every floor, and monsters that go berserk after some turns. */
export class Level_Tower extends Level_Base {
  override readonly mode = EGame_StageType.TOWER;
  override readonly resultPanel = 'PrefabUI_GameOver_Tower';
  override readonly data = new LevelData_Tower();

  /** The run was entered automatically after a win. */
  isAutoNext = false;
  /** The formation of a test run from the editor. Such a run is not reported to the server. */
  testFormation: EndlessTowerFormationRow | null = null;

  private _stage = 1;
  private killEnemyNum = 0;
  /** The turn to resume at; 0 for none. */
  private remLevel = 0;

  get proxy(): game.EndlessTower | null {
    return ItemManager.getInstance().towerProxy;
  }

  /** The floor that the player has to win next. */
  get floor(): number {
    // A missing proxy and a level of 0 both give floor 1.
    return getLongNumber(this.proxy?.lvl) || 1;
  }

  /** The floor of the run. */
  get stage(): number {
    return this._stage;
  }

  refreshInfo(): void {
    eventer.emit(GameEvent.EVENT_REFRESH_STAGE);
  }

  /**
   * A saved battle can go on only if its floor is still the next one to win and it was saved under
   * the current battle version. Without tower data from the server the answer is no.
   */
  override isCanContinue(): boolean {
    const isSameFloor = this.proxy !== null && this.floor === this.stage;
    return isSameFloor && this._battleVersion === ServerManager.getInstance().battleVersion;
  }

  // ---- the run -----------------------------------------------------------------------------------------------------

  get isTest(): boolean {
    return this.testFormation !== null;
  }

  /**
   * RunTracker calls this once the server has accepted the entry, so `stage` is already right
   * before startById runs.
   */
  override entered(floor: number): void {
    super.entered(floor);
    this._stage = floor;
  }

  override startById(floor: number): void {
    this._stage = floor;
    this.data.setConf(floor, this.testFormation);
    // Applied after setConf so that the saved turn has the last word. It is then zeroed, which
    // keeps a later start from jumping to an old turn.
    if (this.remLevel > 0) this.data.currentLevel = this.remLevel;
    this.remLevel = 0;
    eventer.emit(GameEvent.EVENT_REFRESH_DROP_TXT, {}, false);
  }

  override showCloud(): void {
    for (const index of this.data.formation?.cloud ?? []) {
      const { pos_X, pos_Y } = cellAt(index);
      EffecManager.getInstance().showEffect_ByType(EEffect_Type.Cloud, pos_X, pos_Y, 1, null, FOG_LAYER);
    }
  }

  override getTopInfoStrs(): TopInfo {
    const { currentLevel: turn } = this.data;
    // At turn 3 of 10 the texts include "3/10" and the fraction is 0.3. Past the limit the
    // fraction is fixed at 1, so it cannot exceed a full bar.
    const { kuangbaoRound } = this;
    const title = Language.getStrByStr('试炼塔第{stage}层', { stage: this.stage });
    if (this.isKuangbaoFloor()) return [title, Language.getStrByStr('狂暴中'), '', 1, true];
    return [title, `${turn}/${kuangbaoRound}`, '', turn / kuangbaoRound];
  }

  /** Where auto battle aims during the first turns. */
  override getAutoPos(): number {
    const { autoPos = 0, autoRound = 0 } = this.data.formation ?? {};
    // With an autoRound of 3, turns 1 to 3 aim at autoPos and turn 4 returns 0, as does a floor
    // without a formation.
    return this.data.currentLevel <= autoRound ? autoPos : 0;
  }

  /**
   * Rounds up after applying the formation's factor: 101 base health times 1.5 is 151.5 and
   * becomes 152. A missing factor counts as 1, a missing config as 0 health.
   */
  override getEnemyHp(): number {
    const { config, formation } = this.data;
    return Math.ceil((config?.monsterHp ?? 0) * (formation?.mul_hp ?? 1));
  }

  override getEnemyAttack(): number {
    const { config, formation } = this.data;
    return Math.ceil((config?.monsterAtk ?? 0) * (formation?.mul_atk ?? 1));
  }

  private get scene(): number {
    return this.data.config?.scene ?? 1;
  }

  // ---- turns -------------------------------------------------------------------------------------------------------

  override nextFloor(): void {
    this.data.currentLevel++;
  }

  /**
   * Turn 1 places the whole formation; later turns bring in newcomers only while the floor has a
   * boss id.
   */
  override addEnemy(): void {
    const { currentLevel: turn, formation, bossId } = this.data;
    if (!formation) return;
    if (turn === 1) {
      for (const placed of formation.posArr) this.put(placed);
      eventer.emit(GameEvent.EVENT_REFRESH_ENEMYINDEX);
      return;
    }
    if (bossId === 0) return;
    // Each entry gets its own roll, so one turn may add several monsters or none. At 30 percent, a
    // roll of 0.25 gives 25 and passes, while 0.4 gives 40 and fails.
    const born = formation.enemyBorn.filter(([, percent]) => 100 * chance.roll() <= percent);
    const ids = born.map(([id]) => id);
    this.addEnemy_top(ids, 0, true, 0, this.scene);
    // Newcomers arrive calm, so every turn after the first berserk one enrages the field again.
    // The first one, kuangbaoRound + 1, is left to showKuangbaoTip.
    if (turn > this.kuangbaoRound + 1) this.enrage();
  }

  /**
   * The code decides what `more` contains: steps for a flash stone, a number for a stone wall. The
   * casts are not checked at run time, so the table row has to match. A code outside the special
   * cases is taken as a monster id.
   */
  private put([code, index, more]: Placed): void {
    const enemies = EnemyManager.getInstance();
    const cell = cellAt(index);
    if (code === BOSS_CODE) this.placeBoss(cell);
    else if (code === EnemyConst.ENEMY_ID_FLASHSTONE) enemies.newEnemy_FlashStone(cell, more as FlashStep[]);
    else if (code === EnemyConst.ENEMY_ID_STONEWALL) enemies.newEnemy_StoneWall(cell, more as number);
    else if (code === EnemyConst.ENEMY_ID_STATICSTONE) enemies.newEnemy_StaticStone(cell, this.scene);
    else this.placeMonster(cell, code, this.scene);
  }

  /**
   * BOSS_CODE only marks the cell; which boss appears comes from bossId, with 0 replaced by
   * DEFAULT_BOSS. Health and attack use the boss's own base values and factors, but the ordinary
   * monsters' attack is passed along too.
   */
  private placeBoss(cell: GameCell): void {
    const { config, formation, bossId } = this.data;
    const hp = Math.ceil((config?.bossHp ?? 0) * (formation?.mul_bossHp ?? 1));
    const attack = Math.ceil((config?.bossAtk ?? 0) * (formation?.mul_bossAtk ?? 1));
    EnemyManager.getInstance().newEnemy_Boss(cell, bossId || DEFAULT_BOSS, hp, attack, {
      monsterAttack: this.getEnemyAttack(),
    });
    ExcessiveComponent.getInstance().hitShake('mid', true, 0.1);
  }

  /**
   * The turn flow continues only through `then`, so both branches must pass it on: directly when
   * there is nothing to announce, otherwise by way of the panel.
   */
  override checkBossWarn(then: () => void): void {
    const { currentLevel, bossId } = this.data;
    if (currentLevel !== 1 || bossId === 0) then();
    else {
      const data = { type: EnemyTipType.boss, id: bossId };
      GameControl.getInstance().turn.present((cb) => ({ panel: 'PrefabUI_BossInfoTip', data: { ...data, cb } }), then);
    }
  }

  // ---- berserk -----------------------------------------------------------------------------------------------------

  /** The last turn before the monsters go berserk. */
  private get kuangbaoRound(): number {
    const { formation } = this.data;
    // A kbRound of 10 stays 10 on floor 200, so turn 11 is the first berserk one. On floor 201 it
    // becomes 9 and turn 10 is the first.
    return formation ? formation.kbRound - (this.stage >= EARLY_BERSERK_FLOOR ? 1 : 0) : DEFAULT_BERSERK_ROUND;
  }

  override isKuangbaoFloor(): boolean {
    return this.data.currentLevel > this.kuangbaoRound;
  }

  override showKuangbaoTip(then: () => void): void {
    // Equality, not "greater than", makes the tip appear on the first berserk turn alone.
    if (this.data.currentLevel !== this.kuangbaoRound + 1) {
      then();
      return;
    }
    this.enrage();
    GameControl.getInstance().turn.present((cb) => ({ panel: 'PrefabUI_KuangbaoTip', data: { cb } }), then);
  }

  /**
   * Takes in the whole field, so a monster that survives several berserk turns is passed to
   * goBerserk again on each.
   */
  private enrage(): void {
    for (const monster of EnemyManager.getInstance().getAllMonster()) goBerserk(monster);
  }

  // ---- kills and result --------------------------------------------------------------------------------------------

  override doMonsterKilled(): void {
    this.killEnemyNum++;
  }

  /**
   * The boss's death decides the floor: the remaining enemies are removed and the win is declared,
   * however many were left.
   */
  override doBossKilled(boss: Occupant): void {
    showBossFall(boss);
    EnemyManager.getInstance().killAllEnenmy();
    GameControl.getInstance().gameWin(0.4);
  }

  override doBackAllDrop(then: (seconds: number) => void): void {
    gatherDrops(then);
  }

  /** A defeat pays nothing, so its panel does not wait for the server; see `doLost`. */
  override getResult(isWin: 0 | 1): RunResult {
    // Only a win whose start was registered in isReqStart carries a request. With null,
    // RunTracker.settle goes straight to the result panel.
    const fields = { msg: WON, killNum: this.killEnemyNum };
    return {
      request: isWin && this.isReqStart ? { route: 'POST endless-tower/settle', fields } : null,
      summary: { isWin, stage: this.stage, level: this.data.currentLevel },
    };
  }

  override doWin(): void {
    if (!this.backToEditor()) super.doWin();
  }

  /**
   * The test check comes first so that an editor run sends nothing. The report bypasses the run
   * tracker and has no callback, so the base handling follows without waiting for an answer.
   */
  override doLost(): void {
    if (this.backToEditor()) return;
    this.reqGameFall();
    super.doLost();
  }

  /** Returns to the formation editor if this is a test run; false if it is not. */
  backToEditor(): boolean {
    if (!this.isTest) return false;
    LevelManager.getInstance().startLevel_NormalBack(EGame_StageType.TOWER);
    ui.open('PrefabUI_TowerEditor');
    return true;
  }

  // ---- requests ----------------------------------------------------------------------------------------------------

  reqEnterGame(floor: number, done: () => void, refused?: () => void): void {
    const fields = { stageId: floor, boxId: 1 };
    // The tracker ignores this call while an earlier entry is pending, in which case neither
    // callback runs. On success `entered` sets the floor before `done` is called.
    this.runs.enter(this, floor, { route: 'POST endless-tower/enter', fields }, done, refused);
  }

  private reqGameFall(): void {
    askGame('POST endless-tower/settle', { msg: FELL, killNum: this.killEnemyNum });
  }

  /** Opens the chest of a tenth floor. */
  reqGetBodx(done: () => void): void {
    askGame('GET endless-tower/box', null, done);
  }

  // ---- saved game --------------------------------------------------------------------------------------------------

  override resetSaveObj(): void {
    super.resetSaveObj();
    // The base method has to run first, because its fresh remSaveObj is spread into this one.
    const save: TowerSave = {
      ...(this.remSaveObj as RunSave),
      _stageProxy: { lvl: this.stage },
      killEnemyNum: this.killEnemyNum,
      challenge_bonus_time: this.data.challenge_bonus_time,
      level: this.data.currentLevel,
    };
    this.remSaveObj = save;
  }

  override setSaveObj(save?: TowerSave | null): void {
    super.setSaveObj(save);
    if (save) this.read(save);
  }

  /**
   * Fills gaps in a save with floor 1, no kills and turn 1. The turn is only parked in remLevel;
   * startById moves it into `data`.
   */
  private read(save: TowerSave): void {
    this._stage = save._stageProxy?.lvl ?? 1;
    this.killEnemyNum = save.killEnemyNum ?? 0;
    this.remLevel = save.level ?? 1;
  }

  override clearSaveObj(): void {
    super.clearSaveObj();
    this.killEnemyNum = 0;
    this.remLevel = 0;
  }

  override resumeFromSaveObj(): void {
    super.resumeFromSaveObj();
    // startById zeroes remLevel, so the save is read again to make the turn available for this
    // resume.
    if (this.remSaveObj) this.read(this.remSaveObj as TowerSave);
  }
}

/**
 * Turns a flat field index from the formation table into a cell. The cast hides an undefined
 * result, so an index must lie within the field.
 */
const cellAt = (index: number): GameCell => CellManager.getInstance().field[index] as GameCell;
