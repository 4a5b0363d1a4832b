/*
 * Takes the game from its login into the main scene and back, and disturbs it on the way with lost
 * replies, outages, maintenance and damaged storage. Each test opens its own game into the shared
 * `game`, on which the helpers work, so none of them can be used before `openGame` has run. Faults
 * are made by replacing a function or source at the edge of the game, and a test that expects
 * recovery puts the real one back before it goes on.
 */
import { afterEach, describe, expect, test, vi } from 'vitest';
import { director, files, http, MemoryStore, ScrollView, screen, UnreachableError } from '#engine';
import { centerApiPb } from '#proto';
import { GameData } from '#shell/data/GameData';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import type { Consts } from '#shell/launch/Consts';
import { GameRoot } from '#shell/launch/GameRoot';
import { netChannel } from '#shell/net/netChannel';
import { ServerManager } from '#shell/net/ServerManager';
import { createServer } from '../server/createServer.ts';
import { type GameOptions, openGame, type PlayedGame } from './harness.ts';

let game: PlayedGame;

afterEach(() => {
  game.close();
  vi.unstubAllEnvs();
  vi.restoreAllMocks();
});

/**
 * Used before `openGame`, so that the settings are in place when the game starts.
 */
const buildWith = (settings: Partial<typeof Consts>) => vi.stubEnv('VITE_SETTINGS', JSON.stringify(settings));

/** The text of the open message: the launch's box, or a panel in the main scene. */
const message = () => (game.find('lb_tiptxt') ?? game.find('txtTip'))?.text;
const inGame = () => game.state().scene === 'Scene_MainGame';

/**
 * Returns right after the tap without waiting for an outcome, because callers expect either the
 * start button or a message.
 */
async function logIn(password = 'secret'): Promise<void> {
  await game.until('btn_login');
  await game.type('ed_account', 'anna');
  await game.type('ed_password', password);
  await game.tap('btn_login');
}

async function play(options: GameOptions = {}): Promise<void> {
  game = await openGame(options);
  await logIn();
  await game.until('btn_start');
  await game.tap('btn_start');
  await game.until(inGame);
}

/** Waits for a message, confirms it and returns its text. */
async function answer(): Promise<string | undefined> {
  await game.until(message, 60);
  // Read before the tap, since confirming closes the message.
  const said = message();
  await game.wait(0.5);
  // The launch's box and the panels name their confirming button differently.
  await game.tap(game.find('btn_ok') ? 'btn_ok' : 'btn_yes');
  return said;
}

test('a new player gets into the game; the account is remembered, and its password is asked for', async () => {
  await play();
  expect(game.errors).toEqual([]);
  GameRoot.loginOut();
  await game.until('btn_login');
  expect(game.find('ed_account')?.text).toBe('anna');
  // The account exists since `play`, with the password `secret`, so this one is refused.
  await logIn('wrong');
  expect(await answer()).toMatch('密码');
  await logIn();
  await game.until('btn_start');
});

test("the login's layout is restored after the window was wide", async () => {
  game = await openGame();
  await game.until('btn_login');
  await game.wait(0.5);
  const before = game.find('btn_login');
  screen.resize(1200, 1600);
  await game.wait(0.1);
  // Proves that the wide window did move the button; otherwise the last check would pass even if
  // resizing did nothing.
  expect(game.find('btn_login')).not.toEqual(before);
  screen.resize(750, 1625);
  await game.wait(0.1);
  expect(game.find('btn_login')).toEqual(before);
});

test('the notice, the age rating and the server list open from the login and return to it', async () => {
  game = await openGame();
  await game.until('btn_login');
  await game.tap('btn_notice');
  await game.wait(0.5);
  expect(game.find('lb_notice')?.text).toMatch('欢迎来到冒险世界');
  await game.tap('FirstNotice/btn_back');
  await game.tap('btn_age');
  await game.tap('btn_closeTipAge');
  await logIn();
  await game.until('btn_start');
  await game.tap('btn_curServer');
  await game.wait(0.5);
  await game.tap('sc_list/nd_rightItem');
  await game.tap('btn_start');
  await game.until(inGame);
  expect(game.errors).toEqual([]);
});

test('an empty account is refused', async () => {
  game = await openGame();
  await game.until('btn_login');
  await game.tap('btn_login');
  expect(await answer()).toBe('账号不能为空');
});

test('the notice reopens on the tab that was shown last, and on the second when the service has none', async () => {
  game = await openGame();
  await game.until('btn_login');
  const open = async () => {
    await game.tap('btn_notice');
    await game.wait(0.5);
    return game.find('lb_notice')?.text;
  };
  await open();
  await game.tap('FirstNotice/nd_tab3');
  await game.tap('FirstNotice/btn_back');
  expect(await open()).toMatch('使用外挂');
  await game.tap('FirstNotice/btn_back');
  // Takes away the text of the first tab. The third tab was shown last, yet the window now opens
  // on the second, and the first is not there at all.
  GameData.getInstance().resSrvNotice = null;
  expect([await open(), game.find('FirstNotice/nd_tab1')]).toEqual([expect.stringMatching('谨防受骗'), null]);
});

test('the welcome, the statement and the age rating are seen whole, without scrolling', async () => {
  game = await openGame();
  await game.until('btn_login');
  // The distance that the text can be scrolled: 0 means that it fits. A window that is not found
  // gives undefined, which fails the check too.
  const hidden = (window: string) => director.scene?.find(window)?.getAll(ScrollView)[0]?.maxOffset.y;
  await game.tap('btn_notice');
  await game.wait(0.5);
  for (const tab of ['nd_tab2', 'nd_tab3']) {
    await game.tap(`FirstNotice/${tab}`);
    await game.wait(0.1);
    expect(hidden('FirstNotice')).toBe(0);
  }
  await game.tap('FirstNotice/btn_back');
  await game.tap('btn_age');
  await game.wait(0.1);
  expect(hidden('nd_tipAge')).toBe(0);
});

test('"my servers" lists only those that the player has been on', async () => {
  await play();
  // Kept before the logout, to compare with the list after the next login.
  const { curServerName } = ServerManager.getInstance();
  GameRoot.loginOut();
  await logIn();
  await game.until('btn_start');
  await game.tap('btn_curServer');
  await game.wait(0.5);
  await game.tap('LoginServerList/nd_tab1');
  // The anchors allow a single row, the server's name followed by how many seconds ago it was
  // played. A second server in the list would break the match.
  expect(game.find('sc_myList')?.text.trim()).toMatch(new RegExp(`^${curServerName}\\s*\\d+秒前$`));
});

test('a notice that cannot be read is retried twice, and then the game restarts', async () => {
  const services = createServer({ data: ':memory:' });
  // Replaced before the game opens, so that even its first request fails.
  services.handle = () => Promise.reject(new Error('refused'));
  game = await openGame({ services });
  // The first attempt and the first retry end in the same message. The second retry ends in
  // another one, and confirming that restarts the game once.
  const said = [await answer(), await answer(), await answer()];
  expect([said, game.restarts]).toEqual([['获取版本失败，请重试', '获取版本失败，请重试', '网络错误，请重试'], 1]);
});

test('a developer build shows statistics in both scenes, the host toggles and a prefilled password', async () => {
  buildWith({ IS_GM: true, IS_SHOW_STATE: true });
  game = await openGame();
  await game.until('nd_hosts');
  await game.wait(1);
  expect(game.find('stats')?.text).toMatch(/^FPS 60 /);
  // Only the account is typed; the login succeeds because the password is already filled in.
  await game.type('ed_account', 'anna');
  await game.tap('btn_login');
  await game.until('btn_start');
  await game.tap('btn_start');
  await game.until(() => inGame() && game.find('stats')?.text.includes('nodes'));
});

describe('during play', () => {
  test('an expiring token is renewed silently', async () => {
    await play();
    // The old token is kept apart, because the game being unharmed would not show that a new one
    // was fetched.
    const { accessToken } = netChannel.tolenData ?? {};
    game.sleep(7 * 86400);
    await game.wait(70);
    expect([message(), game.restarts, game.errors]).toEqual([undefined, 0, []]);
    expect(netChannel.tolenData?.accessToken).not.toBe(accessToken);
  });

  test('a login elsewhere leads back to the login', async () => {
    await play();
    const elsewhere = centerApiPb.LoginReq.create({ authType: 1, authKey: 'anna', password: 'secret' });
    // Goes straight to the services, past the running game, as another device would.
    await game.services.handle('POST', '/center/v1/user/login', {}, centerApiPb.LoginReq.encode(elsewhere));
    expect(await answer()).toBe('账号在别处登录，请重新登录');
    await game.until('btn_login');
  });

  test('maintenance blocks the login until it ends', async () => {
    await play();
    game.services.maintenance = true;
    // The running game loses its connection first; the login that follows is then refused with a
    // message of its own.
    expect(await answer()).toBe('连接服务器失败，请重新登陆');
    await logIn();
    expect(await answer()).toBe('服务器关闭，请联系GM开启');
    game.services.maintenance = false;
    await logIn();
    await game.until('btn_start');
  });

  test('a reward is granted once, however often its reply is lost', async () => {
    await play();
    const items = ItemManager.getInstance();
    const before = items.getNum(EItemID.GOLD);
    const { send } = http;
    let lost = 0;
    http.send = async (request) => {
      const reply = await send(request);
      // The server has already handled the request when its reply is thrown away, so a repeat that
      // counted as new would grant the gold again. `lost` counts each `/give`: the first two see 0
      // and 1 and fail, the third sees 2, gets through and leaves 3. The gain must be 100, not
      // 300.
      if (request.url.endsWith('/give') && lost++ < 2) throw new Error('lost on its way');
      return reply;
    };
    items.reqAddItem(EItemID.GOLD, 100);
    await game.until(() => items.getNum(EItemID.GOLD) !== before);
    http.send = send;
    expect([items.getNum(EItemID.GOLD) - before, lost]).toEqual([100, 3]);
  });

  test('the reconnect dialog works on top of the tutorial', async () => {
    await play();
    // The tutorial has to be on screen before the connection breaks, or the dialog would have
    // nothing to lie on top of.
    await game.until('PrefabsGame_GuidePlot/rect');
    const { send } = http;
    http.send = () => Promise.reject(new Error('refused'));
    expect(await answer()).toBe('网络不稳定，请重新连接');
    http.send = send;
    // Long enough for the message to return if the reconnection had not held.
    await game.wait(40);
    expect([message(), inGame()]).toEqual([undefined, true]);
  });
});

describe('the device', () => {
  test('a damaged saved game shows a message, and the game starts', async () => {
    await play();
    const { store } = game;
    // Must be the key under which the game saves this player; under another one the damage would
    // go unnoticed and no message would come.
    const key = 'userData_quorbelin_server_1_volleyheroesgo';
    // JSON that breaks off after the colon, so it cannot be parsed.
    store.setItem(key, '{"data":');
    GameRoot.loginOut();
    await logIn();
    await game.until('btn_start');
    await game.tap('btn_start');
    expect(await answer()).toMatch('存档已损坏');
    await game.until(inGame);
  });

  test('the game starts without local storage', async () => {
    const store = new MemoryStore();
    // Only writing fails; reading still works and finds nothing that was saved.
    store.setItem = () => {
      throw new Error('forbidden');
    };
    await play({ store });
  });
});

test('an outage while the launch loads shows a message, and the retry continues', async () => {
  game = await openGame();
  const disk = files.source;
  // Replaced after the game has opened, and only for the scene files, so the login works and the
  // loading behind the start button fails.
  files.source = {
    read: (address) =>
      address.includes('gameResource/scenes') ? Promise.reject(new UnreachableError(address)) : disk.read(address),
  };
  await logIn();
  await game.until('btn_start');
  await game.tap('btn_start');
  // `answer` would not do here, because it confirms at once and the files must be readable again
  // before the retry.
  await game.until(() => message() === '加载失败，请检查网络后重试');

  files.source = disk;
  await game.tap('btn_ok');
  await game.until(inGame);
});
