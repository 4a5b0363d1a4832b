import { singleton } from '../events/singleton.ts';
import { GameData_Base } from './GameData_Base.ts';

/** The player's own data and the battle data of each mode. */
export class GameData {
  static getInstance(): GameData {
    return singleton(GameData);
  }

  currentData: GameData_Base = new GameData_Base();

  init(): void {}
}
