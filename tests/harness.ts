import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import {
  clock,
  director,
  files,
  type HttpReply,
  http,
  ManualTime,
  MemoryStore,
  program,
  report,
  setReporter,
  storage,
  type TextStore,
  timers,
  tweens,
} from '#engine';
import { ItemManager } from '#shell/data/ItemManager';
import { SeedRandom } from '#shell/data/SeedRandom';
import { createServer, type Services } from '../server/createServer.ts';
import { GameHandle } from '../src/dev/GameHandle.ts';
import { start } from '../src/main.ts';

/** Seeds all randomness of game, services and taps: `SEED=7 npm test` plays different games. */
const SEED = Number(process.env.SEED ?? 1);
const nativeRandom = Math.random;
const build = fileURLToPath(new URL('../build/', import.meta.url));

export interface GameOptions {
  /** Milliseconds since 1970 at the start. */
  now?: number;
  /** Local storage of an earlier game, to continue from it. */
  store?: TextStore;
  /** Services to play on, instead of new ones. `close` closes them. */
  services?: Services;
}

/**
 * The real game, headless: assets from `build/assets`, services in the same process, and time that advances as fast as
 * frames are computed. One game at a time; a test that needs freshly loaded modules needs its own file.
 */
export async function openGame(options: GameOptions = {}): Promise<PlayedGame> {
  const game = new PlayedGame(options);
  await game.start();
  return game;
}

export class PlayedGame extends GameHandle {
  /** The errors that the game reported, each with its origin. */
  readonly errors: string[] = [];
  readonly services: Services;
  readonly store: TextStore;
  /** How often the program asked for a restart. */
  restarts = 0;
  /** Length of a frame, in seconds. */
  frameSeconds = 1 / 60;

  private readonly time: ManualTime;
  /** Pending file reads and requests; the next frame waits for them. */
  private readonly pending = new Set<Promise<unknown>>();

  constructor({ now = Date.UTC(2026, 0, 5, 4), store = new MemoryStore(), services }: GameOptions) {
    super({ nextFrame: () => this.frame(), setSpeed: () => {} }, SEED);
    this.time = new ManualTime(now);
    this.store = store;
    clock.source = this.time;
    const [here, there] = [new SeedRandom(SEED), new SeedRandom(SEED)];
    Math.random = () => here.random();
    this.services =
      services ??
      createServer({
        data: ':memory:',
        developer: true,
        now: () => this.time.now(),
        uptime: () => this.time.uptime(),
        random: () => there.random(),
      });
  }

  async start(): Promise<void> {
    setReporter((where, error) => this.errors.push(`${where}: ${error instanceof Error ? error.stack : error}`));
    storage.store = this.store;
    files.source = {
      read: (address) => this.track(readFile(join(build, address))),
    };
    http.send = ({ method = 'GET', url, headers = {}, body }): Promise<HttpReply> =>
      this.track(this.services.handle(method, new URL(url, 'http://game').pathname, headers, body));
    program.restart = () => {
      this.restarts++;
      this.clear();
      this.begin();
    };
    this.begin();
    await this.until(() => director.scene, 60);
  }

  /** Logs in and goes on to the main scene. */
  async enter(account = 'anna'): Promise<void> {
    await this.until('btn_login');
    await this.type('ed_account', account);
    await this.type('ed_password', 'secret');
    await this.tap('btn_login');
    await this.until('btn_start');
    await this.tap('btn_start');
    await this.until(() => this.state().scene === 'Scene_MainGame', 60);
    await this.wait(1);
  }

  /** Taps these in order, each a moment after it shows. */
  async tapEach(...buttons: string[]): Promise<void> {
    for (const button of buttons) {
      await this.until(button, 20);
      await this.wait(0.6);
      await this.tap(button);
    }
  }

  /** Waits for the reward panel to finish its animation, and closes it. */
  async takeReward(): Promise<void> {
    await this.until('PrefabTip_ShowReward');
    await this.wait(2);
    await this.tap('PrefabTip_ShowReward/btn_back');
    await this.until(() => !this.find('PrefabTip_ShowReward'));
    await this.wait(1);
  }

  /** Runs a step, closes its reward panel, and returns how many of the item were gained. */
  async gain(id: number, step: () => Promise<void>): Promise<number> {
    const held = (): number => ItemManager.getInstance().getNum(id);
    const before = held();
    await step();
    await this.takeReward();
    return held() - before;
  }

  /** Moves the clock without playing, as if the device had slept. */
  sleep(seconds: number): void {
    this.time.advance(seconds * 1000);
  }

  /** Counts everything that could leak; compare the result before and after. */
  census(): Record<'nodes' | 'listeners' | 'updates' | 'timers' | 'tweens', number> {
    let nodes = 0;
    let listeners = 0;
    director.scene?.walk((node) => {
      nodes++;
      listeners += node.listeners;
    });
    return { nodes, listeners, updates: director.busy, timers: timers.count, tweens: tweens.count };
  }

  close(): void {
    this.clear();
    this.services.close();
    clock.reset();
    Math.random = nativeRandom;
    setReporter(null);
  }

  /** Not awaited: the start itself waits for frames. */
  private begin(): void {
    start().catch((error) => report('start', error));
  }

  private clear(): void {
    director.run(null);
    timers.clear();
    tweens.clear();
  }

  private async frame(): Promise<void> {
    this.time.advance(this.frameSeconds * 1000);
    director.tick(this.frameSeconds);
    do {
      await Promise.allSettled(this.pending);
      await new Promise(setImmediate);
    } while (this.pending.size > 0);
  }

  private track<T>(work: Promise<T>): Promise<T> {
    this.pending.add(work);
    const end = () => this.pending.delete(work);
    work.then(end, end);
    return work;
  }
}
