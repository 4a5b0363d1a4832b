import { Camera } from '#engine';
import { EnemyManager } from '../enemies/EnemyManager.ts';
import { HeroManager } from '../heroes/HeroManager.ts';
import { LevelManager } from '../levels/LevelManager.ts';
import { EGameControl_Step } from './EGameControl_Step.ts';
import { GameControl } from './GameControl.ts';

/** How a run stands, for tests and tools that play it. */
export function battleSummary(): object {
  const { gameType, level_normal, currentLevel } = LevelManager.getInstance();
  const monster = EnemyManager.getInstance().getBossOrBottomMonster() ?? EnemyManager.getInstance().data_all.enemys[0];
  const seen = monster && Camera.placeOf(monster.node);
  return {
    mode: gameType,
    stage: level_normal.stage,
    maxStage: level_normal.maxStage,
    floor: currentLevel.data.currentLevel,
    isWaiting: GameControl.getInstance().step === EGameControl_Step.WAIT,
    hp: HeroManager.getInstance().mainHero?.data.curHp ?? 0,
    /** Where the nearest monster is seen. */
    target: seen ? { x: Math.round(seen.x), y: Math.round(seen.y) } : null,
  };
}
