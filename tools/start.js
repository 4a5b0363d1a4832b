// npm start: installs, builds and serves. `--dev`: with live reload. `--build`: only builds the production page.
// `--shot NAME...`: takes screenshots of the game.
import { createServer } from 'node:net';
import { buildPage, checkNode, compileAssets, fail, install, run, start } from './fresh.js';

const LOOPBACK = '127.0.0.1';
const PORT = Number(process.env.PORT || 8080);
const HOST = process.env.HOST || LOOPBACK;

const [task = '', ...names] = process.argv.slice(2);

async function main() {
  checkNode();
  if (task === '' || task === '--dev') await checkPort(PORT, HOST);
  if (task === '--dev') await checkPort(PORT + 1, LOOPBACK);
  await install();
  if (task === '--dev') return develop();
  if (task === '--build') {
    await compileAssets();
    await buildPage('production');
    console.log('Built the page in build/page and its assets in build/assets. Serve them with: npm run serve');
    return;
  }
  // After an error the compiler has printed it and written all other assets, so the game can still be played.
  await compileAssets().catch(() => {});
  if (task === '--shot') return run('tsx', ['tools/shot.ts', ...names]);
  await buildPage(process.env.DEVELOPER === '1' ? 'developer' : 'production');
  endTogether([start('tsx', ['server/main.ts'])]);
}

/** Reports an unusable port or address before the build, which may take minutes. */
function checkPort(port, host) {
  if (!(port >= 0 && port <= 65535)) throw new Error(`PORT=${process.env.PORT} is not a port. Try PORT=8080.`);
  return new Promise((done, fail) => {
    const probe = createServer();
    probe.on('error', ({ code, message }) => {
      const taken = `Port ${port} is taken. Stop the program that uses it, or choose another port: PORT=${PORT + 10}`;
      const other = `Cannot listen on ${host}, port ${port} (${message}). Choose another PORT or HOST.`;
      fail(new Error(code === 'EADDRINUSE' ? taken : other));
    });
    probe.listen(port, host, () => probe.close(done));
  });
}

/** Vite serves the page from its sources on PORT, and forwards requests to the services on the next port. */
function develop() {
  const services = start('tsx watch', ['server/main.ts'], {
    env: { PORT: String(PORT + 1), HOST: LOOPBACK, DEVELOPER: '1' },
    // Hides the address that the services print: the one to open is Vite's.
    stdio: ['ignore', 'ignore', 'inherit'],
  });
  const page = start('vite', [], { env: { PORT: String(PORT), SERVICES: `http://${LOOPBACK}:${PORT + 1}` } });
  endTogether([services, page]);
}

/** Stops all of the processes when one of them exits or this one is interrupted. */
function endTogether(children) {
  const end = (code) => {
    for (const child of children) child.kill();
    process.exit(code);
  };
  for (const child of children) child.on('exit', (code) => end(code ?? 0));
  // On Windows, Ctrl+C reaches the processes, too. Killing them there would not let them close the database.
  for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => process.platform !== 'win32' && end(0));
}

main().catch(fail);
