/*
 * Measures the throughput of the services by starting a server on a temporary folder and letting a
 * child process send the requests. The players enter here first, and their tokens go to the child
 * as arguments.
 */
import { execFile } from 'node:child_process';
import { mkdtempSync } from 'node:fs';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { promisify } from 'node:util';
import { createServer } from '../../server/createServer.ts';
import { deleteData } from '../../server/deleteData.testing.ts';
import { Files } from '../../server/files.ts';
import { listen } from '../../server/listen.ts';
import { TestPlayer } from '../../server/TestPlayer.testing.ts';
import { type Measurement, median } from './Measurement.ts';

const PLAYERS = 8;
const script = fileURLToPath(new URL('services/players.ts', import.meta.url));

/**
 * Requests per second over HTTP from players who each wait for their reply; every request changes the stored record.
 */
async function rate(): Promise<number> {
  const folder = mkdtempSync(join(tmpdir(), 'bench-'));
  const services = createServer({ data: folder });
  // Port 0 lets the system choose a free port, which is read back below.
  const server = await listen(services, new Files(folder, folder), 0);
  const { port } = server.address() as AddressInfo;
  const names = Array.from({ length: PLAYERS }, (_, index) => `player${index}`);
  const players = await Promise.all(names.map((name) => new TestPlayer(services, name).enter()));

  const told = ['--import', 'tsx', script, String(port), ...players.map(({ token }) => token)];
  const { stdout } = await promisify(execFile)(process.execPath, told);
  // Everything that uses the folder is closed before the folder is deleted.
  server.close();
  services.close();
  deleteData(folder);
  // The child prints one number per line, one for each round; any other output there would become
  // NaN.
  return median(stdout.trim().split('\n').map(Number));
}

export default [{ name: 'services.rate', unit: '/s', measure: rate }] satisfies Measurement[];
