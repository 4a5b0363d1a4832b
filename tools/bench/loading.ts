import type { Page, Request } from 'playwright-core';
import { playRun } from '../../tests/playRun.ts';
import { attachHandle } from '../attachHandle.ts';
import { type OpenOptions, openGame, type PlayedPage } from '../browser.ts';
import { PHONE_LINE } from '../phoneLine.ts';
import { watchTextures } from './loading/watchTextures.ts';
import { type Measurement, median } from './Measurement.ts';

const RUNS = 3;
/** Seconds to wait for a screen. */
const TIMEOUT = 60;

/** Runs `work` in a fresh browser with an empty cache. */
async function inFreshBrowser<T>(options: OpenOptions, work: (game: PlayedPage) => Promise<T>): Promise<T> {
  const game = await openGame({ sharpness: 1, ...options });
  try {
    return await work(game);
  } finally {
    await game.close();
  }
}

/** Chromium's own network throttling, for files and service requests alike. */
async function throttle(page: Page): Promise<void> {
  const { latency, bytesPerSecond } = PHONE_LINE;
  const session = await page.context().newCDPSession(page);
  await session.send('Network.enable');
  await session.send('Network.emulateNetworkConditions', {
    offline: false,
    latency,
    downloadThroughput: bytesPerSecond,
    uploadThroughput: bytesPerSecond,
  });
}

/** Logs a new player in. Returns the milliseconds from opening the page to the main scene. */
async function enter(game: PlayedPage): Promise<number> {
  await game.logIn();
  // In one call: a second one would wait for the background decoding, which starts sooner without throttling.
  return game.page.evaluate(async (seconds) => {
    await globalThis.game.until(() => globalThis.game.state().scene === 'Scene_MainGame', seconds);
    return performance.now();
  }, TIMEOUT);
}

/** Bytes received, headers included, for all requests that the production page has started by the time `reach` ends. */
function bytesUntil(reach: (game: PlayedPage) => Promise<unknown>): Promise<number> {
  const requests: Request[] = [];
  const prepare = (page: Page): Promise<void> => {
    page.on('request', (request) => request.url().startsWith('http') && requests.push(request));
    return throttle(page);
  };
  return inFreshBrowser({ build: 'production', prepare }, async (game) => {
    await reach(game);
    const sizes = await Promise.all(requests.map((request) => request.sizes()));
    return sizes.reduce(
      (sum, { responseHeadersSize, responseBodySize }) => sum + responseHeadersSize + responseBodySize,
      0,
    );
  });
}

let times: Promise<{ fast: number; slow: number }> | undefined;

/**
 * The median times to the main scene without and with throttling, measured alternately so that both see the same load
 * of the machine. This uses the developer page: attaching a handle to the production page would add to the times.
 */
async function measureTimes(): Promise<{ fast: number; slow: number }> {
  await inFreshBrowser({}, enter); // the server compresses each file at its first request
  const [fast, slow]: [number[], number[]] = [[], []];
  for (let run = 0; run < RUNS; run++) {
    fast.push(await inFreshBrowser({}, enter));
    slow.push(await inFreshBrowser({ prepare: throttle }, enter));
  }
  return { fast: median(fast), slow: median(slow) };
}

/** The peak from opening the page to the result of the first chapter, in a small window because that draws faster. */
function texturesInBattle(): Promise<number> {
  const prepare = async (page: Page) => void (await page.addInitScript(`(${watchTextures})()`));
  return inFreshBrowser({ width: 150, height: 325, prepare }, async (game) => {
    await enter(game);
    await game.speed(10);
    await playRun(game, async () => (await game.find('btn_nextState')) ?? game.find('btn_backHome'));
    return (await game.page.evaluate(() => peakTextureBytes)) / 1e6;
  });
}

export default [
  { name: 'first.bytes', unit: 'bytes', measure: () => bytesUntil(({ page }) => page.waitForSelector('canvas')) },
  {
    name: 'play.bytes',
    unit: 'bytes',
    measure: () =>
      bytesUntil(async (game) => {
        await attachHandle(game.page);
        await enter(game);
      }),
  },
  {
    name: 'main.time',
    unit: 'ms',
    async measure() {
      times ??= measureTimes();
      return (await times).fast;
    },
  },
  {
    name: 'play.slow',
    unit: 'ratio',
    async measure() {
      times ??= measureTimes();
      const { fast, slow } = await times;
      return slow / fast;
    },
  },
  { name: 'texture.battle', unit: 'MB', measure: texturesInBattle },
] satisfies Measurement[];
