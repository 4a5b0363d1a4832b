/*
 * Checks that the database agrees with the replies a player has received, even if the server
 * process dies in the middle of its work. playAndKill runs a playing child process on a data
 * folder, kills it and hands back the last printed reply; the test then opens the same folder in
 * its own process and compares the gold.
 */
import { spawn } from 'node:child_process';
import { mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { expect, it } from 'vitest';
import { game } from '#proto';
import { createServer } from './createServer.ts';
import { deleteData } from './deleteData.testing.ts';
import { TestPlayer } from './TestPlayer.testing.ts';

const script = fileURLToPath(new URL('playUntilKilled.testing.ts', import.meta.url));

/** Kills the process while it is sending requests, and returns the last reply that it printed. */
function playAndKill(folder: string, requests: number): Promise<string[]> {
  return new Promise((done) => {
    const child = spawn(process.execPath, ['--import', 'tsx', script, folder], {
      stdio: ['ignore', 'pipe', 'inherit'],
    });
    let output = '';
    child.stdout.on('data', (chunk) => {
      output += chunk;
      // Each finished line adds one part to the split: with 50 requests the kill comes once 50
      // lines have ended.
      if (output.split('\n').length > requests) child.kill('SIGKILL');
    });
    child.on('exit', () => done(output.trimEnd().split('\n').at(-1)?.split(' ') ?? []));
  });
}

it('keeps every answered request when the process is killed, and never a partial one', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'services-'));
  try {
    // The second round plays on in the folder that the first kill left behind.
    for (const requests of [50, 173]) {
      const [token = '', number, gold] = await playAndKill(folder, requests);
      const services = createServer({ data: folder, developer: true });
      const player = new TestPlayer(services);
      player.token = token;
      // Repeats the last answered request under its old number. The same gold must come back; if
      // it were counted twice, there would be one more.
      const repeated = await player.post('gold/change', game.GoldChange.create({ num: 1 }), Number(number));
      expect(repeated.data?.goldResult?.num).toBe(Number(gold));
      // One more request may have been stored before its reply was printed.
      const { data } = await player.post('gold/change', game.GoldChange.create({ num: 0 }), 30000);
      expect([Number(gold), Number(gold) + 1]).toContain(data?.goldResult?.num);
      services.close();
    }
  } finally {
    deleteData(folder);
  }
}, 60_000);
