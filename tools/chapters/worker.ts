import { seasonedPlayer } from '../../server/seasonedPlayer.ts';
import { openGame } from '../../tests/harness.ts';
import { answerPanels } from './answerPanels.ts';
import { type Job, playChapter } from './playChapter.ts';

/** The battle decides in fixed steps, so that long frames change nothing but the time that this takes. */
const FRAME = 0.1;

// The game tells its developers a lot as it goes.
for (const kind of ['log', 'debug', 'info', 'warn'] as const) console[kind] = () => {};

const game = await openGame();
await seasonedPlayer(game.services); // who knows the tutorial
await game.enter();
game.frameSeconds = FRAME;
answerPanels();

process.on('message', async (job: Job) => {
  const run = await playChapter(game, job);
  process.send?.({ run, errors: game.errors.splice(0) });
});
process.send?.('ready');
