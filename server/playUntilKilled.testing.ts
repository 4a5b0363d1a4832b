/** For the crash test: earns a coin with every request, in the database folder of the first argument, and tells each. */
import { writeSync } from 'node:fs';
import { game } from '#proto';
import { createServer } from './createServer.ts';
import { TestPlayer } from './TestPlayer.testing.ts';

const player = await new TestPlayer(createServer({ data: process.argv[2] ?? '', developer: true })).enter();
for (;;) {
  const { data } = await player.post('gold/change', game.GoldChange.create({ num: 1 }));
  writeSync(1, `${player.token} ${player.number} ${data?.goldResult?.num}\n`);
}
