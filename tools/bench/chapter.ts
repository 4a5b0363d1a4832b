import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { clock } from '#engine';
import { EItemID } from '#shell/data/ItemConst';
import { ui } from '#ui/panels/ui';
import { seasonedPlayer } from '../../server/seasonedPlayer.testing.ts';
import { openGame, type PlayedGame } from '../../tests/harness.ts';
import { playRun } from '../../tests/playRun.ts';
import { answerPanels } from '../chapters/answerPanels.ts';
import { playChapter } from '../chapters/playChapter.ts';
import { type Measurement, median } from './Measurement.ts';

const CHAPTER = 5;
const RUNS = 9;
const HOUR = 3600;

/** Runs `work` in a game whose player has reached that chapter, at the frame rate of a slow phone. */
async function play<T>(work: (game: PlayedGame) => Promise<T>): Promise<T> {
  const { log, debug, info, warn } = console;
  for (const kind of ['log', 'debug', 'info', 'warn'] as const) console[kind] = () => {}; // silences the game's log
  const game = await openGame();
  try {
    await seasonedPlayer(game.services, { chapters: CHAPTER - 1, items: { [EItemID.STAMINA]: 1000 } });
    await game.enter();
    game.frameSeconds = 1 / 20;
    return await work(game);
  } finally {
    game.close();
    Object.assign(console, { log, debug, info, warn });
  }
}

/** Seconds for a chapter from its first aim to its end. */
async function chapterTime(game: PlayedGame): Promise<number> {
  const { open } = ui;
  answerPanels();
  const times: number[] = [];
  for (let seed = 0; seed < RUNS; seed++) {
    const from = performance.now();
    await playChapter(game, { chapter: CHAPTER, seed });
    times.push((performance.now() - from) / 1000);
  }
  ui.open = open;
  return median(times);
}

/** Megabytes of heap after an hour of consecutive runs, including all their panels and the return to the camp. */
async function heapAfterAnHour(game: PlayedGame): Promise<number> {
  const end = clock.uptime() + HOUR * 1000;
  const result = () => game.find('btn_nextState') ?? game.find('btn_backHome');
  const isCalm = () => game.find('btn_goFight') && (game.state().panels as string[]).length === 0;
  while (clock.uptime() < end) {
    await game.tap('btn_goFight');
    await playRun(game, result);
    await game.wait(1);
    await game.tap(game.find('btn_backHome') ? 'btn_backHome' : 'btn_nextState');
    await playRun(game, isCalm, 60);
    await game.wait(3);
    await playRun(game, isCalm, 60); // closes the panels of a level-up
  }
  setFlagsFromString('--expose-gc');
  runInNewContext('gc')();
  return process.memoryUsage().heapUsed / 1e6;
}

export default [
  { name: 'chapter.time', unit: 's', measure: () => play(chapterTime) },
  { name: 'heap.hour', unit: 'MB', measure: () => play(heapAfterAnHour) },
] satisfies Measurement[];
