import { GameData_Base } from './GameData_Base.ts';

/** Chapter stages. */
export class GameData_Normal extends GameData_Base {}
