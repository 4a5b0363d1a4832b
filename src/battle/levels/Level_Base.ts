import { game } from '#proto';
import type { EGame_StageType } from '#shell/data/GameConsts';
import { GameData } from '#shell/data/GameData';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { askGame } from '#shell/net/askGame';
import { ServerManager } from '#shell/net/ServerManager';
import { toastRefusal } from '#shell/net/toastRefusal';
import type { PanelName } from '#shell/PanelName';
import { HomeSceneJson } from '#shell/tables/HomeSceneJson';
import { playSound } from '#ui/audio';
import { CellManager } from '../core/CellManager.ts';
import { ComboManager } from '../core/ComboManager.ts';
import { chance } from '../core/chance.ts';
import { DropItemManager } from '../core/DropItemManager.ts';
import type { GameCell } from '../core/GameCell.ts';
import { GameControl } from '../core/GameControl.ts';
import { GameManager } from '../core/GameManager.ts';
import type { Occupant } from '../core/Occupant.ts';
import { EnemyConst } from '../enemies/EnemyConst.ts';
import { EnemyManager } from '../enemies/EnemyManager.ts';
import { BeastSkillManager } from '../heroes/BeastSkillManager.ts';
import { BonusManager } from '../heroes/BonusManager.ts';
import { FashionSkillManager } from '../heroes/FashionSkillManager.ts';
import { HeroManager } from '../heroes/HeroManager.ts';
import { HeroSkillManager } from '../heroes/HeroSkillManager.ts';
import { AnalyticsForLevel, type RunCounters } from './AnalyticsForLevel.ts';
import type { ELevelTermEffectType } from './ELevelTermEffectType.ts';
import type { GameOverData } from './GameOverData.ts';
import type { LevelData_Base } from './LevelData.ts';
import { LevelManager } from './LevelManager.ts';
import type { RunResult, RunTracker } from './RunTracker.ts';
import { leaveThroughDoor } from './runEnd.ts';

type SaveOf<Owner extends { getSaveObj(): unknown }> = ReturnType<Owner['getSaveObj']>;

/** The saved form of a run; each mode adds its own fields. */
export interface RunSave {
  analys: RunCounters;
  enemys: SaveOf<EnemyManager>;
  bonus: SaveOf<BonusManager>;
  combo: SaveOf<ComboManager>;
  hero: SaveOf<HeroManager>;
  fashionSkill: SaveOf<FashionSkillManager>;
  /** The player's bullets in launch order, without those gained in the current volley. */
  bullets?: number[];
  /** Earned bonus picks, with the one that is offered. */
  waitBonusNum?: number;
  _battleVersion: string;
  isReqStart: boolean;
}

/** Copies the fields of `defaults` from a save; a field that the save lacks keeps its default. */
export function readFields<T extends object>(defaults: T, save: Partial<T>): T {
  const saved = (Object.keys(defaults) as (keyof T)[]).filter((key) => save[key] !== undefined);
  return { ...defaults, ...Object.fromEntries(saved.map((key) => [key, save[key]])) };
}

/** The texts of the top bar; `ratio` runs from 0 to 1. */
export type TopInfo = [title?: string, progress?: string, unused?: '', ratio?: number, isBerserk?: boolean];

/** 1: paid with diamonds, 2: after an advertisement. */
export type RevivalKind = 1 | 2;

/** A monster id, or one of the `ENEMY_ID_…` codes of stones, chests and boxes. */
type SpawnEntry = number;

const CAGE_ROW = 2;

/** Base of the mode controllers: entry and settlement, the run's save, its statistics, and spawning. */
export abstract class Level_Base {
  abstract readonly mode: EGame_StageType;
  abstract readonly data: LevelData_Base;
  readonly resultPanel: Extract<PanelName, `PrefabUI_GameOver_${string}`> = 'PrefabUI_GameOver_Normal';
  readonly analytics = new AnalyticsForLevel();

  /** The last snapshot of the run. */
  remSaveObj: RunSave | null = null;
  /** The server's battle version when the run was entered; a run is not resumed under another one. */
  _battleVersion = '';
  /** The server has accepted the entry and has not answered the result yet. */
  isReqStart = false;
  /** Whether the mode offers a revive. */
  readonly canRevive: boolean = false;
  /** Revives left. */
  continueTimer = 0;

  // ---- overridden by the modes -------------------------------------------------------------------------------------

  /** Whether the saved run is still valid. */
  isCanContinue(): boolean {
    return false;
  }
  /** Whether the turn limit is reached, so that a resumed run only has to be settled. */
  isOver(): boolean {
    return false;
  }
  /** Loads the level data for a new or resumed run. */
  startById(_id: number, _resumed: boolean): void {}
  /** Places what is on the field before the first floor of a new run. */
  readyEnemy(): void {}
  /** Shows the fog, once the field is set up. */
  showCloud(): void {}

  nextFloor(): void {}
  addEnemy(): void {}
  /** Shows the boss banner if one is due, then calls `then`. */
  checkBossWarn(then: () => void): void {
    then();
  }
  doBossKilled(_enemy: Occupant): void {}
  doMonsterKilled(_enemy: Occupant): void {}
  /** Recalls the drops on the field, and passes `then` the seconds of game time to wait for them. */
  doBackAllDrop(then: (seconds: number) => void): void {
    then(0);
  }
  reqRevival(_kind: RevivalKind, _done: () => void): void {}
  getEnemyHp(): number {
    return 10;
  }
  getEnemyAttack(): number {
    return 0;
  }
  /** Cell that auto aim must reach, 0 for any. */
  getAutoPos(): number {
    return 0;
  }
  getTermEffectValue(_key: ELevelTermEffectType): number {
    return 0;
  }
  isKuangbaoFloor(): boolean {
    return false;
  }
  isBossFloor(): boolean {
    return false;
  }
  /** Announces that the monsters go berserk, if due, then calls `then`. */
  showKuangbaoTip(then: () => void): void {
    then();
  }
  getTopInfoStrs(): TopInfo {
    return [];
  }

  // ---- entry and settlement ----------------------------------------------------------------------------------------

  protected get runs(): RunTracker {
    return LevelManager.getInstance().runs;
  }

  /** The server has opened a run of this stage. Modes extend this to take the run's seeds from the last push. */
  entered(_stage: number): void {
    this.isReqStart = true;
    this._battleVersion = ServerManager.getInstance().battleVersion;
  }

  /** The outcome if the run ended now. Must not change any state: it is called more than once for a win. */
  getResult(isWin: 0 | 1): RunResult {
    return { request: null, summary: { isWin } };
  }

  doWin(): void {
    this.reqGameOver(1, (data) => leaveThroughDoor(() => this.runs.openResult(this, data)));
  }

  doLost(): void {
    this.reqGameOver(0, (data) => this.runs.openResult(this, data));
  }

  /** Pauses the battle and settles the run. */
  protected reqGameOver(isWin: 0 | 1, show: (data: GameOverData) => void): void {
    const result = this.getResult(isWin);
    GameManager.getInstance()?.pauseGame();
    this.analytics.printAll(result.summary.stage ?? result.summary.rank ?? 0);
    this.runs.settle(this, result, show);
  }

  /** Runs when the server has paid, possibly after a restart; returns the data for the result panel. */
  onSettled(data: GameOverData): GameOverData {
    return data;
  }

  // ---- saved game --------------------------------------------------------------------------------------------------

  getSaveObj(): RunSave | null {
    return this.remSaveObj;
  }

  /** Takes a snapshot of the battle. */
  resetSaveObj(): void {
    // These keep their part of the snapshot in sections of their own.
    CellManager.getInstance().resetSaveObj();
    DropItemManager.getInstance().resetSaveObj();
    HeroSkillManager.getInstance().resetSaveObj();
    BeastSkillManager.getInstance().resetSaveObj();
    this.remSaveObj = {
      analys: this.analytics.getSaveObj(),
      enemys: EnemyManager.getInstance().getSaveObj(),
      bonus: BonusManager.getInstance().getSaveObj(),
      combo: ComboManager.getInstance().getSaveObj(),
      hero: HeroManager.getInstance().getSaveObj(),
      fashionSkill: FashionSkillManager.getInstance().getSaveObj(),
      bullets: GameData.getInstance().currentData.bullets,
      waitBonusNum: GameControl.getInstance().openBonusNum,
      _battleVersion: this._battleVersion,
      isReqStart: this.isReqStart,
    };
  }

  /** Called once, when the saved game is read. */
  setSaveObj(save?: RunSave | null): void {
    if (!save) return;
    this.remSaveObj = save;
    this._battleVersion = save._battleVersion;
    this.isReqStart = save.isReqStart ?? false;
    this.analytics.setSaveObj(save.analys);
  }

  clearSaveObj(): void {
    this.remSaveObj = null;
  }

  /** Restores the battle from the snapshot. */
  resumeFromSaveObj(): void {
    const save = this.remSaveObj;
    if (!save) return;
    EnemyManager.getInstance().setSaveObj(save.enemys);
    BonusManager.getInstance().setSaveObj(save.bonus);
    ComboManager.getInstance().setSaveObj(save.combo);
    DropItemManager.getInstance().continueGame(); // first: the team decides on the heroes' skills and bullets
    HeroManager.getInstance().setSaveObj(save.hero);
    HeroSkillManager.getInstance().continueGame();
    BeastSkillManager.getInstance().continueGame();
    FashionSkillManager.getInstance().setSaveObj(save.fashionSkill);
    GameControl.getInstance().waitBonusNum = save.waitBonusNum ?? 0;
    if (save.bullets) GameData.getInstance().currentData.bullets = [...save.bullets];
  }

  // ---- spawning ----------------------------------------------------------------------------------------------------

  /** Spawns into free cells of rows 1 and 2. A cage takes four cells there and kills their occupants. */
  addEnemy_top(entries: readonly SpawnEntry[], cageHero = 0, isBorn = true, cageCount = 0, scene = 1): void {
    const grid = CellManager.getInstance();
    const cageColumn = cageHero > 0 && cageCount > 0 ? this.findCageColumn() : null;
    const rows = grid.field.filter(({ index_Y }) => index_Y === 1 || index_Y === 2);
    const caged = rows.filter(({ index_X: x }) => cageColumn !== null && (x === cageColumn || x === cageColumn + 1));
    for (const cell of caged) cell.enemy?.die(true);
    // Listed after those deaths, because a monster that splits fills free cells.
    const free = rows.filter((cell) => !cell.enemy && !caged.includes(cell));
    this.spawn(entries, chance.shuffle(free), scene, isBorn, true);
    if (cageColumn !== null) {
      EnemyManager.getInstance().newEnemy_Cage(
        grid.getCellByIndex(cageColumn, CAGE_ROW) as GameCell,
        cageHero,
        cageCount,
      );
    }
    eventer.emit(GameEvent.EVENT_REFRESH_ENEMYINDEX);
  }

  addEnemy_randomPos(entries: readonly SpawnEntry[], isBorn = true, scene = 1): void {
    this.spawn(entries, CellManager.getInstance().getRandomCells_ForEmpty(entries.length), scene, isBorn, false);
    eventer.emit(GameEvent.EVENT_REFRESH_ENEMYINDEX);
  }

  private spawn(
    entries: readonly SpawnEntry[],
    cells: GameCell[],
    scene: number,
    isBorn: boolean,
    withSound: boolean,
  ): void {
    const enemies = EnemyManager.getInstance();
    entries.slice(0, cells.length).forEach((id, i) => {
      const cell = cells[i] as GameCell;
      if (id === EnemyConst.ENEMY_ID_STONE) enemies.newEnemy_Stone(cell, scene);
      else if (id === EnemyConst.ENEMY_ID_BONUS) enemies.newEnemy_Bonus(cell);
      else if (id === EnemyConst.ENEMY_ID_BOX1) enemies.newEnemy_Box(cell);
      else {
        if (withSound) playSound('enemyShow', false, 100);
        this.placeMonster(cell, id, scene, isBorn);
      }
    });
  }

  /** Spawns a monster with the level's hit points and attack, in the scene's skin. */
  protected placeMonster(cell: GameCell, id: number, scene: number, isBorn = true): void {
    const look = HomeSceneJson.lookOf(scene, id);
    const [hp, attack] = [this.getEnemyHp(), this.getEnemyAttack()];
    EnemyManager.getInstance().newEnemy_Normal(cell, id, hp, attack, { isBorn, frameId: look });
  }

  /** The left one of two random adjacent columns that no boss blocks. */
  private findCageColumn(): number | null {
    const grid = CellManager.getInstance();
    const hasBoss = (x: number): boolean => grid.getCellByIndex(x, CAGE_ROW)?.enemy?.data.isBoss() ?? false;
    return chance.pick([5, 4, 3, 2, 1, 0].filter((x) => !hasBoss(x) && !hasBoss(x + 1)));
  }

  // ---- requests ----------------------------------------------------------------------------------------------------

  /** Reports an advertisement watched in the bonus choice: 0 for new offers, 1 for taking all. */
  reqRecordDailyAdOpt(kind: 0 | 1, done: () => void, refused?: () => void): void {
    const message = game.RecordDailyAdOpt.create({ oType: kind, v: 1 });
    askGame('POST daily/record', message, done, { refused: toastRefusal(refused) });
  }
}
