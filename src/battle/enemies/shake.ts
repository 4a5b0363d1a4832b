import { GameScene } from '../core/GameScene.ts';

/** Shakes the camera over the battlefield. */
export function shake(strength: 'max' | 'mid' | 'small' | 'lit'): void {
  GameScene.getInstance()?.excessiveComponent.hitShake(strength);
}
