/*
 * Battle data whose opening deal is replaced by `dealSwords` with 20.
 */
import { GameData_Base } from './GameData_Base.ts';

export class GameData_Rank extends GameData_Base {
  override refreshBulletsByStartGame(): void {
    this.dealSwords(20);
  }
}
