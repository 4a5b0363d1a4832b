import { instantiate, type Node, type Point } from '#engine';
import { GameData } from '#shell/data/GameData';
import type { Disposable } from '#shell/events/Disposable';
import { singleton } from '#shell/events/singleton';
import { time } from '#shell/net/time';
import { LoaderManager } from '#ui/assets/LoaderManager';
import { HeroManager } from '../heroes/HeroManager.ts';
import { GameCell } from './GameCell.ts';
import { GameDropHero } from './GameDropHero.ts';
import { EDropItemType, GameDropItem } from './GameDropItem.ts';
import { GameScene } from './GameScene.ts';

const POOL_SIZE = 50;
const SCATTER = 45;
/** Seconds of game time for drops to be collected, and for a freed hero to join. */
const COLLECT_SECONDS = 0.4;
const HERO_JOIN_SECONDS = 0.7;

type CellPosition = Pick<GameCell, 'pos_X' | 'pos_Y'>;

interface DropSave {
  tempHeroId?: number;
  tempUnlockHeroId?: number;
  tempHeroIndex?: number;
  /** The heals on the field. Other drops are already counted. */
  heals?: (Point & { hp: number })[];
  /** The freed heroes on the field. */
  heroes?: (CellPosition & { heroId: number; count: number })[];
}

/** Result of collecting the drops: its duration and the newly unlocked hero, if any. */
interface Collected {
  seconds: number;
  unlockId: number;
  /** Drops were collected, and none of them was a heal. */
  onlyItems: boolean;
}

/** Manages the drops on the battlefield, and the freed hero who joins the team for the run. */
export class DropItemManager {
  static getInstance(): DropItemManager {
    return singleton(DropItemManager);
  }

  /** When false, loot is counted but no drops are shown. */
  isOpen = true;

  private readonly pool: GameDropItem[] = [];
  private items: GameDropItem[] = [];
  private heroes: GameDropHero[] = [];
  private tempHeroId = 0;
  /** The same id if the player did not own that hero before, otherwise 0. */
  private tempUnlockHeroId = 0;
  /** That hero's team slot, -1 for none. */
  private tempHeroIndex = -1;
  /** This manager's part of the run snapshot. Only `resetSaveObj` and loading the saved game replace it. */
  private saved: DropSave = {};
  private delays: Disposable[] = [];

  readyaPool(): void {
    for (let i = 0; i < POOL_SIZE; i++) {
      time.setTimeout(() => this.pool.length < POOL_SIZE && this.pool.push(this.make()), this, 0.1 * i, this.delays);
    }
  }

  addDropItem(
    at: Point | GameCell,
    type: EDropItemType,
    id: number,
    hp?: number,
    scale = 1,
    mute = false,
    flyTo?: Point,
  ): void {
    const { x, y } = at instanceof GameCell ? { x: at.pos_X, y: at.pos_Y } : at;
    const scatter = (): number => (Math.random() * 2 - 1) * SCATTER;
    this.place({ x: x + scatter(), y: y + scatter() }, type, id, hp, scale, mute, flyTo);
  }

  private place(at: Point, ...look: Parameters<GameDropItem['show']>): void {
    if (!this.isOpen) return;
    const drop = this.pool.pop() ?? this.make();
    drop.node.setPosition(at.x, at.y);
    GameScene.getInstance()?.addDropShow(drop.node);
    drop.node.active = true;
    drop.show(...look);
    this.items.push(drop);
    this.items.sort((a, b) => b.node.y - a.node.y);
    this.items.forEach((item, i) => {
      item.node.index = i;
    });
  }

  addDropHero(cell: CellPosition, heroId: number, num: number): void {
    const hero = instantiate(LoaderManager.getInstance().PrefabsGame_DropHero).getOrAdd(GameDropHero);
    hero.node.setPosition(cell.pos_X, cell.pos_Y);
    GameScene.getInstance()?.addDropShow(hero.node);
    hero.show(heroId, num);
    this.heroes.push(hero);
  }

  /** Collects all drops and freed heroes. */
  doBackAll(): Collected {
    const result: Collected = { seconds: 0, unlockId: 0, onlyItems: false };
    if (this.items.length > 0) {
      result.onlyItems = this.items.every((item) => item.type !== EDropItemType.Hp);
      result.seconds = COLLECT_SECONDS;
      for (const item of [...this.items]) item.doBack(COLLECT_SECONDS);
    }
    for (const hero of this.heroes.splice(0)) {
      result.seconds = HERO_JOIN_SECONDS;
      result.unlockId = hero.doBack() || result.unlockId;
    }
    return result;
  }

  removeItem(item: GameDropItem): void {
    this.items = this.items.filter((other) => other !== item);
    item.node.active = false;
    this.pool.push(item);
  }

  // ---- the temporary hero -------------------------------------------------------------------------------------------

  setDropHeroInfo(unlockId: number, heroId = 0, slot = -1): void {
    this.tempUnlockHeroId = unlockId;
    this.tempHeroId = heroId;
    this.tempHeroIndex = slot;
  }

  /** Puts the temporary hero into the team as the server has sent it. The server does not know of him during the run. */
  rejoinTeam(): void {
    if (this.tempHeroId === 0) return;
    const roster = HeroManager.getInstance().data_all;
    this.tempHeroIndex = roster.hasEmptyTeamIndex(this.tempHeroId) || -1;
    if (this.tempHeroIndex > 0) roster.changeTeamInfo(this.tempHeroIndex, this.tempHeroId);
  }

  /** Called when the run ends. Removes the temporary hero from team and roster, except where the server has him now. */
  clearDropHeroInfo(): void {
    const roster = HeroManager.getInstance().data_all;
    const info = roster.getInfoById(this.tempUnlockHeroId);
    if (info && !info.isOwned) info.resetInfo({ level: 0, star: 0 });
    if (this.tempHeroIndex > 0) roster.changeTeamInfo(this.tempHeroIndex, 0);
    this.setDropHeroInfo(0);
    GameData.getInstance().resetAttibute();
  }

  /** Restores the snapshot when its run resumes. */
  continueGame(): void {
    const { tempHeroId = 0, tempUnlockHeroId = 0, tempHeroIndex = -1, heals = [], heroes = [] } = this.saved;
    for (const heal of heals) this.place(heal, EDropItemType.Hp, 0, heal.hp);
    for (const hero of heroes) this.addDropHero(hero, hero.heroId, hero.count);
    this.setDropHeroInfo(tempUnlockHeroId, tempHeroId, tempHeroIndex);
    const info = HeroManager.getInstance().getInfoById(tempUnlockHeroId);
    if (info && !info.getIsActive()) info.unlockForRun();
    this.rejoinTeam();
  }

  /** Called whenever the run takes its snapshot. */
  resetSaveObj(): void {
    const { tempHeroId, tempUnlockHeroId, tempHeroIndex } = this;
    const heals = this.items
      .filter(({ type }) => type === EDropItemType.Hp)
      .map(({ hp, ground }) => ({ ...ground, hp }));
    const heroes = this.heroes.map(({ heroId, count, node }) => ({ pos_X: node.x, pos_Y: node.y, heroId, count }));
    this.saved = { tempHeroId, tempUnlockHeroId, tempHeroIndex, heals, heroes };
  }

  getSaveObj_Info(): DropSave {
    return this.saved;
  }

  setSaveObj_Info(save: DropSave = {}): void {
    this.saved = save;
  }

  clearAll(): void {
    this.setDropHeroInfo(0);
    for (const { node } of [...this.items.splice(0), ...this.heroes.splice(0)]) node.destroy();
  }

  private make(): GameDropItem {
    const node: Node = instantiate(LoaderManager.getInstance().PrefabsGame_DropItem);
    const drop = node.getOrAdd(GameDropItem);
    drop.onCollected = () => this.removeItem(drop);
    return drop;
  }
}
