import { ESetting_Optimize, SettingManager } from '#battle/core/SettingManager';
import { seasonedPlayer } from '../../server/seasonedPlayer.testing.ts';
import { openGame } from '../../tests/harness.ts';
import { answerPanels } from './answerPanels.ts';
import { type Job, playChapter } from './playChapter.ts';

/** The longest frame that the engine allows. The battle runs in fixed steps, so this only makes the runs faster. */
const FRAME = 0.25;

// Silences the game's log.
for (const kind of ['log', 'debug', 'info', 'warn'] as const) console[kind] = () => {};

const game = await openGame();
await seasonedPlayer(game.services); // an account that has finished the tutorial
await game.enter();
game.frameSeconds = FRAME;
answerPanels();
SettingManager.getInstance().setting_textShow = ESetting_Optimize.CLOSE; // damage numbers are not needed

process.on('message', async (job: Job) => {
  const run = await playChapter(game, job);
  process.send?.({ run, errors: game.errors.splice(0) });
});
process.send?.('ready');
