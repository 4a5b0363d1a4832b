// npm start: installs, builds, serves. `--dev`: with live reload. `--build`: only the production page. `--shot NAME...`:
// pictures of the game.
import { buildPage, checkNode, compileAssets, fail, install, run, start } from './fresh.js';

const PORT = Number(process.env.PORT ?? 8080);

const [task = '', ...names] = process.argv.slice(2);

async function main() {
  checkNode();
  await install();
  if (task === '--dev') return develop();
  if (task === '--build') {
    await compileAssets();
    return buildPage('production');
  }
  // The compiler told of its mistakes and wrote the sound rest: that can be played and looked at.
  await compileAssets().catch(() => {});
  await buildPage('play');
  if (task === '--shot') return run('tsx', ['tools/shot.ts', ...names]);
  serve(PORT);
}

/** Starts the services; they print the address to open. */
function serve(port) {
  const server = start('tsx', ['server/main.ts'], { env: { PORT: String(port) } });
  endTogether([server]);
}

/** The page from its sources on the usual port, the services behind it on the next one. Vite keeps the assets fresh. */
function develop() {
  const env = { PORT: String(PORT), SERVICES: `http://localhost:${PORT + 1}` };
  const services = start('tsx', ['watch', 'server/main.ts'], { env: { PORT: String(PORT + 1) } });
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
