/*
 * Runs the game as a channel build inside a fake native host that records each call and answers it
 * at once. The first tests cover the host's login and the network permission. The group about
 * newer versions adds a real HTTP server with a changed copy of the built launch files, and routes
 * the game's update requests to it. Each test may replace single host answers, spoil served files
 * or change the notice, then follows the launch by its message boxes and by the number of
 * restarts.
 */
import { createHmac } from 'node:crypto';
import { cpSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { createServer as createHttpServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { files, http, MemoryFiles, MemoryStore, program } from '#engine';
import { srvMgr } from '#proto';
import type { NativeHost } from '#shell/host/NativeHost';
import { createServer } from '../server/createServer.ts';
import { writeManifests } from '../tools/release.ts';
import { openGame, type PlayedGame } from './harness.ts';

/**
 * Shared by the fake host, which signs the login with it, and the server, which gets it as
 * channelKey.
 */
const KEY = 'between the channel and us';
const NOW = Date.UTC(2026, 0, 5, 4);
/**
 * Kept when the module loads, so that update requests still reach the network after http.send has
 * been replaced.
 */
const overNetwork = http.send;
const here = globalThis as { nativeHost?: NativeHost };

let game: PlayedGame;
let network: 'wifi' | 'phone';
let calls: string[];
/** Answers of the host that replace its usual ones, by the name of the call. */
let unusual: Record<string, [name: string, text: string]>;

/** A fake native host application with its own login. */
class Host implements NativeHost {
  readonly system = 'android';
  onAnswer?: (name: string, text: string) => void;

  call(name: string, ...texts: string[]): void {
    calls.push([name, ...texts].join(' '));
    const timestamp = Math.floor(NOW / 1000);
    // The signature is an HMAC over the openid directly followed by the timestamp in seconds. Both
    // are sent along in the login answer and have to match what was signed.
    const sign = createHmac('sha256', KEY).update(`player-7${timestamp}`).digest('hex');
    const answers: Record<string, [name: string, text: string]> = {
      getInterNetState: ['interNetStateBack', 'true'],
      getInterNetType: ['interNetTypeBack', network],
      getQuDao: ['getQuDaoBack', 'Orvo'],
      getBaseResVersion: ['getBaseResVersionBack', '2.3.4'],
      login: ['loginSuccess', JSON.stringify({ openid: 'player-7', sign, timestamp })],
    };
    // An entry in `unusual` wins over the usual answer. Calls with neither are recorded and stay
    // unanswered.
    const answer = unusual[name] ?? answers[name];
    // The answer arrives before call() returns.
    if (answer) this.onAnswer?.(...answer);
  }
}

beforeEach(() => {
  for (const channel of ['info', 'debug'] as const) vi.spyOn(console, channel).mockReturnValue();
  calls = [];
  unusual = {};
  network = 'wifi';
  here.nativeHost = new Host();
  // Empty files and search paths keep an update that one test has downloaded from being used by
  // the next.
  files.store = new MemoryFiles();
  files.searchPaths = [];
});

afterEach(() => {
  game.close();
  delete here.nativeHost;
  vi.unstubAllEnvs();
  vi.restoreAllMocks();
});

test('a channel build logs in through the host and reports the player to it', async () => {
  vi.stubEnv('VITE_SETTINGS', JSON.stringify({ GAME_TYPE: 2, ISORVO: true, IS_HotUpdate: false }));
  // Server and host share the key and the fixed time, so the login's timestamp is current for the
  // server.
  game = await openGame({ now: NOW, services: createServer({ data: ':memory:', channelKey: KEY, now: () => NOW }) });
  await game.until('btn_start');
  expect(game.find('lb_version')?.text).toBe('版本:1.0.1.234');
  await game.tap('btn_start');
  await game.until(() => game.state().scene === 'Scene_MainGame');
  await game.wait(1);
  expect(calls.some((call) => call.startsWith('gameLogin '))).toBe(true);
  // The report is one text whose parts are joined by underscores, and eight parts are expected.
  expect(calls.find((call) => call.startsWith('updateRole '))?.split('_')).toHaveLength(8);
  expect(game.errors).toEqual([]);
});

/** Waits for the launch screen's message box, taps one of its buttons and returns its text. */
async function answerBox(button = 'btn_ok'): Promise<string | undefined> {
  await game.until(button, 30);
  await game.wait(0.5);
  const text = game.find('lb_tiptxt')?.text;
  await game.tap(button);
  return text;
}

test('without the network permission the game asks until it is granted', async () => {
  vi.stubEnv('VITE_SETTINGS', JSON.stringify({ GAME_TYPE: 2, IS_HotUpdate: false }));
  // Both the first check and the later request for permission are answered with a refusal, so the
  // first tap leads to the same box again. The request is granted before the second tap.
  unusual.getInterNetState = unusual.onRequestInternetPermission = ['interNetStateBack', 'false'];
  game = await openGame();
  expect(await answerBox('btn_concel')).toMatch('未授权网络');
  unusual.onRequestInternetPermission = ['interNetStateBack', 'true'];
  expect(await answerBox('btn_concel')).toMatch('未授权网络');
  await game.until('btn_login');
});

test('the second channel logs in from an account build, and again after a failure', async () => {
  vi.stubEnv('VITE_SETTINGS', JSON.stringify({ GAME_TYPE: 2, IS_HotUpdate: false }));
  unusual.login = ['loginSuccess', 'garbage'];
  game = await openGame({ now: NOW, services: createServer({ data: ':memory:', channelKey: KEY, now: () => NOW }) });
  await game.until('btn_quilla');
  await game.tap('btn_quilla');
  // Must come before the box is answered, because the retry logs in through the host again and
  // needs the signed answer.
  unusual = {};
  expect(await answerBox()).toBe('登录失败，请重试');
  await game.until('btn_start');
});

describe('a newer version', () => {
  const FILE = 'assets/launchBound/scenes.json';
  let folder: string;
  let updates: Server;
  /** Corrupts or drops a file that the update server sends. */
  let spoil: (path: string, bytes: Buffer) => Buffer | null;
  let served: string[];

  beforeEach(async () => {
    vi.stubEnv('VITE_SETTINGS', JSON.stringify({ GAME_TYPE: 2 }));
    folder = mkdtempSync(join(tmpdir(), 'update-'));
    // Needs a finished build in `build`, relative to the folder that the tests are started in.
    cpSync('build/assets/launchBound', join(folder, 'assets/launchBound'), { recursive: true });
    // The changed game title tells later which version is running.
    writeFileSync(join(folder, FILE), readFileSync(join(folder, FILE), 'utf8').replaceAll('勇者弹幕', '勇者归来'));
    // Written after the title has been changed, so that the manifests describe the new content.
    writeManifests(folder, '1.0.6');
    served = [];
    spoil = (_path, bytes) => bytes;
    updates = createHttpServer((request, response) => {
      const path = request.url?.replace('/hotUpdate/skyVolley/android/', '') ?? '';
      served.push(path);
      const bytes = spoil(path, readFileSync(join(folder, path)));
      // null from spoil() cuts the connection without an answer, as a lost network would.
      if (bytes) response.end(bytes);
      else response.destroy();
    });
    // Port 0 lets the system pick a free port, which open() reads from the server's address.
    await new Promise<void>((done) => updates.listen(0, done));
  });

  afterEach(() => {
    updates.close();
    // Connections kept alive by the client would otherwise hold the server open after close().
    updates.closeAllConnections();
    rmSync(folder, { recursive: true });
  });

  /** Opens the game with a notice that asks for `version`; updates are fetched over real HTTP. */
  async function open(version = '1.0.6', store = new MemoryStore()): Promise<void> {
    const services = createServer({ data: ':memory:', now: () => NOW });
    const handle = services.handle.bind(services);
    // Sorts the game's requests three ways: update files go to the local HTTP server, the notice
    // gets a new body that asks for `version`, and the rest is answered by the ordinary services.
    services.handle = async (method, path, headers, body) => {
      if (path.startsWith('/hotUpdate/')) {
        return overNetwork({ url: `http://localhost:${(updates.address() as AddressInfo).port}${path}` });
      }
      const reply = await handle(method, path, headers, body);
      if (!path.endsWith('/game/notice')) return reply;
      const appNotice = { clientVersion: version, clientUpUrl: 'https://new.example/' };
      return { ...reply, body: srvMgr.BaseRes.encode(srvMgr.BaseRes.create({ data: { appNotice } })) };
    };
    game = await openGame({ now: NOW, services, store });
  }

  const title = () => game.find('nd_title')?.text ?? '';

  test('is downloaded, and in use after the restart', async () => {
    await open();
    expect(title()).toMatch('勇者弹幕');
    await game.until(() => game.restarts === 1, 30);
    await game.until('btn_login');
    expect(title()).toMatch('勇者归来');
  });

  test('with a damaged file is refused; the next start fetches that file alone', async () => {
    // Overwrites bytes 5 to 8 with spaces in a copy. The length stays the same, so the size alone
    // cannot give the damage away.
    spoil = (path, bytes) => (path === FILE ? Buffer.from(bytes).fill(32, 5, 9) : bytes);
    await open();
    await game.until('lb_tiptxt', 30);
    expect(game.find('lb_tiptxt')?.text).toBe('更新失败，请重试');
    served = [];
    spoil = (_path, bytes) => bytes;
    await game.tap('btn_ok');
    // The first restart follows the tap on the failure box, the second one the completed update.
    await game.until(() => game.restarts === 2, 30);
    // Apart from manifests only the damaged file is requested, so the intact ones from the first
    // attempt have been kept.
    expect(served.filter((path) => !path.endsWith('.manifest'))).toEqual([FILE]);
    await game.until('btn_login');
    expect(title()).toMatch('勇者归来');
  });

  test('that is interrupted resumes where it stopped', async () => {
    let left = 4; // two manifests and two files
    spoil = (_path, bytes) => (left-- > 0 ? bytes : null);
    await open();
    await game.until('lb_tiptxt', 30);
    // Skips the two manifests and keeps the two files that arrived whole. splice(0) also empties
    // the list, so that it then holds the requests of the second attempt alone.
    const first = served.splice(0).slice(2, 4);
    spoil = (_path, bytes) => bytes;
    await game.tap('btn_ok');
    await game.until(() => game.restarts === 2, 30);
    for (const path of first) expect(served).not.toContain(path);
  });

  test('whose manifest cannot be read ends in a restart', async () => {
    spoil = () => Buffer.from('<html>');
    await open();
    expect([await answerBox(), game.restarts]).toEqual(['加载远程manifest失败！！！', 1]);
  });

  test('whose download stalls for ten seconds restarts the game', async () => {
    // Over mobile data the game asks before it downloads. That pause allows http.send to be
    // replaced after the manifests have arrived but before the first file.
    network = 'phone';
    await open();
    await game.until('btn_ok');
    // A promise that never settles stands for a download that neither proceeds nor fails.
    http.send = () => new Promise(() => {});
    await answerBox();
    await game.wait(9);
    // Still waiting after nine seconds; the restart has to come within the next two.
    expect(game.restarts).toBe(0);
    await game.until(() => game.restarts === 1, 2);
  });

  test('is not downloaded over mobile data without consent', async () => {
    network = 'phone';
    const quit = vi.spyOn(program, 'quit').mockReturnValue();
    await open();
    await game.until('btn_concel');
    expect(game.find('lb_tiptxt')?.text).toMatch(/是否下载新内容？\n文件大小： \(\d+kb\)/);
    await game.tap('btn_concel');
    // The two requests are the manifests, which are needed to state the size in the question.
    expect([quit.mock.calls.length, served.length]).toEqual([1, 2]);
  });

  test('is skipped on a device that cannot store it', async () => {
    const store = new MemoryStore();
    // Every write fails from the start, and the game must still reach the login without a restart.
    store.setItem = () => {
      throw new Error('full');
    };
    await open('1.0.6', store);
    await game.until('btn_login', 30);
    expect(game.restarts).toBe(0);
  });

  test('that the notice does not ask for yet is skipped', async () => {
    // The update server still offers 1.0.6, but the notice names the older 1.0.5 and decides.
    await open('1.0.5');
    await game.until('btn_login');
    expect(game.restarts).toBe(0);
  });

  test('that needs a new client links to its download page', async () => {
    const quit = vi.spyOn(program, 'quit').mockReturnValue();
    // A higher major version is not fetched as files: the host is told to open the page from the
    // notice, and the game quits.
    await open('2.0.0');
    await game.until('btn_ok');
    await game.tap('btn_ok');
    await game.wait(3);
    expect(calls).toContain('openURL https://new.example/');
    expect(quit).toHaveBeenCalledOnce();
  });
});
