import { instantiate, type Prefab } from '#engine';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { singleton } from '#shell/events/singleton';
import { EnemyJson } from '#shell/tables/EnemyJson';
import { LoaderManager } from '#ui/assets/LoaderManager';
import { playSound } from '#ui/audio';
import { ui } from '#ui/panels/ui';
import { CellManager } from '../core/CellManager.ts';
import type { NextCellMap } from '../core/CellPlan.ts';
import { chance } from '../core/chance.ts';
import type { GameCell } from '../core/GameCell.ts';
import { GameControl } from '../core/GameControl.ts';
import { GameControlConst } from '../core/GameControlConst.ts';
import { GameScene } from '../core/GameScene.ts';
import type { Occupant } from '../core/Occupant.ts';
import { BulletManager } from '../heroes/BulletManager.ts';
import { Enemy_Base, type EnemySave } from './Enemy_Base.ts';
import type { BossSave, Enemy_Boss } from './Enemy_Boss.ts';
import type { Enemy_Monster, MonsterSave } from './Enemy_Monster.ts';
import type { Enemy_SceneItem_Bonus } from './Enemy_SceneItem_Bonus.ts';
import type { Enemy_SceneItem_Box } from './Enemy_SceneItem_Box.ts';
import type { Enemy_SceneItem_Cage } from './Enemy_SceneItem_Cage.ts';
import type { Enemy_SceneItem_FlashStone, FlashStep } from './Enemy_SceneItem_FlashStone.ts';
import type { Enemy_SceneItem_RankBoss } from './Enemy_SceneItem_RankBoss.ts';
import type { Enemy_SceneItem_RankMonster } from './Enemy_SceneItem_RankMonster.ts';
import type { Enemy_SceneItem_StaticStone } from './Enemy_SceneItem_StaticStone.ts';
import type { Enemy_SceneItem_Stone } from './Enemy_SceneItem_Stone.ts';
import type { Enemy_SceneItem_StoneWall } from './Enemy_SceneItem_StoneWall.ts';
import type { Enemy_SceneItem_Tuteng } from './Enemy_SceneItem_Tuteng.ts';
import { EnemyAllData } from './EnemyAllData.ts';
import { EEnemy_Type, EnemyConst } from './EnemyConst.ts';

interface MonsterOptions {
  /** Restores a stored monster. */
  save?: Partial<MonsterSave>;
  /** No spawn effect. */
  ignoreShow?: boolean;
  /** See `EnemyData` for these three. */
  isOwnerBoss?: boolean;
  isBorn?: boolean;
  frameId?: number;
}

interface BossOptions {
  save?: Partial<BossSave>;
  /** Attack of an ordinary monster on this floor; it sets the size of the boss's healing drops. */
  monsterAttack?: number;
  isSenior?: boolean;
}

/** `hp` and `attack` are the mode's values before the monster's own multipliers; 0 keeps the defaults. */
type MonsterArgs = [cell: GameCell, id: number, hp: number, attack: number, options?: MonsterOptions];

/** Monster ids used instead of an id that is unknown or belongs to a boss. */
const SUBSTITUTES = [1, 3] as const;

/** Seconds between two attackers: the minimum, and the range of a random addition. */
const STAGGER = { least: 0.07, luck: 0.18 } as const;

/** Rows from which a revive clears the field, and from which it pushes a boss back. */
const REVIVE_ROW = 7;
const REVIVE_BOSS_ROW = 6;

/** Creates, moves, removes and saves the occupants of the grid, and runs their attack phase. */
export class EnemyManager {
  static getInstance(): EnemyManager {
    return singleton(EnemyManager);
  }

  readonly data_all = new EnemyAllData();
  /** Seconds of game time after which the next attacker of this phase begins. */
  monsterAttackInterval = 0;

  private entityId = 0;

  /** Monster rows are read when a monster is created, so there is nothing to prepare. */
  parseConf(): void {}

  /** Unique among all occupants of a run. */
  getEntityId(): number {
    return ++this.entityId;
  }

  // ---- monsters ----------------------------------------------------------------------------------------------------

  newEnemy_Normal(...args: MonsterArgs): Enemy_Monster {
    return this.newMonster(LoaderManager.getInstance().prefabDic_Enemy.PrefabsGame_Enemy_MonsterNormal, ...args);
  }

  /** A 2 × 2 monster; `cell` is its bottom left cell. */
  newEnemy_Big(...args: MonsterArgs): Enemy_Monster {
    return this.newMonster(LoaderManager.getInstance().prefabDic_Enemy.PrefabsGame_Enemy_MonsterBig, ...args);
  }

  private newMonster(prefab: Prefab | undefined, ...[cell, id, hp, attack, options = {}]: MonsterArgs): Enemy_Monster {
    const { save, ignoreShow = false, isOwnerBoss = false, isBorn = false, frameId = 1 } = options;
    const monster = this.makeMonster<Enemy_Monster>(prefab, ordinary(id), cell);
    const { data } = monster;
    data.isBorn = isBorn;
    data.isOwnerBoss = isOwnerBoss;
    data.frameId = frameId;
    if (attack) monster.setAttack(attack);
    return this.appear(monster, hp, save, ignoreShow);
  }

  /** `cell` is the centre of its 3 × 3 block. */
  newEnemy_Boss(
    cell: GameCell,
    id: number,
    hp: number,
    attack = 0,
    { save, monsterAttack = 0, isSenior = false }: BossOptions = {},
  ): Enemy_Boss {
    const boss = this.makeMonster<Enemy_Boss>(LoaderManager.getInstance().prefabDic_Boss.PrefabsGame_Boss, id, cell);
    boss.setAttack(attack);
    boss.data.isOwnerBoss = true;
    boss.data.isSenior = isSenior;
    boss.data.original_monster_attack = monsterAttack;
    return this.appear(boss, hp, save, false);
  }

  /** `cell` is the centre of the ranked boss. */
  newEnemy_RankBoss(cell: GameCell): Enemy_SceneItem_RankBoss {
    const prefab = LoaderManager.getInstance().prefabGame_SceneItem_RankBoss;
    const boss = this.make<Enemy_SceneItem_RankBoss>(prefab, EnemyConst.ENEMY_ID_RANKBOSS, cell);
    boss.initSpine();
    return boss;
  }

  /** One of the pieces into which the ranked boss splits. */
  newEnemy_RankMonster(cell: GameCell, save?: Partial<MonsterSave>): Enemy_SceneItem_RankMonster {
    const prefab = LoaderManager.getInstance().prefabGame_SceneItem_RankMonster;
    const piece = this.makeMonster<Enemy_SceneItem_RankMonster>(prefab, EnemyConst.ENEMY_ID_RANKMONSTER, cell);
    return this.appear(piece, 0, save, true);
  }

  private appear<T extends Enemy_Monster>(
    monster: T,
    hp: number,
    save: Partial<MonsterSave> | undefined,
    ignoreShow: boolean,
  ): T {
    if (hp) monster.setTotalHp(hp);
    if (save) monster.setSaveObj(save);
    monster.data.ignoreShow = ignoreShow;
    monster.ready();
    return monster;
  }

  // ---- scene items -------------------------------------------------------------------------------------------------

  newEnemy_Bonus(cell: GameCell): Enemy_SceneItem_Bonus {
    return this.make(LoaderManager.getInstance().prefabGame_SceneItem_Bonus, EnemyConst.ENEMY_ID_BONUS, cell);
  }

  /** A box with one bullet, a random one for id 0. `isDog` is 1 for a box brought by a partner. */
  newEnemy_Box(cell: GameCell, bulletId = 0, isDog = 0): Enemy_SceneItem_Box {
    const prefab = LoaderManager.getInstance().prefabGame_SceneItem_Box;
    const box = this.make<Enemy_SceneItem_Box>(prefab, EnemyConst.ENEMY_ID_BOX1, cell);
    box.fill(bulletId || BulletManager.getInstance().getRandBulletId(), isDog);
    return box;
  }

  newEnemy_Cage(cell: GameCell, heroId = 0, num = 0): Enemy_SceneItem_Cage {
    const prefab = LoaderManager.getInstance().prefabGame_SceneItem_Cage;
    const cage = this.make<Enemy_SceneItem_Cage>(prefab, EnemyConst.ENEMY_ID_Cage, cell);
    if (heroId) cage.resetShow(heroId, num);
    return cage;
  }

  newEnemy_Stone(cell: GameCell, sceneId = 0): Enemy_SceneItem_Stone {
    const prefab = LoaderManager.getInstance().prefabGame_SceneItem_Stone;
    const stone = this.make<Enemy_SceneItem_Stone>(prefab, EnemyConst.ENEMY_ID_STONE, cell);
    if (sceneId) stone.setScene(sceneId);
    return stone;
  }

  newEnemy_StaticStone(cell: GameCell, sceneId = 0): Enemy_SceneItem_StaticStone {
    const prefab = LoaderManager.getInstance().prefabGame_SceneItem_StaticStone;
    const stone = this.make<Enemy_SceneItem_StaticStone>(prefab, EnemyConst.ENEMY_ID_STATICSTONE, cell);
    if (sceneId) stone.setScene(sceneId);
    return stone;
  }

  newEnemy_StoneWall(cell: GameCell, hits = 0): Enemy_SceneItem_StoneWall {
    const prefab = LoaderManager.getInstance().prefabsGame_SceneItem_StoneWall;
    const wall = this.make<Enemy_SceneItem_StoneWall>(prefab, EnemyConst.ENEMY_ID_STONEWALL, cell);
    if (hits) wall.setHp(hits);
    return wall;
  }

  newEnemy_FlashStone(cell: GameCell, steps: FlashStep[] | null = null): Enemy_SceneItem_FlashStone {
    const prefab = LoaderManager.getInstance().prefabsGame_SceneItem_FlashStone;
    const stone = this.make<Enemy_SceneItem_FlashStone>(prefab, EnemyConst.ENEMY_ID_FLASHSTONE, cell);
    if (steps) stone.setFlashData(steps);
    return stone;
  }

  /** `damage`: per mille of the player's attack, in each of its rounds. */
  newEnemy_Tuteng(cell: GameCell, rounds = 0, damage = 0): Enemy_SceneItem_Tuteng {
    const prefab = LoaderManager.getInstance().prefabGame_SceneItem_Tuteng;
    const totem = this.make<Enemy_SceneItem_Tuteng>(prefab, EnemyConst.ENEMY_ID_Tuteng, cell);
    if (rounds) totem.setRound(rounds);
    if (damage) totem.setDmg(damage);
    totem.showAnim();
    return totem;
  }

  private makeMonster<T extends Enemy_Monster>(prefab: Prefab | undefined, id: number, cell: GameCell): T {
    return this.make<T>(prefab, id, cell, (monster) => monster.resetEnemy(id));
  }

  /** Instantiates the prefab and puts the occupant on the cell. */
  private make<T extends Enemy_Base>(
    prefab: Prefab | undefined,
    id: number,
    cell: GameCell,
    setUp = (enemy: T): void => enemy.reset(),
  ): T {
    if (!prefab) throw new Error(`no prefab for occupant ${id}: the battle prefabs are not loaded`);
    const enemy = instantiate(prefab).get(Enemy_Base) as T;
    enemy.init();
    enemy.data.id = id;
    enemy.data.entityId = this.getEntityId();
    setUp(enemy);
    this.data_all.enemys.push(enemy);
    enemy.setCell(cell);
    GameScene.getInstance()?.addEnemy(enemy);
    return enemy;
  }

  // ---- queries ------------------------------------------------------------------------------------------------------

  getEnemyByType(type: EEnemy_Type): Enemy_Base | null {
    return this.data_all.enemys.find((enemy) => enemy.data.type === type) ?? null;
  }

  /** `mode` 0: all, 1: those that can be attacked. */
  getAllEnemys(mode = 0, withoutRankBoss = false): Enemy_Base[] {
    return this.data_all.enemys.filter(
      ({ data }) =>
        (mode === 0 || (mode === 1 && data.canBeattack())) &&
        !(withoutRankBoss && data.type === EEnemy_Type.SCENE_ITEM_RANKBOSS),
    );
  }

  getAllMonster(): Enemy_Base[] {
    return this.data_all.enemys.filter((enemy) => enemy.data.isMonster());
  }

  getAllRankMasters(): Enemy_Base[] {
    return this.data_all.enemys.filter((enemy) => enemy.data.type === EEnemy_Type.SCENE_ITEM_RANKMONSTER);
  }

  /** The boss, or else the small monster nearest to the heroes. */
  getBossOrBottomMonster(): Enemy_Base | null {
    let lowest: Enemy_Base | null = null;
    for (const enemy of this.data_all.enemys) {
      if (!enemy.data.canBeattack()) continue;
      if (enemy.data.type === EEnemy_Type.BOSS) return enemy;
      if (enemy.data.type !== EEnemy_Type.MONSTER) continue;
      if (!lowest || rowOf(enemy) > rowOf(lowest)) lowest = enemy;
    }
    return lowest;
  }

  isHasBoss(): boolean {
    return this.data_all.enemys.some(({ data }) => data.isBoss() || data.isOwnerBoss);
  }

  // ---- the turn ----------------------------------------------------------------------------------------------------

  /** One fixed step. */
  mUpdate(dt: number): void {
    const { enemys } = this.data_all;
    for (let i = enemys.length - 1; i >= 0; i--) enemys[i]?.mUpdate(dt);
  }

  /** Draws the scrolling occupants, interpolated by `ratio` between the last two steps. */
  show(ratio: number): void {
    for (const enemy of this.data_all.enemys) enemy.show(ratio);
  }

  /** Starts the enemies' attacks, staggered. Returns the seconds of game time until all have begun. */
  checkAttack(): number {
    this.monsterAttackInterval = 0;
    this.eachBackwards((enemy) => {
      if (enemy.checkAttack()) this.monsterAttackInterval += STAGGER.least + STAGGER.luck * chance.roll();
    });
    return this.monsterAttackInterval;
  }

  /** Plans each occupant's cell after the scroll. */
  startMove(): void {
    const grid = CellManager.getInstance();
    let pushed = this.planJumps(grid.readyNextCellMap());
    // A jumper without a landing cell stays where it is, and the plan is made again.
    while (!pushed) pushed = this.planJumps(grid.readyNextCellMap());
    this.eachBackwards((enemy) => {
      if (pushed?.has(enemy)) enemy.doOut();
    });
    if (this.data_all.enemys.some((enemy) => enemy.isLeaving)) playSound('guaiwuqianjin', false, 60);
  }

  /**
   * Picks landing cells, for small jumpers first, then for bosses. Returns the occupants that a boss will land on, or
   * null if a jumper found no cell.
   */
  private planJumps(plan: NextCellMap): Set<Occupant> | null {
    const grid = CellManager.getInstance();
    const pushed = new Set<Occupant>();
    const jumpers = this.data_all.enemys.filter((enemy) => enemy.data.isJumpEnemy && enemy.isCanMove());
    jumpers.sort((a, b) => Number(a.data.isBoss()) - Number(b.data.isBoss()));
    for (const enemy of jumpers) {
      const reach = enemy.data.isBoss() ? 1 : 0;
      const target = reach ? grid.getNextBossJumpCell(plan, enemy.getSaveZone()) : grid.getNextMonsterJumpCell(plan);
      if (!target) {
        enemy.staysPut = true;
        return null;
      }
      [enemy.nextIndexX, enemy.nextIndexY] = target;
      for (const cells of plan.slice(enemy.nextIndexY - reach, enemy.nextIndexY + reach + 1)) {
        for (let x = enemy.nextIndexX - reach; x <= enemy.nextIndexX + reach; x++) {
          const other = cells[x];
          if (other) pushed.add(other);
          cells[x] = enemy;
        }
      }
    }
    return pushed;
  }

  /** `step`: 1 to 40. */
  updateMoveEnemy(step: number): void {
    const progress = step / GameControlConst.MOVE_JUMP_FRAME;
    for (const enemy of this.data_all.enemys) enemy.moveY(progress);
  }

  /**
   * Binds the occupants to their new cells and runs their arrival effects. Returns the longest duration, in game time.
   */
  endMoveEnemy(): number {
    CellManager.getInstance().resetCellEnemys();
    this.eachBackwards((enemy) => enemy.resetCell());
    // From the top row down, and within a row from right to left.
    this.data_all.enemys.sort((a, b) => b.node.y - a.node.y || b.node.x - a.node.x);
    const seconds = this.longest((enemy) => enemy.doMoveEnd());
    eventer.emit(GameEvent.EVENT_REFRESH_ENEMYINDEX);
    return seconds;
  }

  /** Runs the occupants' per-turn effects. Returns the longest duration, in game time. */
  doRound(): number {
    return this.longest((enemy) => enemy.doRound());
  }

  /** Sets off the mines under occupants. Returns whether there were any. */
  checkCellDilei(): boolean {
    let any = false;
    this.eachBackwards((enemy) => {
      if (enemy.cellDilei()) any = true;
    });
    return any;
  }

  /** After a revive: kills the occupants of the last two rows and pushes a nearby boss back. */
  backEnemy(): void {
    let boss: Enemy_Base | null = null;
    this.eachBackwards((enemy) => {
      if (enemy.data.type === EEnemy_Type.BOSS) boss = enemy;
      else if (enemy.data.type !== EEnemy_Type.SCENE_ITEM_TUTENG && !(rowOf(enemy) < REVIVE_ROW))
        enemy.die(false, false);
    });
    const pushed = boss as Enemy_Boss | null;
    if (pushed && rowOf(pushed) >= REVIVE_BOSS_ROW) pushed.doBack();
  }

  /** Kills all one-cell monsters, as when the boss has died. */
  killAllEnenmy(): void {
    this.eachBackwards((enemy) => {
      if (enemy.data.type === EEnemy_Type.MONSTER) enemy.die(true);
    });
  }

  /** Called by an occupant that died or left, once it is off the grid. */
  removeEnemy(enemy: Enemy_Base): void {
    const { enemys } = this.data_all;
    const at = enemys.indexOf(enemy);
    if (at < 0) return;
    enemys.splice(at, 1);
    enemy.cell = null;
    enemy.showDie();
    const control = GameControl.getInstance();
    if (ownsStage(enemy) && !enemys.some(ownsStage)) {
      control.doBossKilled(enemy);
      return;
    }
    if (enemy.data.type === EEnemy_Type.SCENE_ITEM_CAGE) control.doBossKilled(enemy);
    control.checkHasMonster();
  }

  // ---- the run -----------------------------------------------------------------------------------------------------

  getSaveObj(): { enemys: EnemySave[] } {
    return { enemys: this.data_all.enemys.filter(({ data }) => !data.isDie).map((enemy) => enemy.getSaveObj()) };
  }

  setSaveObj(part?: { enemys?: EnemySave[] } | null): void {
    if (!part?.enemys) return;
    for (const save of part.enemys) this.restore(save);
    // New occupants must not reuse a restored id.
    this.entityId = Math.max(this.entityId, ...this.data_all.enemys.map((enemy) => enemy.data.entityId));
    eventer.emit(GameEvent.EVENT_REFRESH_ENEMYINDEX);
  }

  private restore(save: EnemySave): void {
    const cell = CellManager.getInstance().getCellByIndex(...save.cell);
    if (!cell) return;
    const { type, id } = save;
    if (type === EEnemy_Type.MONSTER) this.newEnemy_Normal(cell, id, 0, 0, { save });
    else if (type === EEnemy_Type.MONSTER_BIG) this.newEnemy_Big(cell, id, 0, 0, { save });
    else if (type === EEnemy_Type.BOSS) this.newEnemy_Boss(cell, id, 0, 0, { save });
    else if (type === EEnemy_Type.SCENE_ITEM_RANKMONSTER) this.newEnemy_RankMonster(cell, save);
    else this.restoreItem(type, cell)?.setSaveObj(save);
  }

  private restoreItem(type: EEnemy_Type, cell: GameCell): Enemy_Base | null {
    switch (type) {
      case EEnemy_Type.SCENE_ITEM_RANKBOSS:
        return this.newEnemy_RankBoss(cell);
      case EEnemy_Type.SCENE_ITEM_BONUS:
        return this.newEnemy_Bonus(cell);
      case EEnemy_Type.SCENE_ITEM_BOX:
        return this.newEnemy_Box(cell);
      case EEnemy_Type.SCENE_ITEM_STONE:
        return this.newEnemy_Stone(cell);
      case EEnemy_Type.SCENE_ITEM_STATICSTONE:
        return this.newEnemy_StaticStone(cell);
      case EEnemy_Type.SCENE_ITEM_FLASHSTONE:
        return this.newEnemy_FlashStone(cell);
      case EEnemy_Type.SCENE_ITEM_STONEWALL:
        return this.newEnemy_StoneWall(cell);
      case EEnemy_Type.SCENE_ITEM_TUTENG:
        return this.newEnemy_Tuteng(cell);
      case EEnemy_Type.SCENE_ITEM_CAGE:
        return this.newEnemy_Cage(cell);
      default:
        return null;
    }
  }

  clearAll(): void {
    ui.close('PrefabUI_EnemyInfoTip');
    ui.close('PrefabUI_BulletNewInfoTip');
    for (const enemy of this.data_all.enemys.splice(0)) enemy.clear();
    this.data_all.forgetRigs();
    this.entityId = 0;
    this.monsterAttackInterval = 0;
  }

  /** Visits the occupants in reverse order, skipping those that are removed or added meanwhile. */
  private eachBackwards(visit: (enemy: Enemy_Base) => void): void {
    const { enemys } = this.data_all;
    for (const enemy of enemys.slice().reverse()) if (enemys.includes(enemy)) visit(enemy);
  }

  private longest(seconds: (enemy: Enemy_Base) => number): number {
    let most = 0;
    this.eachBackwards((enemy) => {
      most = Math.max(most, seconds(enemy));
    });
    return most;
  }
}

/** Returns the id if it belongs to an ordinary monster, otherwise a random substitute. */
function ordinary(id: number): number {
  const row = EnemyJson.getData(id);
  return row && !row.isBoss ? id : (chance.pick(SUBSTITUTES) as number);
}

/** Row of the anchor; an occupant without one counts as below the field. */
const rowOf = (enemy: Enemy_Base): number => enemy.cell?.index_Y ?? Number.POSITIVE_INFINITY;

/** The stage is won when the last of these has fallen. */
const ownsStage = ({ data }: Enemy_Base): boolean => data.isOwnerBoss && !data.isSenior;
