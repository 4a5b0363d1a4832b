/*
 * Runs the shared `netChannel` against scripted services that record each request and answer it,
 * refuse it or lose it. A test queues requests with `ask`, lets the services work with `pass`,
 * then checks what was sent and in which order listeners and callbacks ran. The channel and its
 * request counter outlive a single test, so numbers are compared only with each other.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { setReporter } from '#engine';
import { game } from '#proto';
import { eventer } from '../events/eventer.ts';
import { ServerConst } from '../events/ServerConst.ts';
import { type Answer, type Asked, FakeServices } from './FakeServices.testing.ts';
import { netChannel } from './netChannel.ts';
import { ServerErrorCode } from './ServerErrorCode.ts';

const ask = (path: string, done?: (reply: game.BaseRes) => void, failed?: () => void) =>
  netChannel.sendHttpPOSTPb(`http://host${path}`, game.ReqName.create(), done, { failed });

beforeEach(() => {
  vi.spyOn(console, 'info').mockReturnValue();
  vi.spyOn(console, 'warn').mockReturnValue();
});

afterEach(() => {
  eventer.clear();
  setReporter(null);
  vi.restoreAllMocks();
});

test('one request at a time: pushes first, then the callback, then the next request', async () => {
  const steps: string[] = [];
  const services = new FakeServices(({ path }) => {
    steps.push(`ask ${path}`);
    // Code 7 does not end the session, so `/b` is merely refused and the queue goes on to `/c`.
    return path === '/a' ? { data: { bagAll: {}, stamina: { stamina: 0 } } } : { code: 7, msg: 'no' };
  });
  netChannel.subscribeHttp(game.Stamina, ({ stamina }, field) => steps.push(`${field} ${stamina}`));
  netChannel.subscribeHttp(game.BagAll, () => steps.push('bag'));
  ask('/a', () => {
    steps.push('done');
    // `/a` leaves the queue only after its callback, so `/c` lines up behind `/b` instead of being
    // sent at once.
    ask('/c');
  });
  ask('/b', ({ msg }) => steps.push(msg ?? ''));
  await services.pass();
  expect(steps).toEqual(['ask /a', 'bag', 'stamina 0', 'done', 'ask /b', 'no', 'ask /c']);
  const first = services.asked[0]?.number ?? 0;
  expect(services.asked.map(({ number }) => number - first)).toEqual([0, 1, 2]);
});

test('a listener or callback that fails never holds up the queue', async () => {
  const reported: string[] = [];
  setReporter((where) => reported.push(where));
  const services = new FakeServices(() => ({ data: { stamina: {} } }));
  const fail = () => {
    throw new Error('broken');
  };
  netChannel.subscribeHttp(game.Stamina, fail);
  ask('/a', fail);
  const done = vi.fn();
  ask('/b', done);
  await services.pass();
  expect(done).toHaveBeenCalledOnce();
  // The listener fails for both replies and the callback of `/a` once: 2 + 1 = 3.
  expect(reported).toHaveLength(3);
});

test.each<[string, Answer]>([
  ['no answer', 'lost'],
  ['an answer that cannot be read', new Uint8Array([0xff, 0xff, 0xff])],
])('%s: sent again three times with its number, then the player is asked', async (_name, broken) => {
  let isBroken = true;
  const services = new FakeServices(() => (isBroken ? broken : { data: {} }));
  const [asked, done, after] = [vi.fn(), vi.fn(), vi.fn()];
  eventer.on(ServerConst.EVENT_NET_ERROR, asked);
  ask('/a', done);
  ask('/b', after);
  await services.pass(10);
  // One send and three resends; the fourth failure emits the event instead, while `/b` stays
  // queued behind `/a`.
  expect(services.paths).toEqual(['/a', '/a', '/a', '/a']);
  expect(new Set(services.asked.map(({ number }) => number)).size).toBe(1);
  expect(asked).toHaveBeenCalledOnce();
  isBroken = false;
  // No resend is scheduled any more, so only this call sends the head again; its answer then lets
  // `/b` follow.
  netChannel.reConnectPost();
  await services.pass();
  expect(done).toHaveBeenCalledOnce();
  expect(after).toHaveBeenCalledOnce();
});

test('a request with its own failure callback is not resent', async () => {
  const services = new FakeServices(({ path }) => (path === '/a' ? 'lost' : { data: {} }));
  const failed = vi.fn();
  ask('/a', undefined, failed);
  ask('/b');
  await services.pass(2);
  expect(failed).toHaveBeenCalledOnce();
  expect(services.paths).toEqual(['/a', '/b']);
});

test('an invalid token drops all queued requests', async () => {
  const services = new FakeServices(() => ({ code: ServerErrorCode.OtherLogin, msg: 'elsewhere' }));
  const steps: string[] = [];
  eventer.on(ServerConst.EVENT_OLD_TOKEN, () => steps.push('event'));
  // Runs after the event but before the queue is emptied, so `/c`, queued here, is dropped along
  // with `/b`.
  ask('/a', () => {
    steps.push('done');
    ask('/c');
  });
  ask('/b', () => steps.push('never'));
  await services.pass(2);
  expect(steps).toEqual(['event', 'done']);
  expect(services.paths).toEqual(['/a']);
});

test('a reply that arrives after logout is ignored', async () => {
  const services = new FakeServices();
  const done = vi.fn();
  ask('/a', done);
  // Empties the queue, and a reply counts only while its request is at the head.
  netChannel.clear();
  await services.pass(1);
  expect(done).not.toHaveBeenCalled();
});

test('no password, token or signature appears in the log', async () => {
  const { centerApiPb } = await import('#proto');
  const lines = vi.spyOn(console, 'info').mockReturnValue();
  // The key `tokenResp` matches the mask too, but it holds an object, so masking happens one level
  // down, at `accessToken`.
  const services = new FakeServices(({ path }: Asked) =>
    path.includes('/center/') ? { data: { tokenResp: { accessToken: 'SECRET', refreshAfter: 9e9 } } } : { data: {} },
  );
  const login = centerApiPb.LoginReq.create({ authKey: 'anna', password: 'SECRET' });
  netChannel.sendHttpPOSTPb('http://host/center/v1/user/login', login);
  netChannel.sendHttpPOSTPb('http://host/center/v1/ov-login ', centerApiPb.ReqOVLogin.create({ sign: 'SECRET' }));
  await services.pass();
  const text = JSON.stringify(lines.mock.calls);
  // Shows that the request was logged at all; with an empty log the next check would prove
  // nothing.
  expect(text).toContain('anna');
  expect(text).not.toContain('SECRET');
});
