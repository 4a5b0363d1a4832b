/**
 * The child process of the crash test: earns one gold per request and prints each reply. The argument is the data
 * folder.
 */
import { writeSync } from 'node:fs';
import { game } from '#proto';
import { createServer } from './createServer.ts';
import { TestPlayer } from './TestPlayer.testing.ts';

const player = await new TestPlayer(createServer({ data: process.argv[2] ?? '', developer: true })).enter();
for (;;) {
  const { data } = await player.post('gold/change', game.GoldChange.create({ num: 1 }));
  writeSync(1, `${player.token} ${player.number} ${data?.goldResult?.num}\n`);
}
