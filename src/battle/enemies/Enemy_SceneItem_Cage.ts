/*
 * Counts the hits on a cage until it opens and hands over its hero. reset() gives it ten hits, and
 * resetShow() has to follow, since it names the hero and may lower that count. The last hit in
 * beAttack() and the end of the field in checkAttack() both lead to getHero(), which schedules the
 * drop and then calls die(). The isDie flag set there blocks further hits and a second opening.
 */
import { instantiate, type Node, tween, tweens } from '#engine';
import { EGame_StageType, GameConsts } from '#shell/data/GameConsts';
import { LoaderManager } from '#ui/assets/LoaderManager';
import { playSound } from '#ui/audio';
import { battleClock } from '../core/BattleClock.ts';
import { DropItemManager } from '../core/DropItemManager.ts';
import { GameScene } from '../core/GameScene.ts';
import { timeBySpeed } from '../core/SpeedManager.ts';
import { HeroAction } from '../heroes/HeroConsts.ts';
import { GuideManager } from '../levels/GuideManager.ts';
import { LevelManager } from '../levels/LevelManager.ts';
import type { EnemySave } from './Enemy_Base.ts';
import { Enemy_HPBar } from './Enemy_HPBar.ts';
import { Enemy_SceneItem } from './Enemy_SceneItem.ts';
import { EEnemy_Type } from './EnemyConst.ts';

interface CageSave extends EnemySave {
  heroId: number;
  /** Number of hero shards that it gives. */
  num: number;
  hp_total: number;
  hp_current: number;
}

const HITS = 10;
/** The first caged hero takes fewer hits to free. */
const FIRST_HERO = { id: 1, hits: 4 } as const;
/** Seconds of game time until the hero steps out, and until the cage is gone. */
const OPEN = { hero: 0.5, end: 0.8 } as const;

/** A 2 × 2 cage with a hero. It opens after a fixed number of hits, whatever their damage. */
export class Enemy_SceneItem_Cage extends Enemy_SceneItem {
  /**
   * Null if init() found no prefab, and again after destroyHpBar(), so each use has to allow for a
   * missing bar.
   */
  hpBar: Enemy_HPBar | null = null;
  heroId = 0;
  num = 0;

  private get front(): Node | null {
    return this.node.find('optLaolong');
  }

  override init(): void {
    super.init();
    this.initAs(EEnemy_Type.SCENE_ITEM_CAGE, 4);
    const bar = LoaderManager.getInstance().prefabGame_HPBar_Cage;
    this.hpBar = bar ? instantiate(bar).get(Enemy_HPBar) : null;
  }

  override reset(): void {
    super.reset();
    this.setHits(HITS, HITS);
    if (this.hpBar) GameScene.getInstance()?.addHpBar(this.hpBar);
  }

  resetShow(heroId: number, num: number): void {
    this.heroId = heroId;
    this.num = num;
    // Replaces the count from reset(): hero 1 starts with 4 of 4, while the others keep 10 of 10.
    if (heroId === FIRST_HERO.id) this.setHits(FIRST_HERO.hits, FIRST_HERO.hits);
    this.spine?.initArmature(`hero_${heroId}`);
    this.spine?.play(HeroAction.idle, { loop: true });
  }

  private setHits(left: number, total: number): void {
    this.data.hp_current = left;
    this.data.hp_total = total;
    this.hpBar?.setlHp(left, total);
  }

  override syncHpBarPos(): void {
    const { x, y } = this.node;
    this.hpBar?.node.setPosition(x + GameConsts.CELL_WIDTH / 2, y - 38);
  }

  override beAttack(): boolean {
    const { data, body } = this;
    if (data.isDie) return false;
    this.setHits(Math.max(0, data.hp_current - 1), data.hp_total);
    if (data.hp_current === 0) this.getHero();
    else {
      // Ends a wobble still running from the previous hit, so that two tweens never turn the body
      // at once.
      tweens.stopTarget(body);
      body.angle = 4;
      tween(body).to(timeBySpeed(0.06), { angle: -3 }).to(timeBySpeed(0.08), { angle: 0 }).start();
    }
    return true;
  }

  override checkAttack(): boolean {
    // A cage that gets this far still gives its hero, however many hits are left.
    if (this.isAtEnd && !this.data.isDie) this.getHero();
    return false;
  }

  /** Frees the hero, who joins when the drops are collected. */
  private getHero(): void {
    // The cell is taken now because die() calls clearCell() below, while the drop needs it half a
    // second later.
    const { cell, heroId, num, front, spine } = this;
    GuideManager.getInstance().closeGuideTip();
    const levels = LevelManager.getInstance();
    if (levels.gameType === EGame_StageType.NORMAL) levels.level_normal.getHero(heroId, num);
    if (front) {
      const seconds = timeBySpeed(OPEN.hero);
      tween(front)
        .to(seconds, { x: front.x + 80, y: front.y + 80, angle: -60, opacity: 0 })
        .start();
    }
    // Falls between the start of the opening and the leave() that die() schedules for 0.8, so the
    // hero's sprite gives way to the drop while the cage is still there. The clock takes game
    // seconds as they are; the tween above needs them converted.
    battleClock.after(OPEN.hero, () => {
      if (spine) spine.node.active = false;
      if (cell) DropItemManager.getInstance().addDropHero(cell, heroId, num);
    });
    this.die();
  }

  /**
   * Called without getHero(), it removes the cage and gives no hero. Cell and bar are given up at
   * once; only leave() waits for the animation.
   */
  override die(): void {
    if (this.data.isDie) return;
    this.data.isDie = true;
    this.clearCell();
    this.destroyHpBar();
    playSound('prisonBreak');
    battleClock.after(OPEN.end, () => this.leave());
  }

  override clear(): void {
    this.destroyHpBar();
    super.clear();
  }

  /**
   * Both die() and clear() come here; setting null makes the second call do nothing.
   */
  private destroyHpBar(): void {
    this.hpBar?.node.destroy();
    this.hpBar = null;
  }

  override getSaveObj(): CageSave {
    const { heroId, num, data } = this;
    return { ...super.getSaveObj(), heroId, num, hp_total: data.hp_total, hp_current: data.hp_current };
  }

  override setSaveObj(save?: Partial<CageSave> | null): void {
    if (!save) return;
    super.setSaveObj(save);
    this.resetShow(save.heroId ?? 0, save.num ?? 0);
    this.setHits(save.hp_current ?? HITS, save.hp_total ?? HITS); // last: the hero sets its own number
  }
}
