import { ESetting_Optimize, SettingManager } from '#battle/core/SettingManager';
import { seasonedPlayer } from '../../server/seasonedPlayer.testing.ts';
import { openGame } from '../../tests/harness.ts';
import { answerPanels } from './answerPanels.ts';
import { type Job, playChapter } from './playChapter.ts';

/** The longest that the game bears. The battle decides in fixed steps: frames change nothing but the time that this takes. */
const FRAME = 0.25;

// The game tells its developers a lot as it goes.
for (const kind of ['log', 'debug', 'info', 'warn'] as const) console[kind] = () => {};

const game = await openGame();
await seasonedPlayer(game.services); // who knows the tutorial
await game.enter();
game.frameSeconds = FRAME;
answerPanels();
SettingManager.getInstance().setting_textShow = ESetting_Optimize.CLOSE; // nobody reads the damage

process.on('message', async (job: Job) => {
  const run = await playChapter(game, job);
  process.send?.({ run, errors: game.errors.splice(0) });
});
process.send?.('ready');
