/*
 * Takes a screenshot of each prefab named on the command line. It looks up their addresses in the
 * built assets, starts a Vite server and a Chromium browser, and opens the same page for one
 * prefab after another. `builtAssets` lets that server answer requests for assets from the build
 * folder, so the assets must be built first.
 */
import { createReadStream, existsSync, mkdirSync, readFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';
import { chromium } from 'playwright-core';
import { createServer } from 'vite';

/**
 * Draws prefabs without running the game's code: `npx tsx tools/assets/show.ts PrefabUI_ShopPanel` writes
 * build/show/PrefabUI_ShopPanel.png.
 */
const root = resolve(fileURLToPath(import.meta.url), '../../..');
const SIZE = { width: 750, height: 1625 };
/** Milliseconds to wait for atlases and opening animations. */
const SETTLES = 700;
const TYPES: Record<string, string> = { json: 'application/json', webp: 'image/webp' };

async function main(names: string[]): Promise<void> {
  const file = join(root, 'build/assets/gameResource/jsons.json');
  const addresses = JSON.parse(readFileSync(file, 'utf8'))['jsons/prefabJson'] as Record<string, string>;
  // Checked before the server and the browser start, so a mistyped name fails at once and none of
  // the prefabs is drawn.
  const unknown = names.filter((name) => !addresses[name]);
  if (names.length === 0 || unknown.length) throw new Error(`no prefab: ${unknown.join(', ') || 'give a name'}`);
  // The project's own Vite configuration is not loaded. Port 0 lets the system choose a free port,
  // so the address is known only after `listen`.
  const server = await createServer({
    root,
    configFile: false,
    logLevel: 'error',
    plugins: [builtAssets()],
    server: { port: 0 },
  });
  await server.listen();
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium' });
  // An open server would keep the process running, so both are closed even when a prefab fails.
  try {
    const page = await browser.newPage({ viewport: SIZE });
    // Errors inside the page are printed but do not stop the run.
    page.on('console', (message) => message.type() === 'error' && console.log(message.text()));
    page.on('pageerror', (error) => console.log(error.message));
    for (const name of names) {
      const address = encodeURIComponent(addresses[name] as string);
      await page.goto(`${server.resolvedUrls?.local[0]}tools/assets/show/index.html?${address}`);
      // The page sets `shown` to a promise: wait until it exists, then until it settles. A
      // rejection ends the run at the next line.
      await page.waitForFunction(() => (window as unknown as { shown?: unknown }).shown !== undefined);
      await page.evaluate(() => (window as unknown as { shown: Promise<void> }).shown);
      await page.waitForTimeout(SETTLES);
      mkdirSync(join(root, 'build/show'), { recursive: true });
      await page.screenshot({ path: join(root, 'build/show', `${name}.png`) });
      console.log(`build/show/${name}.png`);
    }
  } finally {
    await browser.close();
    await server.close();
  }
}

function builtAssets(): import('vite').Plugin {
  return {
    name: 'built-assets',
    configureServer({ middlewares }) {
      middlewares.use((request, response, next) => {
        // Captures the path without its query, and the extension that selects the content type.
        const path = /^\/assets\/([^?]+\.(json|webp))/.exec(request.url ?? '');
        const file = path && join(root, 'build/assets', decodeURIComponent(path[1] ?? ''));
        // Everything else, such as the page and its modules, is left to Vite.
        if (!file || !existsSync(file)) return next();
        response.setHeader('Content-Type', TYPES[path[2] ?? ''] ?? '');
        createReadStream(file).pipe(response);
      });
    },
  };
}

main(process.argv.slice(2)).catch((error) => {
  console.error(error instanceof Error ? error.message : error);
  // Sets the code without exiting at once, so that pending output is still written.
  process.exitCode = 1;
});
