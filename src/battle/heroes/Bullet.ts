import { type ClipAnimation, Component, instantiate, type Node, Trail } from '#engine';
import { EDamage_Direction, GameConsts } from '#shell/data/GameConsts';
import { GameData } from '#shell/data/GameData';
import { getScreenScale } from '#shell/launch/WindowSize';
import type { BulletRow } from '#shell/tables/BulletJson';
import { LoaderManager } from '#ui/assets/LoaderManager';
import { aboveOf, bend, passesRowFirst, sideOf, Turn, turnBetween } from '../core/bounce.ts';
import { CellManager } from '../core/CellManager.ts';
import { chance } from '../core/chance.ts';
import { columnAt, rowAt } from '../core/fieldGeometry.ts';
import type { GameCell } from '../core/GameCell.ts';
import { GameScene } from '../core/GameScene.ts';
import { EEnemy_Type } from '../enemies/EnemyConst.ts';
import { ELevelTermEffectType } from '../levels/ELevelTermEffectType.ts';
import { LevelManager } from '../levels/LevelManager.ts';
import { BeastSkillManager } from './BeastSkillManager.ts';
import { EBullet_State } from './BulletConsts.ts';
import { BulletData } from './BulletData.ts';
import type { BulletInfo } from './BulletInfo.ts';
import { BulletManager } from './BulletManager.ts';
import { hitCell, shooterKind } from './bulletHit.ts';
import type { Hero } from './Hero.ts';
import { HeroManager } from './HeroManager.ts';
import { HeroSkillManager } from './HeroSkillManager.ts';

const { SCENE_LEFT, SCENE_RIGHT, SCENE_TOP, SCENE_BOTTOM, HERO_Y, BULLET_SPEED } = GameConsts;
/** A bullet below this y position is removed. */
const LOWEST_Y = HERO_Y - 120;
/** Only a bullet that has been above this y position can bounce off a skill wall. */
const CROSSING = SCENE_BOTTOM + 50;
/** Minimum horizontal share of the velocity after a bounce on top of a boss, so that it cannot bounce there forever. */
const BOSS_SLOPE = 0.07;
const DEGREES = 180 / Math.PI;

/** The side of the cell that was hit, derived from the velocity after the reflection. */
const sideAfterTurn = ({ speedY }: BulletData): EDamage_Direction =>
  speedY > 0 ? EDamage_Direction.back : EDamage_Direction.front;

/**
 * One bullet: moves in fixed steps, bounces, hits and returns. `data` holds its position; the node is updated each
 * frame.
 */
export class Bullet extends Component {
  img: Node | null = null;
  anim: ClipAnimation | null = null;

  /** Key of its pool. */
  idStr = '';
  state = EBullet_State.NORMAL;
  data!: BulletData;
  /** Position before the last step. */
  private lastX = 0;
  private lastY = 0;
  /** Hits that did damage in this flight. */
  hitNum = 0;
  _owner: Hero | null = null;
  _info!: BulletInfo;
  /** True until the first hit, which triggers many effects. */
  _isFirst = true;

  private _isCrossBottomLine = false;
  /** Maximum random deviation of each rebound in degrees, set by a level term. */
  private _termReboundRandom = 0;
  private grid!: CellManager;
  private streak: Node | null = null;
  private streakFlag = '';
  private flying = false;

  init(row: BulletRow): void {
    this.data = new BulletData(row);
  }

  resetFashionData(flag = '', odds = 0): void {
    this.data.fashionFlag = flag;
    this.data.fashionFlagOdds = odds;
  }

  setInfo(info: BulletInfo, owner: Hero | null): void {
    this._info = info;
    this._owner = owner;
    this.data.damage = (GameData.getInstance().getAttack() * info.getAttackPercent()) / 1000;
    LevelManager.getInstance().currentLevel.analytics.analBulletNum({
      type: shooterKind(owner),
      flag: info.config?.flag ?? 'Physics',
    });
  }

  begin(x: number, y: number, speedX: number, speedY: number, isCopy = false): void {
    this.grid = CellManager.getInstance();
    this.flying = true;
    this.hitNum = 0;
    this.data.x = x;
    this.data.y = y <= LOWEST_Y ? LOWEST_Y + 1 : y;
    this.data.speedX = speedX;
    this.data.speedY = speedY;
    this.lastX = this.data.x;
    this.lastY = this.data.y;
    this.state = EBullet_State.NORMAL;
    this._isFirst = !isCopy;
    this._isCrossBottomLine = false;
    this._termReboundRandom = LevelManager.getInstance().currentLevel.getTermEffectValue(
      ELevelTermEffectType.ReboundRandom,
    );
    this.show(1);
    this.doRotation();
    this.play();
    this.beginStreak();
  }

  /** One fixed step. */
  mUpdate(): void {
    const { data } = this;
    this.lastX = data.x;
    this.lastY = data.y;
    if (this.state === EBullet_State.NORMAL) {
      const { speedX, speedY } = data;
      if (this.move()) {
        if (this._termReboundRandom > 0 && (data.speedX !== speedX || data.speedY !== speedY)) {
          this.stray(this._termReboundRandom);
        }
        this.doRotation();
      }
      if (data.y > CROSSING) this._isCrossBottomLine = true;
    }
    if (this.state === EBullet_State.RECOVER && this.flying) this.moveHome();
  }

  /** Starts the return to the main hero. */
  startRecove(): void {
    this.state = EBullet_State.RECOVER;
    this.moveHome();
    this.doRotation();
  }

  /** Ends the flight. Further calls have no effect. */
  remove(): void {
    if (!this.flying) return;
    this.flying = false;
    this.stop();
    if (this.streak) this.node.add(this.streak, 0);
    BulletManager.getInstance().removeBullet(this);
  }

  /** Turns by a random angle of at most `degrees`, at full speed. */
  stray(degrees: number): void {
    const angle = Math.atan2(this.data.speedY, this.data.speedX) + chance.sway() * (degrees / DEGREES);
    this.data.speedX = Math.cos(angle) * BULLET_SPEED;
    this.data.speedY = Math.sin(angle) * BULLET_SPEED;
  }

  hitCell(cell: GameCell, side = EDamage_Direction.mind): void {
    if (cell.enemy) hitCell(this, cell, side);
  }

  /** Interpolates the node between the last two steps. Called every frame, as frames and steps are not in sync. */
  show(ratio: number): void {
    const x = this.lastX + (this.data.x - this.lastX) * ratio;
    const y = this.lastY + (this.data.y - this.lastY) * ratio;
    this.node.setPosition(x, y);
    this.streak?.setPosition(x, y);
  }

  play(): void {
    this.anim?.play();
  }

  stop(): void {
    this.anim?.stop();
  }

  doRotation(): void {
    if (this.img) this.img.angle = Math.atan2(this.data.speedY, this.data.speedX) * DEGREES;
  }

  clear(): void {
    this.flying = false;
    this.streak?.destroy();
    this.node.destroy();
  }

  /** One step of normal flight. Returns whether the direction may have changed. */
  private move(): boolean {
    const { data, grid } = this;
    const { x, y } = data;
    let changed = false;
    let nextX = x + data.speedX;
    let nextY = y + data.speedY;
    if (nextY <= LOWEST_Y) {
      this.remove();
      return false;
    }
    if (nextY < SCENE_BOTTOM && data.speedY <= 0) {
      if (!this._isCrossBottomLine || !this.meetsWall(nextX)) {
        this.startRecove();
        return false;
      }
      data.speedY = -data.speedY;
      nextY = y + data.speedY;
      changed = true;
    }
    if (nextX < SCENE_LEFT || nextX >= SCENE_RIGHT) {
      data.speedX = -data.speedX;
      nextX = x + data.speedX;
      changed = true;
    }
    if (nextY >= SCENE_TOP) {
      data.speedY = -data.speedY;
      this.advance();
      return true;
    }
    if (nextY >= SCENE_BOTTOM) {
      const from = grid.getCellByIndex(columnAt(x), rowAt(y));
      const to = grid.getCellByIndex(columnAt(nextX), rowAt(nextY));
      if (!from || !to) {
        console.warn('move warn:', from?.getId(), to?.getId(), nextX, nextY, data.speedX, data.speedY);
        return false;
      }
      if (from !== to) {
        this.enter(from, to);
        return true;
      }
    }
    this.advance();
    return changed;
  }

  /** Moves by the current velocity. */
  private advance(): void {
    this.data.x += this.data.speedX;
    this.data.y += this.data.speedY;
  }

  private enter(from: GameCell, to: GameCell): void {
    if (from.index_X === to.index_X) this.enterVertically(to);
    else if (from.index_Y === to.index_Y) this.enterSideways(to);
    else this.enterAcross(from, to);
  }

  private enterVertically(to: GameCell): void {
    const { data } = this;
    const side = data.speedY < 0 ? EDamage_Direction.back : EDamage_Direction.front;
    if (to.hasObstacle()) {
      data.speedY = -data.speedY;
      if (
        data.speedY > 0 &&
        Math.abs(data.speedX / data.speedY) < BOSS_SLOPE &&
        to.enemy?.data.type === EEnemy_Type.BOSS
      ) {
        data.speedX = BOSS_SLOPE * data.speedY * (data.speedX > 0 ? 1 : -1);
      }
    }
    this.advance();
    this.hitCell(to, side);
  }

  private enterSideways(to: GameCell): void {
    if (to.hasObstacle()) this.data.speedX = -this.data.speedX;
    this.advance();
    this.hitCell(to, EDamage_Direction.flank);
  }

  /** A diagonal step. It passes between two neighbours: `beside` in the row of `from`, `above` in its column. */
  private enterAcross(from: GameCell, to: GameCell): void {
    const { data, grid } = this;
    const beside = sideOf(grid, from, to) as GameCell;
    const above = aboveOf(grid, from, to) as GameCell;
    const besideBlocks = beside.hasObstacle();
    const aboveBlocks = above.hasObstacle();
    const blocks = to.hasObstacle();
    const firstPassed = passesRowFirst(from, to, data) ? above : beside;
    const turn = turnBetween(grid, from, to, data);
    bend(data, turn, from, to);

    const side = turn === Turn.Y || turn === Turn.BOTH ? sideAfterTurn(data) : EDamage_Direction.flank;
    if (blocks && aboveBlocks) this.hitCell(above, side); // this hit may still turn the bullet
    const nextX = data.x + data.speedX;
    const nextY = data.y + data.speedY;
    if (blocks) {
      if (!besideBlocks) this.hitCell(beside, side);
      if (!aboveBlocks) this.hitCell(above, side);
      this.hitCell(to, side);
    } else if (firstPassed.hasObstacle()) this.hitCell(firstPassed, side);
    else this.hitCell(to, besideBlocks || aboveBlocks ? EDamage_Direction.flank : EDamage_Direction.mind);
    data.x = nextX;
    data.y = nextY;
  }

  /** Whether a hero's or beast's wall covers the position where the bullet leaves the field. */
  private meetsWall(nextX: number): boolean {
    const { x, y } = this.data;
    const from = this.grid.getCellByPostion(x, y);
    const to = this.grid.getCellByPostion(nextX, y);
    const blockedSideways = to !== from && (!to || to.hasObstacle());
    const stops = (walls: HeroSkillManager | BeastSkillManager): boolean =>
      walls.processWall(nextX) || (blockedSideways && walls.processWall(x));
    return stops(HeroSkillManager.getInstance()) || stops(BeastSkillManager.getInstance());
  }

  /** One step of the return flight, at twice the speed. */
  private moveHome(): void {
    const { data } = this;
    const dx = HeroManager.getInstance().getMainHeroX() - data.x;
    const dy = Math.abs(HERO_Y - data.y);
    const length = Math.sqrt(dx * dx + dy * dy) || 1;
    data.speedX = (dx / length) * BULLET_SPEED;
    data.speedY = (-dy / length) * BULLET_SPEED;
    if (data.y + 2 * data.speedY <= HERO_Y) {
      this.remove();
      return;
    }
    data.x += 2 * data.speedX;
    data.y += 2 * data.speedY;
  }

  private beginStreak(): void {
    const flag = this._info.config?.flag ?? 'Physics';
    if (this.streak && this.streakFlag !== flag) {
      this.streak.destroy();
      this.streak = this.makeStreak(flag);
    } else if (!this.streak && BulletManager.getInstance().isShowPart) this.streak = this.makeStreak(flag);
    if (!this.streak) return;
    this.streakFlag = flag;
    this.streak.active = true;
    const trail = this.streak.getAll(Trail)[0];
    if (trail) trail.width = 40 * getScreenScale();
    this.streak.setPosition(this.data.x, this.data.y);
    GameScene.getInstance()?.addParticle(this.streak, flag);
    trail?.reset();
  }

  private makeStreak(flag: string): Node | null {
    const prefab = LoaderManager.getInstance().prefabDic_Bullet[`PrefabsGame_BulletStreak_${flag}`];
    return prefab ? instantiate(prefab) : null;
  }
}
