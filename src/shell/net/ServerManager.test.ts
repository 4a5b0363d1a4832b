/*
 * Plays whole sessions through the server manager, the request channel and the server clock, with
 * replies taken from a table by path. Setup rebuilds that table and the state the tests share, and
 * a test then replaces single entries to provoke a failure. `login` goes as far as the server
 * list, and `play` goes on into the game, where the heartbeat runs. Results are read from the
 * requests asked, the events emitted, the dialogs said and the calls to restart.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { MemoryStore, program, storage, timers } from '#engine';
import { type EventName, eventer } from '../events/eventer.ts';
import { resetAllSingle } from '../events/singleton.ts';
import { API } from '../host/API.ts';
import { TestPresenter } from '../TestPresenter.testing.ts';
import { type Answer, type Asked, FakeServices } from './FakeServices.testing.ts';
import { netChannel } from './netChannel.ts';
import { ServerErrorCode } from './ServerErrorCode.ts';
import { ServerManager } from './ServerManager.ts';
import { ServeTimeUtils } from './ServeTimeUtils.ts';

const NOW = 1_700_000_000;
/**
 * By default renewal is a million seconds away, so a test that wants one passes an earlier
 * `refreshAfter`. Expiry comes another million seconds later.
 */
const token = (name: string, refreshAfter = NOW + 1e6) => ({
  data: { tokenResp: { accessToken: name, refreshAfter, accessExpire: NOW + 2e6, serverNow: NOW } },
});
/**
 * Listed out of opening order, so the expected order can only come from sorting. A raw status of 1
 * becomes 3, maintenance, and a missing one becomes 2, open.
 */
const AREAS = [
  {
    BlockName: 'S1',
    Srvs: [
      { id: 1, name: 'old', openTime: 100 },
      { id: 2, name: 'shut', openTime: 200, status: 1 },
    ],
  },
  {
    BlockName: 'S2',
    Srvs: [
      { id: 3, name: 'new', openTime: 400 },
      { id: 4, name: 'mid', openTime: 300 },
    ],
  },
];

/** Replies by path; other paths succeed. */
let answers: Record<string, (asked: Asked) => Answer>;
let services: FakeServices;
let presenter: TestPresenter;
let servers: ServerManager;
const restarted = vi.fn();

beforeEach(() => {
  for (const channel of ['debug', 'info', 'warn'] as const) vi.spyOn(console, channel).mockReturnValue();
  storage.store = new MemoryStore();
  program.restart = restarted;
  answers = {
    '/servicemgr/v1/game/status': () => ({ data: { appStatus: { version: 'v0.0.7', battleVersion: 'b1' } } }),
    '/center/v1/user/login': () => token('first'),
    '/servicemgr/v1/game/srv/info': () => ({ data: { allBlock: { List: AREAS } } }),
    '/servicemgr/v1/srv/realhost': () => ({ data: { srvHost: { url: 'http://game' } } }),
  };
  // Looks the path up in `answers` at each request, so an entry replaced in mid-test takes effect
  // from the next request.
  services = new FakeServices((asked) => answers[asked.path]?.(asked) ?? { data: {} });
  presenter = new TestPresenter();
  API.initPlatform_Local();
  // The clock is one static instance, so its anchor and midnight would otherwise last into the
  // next test.
  ServeTimeUtils.Instance.clear();
  servers = ServerManager.getInstance();
  servers.init();
  servers.sellectHostIndex(3);
});

afterEach(() => {
  resetAllSingle();
  eventer.clear();
  timers.clear();
  restarted.mockClear();
  vi.restoreAllMocks();
});

async function login(): Promise<void> {
  // The version must arrive first, because `login` refuses to send anything while it differs from
  // the client's own.
  servers.getGameVersion(
    () => servers.login('anna', 'secret', () => {}),
    () => {},
  );
  await services.pass();
}

async function play(): Promise<void> {
  await login();
  servers.realhost(() => {});
  await services.pass();
  // Forgets the requests of the login, so that tests see only what is sent during play.
  services.asked.length = 0;
}

test('a login fetches the servers, newest first and selected; the last choice is remembered', async () => {
  await login();
  expect(servers.getServerList().map(({ name, status }) => [name, status])).toEqual([
    ['new', 1],
    ['mid', 2],
    ['shut', 3],
    ['old', 2],
  ]);
  expect(servers.currServerIndexKey).toBe('S2_3');
  // The key goes to storage, and the second login builds a new list that reads it back instead of
  // selecting the newest.
  servers.sellectServerIndexKey('S1_1');
  await login();
  expect(servers.curServerName).toBe('old');
});

test.each<[string, string, Answer, string, string | undefined]>([
  [
    'an old version',
    'game/status',
    { data: { appStatus: { version: 'v0.0.6' } } },
    'EVENT_LOGIN_ERROR',
    '版本已更新，请联系gm',
  ],
  ['a wrong password', 'login', { code: 1, msg: '密码错误' }, 'EVENT_LOGIN_ERROR', '密码错误'],
  ['no network', 'login', 'lost', 'EVENT_LOGIN_ERROR', undefined],
  ['no servers', 'srv/info', { data: { allBlock: {} } }, 'EVENT_LOGIN_ERROR', '服务器列表为空'],
  ['maintenance', 'srv/info', { code: 103004, msg: '维护中' }, 'EVENT_SERVER_MAINTAIN', '维护中'],
])('%s ends the login with its word', async (_name, path, answer, event, word) => {
  const heard = vi.fn();
  eventer.on(event as EventName, heard);
  const full = Object.keys(answers).find((one) => one.endsWith(path)) as string;
  answers[full] = () => answer;
  await login();
  expect(heard.mock.calls).toEqual([[word]]);
});

test('a token that is due is renewed before the next request goes out', async () => {
  // The first login is sent unnumbered and the renewal is not, which tells the two apart on the
  // same path.
  answers['/center/v1/user/login'] = ({ number }) => (number > 0 ? token('second') : token('first', NOW + 10));
  await play();
  // One second past the renewal time, yet well before the first heartbeat at 30, which would add a
  // request.
  await services.pass(11);
  netChannel.sendHttpPOSTPb('http://game/game/v1/x', (await import('#proto')).game.ReqId.create());
  await services.pass();
  expect(services.asked.map(({ path, token: sent }) => [path, sent])).toEqual([
    ['/center/v1/user/login', 'first'],
    ['/game/v1/x', 'second'],
  ]);
});

test('a refused renewal shows one dialog and restarts the game', async () => {
  answers['/center/v1/user/login'] = ({ number }) => (number > 0 ? { code: 9, msg: 'no' } : token('first', NOW + 10));
  await play();
  // The heartbeat at 30 seconds finds the token due. The refused renewal clears the channel, so
  // that heartbeat is missing from the paths below.
  await services.pass(70);
  expect(presenter.said).toEqual(['token失效，请重新登录']);
  expect(services.paths).toEqual(['/center/v1/user/login']);
  expect(restarted).toHaveBeenCalledOnce();
});

test('one heartbeat each 30 seconds, and the time online with every second one', async () => {
  await play();
  // A second state reply arms the heartbeat again. It replaces the first timer, or the beats would
  // double.
  servers.getUserInfo();
  // Beats fall at 30, 60, 90 and 120 seconds. Reports need 55 seconds since the last one, so only
  // those at 60 and 120 send one.
  await services.pass(125);
  const count = (path: string) => services.paths.filter((one) => one.endsWith(path)).length;
  expect(count('/heartbeat')).toBe(4);
  expect(count('/statistical')).toBe(2);
});

test('the midnight events surround a state request, and a stale midnight in the reply causes no loop', async () => {
  await play();
  const steps: string[] = [];
  eventer.on('EVENT_REFRESH_BeforeNEWDAY', () => steps.push('before'));
  eventer.on('EVENT_REFRESH_NEWDAY', () => steps.push('after'));
  answers['/game/v1/user/info'] = () => {
    steps.push('state');
    return { data: { zeroClockTimestamp: NOW + 5 } };
  };
  ServeTimeUtils.Instance.initZeroTime(NOW + 5);
  await services.pass(20);
  expect(steps).toEqual(['before', 'state', 'after']);
});

test('without a network the player is offered a resend, and finally a restart', async () => {
  await play();
  answers['/game/v1/heartbeat'] = () => 'lost';
  // One heartbeat causes all four dialogs: each of the first three resends it, and the fourth
  // error exceeds the limit of three.
  await services.pass(60);
  expect(presenter.said).toEqual([
    '网络不稳定，请重新连接',
    '网络不稳定，请重新连接',
    '网络不稳定，请重新连接',
    '网络错误，请重启游戏试试',
  ]);
  expect(restarted).toHaveBeenCalledOnce();
});

test.each<[string, number, number, string]>([
  ['another device', ServerErrorCode.OtherLogin, 0, '账号在别处登录，请重新登录'],
  ['an expired token', ServerErrorCode.oldToken, 3e6, '连接服务器失败'],
  ['maintenance', ServerErrorCode.errGmDown, 0, '连接服务器失败，请重新登陆'],
])('%s during play is told once and leads to a new start', async (_name, code, later, word) => {
  await play();
  // Keeps renewal from coming first when the clock jumps 3e6 seconds, past both the usual renewal
  // time and the expiry at 2e6.
  if (netChannel.tolenData) netChannel.tolenData.refreshAfter = NOW + 1e9;
  answers['/game/v1/heartbeat'] = () => ({ code, msg: 'no' });
  services.time.advance(later * 1000);
  presenter.said.length = 0;
  await services.pass(31);
  expect(presenter.said).toEqual([word]);
  expect(restarted).toHaveBeenCalledOnce();
});
