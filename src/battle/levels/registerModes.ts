/*
 * Hands the level classes to `LevelManager`, keyed by class name, when this module is imported;
 * that must happen before `modes` is first read.
 */
import { Level_DailyChallenge } from './Level_DailyChallenge.ts';
import { Level_DailyClear } from './Level_DailyClear.ts';
import { Level_Normal } from './Level_Normal.ts';
import { Level_PreSkill } from './Level_PreSkill.ts';
import { Level_Rank } from './Level_Rank.ts';
import { Level_Tower } from './Level_Tower.ts';
import { LevelManager } from './LevelManager.ts';

LevelManager.modes = { Level_Normal, Level_DailyChallenge, Level_DailyClear, Level_Tower, Level_Rank, Level_PreSkill };
