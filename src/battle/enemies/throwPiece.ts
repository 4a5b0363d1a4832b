import { instantiate, type Point } from '#engine';
import { MathUtils } from '#shell/util/MathUtils';
import { LoaderManager } from '#ui/assets/LoaderManager';
import { battleClock } from '../core/BattleClock.ts';
import { GameScene } from '../core/GameScene.ts';
import { timeBySpeed } from '../core/SpeedManager.ts';

/** Height of the flight's control point above its higher end. */
const HEIGHT = 150;

/** Shows a split-off piece flying between two points. `look` selects its prefab. */
export function throwPiece(look: number | 'RankMonster', from: Point, to: Point, seconds: number): void {
  const prefab = LoaderManager.getInstance().prefabDic_Bullet[`PrefabsGame_BulletEnemy_fenlie${look}`];
  const scene = GameScene.getInstance();
  if (!prefab || !scene) return;
  const piece = instantiate(prefab).setPosition(from.x, from.y);
  scene.addEnemyBullet(piece);
  const start = { x: from.x, y: from.y };
  const over = { x: (from.x + to.x) / 2, y: Math.max(from.y, to.y) + HEIGHT };
  MathUtils.Instance.doBezier(piece, start, over, to, timeBySpeed(seconds));
  battleClock.after(seconds, () => piece.destroy());
}
