/*
 * Checks what a visitor reads when the game cannot start, and that no notice appears when an
 * unrelated script fails. One production game supplies the server and the browser; `open` loads
 * its address in a fresh page after running a script that can break the environment. `serveScript`
 * instead spoils the server's answers, and stays in force until the mocks are restored.
 */
import type { Browser, Page } from 'playwright-core';
import { afterAll, expect, test, vi } from 'vitest';
import { Files, type ServedFile } from '../../server/files.ts';
import { openGame } from '../../tools/browser.ts';

const viewport = { width: 320, height: 480 };
const game = await openGame({ build: 'production', ...viewport, sharpness: 1 });
const browser = game.page.context().browser() as Browser;
afterAll(() => game.close());

/** Opens the game in a browser with an empty cache, which `change` has altered. */
async function open(change = ''): Promise<Page> {
  const page = await browser.newPage({ viewport, hasTouch: true });
  await page.addInitScript(change);
  await page.goto(game.page.url());
  return page;
}

const notice = (page: Page): Promise<string> => page.innerText('p:visible');

/** Answers requests for the game's script with what `alter` returns. */
function serveScript(alter: (file: ServedFile) => ServedFile | null): void {
  // The original is taken before the spy replaces it, or the mock would call itself.
  const { find } = Files.prototype;
  vi.spyOn(Files.prototype, 'find').mockImplementation(async function (this: Files, address) {
    const file = await find.call(this, address);
    return file && address.startsWith('/code/') ? alter(file) : file;
  });
}

test.each([
  ['missing', () => null],
  ['incomplete', (file: ServedFile) => ({ ...file, bytes: file.bytes.subarray(0, 500_000), packed: [] })],
])('a tap starts the game whose script was %s, once the server sends it', async (_, alter) => {
  serveScript(alter);
  const page = await open();
  expect(await notice(page)).toContain('请检查网络');
  // The wait for `load` begins together with the tap, so a quick reload cannot be missed. The
  // server still withholds the script, so the notice must return.
  await Promise.all([page.waitForEvent('load'), page.touchscreen.tap(10, 10)]);
  expect(await notice(page)).toContain('请检查网络');

  // From here the server finds the whole script again, and the next tap must succeed.
  vi.restoreAllMocks();
  await page.touchscreen.tap(10, 10);
  await page.waitForSelector('canvas');
});

test('a browser without WebGL is told to turn on hardware acceleration', async () => {
  expect(await notice(await open('HTMLCanvasElement.prototype.getContext = () => null'))).toContain('硬件加速');
});

test.each(['AbortSignal.timeout', 'Array.prototype.findLast'])('without %s a browser is too old', async (name) => {
  const page = await open(`delete ${name}`);
  expect(await notice(page)).toContain('版本太旧');
  // Waits for the requests to settle, so that a late download of the game would be in the list.
  await page.waitForLoadState('networkidle');
  const files = await page.evaluate(() => performance.getEntriesByType('resource').map(({ name }) => name));
  expect(
    files.filter((name) => name.includes('launchBound')),
    'files that the game has loaded',
  ).toEqual([]);
});

test('a script of another site that fails before the page has loaded shows no notice', async () => {
  const page = await open(`addEventListener('DOMContentLoaded', () => {
    const script = document.createElement('script');
    script.src = 'https://other.invalid/code/extra.js';
    script.onerror = () => (globalThis.failedWhile = document.readyState);
    document.head.append(script);
  })`);
  await page.waitForSelector('canvas');
  // Shows that the failure really came between parsing and `load`; otherwise the test would prove
  // nothing.
  expect(await page.evaluate('failedWhile')).toBe('interactive');
});

test('a running game shows no notice when another script fails', async () => {
  await game.page.waitForSelector('canvas');
  // The rejection proves that the script failed, so the hidden notice below means something.
  await expect(game.page.addScriptTag({ url: '/code/none.js' })).rejects.toThrow();
  expect(await game.page.isVisible('#failure')).toBe(false);
});
