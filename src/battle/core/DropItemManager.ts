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

const READY = 50;
const SCATTER = 45;
/** Seconds of game time that things need home, and a freed hero to join. */
const ITEMS_HOME = 0.4;
const HERO_JOINS = 0.7;

export interface DropSave {
  tempHeroId?: number;
  tempUnlockHeroId?: number;
  tempHeroIndex?: number;
}

/** How a collection went: how long it takes, and which hero waits to be presented. */
export interface Collected {
  seconds: number;
  unlockId: number;
  /** Things came in, and none of them was a heal. */
  onlyItems: boolean;
}

/** What lies on the battlefield until the volley is over, and the hero who joined for this run. */
export class DropItemManager {
  static getInstance(): DropItemManager {
    return singleton(DropItemManager);
  }

  /** Off: loot is counted but not shown. */
  isOpen = true;

  private readonly pool: GameDropItem[] = [];
  private items: GameDropItem[] = [];
  private heroes: GameDropHero[] = [];
  private tempHeroId = 0;
  /** The same hero when it was not owned before. */
  private tempUnlockHeroId = 0;
  /** Its slot in the team, -1 for none. */
  private tempHeroIndex = -1;
  private saved: DropSave | null = null;
  private delays: Disposable[] = [];

  readyaPool(): void {
    for (let i = 0; i < READY; i++) {
      time.setTimeout(() => this.pool.length < READY && this.pool.push(this.make()), this, 0.1 * i, this.delays);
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
    if (!this.isOpen) return;
    const drop = this.pool.pop() ?? this.make();
    const place = at instanceof GameCell ? { x: at.pos_X, y: at.pos_Y } : at;
    const scatter = (): number => (Math.random() * 2 - 1) * SCATTER;
    drop.node.setPosition(place.x + scatter(), place.y + scatter());
    GameScene.getInstance()?.addDropShow(drop.node);
    drop.node.active = true;
    drop.show(type, id, hp, scale, mute, flyTo);
    this.items.push(drop);
    this.items.sort((a, b) => b.node.y - a.node.y);
    this.items.forEach((item, i) => {
      item.node.index = i;
    });
  }

  addDropHero(cell: GameCell, heroId: number, num: number): void {
    const hero = instantiate(LoaderManager.getInstance().PrefabsGame_DropHero).getOrAdd(GameDropHero);
    hero.node.setPosition(cell.pos_X, cell.pos_Y);
    GameScene.getInstance()?.addDropShow(hero.node);
    hero.show(heroId, num);
    this.heroes.push(hero);
  }

  /** Everything comes home. */
  doBackAll(): Collected {
    const result: Collected = { seconds: 0, unlockId: 0, onlyItems: false };
    if (this.items.length > 0) {
      result.onlyItems = this.items.every((item) => item.type !== EDropItemType.Hp);
      result.seconds = ITEMS_HOME;
      for (const item of [...this.items]) item.doBack(ITEMS_HOME);
    }
    for (const hero of this.heroes.splice(0)) {
      result.seconds = HERO_JOINS;
      result.unlockId = hero.doBack() || result.unlockId;
    }
    return result;
  }

  removeItem(item: GameDropItem): void {
    this.items = this.items.filter((other) => other !== item);
    item.node.active = false;
    this.pool.push(item);
  }

  // ---- the hero who joined for this run ----------------------------------------------------------------------------

  setDropHeroInfo(unlockId: number, heroId = 0, slot = -1): void {
    this.tempUnlockHeroId = unlockId;
    this.tempHeroId = heroId;
    this.tempHeroIndex = slot;
  }

  /** It leaves again: the run was given up. */
  clearDropHeroInfo(): void {
    const roster = HeroManager.getInstance().data_all;
    if (this.tempUnlockHeroId > 0) roster.getInfoById(this.tempUnlockHeroId)?.resetInfo({ level: 0, star: 0 });
    if (this.tempHeroIndex > 0) roster.changeTeamInfo(this.tempHeroIndex, 0);
    this.setDropHeroInfo(0);
    GameData.getInstance().resetAttibute();
  }

  continueGame(): void {
    const { tempHeroId = 0, tempUnlockHeroId = 0, tempHeroIndex = -1 } = this.saved ?? {};
    this.saved = null;
    if (tempUnlockHeroId <= 0 && tempHeroIndex <= 0) return;
    this.setDropHeroInfo(tempUnlockHeroId, tempHeroId, tempHeroIndex);
    const roster = HeroManager.getInstance().data_all;
    if (tempUnlockHeroId > 0) roster.getInfoById(tempUnlockHeroId)?.resetInfo({ level: 1, star: 0 });
    if (tempHeroIndex > 0) roster.changeTeamInfo(tempHeroIndex, tempHeroId);
  }

  getSaveObj_Info(): DropSave {
    const { tempHeroId, tempUnlockHeroId, tempHeroIndex } = this;
    return { tempHeroId, tempUnlockHeroId, tempHeroIndex };
  }

  /** It joins again when the saved run goes on; until then it is saved again as it was. */
  setSaveObj_Info(save: DropSave = {}): void {
    this.saved = save;
    this.setDropHeroInfo(save.tempUnlockHeroId ?? 0, save.tempHeroId, save.tempHeroIndex);
  }

  clearAll(): void {
    this.setDropHeroInfo(0);
    for (const { node } of [...this.items.splice(0), ...this.heroes.splice(0)]) node.destroy();
  }

  private make(): GameDropItem {
    const node: Node = instantiate(LoaderManager.getInstance().PrefabsGame_DropItem);
    const drop = node.getOrAdd(GameDropItem);
    drop.onHome = () => this.removeItem(drop);
    return drop;
  }
}
