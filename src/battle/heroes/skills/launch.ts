import { instantiate, type Node, type Point, tween } from '#engine';
import { GameConsts } from '#shell/data/GameConsts';
import { MathUtils } from '#shell/util/MathUtils';
import { LoaderManager } from '#ui/assets/LoaderManager';
import { battleClock } from '../../core/BattleClock.ts';
import { GameScene } from '../../core/GameScene.ts';
import { timeBySpeed } from '../../core/SpeedManager.ts';
import type { Hero } from '../Hero.ts';

const DEGREES = 180 / Math.PI;

export const distance = (from: Point, to: Point): number => Math.hypot(to.x - from.x, to.y - from.y);

/** The start position of a partner's projectiles. */
export const handOf = (hero: Hero): Point => ({ x: hero.node.x, y: GameConsts.getHeroY(false) });

export interface Flight {
  from: Point;
  to: Point;
  /** Flight time in game seconds. */
  seconds: number;
  /** Control point of a curved flight; straight without one. */
  over?: Point;
  land?(): void;
}

/** Throws the projectile of a skill. The landing is timed in fixed steps; the flight is only visual. */
export function launch(id: number, { from, to, seconds, over, land }: Flight): void {
  const node = picture(id);
  if (node) {
    node.setPosition(from.x, from.y);
    node.angle = Math.atan2(to.y - from.y, to.x - from.x) * DEGREES;
    if (over) MathUtils.Instance.doBezier(node, from, over, to, timeBySpeed(seconds));
    else tween(node).to(timeBySpeed(seconds), { x: to.x, y: to.y }).start();
  }
  battleClock.after(seconds, () => {
    node?.destroy();
    land?.();
  });
}

function picture(id: number): Node | null {
  const prefab = LoaderManager.getInstance().prefabDic_Bullet[`PrefabsGame_BulletHero_${id}`];
  const scene = GameScene.getInstance();
  if (!prefab || !scene) return null;
  const node = instantiate(prefab);
  scene.addEnemyBullet(node);
  return node;
}

/** Shakes the screen while a projectile is in flight. */
export function rumble(strength: 'mid' | 'small' | 'lit', seconds: number): void {
  GameScene.getInstance()?.excessiveComponent.hitShake(strength, true, seconds);
}
