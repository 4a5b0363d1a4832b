import { spawn } from 'node:child_process';
import { createReadStream, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { defineConfig, type Plugin } from 'vite';
import { Files, typeOf } from './server/files.ts';
import { LOOPBACK } from './server/network.ts';
import { PAGE_FOLDERS } from './server/pages.ts';

/** Serves `build/assets` while developing; a change to their sources recompiles them and reloads the page. */
function assets(): Plugin {
  return {
    name: 'assets',
    configureServer(server) {
      const files = new Files(PAGE_FOLDERS.developer, 'build/assets');
      server.middlewares.use('/assets', async (request, response, next) => {
        const file = await files.locate(`/assets${request.url?.split('?')[0]}`);
        if (!file) return next();
        response.setHeader('Content-Type', typeOf(file.path));
        createReadStream(file.path).pipe(response);
      });
      const compiler = spawn(process.execPath, ['--import', 'tsx', 'tools/assets/compile.ts', '--watch'], {
        stdio: ['ignore', 'inherit', 'inherit'],
      });
      server.httpServer?.on('close', () => compiler.kill());
      server.watcher.add('build/assets');
      let due: NodeJS.Timeout | undefined;
      server.watcher.on('all', (_event, path) => {
        if (!path.includes(join('build', 'assets'))) return;
        clearTimeout(due);
        due = setTimeout(() => server.ws.send({ type: 'full-reload' }), 300);
      });
    },
  };
}

/** Adds `window.game`, through which tests and tools play, and the `?developer` switch. */
function handle(): Plugin {
  return {
    name: 'handle',
    transform: (code, id) => (id.endsWith('/src/page.ts') ? `import './dev/handle.ts';\n${code}` : null),
  };
}

/** Leaves the code of the developer panels out of the script. */
function withoutDeveloperPanels(): Plugin {
  return {
    name: 'without-developer-panels',
    load: (id) => (id.endsWith('/src/features/developer/components.ts') ? "import './productionComponents.ts';" : null),
  };
}

const LICENCES = 'licences.txt';

/** Appends the licences of the artwork to those of the bundled packages, which Vite writes. */
function artworkLicences(): Plugin {
  const artwork = {
    'Fluent Emoji (MIT), in the pictures': 'tools/assets/art/emoji-licence.txt', // its package contains no licence text
    'ZCOOL KuaiLe (OFL-1.1), the lettering in the pictures': 'node_modules/@fontsource/zcool-kuaile/LICENSE',
  };
  return {
    name: 'artwork-licences',
    generateBundle: {
      order: 'post',
      handler(_, bundle) {
        const file = bundle[LICENCES];
        if (file?.type !== 'asset') throw new Error(`Vite has not written ${LICENCES}`);
        for (const [name, path] of Object.entries(artwork))
          file.source += `\n## ${name}\n\n${readFileSync(path, 'utf8').trim()}\n`;
      },
    },
  };
}

/** `IS_GM` turns the developer panels on; in a channel build (`ISORVO`) the native host may do so at run time. */
const { IS_GM, ISORVO } = JSON.parse(process.env.VITE_SETTINGS ?? '{}');

const services = process.env.SERVICES;

export default defineConfig(({ mode }) => ({
  publicDir: false,
  plugins: [
    assets(),
    artworkLicences(),
    mode === 'production' ? !IS_GM && !ISORVO && withoutDeveloperPanels() : handle(),
  ],
  build: {
    outDir: mode === 'production' ? PAGE_FOLDERS.production : PAGE_FOLDERS.developer,
    assetsDir: 'code',
    // The oldest browsers that README.md names, and the first ones with `AbortSignal.timeout` and `findLast`, for which
    // index.html looks.
    target: ['chrome103', 'firefox104', 'safari16'],
    chunkSizeWarningLimit: 4000,
    license: { fileName: LICENCES },
    // One script, so that a downloaded version of it needs no others.
    rolldownOptions: { output: { codeSplitting: false } },
  },
  server: {
    port: Number(process.env.PORT ?? 8080),
    strictPort: true,
    host: process.env.HOST || LOOPBACK,
    // Only the page's sources are served: the project folder also holds the players' database.
    fs: { allow: ['index.html', 'src', 'engine', 'proto', 'build/gen', 'node_modules'] },
    // The proxy keeps the Host header, from which the services derive the address that they give to the client.
    proxy: services ? { '^/(servicemgr|center|game|dev)/': { target: services, changeOrigin: false } } : undefined,
  },
}));
