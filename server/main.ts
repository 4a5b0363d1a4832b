/**
 * Serves the built game and its services on one port: `tsx server/main.ts [--developer]`.
 *
 * | setting | what | without it |
 * |---|---|---|
 * | PORT | port | 8080 |
 * | DATA | folder of the database, or ":memory:" | data |
 * | DEVELOPER | 1: as --developer, answers developers' routes | off |
 * | CHANNEL_KEY | key with which a channel signs its logins | no channel login |
 */
import { fileURLToPath } from 'node:url';
import { createServer } from './createServer.ts';
import { Files } from './files.ts';
import { holdFolder } from './holdFolder.ts';
import { listen } from './listen.ts';
import { PAGE_FOLDERS } from './pages.ts';

const folder = (name: string) => fileURLToPath(new URL(`../${name}`, import.meta.url));
const { PORT = '8080', DATA: data = folder('data'), DEVELOPER, CHANNEL_KEY } = process.env;

try {
  if (data !== ':memory:') holdFolder(data);
} catch (error) {
  console.error((error as Error).message);
  process.exit(1);
}
const developer = DEVELOPER === '1' || process.argv.includes('--developer');
const services = createServer({ data, developer, channelKey: CHANNEL_KEY });
const page = developer ? PAGE_FOLDERS.developer : PAGE_FOLDERS.production;
const server = await listen(services, new Files(folder(page), folder('build/assets')), Number(PORT));
console.log(`The game is at http://localhost:${PORT}`);

for (const signal of ['SIGINT', 'SIGTERM'] as const) {
  process.on(signal, () => {
    server.close();
    server.closeAllConnections();
    services.close();
  });
}
