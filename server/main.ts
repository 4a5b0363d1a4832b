/**
 * Serves the built game and its services on one port: `npm run serve`.
 *
 * | environment variable | meaning | default |
 * |---|---|---|
 * | PORT | port | 8080 |
 * | HOST | address to listen on; 0.0.0.0 is every network of this machine | 127.0.0.1 |
 * | DATA | folder of the database, or ":memory:" | data |
 * | DEVELOPER | 1 (or `--developer`): developer page, developer routes and simulated payments | off |
 * | CHANNEL_KEY | key with which a distribution channel signs its logins | no channel login |
 */
import { existsSync } from 'node:fs';
import type { AddressInfo } from 'node:net';
import { join, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';
import { createServer } from './createServer.ts';
import { Files } from './files.ts';
import { listen } from './listen.ts';
import { lockFolder } from './lockFolder.ts';
import { describeAddress, LOOPBACK } from './network.ts';
import { PAGE_FOLDERS } from './pages.ts';

const folder = (name: string) => fileURLToPath(new URL(`../${name}`, import.meta.url));
const { PORT, HOST, DATA, DEVELOPER, CHANNEL_KEY } = process.env;

async function main(): Promise<void> {
  const port = Number(PORT || 8080);
  if (!(Number.isInteger(port) && port >= 0 && port <= 65535)) {
    throw new Error(`PORT=${PORT} is not a port. Try PORT=8080.`); // the same text as in tools/start.js
  }
  const developer = DEVELOPER === '1' || process.argv.includes('--developer');
  const data = DATA === ':memory:' ? DATA : resolve(DATA || folder('data'));
  if (data !== ':memory:') lockFolder(data);
  const services = createServer({ data, developer, channelKey: CHANNEL_KEY });

  const page = folder(developer ? PAGE_FOLDERS.developer : PAGE_FOLDERS.production);
  const server = await listen(services, new Files(page, folder('build/assets')), port, HOST || LOOPBACK);
  for (const signal of ['SIGINT', 'SIGTERM'] as const) {
    process.on(signal, () => {
      server.close();
      server.closeAllConnections();
      services.close();
    });
  }

  console.log(describeAddress(server.address() as AddressInfo));
  if (developer) console.log('Developer mode: payments are simulated, and anybody who can connect can cheat.');
  if (!existsSync(join(page, 'index.html'))) console.log(`There is no page in ${page} yet. npm start builds it.`);
}

await main().catch((error) => {
  console.error(error instanceof Error ? error.message : error);
  process.exit(1);
});
