import { AutoManager } from '#battle/core/AutoManager';
import { EGameControl_Step } from '#battle/core/EGameControl_Step';
import { GameControl } from '#battle/core/GameControl';
import { SpeedManager } from '#battle/core/SpeedManager';
import { HeroManager } from '#battle/heroes/HeroManager';
import { LevelManager } from '#battle/levels/LevelManager';
import { clock } from '#engine';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { StageJson, type StageRow } from '#shell/tables/StageJson';
import { levelAtChapter, typicalPlayer } from '../../assets/gameResource/tableJsons/_economy.ts';
import type { PlayedGame } from '../../tests/harness.ts';
import { startChapter } from '../../tests/startChapter.ts';
import { asked } from './answerPanels.ts';
import { becomePlayer } from './becomePlayer.ts';

export interface Job {
  chapter: number;
  seed: number;
  /** Factor on the hit points of all monsters. */
  toughness?: number;
}

/** The outcome of one run. */
export interface Run {
  chapter: number;
  won: boolean;
  /** The run did not end within an hour. */
  stuck: boolean;
  /** Floor on which it ended. */
  floor: number;
  turns: number;
  /** Damage taken, in multiples of the main hero's hit points. */
  damage: number;
  minutes: number;
}

/** Seconds that a person takes to aim, beyond the time of auto battle. */
const AIMING = 3;
/** Seconds; longer than any run. */
const LONGEST = 3600;

/** The panel that opens when the main hero has finally fallen. */
const REVIVE = 'PrefabUI_Continue_Normal';

const { SHOOTING, WIN } = EGameControl_Step;

/**
 * Plays a chapter from its first aim to victory or defeat, as the typical player of that chapter and without a revive.
 */
export async function playChapter(game: PlayedGame, { chapter, seed, toughness = 1 }: Job): Promise<Run> {
  const levels = LevelManager.getInstance();
  const control = GameControl.getInstance();
  becomePlayer(typicalPlayer(levelAtChapter(chapter)), seed);
  const run: Run = { chapter, won: false, stuck: false, floor: 1, turns: 0, damage: 0, minutes: 0 };
  const onStep = eventer.on(GameEvent.GAME_STEP_CHANGE, () => {
    if (control.step === SHOOTING) run.turns++;
  });
  const from = clock.uptime();
  asked.length = 0;
  harden(chapter, toughness);
  startChapter(chapter, seed);
  SpeedManager.getInstance().setSaveObj(); // the default game speed of that chapter
  AutoManager.getInstance().setAuto(true);
  let hp = 0;
  const isOver = (): boolean => {
    const { curHp = 0, totalHp = 1 } = HeroManager.getInstance().mainHero?.data ?? {};
    run.damage += Math.max(0, hp - curHp) / totalHp;
    hp = curHp;
    return control.step === WIN || asked.includes(REVIVE);
  };
  await game.until(isOver, LONGEST).catch(() => {
    run.stuck = true;
  });
  onStep.dispose();
  run.won = control.step === WIN;
  run.floor = levels.level_normal.data.currentLevel;
  run.minutes = (clock.uptime() - from) / 60_000 + (run.turns * AIMING) / 60;
  levels.startLevel_NormalBack(undefined, false);
  return run;
}

const plainRows = new Map<number, StageRow>();

function harden(chapter: number, toughness: number): void {
  const row = StageJson.getData(chapter) as StageRow;
  const plain = plainRows.get(chapter) ?? { ...row };
  plainRows.set(chapter, plain);
  for (const column of ['hp_start', 'hp_end', 'boss_hp'] as const) row[column] = Math.ceil(plain[column] * toughness);
}
