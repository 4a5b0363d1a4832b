/*
 * Battle data that opens with `dealSwords(10)` and fixes `getFistBonusTimes` at 0.
 */
import { GameData_Base } from './GameData_Base.ts';

export class GameData_Tower extends GameData_Base {
  override refreshBulletsByStartGame(): void {
    this.dealSwords(10);
  }

  override getFistBonusTimes(): number {
    return 0;
  }
}
