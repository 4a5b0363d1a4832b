import type { game, Init } from '#proto';
import { GameData } from '#shell/data/GameData';
import { EItemID } from '#shell/data/ItemConst';
import { SeedRandom } from '#shell/data/SeedRandom';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { Consts } from '#shell/launch/Consts';
import { ServerManager } from '#shell/net/ServerManager';
import { SENIOR_FLOOR } from '#shell/rules/floors';
import { type BossLoot, Loot, wholeCount } from '#shell/rules/loot';
import type { ItemCount } from '#shell/tables/ItemCount';
import type { DropRow } from '#shell/tables/StageDropJson';
import { getTableConfig } from '#shell/tables/store';
import { Language } from '#shell/text/Language';
import { ui } from '#ui/panels/ui';
import { CellManager } from '../core/CellManager.ts';
import { chance } from '../core/chance.ts';
import { DropItemManager } from '../core/DropItemManager.ts';
import { ExcessiveComponent } from '../core/ExcessiveComponent.ts';
import type { GameCell } from '../core/GameCell.ts';
import { GameControl } from '../core/GameControl.ts';
import { EDropItemType } from '../core/GameDropItem.ts';
import type { Occupant } from '../core/Occupant.ts';
import { EnemyConst } from '../enemies/EnemyConst.ts';
import { EnemyManager } from '../enemies/EnemyManager.ts';
import { ELevelTermEffectType } from './ELevelTermEffectType.ts';
import { EnemyTipType } from './EnemyTipType.ts';
import { Level_Base, type RunSave, readFields, type TopInfo } from './Level_Base.ts';
import type { LevelData_Floors } from './LevelData_Floors.ts';

const BOSS_CELL = { x: 3, y: 2 };
/** The basic monster, which never gets an introduction banner. */
const BASIC_ENEMY = 11;
/** The chance in percent that a monster drops a heal, and the heal as a share of the monster's attack. */
const HEAL_CHANCE = 30;
const HEAL_SHARE = 0.2;
/** The seeds of a run that was not entered on the server. */
const LOCAL_SEEDS = { monsterSeed: 3873, dropSeed: 4052 };

export interface Seeds {
  dropSeed: number;
  monsterSeed: number;
}

/** The state of a run besides the battle itself; saved unchanged. */
export const freshFloors = () => ({
  dropMap: {} as Record<string, number>,
  killEnemyNum: 0,
  killBosssNum: 0,
  killSeniorNum: 0,
  /** The senior boss's position in the order of kills, from 1; 0 while it lives. The server replays the loot by it. */
  _killSeniorIndex: 0,
  /** Successful draws of the spawn stream. */
  enemyNum: 0,
  /** Overflow floors: those that entered after the boss. */
  overMaxCenNum: 0,
  iskilledBoss: false,
  isKilledSenior: false,
  /** The monsters whose introduction banner was shown in this run. */
  showInfoIds: [] as number[],
});

type FloorsRun = ReturnType<typeof freshFloors>;

export type FloorsSave<Run extends FloorsRun = FloorsRun> = RunSave &
  Run & {
    stage: number;
    level: number;
    continueTimer: number;
    addEnemySeed: number;
    dropSeed: number;
    _stageProxy: Seeds | null;
  };

/**
 * A run over floors up to a boss. Spawns and loot are drawn from the server's seeds, so the server can reproduce them.
 */
export abstract class Level_Floors<Run extends FloorsRun = FloorsRun> extends Level_Base {
  override readonly canRevive = true;
  abstract override readonly data: LevelData_Floors;

  /** The stage that is played. */
  abstract stage: number;
  /** The last push from the server, which has the seeds of the open run. */
  abstract readonly proxy: Partial<Seeds> | null;

  /** The boss has been spawned. */
  isSummonBoss = false;
  run = this.freshRun();

  private seeds: Seeds | null = null;
  private readonly spawns = new SeedRandom(1);
  private loot: Loot | null = null;
  private lootSeed = 1;
  /** The floor to resume at; 0 for none. */
  private remLevel = 0;
  private warning: { type: EnemyTipType; id?: number } | null = null;

  protected abstract freshRun(): Run;
  /** The stage's row of the loot table. */
  protected abstract get dropRow(): DropRow | undefined;
  protected abstract get seniorLoot(): BossLoot | undefined;
  protected abstract get scene(): number;
  protected abstract get title(): string;

  // ---- seeds -------------------------------------------------------------------------------------------------------

  override entered(stage: number): void {
    super.entered(stage);
    const { dropSeed = 0, monsterSeed = 0 } = this.proxy ?? {};
    this.stage = stage;
    this.seeds = { dropSeed, monsterSeed };
    this.seedStreams(this.seeds);
  }

  private seedStreams({ dropSeed, monsterSeed }: Seeds): void {
    this.spawns.seed = monsterSeed || 10;
    this.lootSeed = dropSeed || 10;
    this.loot = null;
  }

  /** The saved run is valid while the server has the same seeds and the same battle version. */
  override isCanContinue(): boolean {
    const { proxy, seeds } = this;
    return (
      proxy !== null &&
      seeds !== null &&
      proxy.dropSeed === seeds.dropSeed &&
      proxy.monsterSeed === seeds.monsterSeed &&
      this._battleVersion === ServerManager.getInstance().battleVersion
    );
  }

  // ---- floors ------------------------------------------------------------------------------------------------------

  /** Moves to the saved floor, if any. Call after the level data are loaded. */
  protected restoreFloor(): void {
    this.isSummonBoss = false;
    if (this.remLevel === 0) return;
    this.data.currentLevel = this.remLevel;
    this.remLevel = 0;
    this.isSummonBoss = this.isBossFloor();
  }

  override isBossFloor(): boolean {
    return this.data.currentLevel >= this.data.totalLevel;
  }

  override getEnemyHp(): number {
    return this.data.interpolate(this.data.hp_start, this.data.hp_end);
  }

  override getEnemyAttack(): number {
    return this.data.interpolate(this.data.attack_start, this.data.attack_end);
  }

  getBossHp(): number {
    return this.data.boss_hp;
  }

  getEnemyBossAttack(): number {
    return this.data.conf?.boss_attack ?? 0;
  }

  override getTopInfoStrs(): TopInfo {
    const { currentLevel, totalLevel } = this.data;
    if (this.isBossFloor()) return [this.title, Language.getStrByStr('首领'), '', 1];
    return [this.title, `${currentLevel}/${totalLevel}`, '', currentLevel / totalLevel];
  }

  override nextFloor(): void {
    if (!this.isBossFloor()) this.data.currentLevel++;
  }

  override addEnemy(): void {
    this.warning = null;
    const { currentLevel, totalLevel, senior_id } = this.data;
    if (this.isBossFloor()) {
      if (this.isSummonBoss) this.addOverflow();
      else this.addBoss();
      return;
    }
    if (senior_id > 0 && currentLevel === SENIOR_FLOOR) this.addBoss(true);
    else this.addNormalEnemy();
    const warns = currentLevel === totalLevel - 1 || (senior_id > 0 && currentLevel === SENIOR_FLOOR - 1);
    if (warns) this.warning = { type: EnemyTipType.bossWarn };
  }

  override checkBossWarn(then: () => void): void {
    const { warning } = this;
    const { turn } = GameControl.getInstance();
    if (warning) turn.present((cb) => ({ panel: 'PrefabUI_BossInfoTip', data: { ...warning, cb } }), then);
    else then();
  }

  private addOverflow(): void {
    this.run.overMaxCenNum++;
    this.addNormalEnemy(false);
  }

  /** A term makes monsters and bosses spawn on random cells. */
  private get isScattered(): boolean {
    return this.getTermEffectValue(ELevelTermEffectType.EnemyRandomPoint) > 0;
  }

  addBoss(senior = false): void {
    const { conf, bossId, senior_id } = this.data;
    if (!conf) return;
    if (!senior) this.isSummonBoss = true;
    const grid = CellManager.getInstance();
    const at = this.isScattered
      ? { x: Math.floor(5 * chance.roll() + 1), y: Math.floor(5 * chance.roll() + 2) }
      : BOSS_CELL;
    for (const cell of grid.field) {
      const isUnder = Math.abs(cell.index_X - at.x) <= 1 && Math.abs(cell.index_Y - at.y) <= 1;
      if (isUnder) cell.enemy?.die(true);
    }
    const id = senior ? senior_id : bossId;
    this.warning = { type: EnemyTipType.boss, id };
    ExcessiveComponent.getInstance().hitShake('mid', false);
    EnemyManager.getInstance().newEnemy_Boss(
      grid.getCellByIndex(at.x, at.y) as GameCell,
      id,
      senior ? conf.senior_hp : this.getBossHp(),
      senior ? conf.senior_attack : this.getEnemyBossAttack(),
      { monsterAttack: this.getEnemyAttack(), isSenior: senior },
    );
  }

  /** Spawns a floor. `isBorn` is false for an overflow floor, whose monsters drop no loot. */
  addNormalEnemy(isBorn = true): void {
    const range = this.data.getCurrentLevelData();
    const freeCells = CellManager.getInstance().getAddEnemyCellNums();
    const list: number[] = [];
    if (!this.isBossFloor()) list.push(EnemyConst.ENEMY_ID_BOX1);
    if (this.hasBonusChest()) list.push(EnemyConst.ENEMY_ID_BONUS);
    const scattered: number[] = [];
    const monsters = this.isScattered ? scattered : list;
    const fresh: number[] = [];
    for (const odds of this.spawnChances(range?.enemyBorn ?? [], isBorn)) {
      if (!this.rollSpawn(odds, isBorn) || list.length >= freeCells) continue;
      const id = this.data.getEnemyId();
      if (isBorn && id !== BASIC_ENEMY && !this.run.showInfoIds.includes(id)) {
        this.run.showInfoIds.push(id);
        fresh.push(id);
      }
      monsters.push(id);
    }
    for (const odds of range?.stoneBorn ?? []) {
      if (chance.roll() * 1000 < odds && list.length < freeCells) list.push(EnemyConst.ENEMY_ID_STONE);
    }
    if (fresh.length > 0) ui.open({ panel: 'PrefabUI_EnemyInfoTip', data: { enemyIds: fresh, sceneId: this.scene } });
    this.placeFloor(list, isBorn);
    if (scattered.length > 0) this.addEnemy_randomPos(scattered, isBorn, this.scene);
  }

  /** Places a floor's spawn list. */
  protected placeFloor(list: readonly number[], isBorn: boolean): void {
    this.addEnemy_top(list, 0, isBorn, 0, this.scene);
  }

  protected hasBonusChest(): boolean {
    const floor = this.data.currentLevel;
    return !this.isBossFloor() && floor > 2 && floor % 2 === 1;
  }

  /** The spawn chances of a floor; on overflow floors a term may add more. */
  private spawnChances(odds: readonly number[], isBorn: boolean): readonly number[] {
    const more = isBorn ? 0 : this.getTermEffectValue(ELevelTermEffectType.EnemyNumAdd);
    const count = odds.length + Math.floor((more * odds.length) / 1000);
    return Array.from({ length: count }, (_, i) => odds[i % odds.length] ?? 0);
  }

  /** Rolls one spawn chance. Regular floors use the spawn stream, which the server reproduces. */
  private rollSpawn(odds: number, isBorn: boolean): boolean {
    if (!isBorn) return GameData.getInstance().currentData.getFinghtRandom(0, 1000) < odds;
    const isIn = this.spawns.range(0, 1000) < odds;
    if (isIn) this.run.enemyNum++;
    return isIn;
  }

  // ---- kills and loot ----------------------------------------------------------------------------------------------

  private get drops(): Loot | null {
    const { dropRow } = this;
    if (dropRow) this.loot ??= new Loot(dropRow, this.lootSeed);
    return this.loot;
  }

  override doMonsterKilled(monster: Occupant): void {
    const { run, drops } = this;
    const { data, node } = monster;
    if (!drops) return;
    if (data.isBoss()) {
      this.collect(data.isSenior ? this.killSenior(drops) : this.killBoss(drops), monster);
      return;
    }
    if (run.killBosssNum > 0 || !data.isBorn) return;
    run.killEnemyNum++;
    this.collect(drops.monster(), monster);
    if (GameData.getInstance().currentData.getFinghtRandom(0, 100) >= HEAL_CHANCE) return;
    const heal = Math.ceil(HEAL_SHARE * data.original_attack);
    DropItemManager.getInstance().addDropItem({ x: node.x, y: node.y }, EDropItemType.Hp, 0, heal);
  }

  private killBoss(drops: Loot): ItemCount[] {
    this.run.killBosssNum++;
    return drops.boss();
  }

  protected killSenior(drops: Loot): ItemCount[] {
    this.run.isKilledSenior = true;
    this.run.killSeniorNum++;
    this.run._killSeniorIndex = this.run.killEnemyNum + 1;
    return drops.boss(this.seniorLoot);
  }

  /** Adds loot to the run's total and shows it on the field: one sprite per coin, and one per other item. */
  private collect(items: readonly ItemCount[], from: Occupant): void {
    const drops = DropItemManager.getInstance();
    const isBoss = from.data.isBoss();
    for (const [id, count] of items) {
      this.run.dropMap[id] = (this.run.dropMap[id] ?? 0) + count;
      const isPiece = getTableConfig('Equipment', id) !== undefined;
      const sprites = id === EItemID.GOLD ? count : 1;
      for (let i = 0; i < sprites; i++) {
        const at = { x: from.node.x, y: from.node.y };
        const side = Math.random() < 0.5 ? -1 : 1;
        const to = { x: at.x + side * (100 + 100 * Math.random()), y: at.y + 120 * (2 * Math.random() - 1) };
        const type = isPiece ? EDropItemType.Equipment : EDropItemType.Item;
        drops.addDropItem(at, type, id, 0, 1, i > 0, isBoss ? to : undefined);
      }
    }
  }

  protected emitDrops(animated: boolean): void {
    eventer.emit(GameEvent.EVENT_REFRESH_DROP_TXT, this.run.dropMap, animated);
  }

  /** The fields of the result request. The server computes the loot itself from the kills. */
  protected get fightResult(): Init<game.FightResult> {
    const { run, stage, data } = this;
    const found = Object.entries(run.dropMap).map(([id, num]) => ({ id: Number(id), num: wholeCount(num) }));
    return {
      stage,
      lvl: data.currentLevel,
      killNum: run.killEnemyNum,
      bossDrop: run.killBosssNum,
      seniorDrop: run.killSeniorNum,
      monsterTotal: run.enemyNum,
      dropItems: [...found, { id: EItemID.EXP, num: this.dropRow?.total_exp ?? 0 }],
      bossNum: run.iskilledBoss ? 1 : 0,
      seniorNum: run.isKilledSenior ? 1 : 0,
      seniorDropIndex: run._killSeniorIndex,
    };
  }

  // ---- saved game --------------------------------------------------------------------------------------------------

  override resetSaveObj(): void {
    super.resetSaveObj();
    const save: FloorsSave<Run> = {
      ...(this.remSaveObj as RunSave),
      ...this.run,
      stage: this.stage,
      level: this.data.currentLevel,
      continueTimer: this.continueTimer,
      addEnemySeed: this.spawns.seed,
      dropSeed: this.loot?.stream.seed ?? this.lootSeed,
      _stageProxy: this.seeds,
    };
    this.remSaveObj = save;
  }

  override setSaveObj(save?: FloorsSave<Run> | null): void {
    super.setSaveObj(save);
    if (!save) return;
    this.read(save);
    this.emitDrops(false);
  }

  protected read(save: FloorsSave<Run>): void {
    this.run = readFields<Run>(this.freshRun(), save);
    this.stage = save.stage;
    this.remLevel = save.level;
    this.continueTimer = save.continueTimer;
    this.seeds = save._stageProxy;
    this.seedStreams({ monsterSeed: save.addEnemySeed, dropSeed: save.dropSeed });
  }

  override clearSaveObj(): void {
    super.clearSaveObj();
    this.remLevel = 0;
    this.run = this.freshRun();
    if (!Consts.IS_USESERCER) this.seedStreams({ monsterSeed: chance.roll() * 1000, dropSeed: chance.roll() * 1000 });
    else this.seedStreams((this.isReqStart && this.seeds) || LOCAL_SEEDS);
    this.emitDrops(false);
  }

  override resumeFromSaveObj(): void {
    super.resumeFromSaveObj();
    if (!this.remSaveObj) return;
    this.read(this.remSaveObj as FloorsSave<Run>);
    this.emitDrops(true);
  }
}
