import { accessSync, constants } from 'node:fs';
import type { AddressInfo } from 'node:net';
import { delimiter, join } from 'node:path';
import { type Browser, chromium, type Page, type Response } from 'playwright-core';
import { createServer, type Services } from '../server/createServer.ts';
import { Files } from '../server/files.ts';
import { listen } from '../server/listen.ts';
import type { PageKind } from '../server/pages.ts';
import type { Found } from '../src/dev/GameHandle.ts';
import { buildPage } from './buildPage.ts';

const NAMES = 'chromium chromium-browser google-chrome google-chrome-stable chrome chrome.exe msedge.exe'.split(' ');

/** The folders on the PATH, and those in which Windows has Chrome and Edge without naming them there. */
function programFolders(): string[] {
  const { env } = process;
  const installed = [env.ProgramFiles, env['ProgramFiles(x86)'], env.LOCALAPPDATA].flatMap((folder = '') =>
    ['Google/Chrome', 'Microsoft/Edge'].map((program) => join(folder, program, 'Application')),
  );
  return [...(env.PATH ?? '').split(delimiter), ...installed];
}

/** The browser on this machine: the setting CHROMIUM, or the first with a usual name in the usual folders. */
export function findBrowser(): string {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  for (const folder of programFolders()) {
    for (const name of NAMES) {
      try {
        accessSync(join(folder, name), constants.X_OK);
        return join(folder, name);
      } catch {}
    }
  }
  throw new Error('No Chromium found. Install one, or name it in the setting CHROMIUM.');
}

export interface OpenOptions {
  /** Size of the window. */
  width?: number;
  height?: number;
  /** Device pixel ratio. */
  sharpness?: number;
  /** Default: 'developer'. The production page has no `window.game`: drive it through `PlayedPage.page`, or call `attachHandle`. */
  build?: PageKind;
  /** The page's host; default 'localhost'. To any other, over HTTP, browsers refuse some functions. */
  host?: string;
  /** Runs before the page is opened: for throttling, listeners and init scripts. */
  prepare?: (page: Page) => Promise<void>;
}

/** Shared by the games of a process, so that each file is compressed once. */
const served = new Map<PageKind, Files>();

/** Opens the built game in Chromium, with its own in-memory services. */
export async function openGame(options: OpenOptions = {}): Promise<PlayedPage> {
  const { width = 375, height = 812, sharpness = 2, build = 'developer', host = 'localhost' } = options;
  const files = served.get(build) ?? new Files(await buildPage(build), 'build/assets');
  served.set(build, files);
  const services = createServer({ data: ':memory:', developer: build === 'developer' });
  const server = await listen(services, files, 0);
  const browser = await chromium.launch({
    executablePath: findBrowser(),
    // Software rendering, and no outside network traffic.
    args: [
      ...['--use-angle=swiftshader', '--enable-unsafe-swiftshader', '--ignore-gpu-blocklist', '--disable-quic'],
      `--host-resolver-rules=MAP ${host} 127.0.0.1`,
    ],
  });
  const page = await browser.newPage({ viewport: { width, height }, deviceScaleFactor: sharpness, hasTouch: true });
  const played = new PlayedPage(page, browser, services, () => {
    server.close();
    server.closeAllConnections();
  });
  await options.prepare?.(page);
  const address = `http://${host}:${(server.address() as AddressInfo).port}/`;
  if (build === 'developer') await played.open(address);
  else await page.goto(address);
  return played;
}

/** Remote control for a page's `window.game`. For real touch events see `Touchscreen`. */
export class PlayedPage {
  /** The page's console errors and uncaught exceptions. */
  readonly errors: string[] = [];

  constructor(
    readonly page: Page,
    private readonly browser: Browser,
    readonly services: Services,
    private readonly closeServer: () => void,
  ) {
    page.on('pageerror', (error) => this.errors.push(String(error)));
    page.on('console', (message) => message.type() === 'error' && this.errors.push(message.text()));
  }

  async open(address: string): Promise<void> {
    await this.page.goto(address);
    await this.started();
  }

  /** Waits for the first scene, also after a restart. */
  async started(): Promise<void> {
    await this.page.waitForFunction(() => 'game' in globalThis && game.state().scene !== null);
  }

  /** Logs in and taps the start button; the main scene follows when it has loaded. */
  async logIn(account = 'anna'): Promise<void> {
    await this.until('btn_login', 60);
    await this.type('ed_account', account);
    await this.type('ed_password', 'secret');
    await this.tap('btn_login');
    await this.until('btn_start', 60);
    await this.tap('btn_start');
  }

  /** Logs in and goes on to the main scene, until the player's state is complete: its last request blocks touches. */
  async enter(account = 'anna'): Promise<void> {
    const isLast = (reply: Response): boolean => reply.url().endsWith('/user/info/part1');
    await Promise.all([this.page.waitForResponse(isLast, { timeout: 180_000 }), this.logIn(account)]);
    await this.until(() => globalThis.game.state().scene === 'Scene_MainGame', 60);
    await this.wait(1);
  }

  /** Survives a tap that reloads the page. */
  async tap(name: string): Promise<void> {
    await this.page
      .evaluate((name) => game.tap(name), name)
      .catch((error) => {
        if (!String(error).includes('context was destroyed')) throw error;
        return this.started();
      });
  }

  type = (name: string, text: string): Promise<void> =>
    this.page.evaluate(([name, text]) => game.type(name, text), [name, text] as const);

  drag = (name: string, x: number, y: number, seconds?: number): Promise<void> =>
    this.page.evaluate(([name, x, y, seconds]) => game.drag(name, x, y, seconds), [name, x, y, seconds] as const);

  find = (name: string): Promise<Found | null> => this.page.evaluate((name) => game.find(name), name);

  state = (): Promise<Record<string, unknown>> => this.page.evaluate(() => game.state());

  speed = (factor: number): Promise<void> => this.page.evaluate((factor) => game.speed(factor), factor);

  wait = (seconds: number): Promise<void> => this.page.evaluate((seconds) => game.wait(seconds), seconds);

  /** A function condition runs in the page: it sees `game`, but not its closure. */
  until(condition: string | (() => unknown), seconds?: number): Promise<void> {
    const source = typeof condition === 'string' ? JSON.stringify(condition) : `(${condition})`;
    return this.page.evaluate(`game.until(${source}, ${seconds})`);
  }

  /** Writes a PNG picture of the game. */
  async picture(file: string): Promise<void> {
    await this.page.screenshot({ path: file });
  }

  async close(): Promise<void> {
    await this.browser.close();
    this.closeServer();
    this.services.close();
  }
}
