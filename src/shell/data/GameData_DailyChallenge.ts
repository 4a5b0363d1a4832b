/*
 * Battle data that overrides nothing, so the base rules apply unchanged.
 */
import { GameData_Base } from './GameData_Base.ts';

export class GameData_DailyChallenge extends GameData_Base {}
