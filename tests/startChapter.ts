import { chance } from '#battle/core/chance';
import { LevelManager } from '#battle/levels/LevelManager';
import { game } from '#proto';
import { GameData } from '#shell/data/GameData';
import { StageJson } from '#shell/tables/StageJson';

/** Starts a chapter as the player's newest one, without the server. The seed determines all randomness of the run. */
export function startChapter(chapter: number, seed: number): void {
  const levels = LevelManager.getInstance();
  const level = levels.level_normal;
  const getHeroIds = StageJson.jsonData.filter(({ id }) => id < chapter).flatMap(({ cage }) => cage.slice(0, 1));
  level.refreshInfo(game.StageInfo.create({ maxStage: chapter, getHeroIds, monsterSeed: seed, dropSeed: seed }));
  level.entered(chapter);
  chance.seed(seed);
  GameData.getInstance().data_normal.setFinghtSeed(seed);
  levels.gotoLevelNormal();
}
