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

/** All chance follows from this number, on both sides: `SEED=7 npm test` plays other games than usual. */
const SEED = Number(process.env.SEED ?? 1);
const nativeRandom = Math.random;
const build = fileURLToPath(new URL('../build/', import.meta.url));

export interface GameOptions {
  /** Milliseconds since 1970 at the start. */
  now?: number;
  /** What an earlier run left on the device. */
  store?: TextStore;
  /** Services that an earlier run talked to. */
  services?: Services;
}

/**
 * The real game without a screen: assets from `build/assets`, services in the same process, time that runs as fast as
 * frames can be made. One game at a time; a test file that needs a fresh program is a file of its own.
 */
export async function openGame(options: GameOptions = {}): Promise<PlayedGame> {
  const game = new PlayedGame(options);
  await game.start();
  return game;
}

export class PlayedGame extends GameHandle {
  /** What the game reported as failed, with its place. */
  readonly errors: string[] = [];
  readonly services: Services;
  readonly store: TextStore;
  /** How often the program asked to be started anew. */
  restarts = 0;
  /** Length of a frame, in seconds. */
  frameSeconds = 1 / 60;

  private readonly time: ManualTime;
  /** Files and replies on their way: the game's clock waits for them. */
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
      createServer({ data: ':memory:', developer: true, now: () => this.time.now(), random: () => there.random() });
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

  /** Takes what a reward display shows, once its pieces lie there. */
  async takeReward(): Promise<void> {
    await this.until('PrefabTip_ShowReward');
    await this.wait(2);
    await this.tap('PrefabTip_ShowReward/btn_back');
    await this.until(() => !this.find('PrefabTip_ShowReward'));
    await this.wait(1);
  }

  /** What a step brings of an item, once its reward was taken. */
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

  /** How much there is of everything that could stay behind: compare it before and after. */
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

  /** The start may wait for frames, so nobody waits for it. */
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
