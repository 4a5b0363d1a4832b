import { eventer } from '../events/eventer.ts';
import { GameEvent } from '../events/GameEvent.ts';
import { battleSources } from './battleSources.ts';
import { GameData_Base } from './GameData_Base.ts';

/** The daily clear: no gold is counted. */
export class GameData_Daily extends GameData_Base {
  override addGold(): void {}

  override subGold(): void {}

  /** Deals `count` random bullets. */
  initBullet(count: number): void {
    this.bullets = Array.from({ length: count }, () => battleSources.randomBullet());
    eventer.emit(GameEvent.EVENT_BULLET_CHANGE, 1);
  }
}
