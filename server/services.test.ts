/*
 * Tests the services in one process, without opening a port, by calling `handle` directly or
 * through `TestPlayer`. Each test creates its own server with a database in memory, so no state
 * passes from one test to the next. `play` freezes the clock; time then passes only through
 * `moveClock`, which makes waits and expiries exact.
 */
import { createHmac } from 'node:crypto';
import { describe, expect, it } from 'vitest';
import { centerApiPb, game, srvMgr } from '#proto';
import { DAY } from '#shell/rules/durations';
import { createServer, type ServerOptions } from './createServer.ts';
import { TestPlayer } from './TestPlayer.testing.ts';

/** A server with a frozen clock, and one player who has entered the game. */
async function play(options: Partial<ServerOptions> = {}) {
  // `options` comes last, so a test can override any default, as with `developer: false`.
  const services = createServer({ data: ':memory:', now: () => 1_800_000_000_000, developer: true, ...options });
  return { services, player: await new TestPlayer(services).enter() };
}

const gold = (num: number) => game.GoldChange.create({ num });

describe('logins', () => {
  it('creates an account at the first login and checks its password from then on', async () => {
    const { services, player } = await play();
    const { code, data, msg } = await new TestPlayer(services, player.account, 'wrong').login();
    expect({ code, data, msg }).toEqual({ code: 1, data: undefined, msg: '账号或密码错误' });
    expect((await new TestPlayer(services, player.account, player.password).login()).data).toBeDefined();
    // A name of nothing but spaces is refused, too.
    expect((await new TestPlayer(services, '  ', 'x').login()).data).toBeUndefined();
  });

  it('creates no account whose name shows as nothing, but keeps an older one', async () => {
    const { services, player } = await play();
    // U+3164 is the Hangul filler. Unicode counts it as a letter, so `trim` keeps it although it
    // looks blank.
    const login = () => new TestPlayer(services, '\u3164', player.password).login();
    expect((await login()).msg).toBe('请输入账号和密码');
    // Renames the only account, because a login can no longer create one with such a name.
    services.world.store.run('UPDATE accounts SET name = ?', '\u3164');
    expect((await login()).data).toBeDefined();
  });

  it('slows down wrong passwords, parallel ones too, but not the owner at another address', async () => {
    const { services, player } = await play();
    const login = async (password: string, sender: string) => {
      const body = centerApiPb.LoginReq.encode({ authKey: player.account, password });
      const reply = await services.handle('POST', '/center/v1/user/login', {}, body, sender);
      return centerApiPb.BaseRes.decode(reply.body);
    };
    // Exactly 5 of the 50 guesses may reach the password check. They all start before any has
    // finished, so a server that counted a guess only after checking it would let more through.
    const guesses = await Promise.all(Array.from({ length: 50 }, (_, i) => login(`guess${i}`, 'stranger')));
    expect(guesses.filter(({ msg }) => msg === '账号或密码错误')).toHaveLength(5);
    // Even the right password has to wait at this address; otherwise the answer would tell a
    // correct guess from a wrong one.
    expect((await login(player.password, 'stranger')).msg).toBe('密码错误次数过多，请2秒后再试');
    expect((await login(player.password, 'owner')).data).toBeDefined();

    // At the same address the wait is at most half a minute, however many guesses came before.
    for (let i = 0; i < 10; i++) {
      services.world.moveClock(30);
      expect((await login('guess', 'stranger')).msg).toBe('账号或密码错误');
    }
    // The ten guesses above each came after 30 seconds and were checked. The eleventh comes at
    // once, and its wait is still 30 seconds, not longer.
    expect((await login('guess', 'stranger')).msg).toBe('密码错误次数过多，请30秒后再试');
    services.world.moveClock(30);
    expect((await login(player.password, 'stranger')).data).toBeDefined();
  });

  it('creates one account when two first logins of a name arrive at once', async () => {
    const services = createServer({ data: ':memory:' });
    // The passwords differ, so the login that comes second fails against the account of the first.
    // With equal passwords both could succeed, and the test would not notice a second account.
    const replies = await Promise.all(['one', 'two'].map((word) => new TestPlayer(services, 'same', word).login()));
    expect(replies.filter(({ data }) => data)).toHaveLength(1);
  });

  it('ends the first session when the account logs in again', async () => {
    const { services, player } = await play();
    // The same default name, hence the same account: this login replaces the token of `player`.
    const second = await new TestPlayer(services).enter();
    expect((await player.post('heartbeat', game.ReqHeartbeat.create())).code).toBe(100006);
    // A number above 0 makes this a token renewal, which must not revive the ended session.
    expect((await player.login(++player.number)).code).toBe(100006);
    expect((await second.post('heartbeat', game.ReqHeartbeat.create())).code).toBe(0);
  });

  it('refuses requests without a valid token', async () => {
    const { services, player } = await play();
    const stranger = new TestPlayer(services, 'stranger');
    expect((await stranger.get('stamina')).code).toBe(403);
    // A token that was never issued gets the same code as a missing one.
    stranger.token = 'x'.repeat(43);
    expect((await stranger.get('stamina')).code).toBe(403);
    // An expired token is told apart from an unknown one: 401 instead of 403.
    services.world.moveClock(31 * DAY);
    expect((await player.get('stamina')).code).toBe(401);
  });

  it('accepts a correctly signed channel login, separate from a password account of the same name', async () => {
    const { services } = await play({ channelKey: 'key' });
    // Takes the name as a password account first, so that a mix-up of the two kinds would show in
    // the id below.
    await new TestPlayer(services, 'open-1').enter();
    const login = async (timestamp: string, key = 'key') => {
      const sign = createHmac('sha256', key).update(`open-1${timestamp}`).digest('hex');
      const body = centerApiPb.ReqOVLogin.encode(centerApiPb.ReqOVLogin.create({ openid: 'open-1', sign, timestamp }));
      // The route's name ends with a space, which the path carries as %20.
      const reply = await services.handle('POST', '/center/v1/ov-login%20', {}, body);
      return centerApiPb.BaseRes.decode(reply.body).data?.tokenResp?.accessToken;
    };
    expect(await login('1800000000', 'other')).toBeUndefined();
    // The signature is right, but the timestamp is 100,000,000 seconds old and only 600 are
    // allowed.
    expect(await login('1700000000')).toBeUndefined();
    // The signed text open-101800000000 could also mean the name open-10 with the timestamp
    // 1800000000. The leading zero is therefore refused, although the signature matches.
    expect(await login('01800000000'), 'a digit of the name').toBeUndefined();
    services.world.moveClock(DAY); // the signature is compared with the machine's clock, not with the game's time
    const channel = new TestPlayer(services);
    channel.token = (await login('1800000000')) ?? '';
    const { data } = await channel.post('user/info', game.ReqGoodsByType.create());
    // Accounts 1 and 2 are the player of `play` and the password account open-1, so the channel
    // login must have created a third.
    expect(data?.userInfo?.suid).toBe(3);
  });
});

describe('repeated requests', () => {
  it('returns the stored reply, or refusal, for a repeated number and body without acting twice', async () => {
    const { player } = await play();
    // The last argument is the request number. Together with route and body it decides whether a
    // request counts as a repetition.
    const first = await player.post('gold/change', gold(50), 7);
    expect(await player.post('gold/change', gold(50), 7)).toEqual(first);
    // 50 + 50: the repetition of number 7 added nothing.
    expect((await player.post('gold/change', gold(50), 8)).data?.goldResult?.num).toBe(100);
    // A delayed duplicate.
    expect(await player.post('gold/change', gold(50), 7)).toEqual(first);
    // The same number with another body is a new request, so it adds 1 to the 100.
    expect((await player.post('gold/change', gold(1), 7)).data?.goldResult?.num).toBe(101);

    const refused = await player.post('stamina/recover', game.StaminaRecover.create({ reType: 1 }), 20);
    // Changes what a second attempt at the refused request would find. Number 21 uses another
    // reply slot than 20 (5 and 4, the remainders by 16), so the refusal stays stored.
    await player.post('bag/dev/give', game.GiveItem.create({ items: [{ id: 2, num: 500 }] }), 21);
    expect(await player.post('stamina/recover', game.StaminaRecover.create({ reType: 1 }), 20)).toEqual(refused);
  });

  it('keeps stored replies over a token renewal and deletes them at a new login', async () => {
    const { player } = await play();
    const first = await player.post('gold/change', gold(50), 7);
    const before = player.token;
    // With number 8 this is a renewal: the token changes, the stored replies stay.
    await player.login(8);
    expect(player.token).not.toBe(before);
    expect(await player.post('gold/change', gold(50), 7)).toEqual(first);
    await player.enter();
    // The new login has deleted the reply to number 7, so the same request acts again and the gold
    // goes from 50 to 100.
    expect((await player.post('gold/change', gold(50), 7)).data?.goldResult?.num).toBe(100);
  });
});

describe('replies', () => {
  it('carry data on success and a text without data on refusal', async () => {
    const { player } = await play();
    expect((await player.post('new-player/max', game.ReqNewPlayerMax.create())).data).toBeDefined();
    for (const path of ['no/such/route', 'stamina/recover', 'box']) {
      const { code, msg, data } = await player.post(path, game.ReqNewPlayerMax.create());
      expect({ path, code, hasText: Boolean(msg), data }).toEqual({ path, code: 1, hasText: true, data: undefined });
    }
  });

  it('carry only the state that the request has changed', async () => {
    const { player } = await play();
    const { data } = await player.post('guide', game.GuideRecord.create({ clientStep: 2001, step: 1, subStep: 1 }));
    // The list of keys must match exactly, so an unrelated field in the reply fails the test.
    expect(Object.keys(data ?? {})).toEqual(['guideRecord']);
    expect(data?.guideRecord).toEqual({ clientStep: 2001, clientJson: '', newPlayerMaxStep: 0 });
  });

  it('refuse developer routes on a normal server', async () => {
    const { services, player } = await play({ developer: false });
    const gift = game.GiveItem.create({ items: [{ id: 2, num: 500 }] });
    expect((await player.post('bag/dev/give', gift)).data).toBeUndefined();
    expect((await player.post('gold/change', gold(50))).data).toBeUndefined();
    expect((await services.handle('POST', '/dev/clock', {})).status).toBe(404);
  });
});

describe('the service manager', () => {
  // The Host header matters, because `srv/realhost` builds its answer from it.
  const ask = async (services: ReturnType<typeof createServer>, path: string, message = srvMgr.ReqSrvInfo.create()) => {
    const reply = await services.handle(
      'POST',
      `/servicemgr/v1/${path}`,
      { host: 'here:1' },
      srvMgr.ReqSrvInfo.encode(message),
    );
    return srvMgr.BaseRes.decode(reply.body);
  };

  it('lists the server, and logs players out during maintenance', async () => {
    const { services, player } = await play();
    expect((await ask(services, 'game/status')).data?.appStatus).toMatchObject({ version: 'v0.0.7', status: 1 });
    const [area] = (await ask(services, 'game/srv/info')).data?.allBlock?.List ?? [];
    // Encoded by hand, because `ask` encodes every message as a `ReqSrvInfo`. The id comes from
    // the list, as a client would take it.
    const host = srvMgr.ReqSrvHost.encode(srvMgr.ReqSrvHost.create({ SrvId: area?.Srvs[0]?.id }));
    const { body } = await services.handle('POST', '/servicemgr/v1/srv/realhost', { host: 'here:1' }, host);
    expect(srvMgr.BaseRes.decode(body).data?.srvHost?.url).toBe('http://here:1');

    services.maintenance = true;
    expect((await ask(services, 'game/status')).data?.appStatus?.status).toBe(2);
    expect(await ask(services, 'game/srv/info')).toMatchObject({ code: 103004, msg: expect.any(String) });
    // Maintenance also stops a player whose token is still valid.
    expect((await player.get('stamina')).code).toBe(405);
  });
});

// A request without an origin passes, and so does one whose origin equals a local host. A matching
// origin alone is not enough: example.com:8080 is refused, since a foreign name can be made to
// resolve to this machine. Browsers send the origin "null" for pages without a usable one, such as
// sandboxed frames.
it.each([
  ['POST', { host: 'localhost:8080' }, 200],
  ['POST', { host: 'localhost:8080', origin: 'http://localhost:8080' }, 200],
  ['POST', { host: '192.168.1.5:8080', origin: 'http://192.168.1.5:8080' }, 200],
  ['POST', { host: 'localhost:8080', origin: 'http://localhost:3000' }, 403],
  ['POST', { host: 'localhost:8080', origin: 'https://example.com' }, 403],
  ['POST', { host: 'localhost:8080', origin: 'null' }, 403],
  ['POST', { host: 'example.com:8080', origin: 'http://example.com:8080' }, 403],
  ['GET', { host: 'localhost:8080' }, 403],
])('answers %s /dev/clock with %o by status %i', async (method, headers, expected) => {
  const services = createServer({ data: ':memory:', now: () => 0, developer: true });
  const { status } = await services.handle(method, '/dev/clock', headers, new TextEncoder().encode('{"add":60}'));
  // Checks the clock as well as the status, because a refused request must not have moved the
  // time.
  expect([status, services.world.now()]).toEqual([expected, expected === 200 ? 60 : 0]);
});

it('does not set the clock back', async () => {
  const services = createServer({ data: ':memory:', now: () => 0, developer: true });
  // Has no origin header, so the refusal can only be due to the negative value.
  const reply = await services.handle('POST', '/dev/clock', {}, new TextEncoder().encode('{"add":-60}'));
  expect([reply.status, services.world.now()]).toEqual([400, 0]);
  expect(new TextDecoder().decode(reply.body)).toContain('The time cannot be set back');
});
