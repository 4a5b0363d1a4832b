/*
 * Converts battlefield coordinates to world and then screen space and taps there; without a
 * GameScene instance they count as world coordinates already.
 */
import { ExcessiveComponent } from '#battle/core/ExcessiveComponent';
import { GameScene } from '#battle/core/GameScene';
import { touches } from '#engine';

/** Taps a position of the battlefield. */
export function touchField(x: number, y: number): void {
  const world = GameScene.getInstance()?.node.toWorld(x, y) ?? { x, y };
  const point = ExcessiveComponent.getInstance().camera.toScreen(world.x, world.y);
  touches.tap(point.x, point.y);
}
