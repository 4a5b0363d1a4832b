import { Component, type Node, tween, tweens } from '#engine';
import { battleClock } from '../core/BattleClock.ts';
import type { Enemy_Base } from './Enemy_Base.ts';
import { EEnemy_ClipState } from './EnemyConst.ts';
import { EnemyManager } from './EnemyManager.ts';

/** Seconds of game time from opening to removal. */
const DIE_SECONDS = 0.55;

/** Animates an item without a skeleton: it appears, idles, opens, and is then removed from the field. */
export class SceneItemClipControl extends Component {
  body!: Node;
  closed!: Node;
  opened!: Node;

  state: EEnemy_ClipState | null = null;
  private enemy!: Enemy_Base;

  init(enemy: Enemy_Base): void {
    this.enemy = enemy;
  }

  playShow(): void {
    if (!this.enter(EEnemy_ClipState.SHOW)) return;
    this.body.setScale(0);
    tween(this.body)
      .to(0.3, { scale: 1 }, { easing: 'backOut' })
      .call(() => this.playWait())
      .start();
  }

  /** Idle: an occasional hop to draw attention. */
  playWait(): void {
    if (!this.enter(EEnemy_ClipState.WAIT)) return;
    const rest = this.body.y;
    tween(this.body)
      .delay(1.2 + Math.random())
      .to(0.1, { scaleX: 1.12, scaleY: 0.86 })
      .to(0.14, { scaleX: 0.94, scaleY: 1.08, y: rest + 14 }, { easing: 'quadOut' })
      .to(0.14, { scaleX: 1.08, scaleY: 0.92, y: rest }, { easing: 'quadIn' })
      .to(0.12, { scaleX: 1, scaleY: 1 })
      .forever()
      .start();
  }

  playDie(): void {
    if (!this.enter(EEnemy_ClipState.DIE)) return;
    const { body, closed, opened } = this;
    closed.active = false;
    opened.active = true;
    body.setScale(1.35, 0.65);
    tween(body)
      .to(0.14, { scaleX: 0.85, scaleY: 1.25 }, { easing: 'quadOut' })
      .to(0.12, { scaleX: 1, scaleY: 1 })
      .delay(0.1)
      .to(0.16, { opacity: 0, scale: 0.7 })
      .start();
    battleClock.after(DIE_SECONDS, () => EnemyManager.getInstance().removeEnemy(this.enemy));
  }

  clear(): void {
    tweens.stopTarget(this.body);
  }

  /** No state is entered twice in a row. */
  private enter(state: EEnemy_ClipState): boolean {
    if (this.state === state) return false;
    this.state = state;
    this.clear();
    return true;
  }
}
