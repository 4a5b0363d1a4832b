import { instantiate, type Node, type Point, timers } from '#engine';
import { GameConsts } from '#shell/data/GameConsts';
import { singleton } from '#shell/events/singleton';
import { GameRoot } from '#shell/launch/GameRoot';
import { Language } from '#shell/text/Language';
import { LoaderManager } from '#ui/assets/LoaderManager';
import type { GameCell } from '../core/GameCell.ts';
import { GameScene } from '../core/GameScene.ts';
import { EEffect_Type } from './EEffect_Type.ts';
import { Effect } from './Effect.ts';
import type { EffectGetBullet, EffectGetHero } from './effectCards.ts';

/** Pooled in advance, since every battle needs many of them. */
const READY_TYPES = [EEffect_Type.EnemyDie, EEffect_Type.EnemyShow, EEffect_Type.BuffFrozen, EEffect_Type.BuffBurn];
const READY = 15;
/** These deal timed hits, so they run even when effects are switched off. */
const TIMED_TYPES = [EEffect_Type.FengHuoLun2, EEffect_Type.FuYingShu];
/** Fixed steps during which a non-stacking effect is not shown again at the same position. */
const PILE_STEPS = 15;
const BONUS_COLOR = 0xff7900;

/** Shows and pools the visual effects of the battle. */
export class EffecManager {
  static getInstance(): EffecManager {
    return singleton(EffecManager);
  }

  /** When false, visual effects are not shown. */
  isOpen = true;

  private readonly pools = new Map<EEffect_Type, Effect[]>();
  private live: Effect[] = [];
  /** The live effects that deal timed hits. */
  private timed: Effect[] = [];
  private readonly lastShown = new Map<string, number>();
  private step = 1;

  /** Fills the pools of the most frequent effects, one type at a time so that the scene's start does not stall. */
  readyPool(): void {
    READY_TYPES.forEach((type, i) => {
      const fill = (): void => {
        const pool = this.pool(type);
        for (let n = pool.length; n < READY; n++) {
          const effect = this.make(type);
          if (effect) pool.push(effect);
        }
      };
      GameRoot.registSetTime(timers.afterReal(1 + 0.9 * i, fill));
    });
  }

  /**
   * Shows an effect at a position of the battlefield, or of `parent`. `layer`: see `GameScene.addEffect`. Returns no
   * effect when effects are off, or when a non-stacking one was just shown at this position.
   */
  showEffect_ByType(
    type: EEffect_Type,
    x: number,
    y: number,
    scale = 1,
    parent: Node | null = null,
    layer = 2,
    scaleY = scale,
    allowRepeat = true,
  ): Effect | null {
    if ((!this.isOpen && !TIMED_TYPES.includes(type)) || (!allowRepeat && this.pilesUp(`${type}_${x}_${y}`)))
      return null;
    const effect = this.start(type, { x, y }, parent, layer);
    effect?.node.setScale(scale || 1, scaleY || 1);
    return effect;
  }

  showEffect_Summon(x: number, y: number): void {
    this.start(EEffect_Type.Summon, { x, y });
  }

  /** Shows the bullets gained from a box. */
  showEffect_GetBullet(cell: GameCell, bulletId: number, _count: number): void {
    const effect = this.start(EEffect_Type.GetBullet, { x: cell.pos_X, y: cell.pos_Y });
    (effect as EffectGetBullet | null)?.showView(bulletId);
  }

  /** Shows gained hero shards. */
  showEffect_GetHero(place: Point, heroId: number, count: number): void {
    const effect = this.start(EEffect_Type.GetHeroPart, place);
    (effect as EffectGetHero | null)?.showView(heroId, count);
  }

  showEffect_Bonus(cell: GameCell): void {
    const effect = this.start(EEffect_Type.Weapon, { x: cell.pos_X, y: cell.pos_Y });
    effect?.setText(Language.getStrByStr('获得奖励'), GameConsts.getColorByQuality(3) ?? BONUS_COLOR);
  }

  /** Returns an effect to its pool. Further calls have no effect. */
  removeEffect(effect: Effect | null): void {
    if (!effect?.isShow || !effect.isValid) return;
    effect.isShow = false;
    effect.node.detach();
    const at = this.live.lastIndexOf(effect);
    if (at >= 0) this.live.splice(at, 1);
    if (effect.gameUpdat) this.timed = this.timed.filter((other) => other !== effect);
    this.pool(effect.type).push(effect);
  }

  /** One fixed step. */
  mUpdate(dt: number): void {
    for (let i = this.timed.length - 1; i >= 0; i--) this.timed[i]?.mUpdate(dt);
    this.step++;
  }

  clear(): void {
    for (const effect of this.live.splice(0)) effect.node.destroy();
    this.timed = [];
    this.lastShown.clear();
    this.step = 1;
  }

  private start(type: EEffect_Type, place: Point, parent: Node | null = null, layer = 2): Effect | null {
    const effect = this.pool(type).pop() ?? this.make(type);
    if (!effect) return null;
    if (parent) parent.add(effect.node);
    else GameScene.getInstance()?.addEffect(effect, layer);
    effect.node.active = true;
    effect.node.setPosition(place.x, place.y);
    this.live.push(effect);
    if (effect.gameUpdat) this.timed.push(effect);
    effect.show();
    return effect;
  }

  private pilesUp(key: string): boolean {
    const last = this.lastShown.get(key);
    if (last !== undefined && this.step - last < PILE_STEPS) return true;
    this.lastShown.set(key, this.step);
    return false;
  }

  private pool(type: EEffect_Type): Effect[] {
    const pool = this.pools.get(type) ?? [];
    this.pools.set(type, pool);
    return pool;
  }

  private make(type: EEffect_Type): Effect | null {
    const prefab = LoaderManager.getInstance().getGameEffect(`PrefabsGame_Effect${type}`);
    if (!prefab) return null;
    const node = instantiate(prefab);
    const effect = node.get(Effect) ?? node.addComponent(Effect);
    effect.type = type;
    effect.gameUpdat = TIMED_TYPES.includes(type);
    effect.recycle = (one) => this.removeEffect(one);
    return effect;
  }
}
