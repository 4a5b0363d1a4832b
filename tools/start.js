// npm start: installs, builds, serves. `--dev`: with live reload. `--build`: only the production page. `--shot NAME...`:
// pictures of the game.
import { buildPage, checkNode, compileAssets, fail, install, run, start } from './fresh.js';

const PORT = Number(process.env.PORT ?? 8080);

async function main() {
  checkNode();
  await install();
  if (process.argv[2] === '--shot') return shoot(process.argv.slice(3));
  await compileAssets();
  if (process.argv.includes('--build')) return buildPage('production');
  if (process.argv.includes('--dev')) return develop();
  await buildPage('play');
  serve(PORT);
}

async function shoot(names) {
  // A mistake in one asset does not keep the others from being looked at.
  await compileAssets().catch((error) => console.error(error.message));
  await buildPage('play');
  await run('tsx', ['tools/shot.ts', ...names]);
}

/** Starts the services; they print the address to open. */
function serve(port) {
  const server = start('tsx', ['server/main.ts'], { env: { PORT: String(port) } });
  endTogether([server]);
}

/** The page from its sources on the usual port, the services behind it on the next one. */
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
