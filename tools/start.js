// npm start: installs, builds, serves. `--dev`: with live reload. `--build`: only the production page. `--shot NAME...`:
// pictures of the game.
import { createServer } from 'node:net';
import { buildPage, checkNode, compileAssets, fail, install, run, start } from './fresh.js';

const PORT = Number(process.env.PORT ?? 8080);

const [task = '', ...names] = process.argv.slice(2);

async function main() {
  checkNode();
  if (task === '' || task === '--dev') await checkPort(PORT);
  await install();
  if (task === '--dev') return develop();
  if (task === '--build') {
    await compileAssets();
    await buildPage('production');
    console.log('The page is in build/page; serve build/assets beside it as /assets.');
    return;
  }
  // The compiler told of its mistakes and wrote the sound rest: that can be played and looked at.
  await compileAssets().catch(() => {});
  if (task === '--shot') return run('tsx', ['tools/shot.ts', ...names]);
  await buildPage(process.env.DEVELOPER === '1' ? 'developer' : 'production');
  serve(PORT);
}

/** Tells at once, not after the build, that something else answers there. */
function checkPort(port) {
  return new Promise((done, fail) => {
    const probe = createServer();
    probe.on('error', ({ code, message }) => {
      const reason = code === 'EADDRINUSE' ? 'is taken' : `cannot be used (${message})`;
      fail(new Error(`Port ${port} ${reason}. Choose another one with the setting PORT: PORT=${port + 10} npm start`));
    });
    probe.listen(port, () => probe.close(done));
  });
}

/** Starts the services; they print the address to open. */
function serve(port) {
  const server = start('tsx', ['server/main.ts'], { env: { PORT: String(port) } });
  endTogether([server]);
}

/** The page from its sources on the usual port, the services behind it on the next one. Vite keeps the assets fresh. */
function develop() {
  const env = { PORT: String(PORT), SERVICES: `http://localhost:${PORT + 1}` };
  // The address that the services would print is not the one to open.
  const stdio = ['ignore', 'ignore', 'inherit'];
  const services = start('tsx', ['watch', 'server/main.ts'], {
    env: { PORT: String(PORT + 1), DEVELOPER: '1' },
    stdio,
  });
  endTogether([services, start('vite', [], { env })]);
}

function endTogether(children) {
  const end = (code) => {
    for (const child of children) child.kill();
    process.exit(code);
  };
  for (const child of children) child.on('exit', (code) => end(code ?? 0));
  for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => end(0));
}

main().catch(fail);
