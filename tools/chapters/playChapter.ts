import { AutoManager } from '#battle/core/AutoManager';
import { chance } from '#battle/core/chance';
import { EGameControl_Step } from '#battle/core/EGameControl_Step';
import { GameControl } from '#battle/core/GameControl';
import { HeroManager } from '#battle/heroes/HeroManager';
import { LevelManager } from '#battle/levels/LevelManager';
import { clock } from '#engine';
import { game as messages } from '#proto';
import { GameData } from '#shell/data/GameData';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { StageJson } from '#shell/tables/StageJson';
import { levelAtChapter, typicalPlayer } from '../../assets/gameResource/tableJsons/_economy.ts';
import type { PlayedGame } from '../../tests/harness.ts';
import { becomePlayer } from './becomePlayer.ts';

/** How one run went. */
export interface Run {
  chapter: number;
  won: boolean;
  /** Floor on which it ended. */
  floor: number;
  turns: number;
  /** Lost hit points in lives of the main hero. */
  damage: number;
  minutes: number;
}

/** Longer than any run: it stands still. */
const LONGEST = 3600;

const { SHOOTING, WIN, LOST } = EGameControl_Step;

/** Plays a chapter from its first aim to victory or defeat, with the player who just got there and without a revive. */
export async function playChapter(game: PlayedGame, chapter: number, seed: number): Promise<Run> {
  const levels = LevelManager.getInstance();
  const control = GameControl.getInstance();
  const level = levels.level_normal;
  becomePlayer(typicalPlayer(levelAtChapter(chapter)), seed);
  openChapter(chapter, seed);

  const run: Run = { chapter, won: false, floor: 1, turns: 0, damage: 0, minutes: 0 };
  const onStep = eventer.on(GameEvent.GAME_STEP_CHANGE, () => {
    if (control.step === SHOOTING) run.turns++;
  });
  const from = clock.uptime();
  levels.gotoLevelNormal();
  AutoManager.getInstance().setAuto(true);
  let hp = 0;
  await game.until(() => {
    const { curHp = 0, totalHp = 1 } = HeroManager.getInstance().mainHero?.data ?? {};
    run.damage += Math.max(0, hp - curHp) / totalHp;
    hp = curHp;
    return control.step === WIN || control.step === LOST;
  }, LONGEST);
  onStep.dispose();
  run.won = control.step === WIN;
  run.floor = level.data.currentLevel;
  run.minutes = (clock.uptime() - from) / 60_000;
  levels.startLevel_NormalBack(undefined, false);
  return run;
}

/** The chapter is the newest one, and all luck follows from the seed. */
function openChapter(chapter: number, seed: number): void {
  const level = LevelManager.getInstance().level_normal;
  const freed = StageJson.jsonData.filter(({ id }) => id < chapter).flatMap(({ cage }) => cage.slice(0, 1));
  level.needSyncSeed = true;
  level.refreshInfo(
    messages.StageInfo.create({ maxStage: chapter, getHeroIds: freed, monsterSeed: seed, dropSeed: seed }),
  );
  level.isReqStart = true;
  level.stage = chapter;
  chance.seed(seed);
  GameData.getInstance().data_normal.setFinghtSeed(seed);
}
