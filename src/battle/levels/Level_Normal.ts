import { game } from '#proto';
import { EGame_StageType } from '#shell/data/GameConsts';
import { GameData } from '#shell/data/GameData';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { ItemUtil } from '#shell/data/ItemUtil';
import { SeedRandom } from '#shell/data/SeedRandom';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { Consts } from '#shell/launch/Consts';
import { ServerManager } from '#shell/net/ServerManager';
import { Loot, wholeCount } from '#shell/rules/loot';
import { SaveManager } from '#shell/save/SaveManager';
import { HeroJson } from '#shell/tables/HeroJson';
import type { ItemCount } from '#shell/tables/ItemCount';
import { StageDropJson } from '#shell/tables/StageDropJson';
import { StageJson, type StageRow } from '#shell/tables/StageJson';
import { getTableConfig } from '#shell/tables/store';
import { Language } from '#shell/text/Language';
import { playSound } from '#ui/audio';
import { ui } from '#ui/panels/ui';
import { battleClock } from '../core/BattleClock.ts';
import { CellManager } from '../core/CellManager.ts';
import { chance } from '../core/chance.ts';
import { DropItemManager } from '../core/DropItemManager.ts';
import { ExcessiveComponent } from '../core/ExcessiveComponent.ts';
import type { GameCell } from '../core/GameCell.ts';
import { GameControl } from '../core/GameControl.ts';
import { EDropItemType } from '../core/GameDropItem.ts';
import { GameManager } from '../core/GameManager.ts';
import type { Occupant } from '../core/Occupant.ts';
import { EEnemy_Type, EnemyConst } from '../enemies/EnemyConst.ts';
import { EnemyManager } from '../enemies/EnemyManager.ts';
import { HeroManager } from '../heroes/HeroManager.ts';
import { EnemyTipType } from './EnemyTipType.ts';
import { GuideManager } from './GuideManager.ts';
import type { GameOverData, RunSave } from './Level_Base.ts';
import { LevelData_Stage } from './LevelData.ts';
import { LevelManager } from './LevelManager.ts';
import { COUNTING, leaveThroughDoor, leaveUnsettled, showBossFall } from './runEnd.ts';
import { lastStage, StageProgress } from './StageProgress.ts';
import { stageTitle } from './stageTitle.ts';

const SENIOR_FLOOR = 15;
const BOSS_CELL = { x: 3, y: 2 };
/** Overflow floors, which come in after the boss: the cage follows on the second, chests come with the first four. */
const CAGE_OVERFLOW = 2;
const CHEST_OVERFLOW = 5;
/** The monster that everybody knows from the first floor on. */
const KNOWN_ENEMY = 11;
/** Chance in percent that a monster leaves a heal, and its share of the monster's attack. */
const HEAL_CHANCE = 30;
const HEAL_SHARE = 0.2;
/** Seeds of a run that no server knows. */
const LOCAL_SEEDS = { monsterSeed: 3873, dropSeed: 4052 };

interface Seeds {
  dropSeed: number;
  monsterSeed: number;
}

/** What a run keeps besides the battle itself; stored as it is. */
const freshRun = () => ({
  dropMap: {} as Record<string, number>,
  killEnemyNum: 0,
  killBosssNum: 0,
  killSeniorNum: 0,
  /** Monsters that the floors brought by their own luck. */
  enemyNum: 0,
  /** Floors that came in after the boss. */
  overMaxCenNum: 0,
  iskilledBoss: false,
  isKilledSenior: false,
  /** The run is won only when the cage has left the field too. */
  needWaitGetHero: false,
  isShowCage: false,
  /** Monsters that were introduced in this run. */
  showInfoIds: [] as number[],
  /** The freed hero and its fragments. */
  getHero: [] as number[],
});

type StageSave = RunSave &
  ReturnType<typeof freshRun> & {
    stage: number;
    level: number;
    continueTimer: number;
    addEnemySeed: number;
    dropSeed: number;
    isReqStart: boolean;
    _stageProxy: Seeds | null;
  };

/** The chapters: floor by floor to the boss. */
export class Level_Normal extends StageProgress {
  override readonly data = new LevelData_Stage();

  /** The boss has come in. */
  isSummonBoss = false;
  run = freshRun();

  private seeds: Seeds | null = null;
  private readonly spawns = new SeedRandom(1);
  private loot: Loot | null = null;
  private lootSeed = 1;
  /** Floor to go on from, 0 for none. */
  private remLevel = 0;
  private warning: { type: EnemyTipType; id?: number } | null = null;

  // ---- seeds -------------------------------------------------------------------------------------------------------

  protected enterWith(push: game.StageInfo): void {
    this.seeds = { dropSeed: push.dropSeed ?? 0, monsterSeed: push.monsterSeed ?? 0 };
    this._battleVersion = ServerManager.getInstance().battleVersion;
    this.sow(this.seeds);
  }

  private sow({ dropSeed, monsterSeed }: Seeds): void {
    this.spawns.seed = monsterSeed || 10;
    this.lootSeed = dropSeed || 10;
    this.loot = null;
  }

  /** The stored run is still the one that the server opened last. */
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

  private get conf(): StageRow | undefined {
    return this.data.conf;
  }

  private get scene(): number {
    return this.conf?.scene ?? 1;
  }

  // ---- a run begins ------------------------------------------------------------------------------------------------

  override startById(stage: number, resumed: boolean): void {
    this.stage = stage;
    this.data.setConf(StageJson.getData(stage));
    this.isSummonBoss = false;
    if (this.remLevel > 0) {
      this.data.currentLevel = this.remLevel;
      this.remLevel = 0;
      this.isSummonBoss = this.isBossFloor();
    }
    if (!resumed && this.waitsForCage()) this.run.needWaitGetHero = true;
  }

  /** A hero of this chapter is still in its cage. */
  private waitsForCage(): boolean {
    const hero = this.conf?.cage[0];
    return hero !== undefined && this.proxy !== null && !this.proxy.getHeroIds.includes(hero);
  }

  override isBossFloor(): boolean {
    return this.data.currentLevel >= this.data.totalLevel;
  }

  override getEnemyHp(): number {
    return this.data.grown(this.data.hp_start, this.data.hp_end);
  }

  override getEnemyAttack(): number {
    return this.data.grown(this.data.attack_start, this.data.attack_end);
  }

  override getTopInfoStrs(): [string, string, number] {
    const { currentLevel, totalLevel } = this.data;
    const title = stageTitle(this.stage);
    if (this.isBossFloor()) return [title, Language.getStrByStr('首领'), 1];
    return [title, `${currentLevel}/${totalLevel}`, currentLevel / totalLevel];
  }

  // ---- floors ------------------------------------------------------------------------------------------------------

  override nextFloor(): void {
    if (!this.isBossFloor()) this.data.currentLevel++;
  }

  override addEnemy(): void {
    this.warning = null;
    const { currentLevel, totalLevel } = this.data;
    const hasSenior = (this.conf?.senior_id ?? 0) > 0;
    if (this.isBossFloor()) {
      if (this.isSummonBoss) this.addOverflow();
      else this.addBoss();
      return;
    }
    if (hasSenior && currentLevel === SENIOR_FLOOR) this.addBoss(true);
    else this.addNormalEnemy();
    const warns = currentLevel === totalLevel - 1 || (hasSenior && currentLevel === SENIOR_FLOOR - 1);
    if (warns) this.warning = { type: EnemyTipType.bossWarn };
  }

  override checkBossWarn(then: () => void): void {
    if (this.warning) ui.open({ panel: 'PrefabUI_BossInfoTip', data: { ...this.warning, cb: then } });
    else then();
  }

  private addOverflow(): void {
    this.run.overMaxCenNum++;
    this.addNormalEnemy(false);
  }

  addBoss(senior = false): void {
    const { conf } = this;
    if (!conf) return;
    if (!senior) this.isSummonBoss = true;
    const grid = CellManager.getInstance();
    const enemies = EnemyManager.getInstance();
    for (const cell of grid.field) {
      const isUnder = Math.abs(cell.index_X - BOSS_CELL.x) <= 1 && Math.abs(cell.index_Y - BOSS_CELL.y) <= 1;
      if (isUnder) cell.enemy?.die(true);
    }
    const id = senior ? conf.senior_id : this.data.bossId;
    this.warning = { type: EnemyTipType.boss, id };
    ExcessiveComponent.getInstance().hitShake('mid', false);
    enemies.newEnemy_Boss(
      grid.getCellByIndex(BOSS_CELL.x, BOSS_CELL.y) as GameCell,
      id,
      senior ? conf.senior_hp : conf.boss_hp,
      senior ? conf.senior_attack : conf.boss_attack,
      null,
      this.getEnemyAttack(),
      senior,
    );
    this.addEnemy_top([EnemyConst.ENEMY_ID_BONUS], this.scene);
  }

  /** `isBorn` false: a floor after the boss, whose monsters give no loot. */
  addNormalEnemy(isBorn = true): void {
    const range = this.data.getCurrentLevelData();
    const room = CellManager.getInstance().getAddEnemyCellNums();
    const list: number[] = [];
    if (!this.isBossFloor()) list.push(EnemyConst.ENEMY_ID_BOX1);
    if (this.bringsChest()) list.push(EnemyConst.ENEMY_ID_BONUS);
    const fresh: number[] = [];
    for (const odds of range?.enemyBorn ?? []) {
      if (!this.comes(odds, isBorn) || list.length >= room) continue;
      const id = range?.getEnemyId() ?? 0;
      if (isBorn && id !== KNOWN_ENEMY && !this.run.showInfoIds.includes(id)) {
        this.run.showInfoIds.push(id);
        fresh.push(id);
      }
      list.push(id);
    }
    for (const odds of range?.stoneBorn ?? []) {
      if (chance.roll() * 1000 < odds && list.length < room) list.push(EnemyConst.ENEMY_ID_STONE);
    }
    if (fresh.length > 0) ui.open({ panel: 'PrefabUI_EnemyInfoTip', data: { enemyIds: fresh, sceneId: this.scene } });
    const [hero, shards] = this.dueCage();
    this.addEnemy_top(list, this.scene, isBorn, hero, shards);
  }

  private bringsChest(): boolean {
    const floor = this.data.currentLevel;
    return this.isBossFloor() ? this.run.overMaxCenNum < CHEST_OVERFLOW : floor > 2 && floor % 2 === 1;
  }

  /** One place of a floor: filled by the run's own seed, so that the server can count along. */
  private comes(odds: number, isBorn: boolean): boolean {
    if (!isBorn) return GameData.getInstance().currentData.getFinghtRandom(0, 1000) < odds;
    const isIn = this.spawns.range(0, 1000) < odds;
    if (isIn) this.run.enemyNum++;
    return isIn;
  }

  private dueCage(): [hero: number, shards: number] {
    const [hero = 0, shards = 0, floor = 0] = this.conf?.cage ?? [];
    if (hero === 0 || this.run.isShowCage || !this.waitsForCage()) return [0, 0];
    const { currentLevel, totalLevel } = this.data;
    const isDue =
      (floor !== totalLevel && floor === currentLevel) ||
      this.run.overMaxCenNum === CAGE_OVERFLOW ||
      this.run.iskilledBoss;
    if (!isDue) return [0, 0];
    this.run.isShowCage = true;
    return [hero, shards];
  }

  // ---- kills and loot ----------------------------------------------------------------------------------------------

  private get drops(): Loot | null {
    const row = StageDropJson.getData(this.stage);
    if (row) this.loot ??= new Loot(row, this.lootSeed);
    return this.loot;
  }

  override doMonsterKilled(monster: Occupant): void {
    const { run, drops } = this;
    const { data, node } = monster;
    if (!drops) return;
    if (data.isBoss()) {
      if (data.isSenior) {
        run.isKilledSenior = true;
        run.killSeniorNum++;
      } else run.killBosssNum++;
      this.collect(drops.boss(), monster);
      return;
    }
    if (run.killBosssNum > 0 || !data.isBorn) return;
    run.killEnemyNum++;
    this.collect(drops.monster(), monster);
    if (GameData.getInstance().currentData.getFinghtRandom(0, 100) >= HEAL_CHANCE) return;
    const heal = Math.ceil(HEAL_SHARE * data.original_attack);
    DropItemManager.getInstance().addDropItem({ x: node.x, y: node.y }, EDropItemType.Hp, 0, heal);
  }

  /** Counts the loot and scatters it on the field: coins one by one, everything else as one thing. */
  private collect(items: readonly ItemCount[], from: Occupant): void {
    const drops = DropItemManager.getInstance();
    const isBoss = from.data.isBoss();
    for (const [id, count] of items) {
      this.run.dropMap[id] = (this.run.dropMap[id] ?? 0) + count;
      const isPiece = getTableConfig('Equipment', id) !== undefined;
      const pictures = id === EItemID.GOLD ? count : 1;
      for (let i = 0; i < pictures; i++) {
        const at = { x: from.node.x, y: from.node.y };
        const side = Math.random() < 0.5 ? -1 : 1;
        const to = { x: at.x + side * (100 + 100 * Math.random()), y: at.y + 120 * (2 * Math.random() - 1) };
        const type = isPiece ? EDropItemType.Equipment : EDropItemType.Item;
        drops.addDropItem(at, type, id, 0, 1, i > 0, isBoss ? to : undefined);
      }
    }
  }

  override doBossKilled(enemy: Occupant): void {
    const isCage = enemy.data.type === EEnemy_Type.SCENE_ITEM_CAGE;
    if (isCage) this.run.needWaitGetHero = false;
    else {
      this.run.iskilledBoss = true;
      showBossFall(enemy);
    }
    if (!this.run.iskilledBoss || this.run.needWaitGetHero) {
      GameControl.getInstance().checkHasMonster();
      return;
    }
    EnemyManager.getInstance().killAllEnenmy();
    GameControl.getInstance().gameWin(isCage ? 0.8 : 0.4);
  }

  /** A caged hero was freed. */
  getHero(heroId: number, shards: number): void {
    this.run.getHero = [heroId, shards];
  }

  /** The cage of a hero who joined is not offered again. */
  testGetHero(heroId: number): void {
    this.proxy?.getHeroIds.push(heroId);
  }

  override doBackAllDrop(then: (seconds: number) => void): void {
    const { seconds, unlockId, onlyItems } = DropItemManager.getInstance().doBackAll();
    battleClock.after(seconds, () => {
      eventer.emit(GameEvent.EVENT_REFRESH_DROP_TXT, this.run.dropMap, true);
      if (onlyItems) playSound('dropRecycle');
      if (unlockId === 0) return;
      const info = HeroManager.getInstance().getInfoById(unlockId);
      const cb = (): void => GuideManager.getInstance().checkGetHero(unlockId, () => then(COUNTING));
      ui.open({ panel: 'HeroSummonShow', data: { info, isDrop: true, cb } });
    });
    if (unlockId === 0) then(seconds + COUNTING);
  }

  /** A floor was emptied before the boss. */
  getClearAllReward(): void {}

  // ---- the end -----------------------------------------------------------------------------------------------------

  override doWin(): void {
    this.settle(1, this.stage === this.maxStage && this.stage < lastStage(), (result) => {
      leaveThroughDoor('PrefabUI_GameOver_Normal', result);
    });
  }

  override doLost(): void {
    this.settle(0, this.stage === this.maxStage, (result) => {
      ui.open({ panel: 'PrefabUI_GameOver_Normal', data: result });
    });
  }

  /** Sends the result; the panel comes only when the server has paid. */
  private settle(isWin: 0 | 1, isMaxStage: boolean, show: (result: GameOverData) => void): void {
    GameManager.getInstance()?.pauseGame();
    const player = GameData.getInstance();
    const before = { lv: player.getPlayerLevel(), exp: player.getPlayerExp() };
    const items = ItemManager.getInstance();
    items.recordsCurNum();
    const { stage } = this;
    const level = this.data.currentLevel;
    this.reqGameOverNormal(() => {
      const rewards = ItemUtil.getRewardsBySort(items.doShowGetRewardByRecords(false, false));
      LevelManager.getInstance().gameType = EGame_StageType.HOME;
      SaveManager.getInstance().saveGame();
      show({ ...before, isMaxStage, rewards, isWin, stage, level });
    });
  }

  private get dropList(): game.Goods[] {
    const { dropMap, getHero } = this.run;
    const list = Object.entries(dropMap).map(([id, num]) => ({ id: Number(id), num: wholeCount(num) }));
    const [heroId, shards = 0] = getHero;
    const hero = heroId ? HeroJson.getData(heroId) : undefined;
    return hero ? [...list, { id: hero.partId, num: shards }] : list;
  }

  private reqGameOverNormal(done: () => void): void {
    this.analytics.printAll(this.stage);
    if (!Consts.IS_USESERCER) {
      done();
      return;
    }
    const { run } = this;
    const guide = GuideManager.getInstance();
    const isLesson = guide.isGuideLevel();
    this.isReqStart = false;
    const player = GameData.getInstance();
    player.isIgnoreShowScoreChangeTip = true;
    const result = game.FightResult.create({
      stage: this.stage,
      lvl: this.data.currentLevel,
      killNum: run.killEnemyNum,
      bossDrop: run.killBosssNum,
      seniorDrop: run.killSeniorNum,
      monsterTotal: run.enemyNum,
      dropItems: [...this.dropList, { id: EItemID.EXP, num: StageDropJson.getData(this.stage)?.total_exp ?? 0 }],
      getHero: run.getHero.length > 0,
      bossNum: run.iskilledBoss ? 1 : 0,
      seniorNum: run.isKilledSenior ? 1 : 0,
    });
    this.send('fight/result', result, (reply) => {
      player.isIgnoreShowScoreChangeTip = false;
      if (!reply.data) {
        leaveUnsettled(reply.msg ?? ''); // refused, or an answer that says nothing
        return;
      }
      DropItemManager.getInstance().setDropHeroInfo(0);
      if (isLesson) guide.reqNextStep();
      done();
    });
  }

  // ---- the stored run ----------------------------------------------------------------------------------------------

  override resetSaveObj(): void {
    super.resetSaveObj();
    const save: StageSave = {
      ...(this.remSaveObj as RunSave),
      ...this.run,
      stage: this.stage,
      level: this.data.currentLevel,
      continueTimer: this.continueTimer,
      addEnemySeed: this.spawns.seed,
      dropSeed: this.loot?.stream.seed ?? this.lootSeed,
      isReqStart: this.isReqStart,
      _stageProxy: this.seeds,
    };
    this.remSaveObj = save;
  }

  override setSaveObj(save?: StageSave | null): void {
    super.setSaveObj(save);
    if (!save) {
      if (this.proxy) this.stage = this.maxStage;
      return;
    }
    this.read(save);
    if (this.proxy && (this.proxy.maxStage ?? 1) < 4) this.sysStage();
    eventer.emit(GameEvent.EVENT_REFRESH_DROP_TXT, this.run.dropMap, false);
  }

  private read(save: StageSave): void {
    const known = Object.keys(this.run) as (keyof typeof this.run)[];
    this.run = { ...freshRun(), ...Object.fromEntries(known.map((key) => [key, save[key]])) };
    this.stage = save.stage;
    if (!Consts.IS_USESERCER) this.maxStage = Math.max(this.maxStage, save.stage);
    this.remLevel = save.level;
    this.continueTimer = save.continueTimer;
    this.isReqStart = save.isReqStart;
    this.seeds = save._stageProxy;
    this.sow({ monsterSeed: save.addEnemySeed, dropSeed: save.dropSeed });
  }

  override clearSaveObj(): void {
    super.clearSaveObj();
    this.remLevel = 0;
    this.run = freshRun();
    if (!Consts.IS_USESERCER) this.sow({ monsterSeed: chance.roll() * 1000, dropSeed: chance.roll() * 1000 });
    else if (!this.isReqStart) this.sow(LOCAL_SEEDS);
    eventer.emit(GameEvent.EVENT_REFRESH_DROP_TXT, {}, false);
  }

  override resumeFromSaveObj(): void {
    super.resumeFromSaveObj();
    if (!this.remSaveObj) return;
    this.read(this.remSaveObj as StageSave);
    eventer.emit(GameEvent.EVENT_REFRESH_DROP_TXT, this.run.dropMap, true);
  }
}
