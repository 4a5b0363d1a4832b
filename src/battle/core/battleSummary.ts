import { Camera, type Point } from '#engine';
import { EnemyManager } from '../enemies/EnemyManager.ts';
import { HeroManager } from '../heroes/HeroManager.ts';
import { LevelManager } from '../levels/LevelManager.ts';
import { EGameControl_Step } from './EGameControl_Step.ts';
import { GameControl } from './GameControl.ts';

/** Screen position of the boss or the lowest monster; for the ranked boss, of its weak part. */
function target(): Point | null {
  const enemies = EnemyManager.getInstance();
  const monster = enemies.getBossOrBottomMonster() ?? enemies.getAllMonster()[0] ?? enemies.data_all.enemys[0];
  if (!monster) return null;
  const { node } = monster;
  const cell = monster.getMyCells().find(({ isMain }) => isMain);
  return cell ? Camera.screenPositionOf(node, cell.pos_X - node.x, cell.pos_Y - node.y) : Camera.screenPositionOf(node);
}

/** The state of the run, for tests and tools. */
export function battleSummary(): object {
  const { gameType, level_normal, currentLevel } = LevelManager.getInstance();
  const seen = target();
  return {
    mode: gameType,
    stage: level_normal.stage,
    maxStage: level_normal.maxStage,
    floor: currentLevel.data.currentLevel,
    isWaiting: GameControl.getInstance().step === EGameControl_Step.WAIT,
    hp: HeroManager.getInstance().mainHero?.data.curHp ?? 0,
    target: seen ? { x: Math.round(seen.x), y: Math.round(seen.y) } : null,
  };
}
