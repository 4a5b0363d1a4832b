import { GameData_Daily } from './GameData_Daily.ts';

/** Battle data with the rules of the daily clear. No mode selects it at present. */
export class GameData_Challenge extends GameData_Daily {}
