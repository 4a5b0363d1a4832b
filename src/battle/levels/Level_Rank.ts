import { EGame_StageType } from '#shell/data/GameConsts';
import { GameData } from '#shell/data/GameData';
import { ESystem_ID } from '#shell/data/SystemConst';
import { SystemManager } from '#shell/data/SystemManager';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { RankedJson } from '#shell/tables/RankedJson';
import { SysJson } from '#shell/tables/SysJson';
import { playSound } from '#ui/audio';
import { battleClock } from '../core/BattleClock.ts';
import { battleHooks } from '../core/battleHooks.ts';
import { CellManager } from '../core/CellManager.ts';
import type { GameCell } from '../core/GameCell.ts';
import { GameControl } from '../core/GameControl.ts';
import { GameManager } from '../core/GameManager.ts';
import type { Enemy_SceneItem_RankBoss } from '../enemies/Enemy_SceneItem_RankBoss.ts';
import { EEnemy_Type, EnemyConst } from '../enemies/EnemyConst.ts';
import { EnemyManager } from '../enemies/EnemyManager.ts';
import { throwPiece } from '../enemies/throwPiece.ts';
import { EEffect_Type } from '../heroes/EEffect_Type.ts';
import { behindCurtain } from './curtain.ts';
import { EnemyTipType } from './EnemyTipType.ts';
import type { GameOverData } from './GameOverData.ts';
import { Level_Base, type RunSave, readFields, type TopInfo } from './Level_Base.ts';
import { LevelData_Base } from './LevelData.ts';
import { LevelManager } from './LevelManager.ts';
import type { RunResult } from './RunTracker.ts';
import { gatherDrops } from './runEnd.ts';

const CONSTANTS = 21;
/** The cell of the first boss. */
const START = [3, 2] as const;

/** Seconds of game time from the merge until the new boss appears, and from then until it attacks. */
const MERGE = { show: 1, attack: 1 } as const;

/** The state of a match besides the battle itself; saved unchanged. */
const freshMatch = () => ({
  _totalDamage: 0,
  _bossLv: 0,
  /** Fixed on the first floor. */
  _bossAttack: 0,
  /** Whether the boss is split into pieces, and the floors begun since the split. */
  _isPartFloor: false,
  _isPartFloorIndex: 0,
  /** The berserk banner has been shown. */
  _isShowKuangbao: false,
  /** The entry, week and season that the match belongs to. */
  _battleId: 0,
  _battleRoundId: 0,
  _battleSeasonId: 0,
});

type Match = ReturnType<typeof freshMatch>;
type RankSave = RunSave & Match & { level: number; _stageProxy: { lvl: number } };

/** The ranked match: twenty turns against a boss that never dies, scored by damage. */
export class Level_Rank extends Level_Base {
  override readonly mode = EGame_StageType.RANK;
  override readonly resultPanel = 'PrefabUI_GameOver_Rank';
  override readonly data = new LevelData_Base();
  readonly sceneId = 8;

  private match = freshMatch();

  get totalDamage(): number {
    return this.match._totalDamage;
  }

  /** How often the boss's pieces have merged. */
  get bossLv(): number {
    return this.match._bossLv;
  }

  get bossAttack(): number {
    return this.match._bossAttack;
  }

  get isPartFloor(): boolean {
    return this.match._isPartFloor;
  }

  /** The last turn. */
  get maxRound(): number {
    return SysJson.int(CONSTANTS, 1);
  }

  /** The first turn in which the boss is berserk. */
  get kuangbaoRound(): number {
    return SysJson.int(CONSTANTS, 0);
  }

  private get season() {
    return battleHooks.rankedSeason();
  }

  /** A saved match is valid only for the same entry, week and season. */
  override isCanContinue(): boolean {
    const { match, season } = this;
    return (
      SystemManager.getInstance().isOpenSystem(ESystem_ID.RankCompetion) &&
      match._battleId === season.battleKey &&
      match._battleRoundId === season.round &&
      match._battleSeasonId === season.season
    );
  }

  // ---- the run -----------------------------------------------------------------------------------------------------

  override entered(stage: number): void {
    super.entered(stage);
    this.recordEntry();
  }

  private recordEntry(): void {
    const { battleKey, round, season } = this.season;
    Object.assign(this.match, { _battleId: battleKey, _battleRoundId: round, _battleSeasonId: season });
  }

  /** Switches the top bar to the match, new or resumed. */
  start(): void {
    eventer.emit(GameEvent.EVENT_REFRESH_DROP_TXT, {}, false);
    eventer.emit(GameEvent.EVENT_REFRESH_RANKDAMAGE, this.totalDamage);
  }

  override getTopInfoStrs(): TopInfo {
    return [String(Math.min(this.data.currentLevel, this.maxRound))];
  }

  addDamage(amount: number): void {
    this.match._totalDamage += amount;
    eventer.emit(GameEvent.EVENT_REFRESH_RANKDAMAGE, this.totalDamage);
  }

  // ---- turns -------------------------------------------------------------------------------------------------------

  override addEnemy(): void {
    const { currentLevel: turn } = this.data;
    if (turn === 1) {
      this.match._bossAttack = this.firstAttack();
      EnemyManager.getInstance().newEnemy_RankBoss(this.startCell);
    }
    if (turn <= this.kuangbaoRound) this.addEnemy_top([EnemyConst.ENEMY_ID_BONUS], 0, true, 0, this.sceneId);
  }

  private get startCell(): GameCell {
    return CellManager.getInstance().getCellByIndex(...START) as GameCell;
  }

  /** The boss's attack: a share of the hero's hit points that grows with the tier. */
  private firstAttack(): number {
    const { rankLv, season } = this.season;
    const percent = RankedJson.getConfigBySeasonLv(rankLv, season)?.bossAttack ?? SysJson.int(CONSTANTS, 2);
    return Math.ceil((GameData.getInstance().getHp() * percent) / 100);
  }

  override checkBossWarn(then: () => void): void {
    if (this.data.currentLevel > 1) then();
    else {
      const data = { type: EnemyTipType.boss, id: EnemyConst.ENEMY_ID_RANKBOSS };
      GameControl.getInstance().turn.present((cb) => ({ panel: 'PrefabUI_BossInfoTip', data: { ...data, cb } }), then);
    }
  }

  override nextFloor(): void {
    this.data.currentLevel++;
    if (this.isPartFloor) this.match._isPartFloorIndex++;
    if (this.isOver()) GameControl.getInstance().gameOver();
  }

  override isOver(): boolean {
    return this.data.currentLevel > this.maxRound;
  }

  override isKuangbaoFloor(): boolean {
    return this.data.currentLevel >= this.kuangbaoRound;
  }

  /** The banner is shown once, in the first berserk turn in which the boss is not split. */
  override showKuangbaoTip(then: () => void): void {
    const boss = EnemyManager.getInstance().getEnemyByType(EEnemy_Type.SCENE_ITEM_RANKBOSS);
    if (!boss || !this.isKuangbaoFloor()) {
      then();
      return;
    }
    (boss as Enemy_SceneItem_RankBoss).addBuffView(EEffect_Type.BuffKuangbao);
    if (this.match._isShowKuangbao) then();
    else {
      this.match._isShowKuangbao = true;
      GameControl.getInstance().turn.present((cb) => ({ panel: 'PrefabUI_KuangbaoTip', data: { cb } }), then);
    }
  }

  override doBackAllDrop(then: (seconds: number) => void): void {
    gatherDrops(then);
  }

  // ---- split and merge ---------------------------------------------------------------------------------------------

  setIsPartFloor(): void {
    this.match._isPartFloor = true;
    this.match._isPartFloorIndex = 0;
  }

  /** Starts the merge after the first whole volley since the split. Returns true if it did. */
  checkPartMerge(): boolean {
    if (!this.isPartFloor || this.match._isPartFloorIndex < 1) return false;
    const seconds = EnemyManager.getInstance()
      .getAllRankMasters()
      .map((piece) => piece.doRound());
    battleClock.after(Math.max(0, ...seconds), () => this.doPartMerge());
    return true;
  }

  doPartMerge(): void {
    const enemies = EnemyManager.getInstance();
    const grid = CellManager.getInstance();
    this.match._bossLv++;
    this.match._isPartFloor = false;
    const positions = enemies.getAllRankMasters().map((piece) => {
      const { x, y } = piece.node;
      piece.die();
      return { x, y };
    });
    const centre = grid.getRankBossJumpCell() ?? this.startCell;
    for (const { enemy } of grid.getCellsByPriest(centre, false)) enemy?.die(true);
    playSound('rankBossMix');
    const boss = enemies.newEnemy_RankBoss(centre);
    boss.doHide();
    for (const from of positions) throwPiece('RankMonster', from, { x: centre.pos_X, y: centre.pos_Y }, MERGE.show);
    battleClock.after(MERGE.show, () => {
      if (boss.data.isDie) return;
      boss.doShow();
      playSound('bossShow');
      battleClock.after(MERGE.attack, () => boss.checkAttack());
    });
  }

  // ---- result ------------------------------------------------------------------------------------------------------

  override doLost(): void {
    this.doOver();
  }

  /** Ends the match at the turn limit or on the hero's death; the damage counts either way. */
  doOver(): void {
    if (!this.isReqStart) {
      LevelManager.getInstance().startLevel_NormalBack(EGame_StageType.RANK);
      return;
    }
    const loop = GameManager.getInstance();
    // The curtain falls at once, because the battle's buttons can be tapped until then.
    this.reqGameOver(0, (data) => behindCurtain(() => this.runs.openResult(this, data, () => loop?.clearAll())));
  }

  override getResult(isWin: 0 | 1): RunResult {
    const { rankIndex: oldIndex, rankLv: rank, maxDamage: oldMaxDmg } = this.season;
    const damage = Math.ceil(this.totalDamage);
    return {
      request: { route: 'POST ranked-match/result', fields: { damage, dropItems: [] } },
      summary: { isWin, damage, rank, oldIndex, oldMaxDmg },
    };
  }

  override onSettled(data: GameOverData): GameOverData {
    return { ...data, newIndex: this.season.rankIndex };
  }

  // ---- requests ----------------------------------------------------------------------------------------------------

  reqEnterGame(done: () => void): void {
    this.runs.enter(this, 1, { route: 'POST ranked-match/enter', fields: null }, done);
  }

  // ---- saved game --------------------------------------------------------------------------------------------------

  override resetSaveObj(): void {
    super.resetSaveObj();
    const save: RankSave = {
      ...(this.remSaveObj as RunSave),
      ...this.match,
      level: this.data.currentLevel,
      _stageProxy: { lvl: 1 },
    };
    this.remSaveObj = save;
  }

  override setSaveObj(save?: RankSave | null): void {
    super.setSaveObj(save);
    if (save) this.read(save);
  }

  private read(save: RankSave): void {
    this.match = readFields(freshMatch(), save);
    this.data.currentLevel = save.level;
  }

  override clearSaveObj(): void {
    super.clearSaveObj();
    this.match = freshMatch();
    this.recordEntry();
    this.data.currentLevel = 1;
  }

  /** Restores the match first, because the boss reads its strength from it. */
  override resumeFromSaveObj(): void {
    if (this.remSaveObj) this.read(this.remSaveObj as RankSave);
    super.resumeFromSaveObj();
  }
}
