import { centerApiPb, game, type MessageType, srvMgr } from '#proto';
import { EGAME_ERROR_CODE } from '#shell/data/GameConsts';
import { ServerErrorCode } from '#shell/net/ServerErrorCode';
import { developerTools, isForeign } from './developerTools.ts';
import { GameServer } from './GameServer.ts';
import { LoginAttempts } from './LoginAttempts.ts';
import { type Login, loginCentre } from './loginCentre.ts';
import { must, Refusal } from './Refusal.ts';
import { readRequest } from './readRequest.ts';
import { Sessions } from './Sessions.ts';
import { Store } from './Store.ts';
import { type Manage, serviceManager } from './serviceManager.ts';
import './tables.ts';
import { World, type WorldOptions } from './World.ts';

export interface ServerOptions extends WorldOptions {
  /** Folder of the database, or ':memory:'. */
  data: string;
  /** Enables the developer routes, under "/game/v1/" and "/dev/". */
  developer?: boolean;
  /** The key with which a distribution channel signs its logins. */
  channelKey?: string;
}

export interface Reply {
  status: number;
  body: Uint8Array;
}

export type Headers = Record<string, string | string[] | undefined>;

/**
 * Creates the service manager, the login centre and the game server. Tests call them without a socket:
 *
 *     const server = createServer({ data: ':memory:', now: () => clock.now() });
 *     http.send = ({ method = 'GET', url, headers = {}, body }) =>
 *       server.handle(method, new URL(url, 'http://game').pathname, headers, body);
 */
export function createServer(options: ServerOptions): Services {
  return new Services(options);
}

export class Services {
  readonly world: World;
  /** While true, the server list and all game requests are refused, which logs the players out. */
  maintenance = false;

  private readonly store: Store;
  private readonly sessions: Sessions;
  private readonly attempts: LoginAttempts;
  private readonly gameServer: GameServer;

  constructor(private readonly options: ServerOptions) {
    this.store = new Store(options.data);
    this.world = new World(this.store, options);
    this.sessions = new Sessions(this.world);
    this.attempts = new LoginAttempts(this.world);
    this.gameServer = new GameServer(this.world, options.developer === true);
  }

  /** Answers one request; `sender` is the client's IP address. A refusal has status 200 too, an unknown service 404. */
  async handle(
    method: string,
    path: string,
    headers: Headers,
    body: Uint8Array = new Uint8Array(),
    sender = '',
  ): Promise<Reply> {
    const header = (name: string) => String(headers[name] ?? headers[name.toLowerCase()] ?? '');
    const token = header('Authorization');
    const number = Number(/;x=(\d{1,9})$/.exec(header('Content-Type'))?.[1] ?? 0);
    const [, service, route = ''] = /^\/(servicemgr\/v1|center\/v1|game\/v1|dev)\/(.+?)(?: |%20)?$/.exec(path) ?? [];
    const { world, sessions, options } = this;

    if (service === 'game/v1') {
      return answer(game.BaseRes, () => {
        must(!this.maintenance, '服务器维护中，请重新登录', ServerErrorCode.errGmDown);
        return this.gameServer.answer(sessions.check(token), { route: `${method} ${route}`, body, number });
      });
    }
    const login = service === 'center/v1' && findRoute(loginCentre, route);
    if (login) {
      return answer(centerApiPb.BaseRes, async () => {
        const context = {
          world,
          sessions,
          token,
          number,
          channelKey: options.channelKey,
          sender,
          attempts: this.attempts,
        };
        const data = await (loginCentre[login] as Login<unknown>)(context, readRequest(login, body));
        return centerApiPb.BaseRes.encode({ code: 0, data });
      });
    }
    const manage = service === 'servicemgr/v1' && findRoute(serviceManager, route);
    if (manage) {
      return answer(srvMgr.BaseRes, () => {
        const address = `http://${header('Host') || 'game'}`;
        const context = { world, sessions, token, closed: this.maintenance, address };
        const data = (serviceManager[manage] as Manage<unknown>)(context, readRequest(manage, body));
        return srvMgr.BaseRes.encode({ code: 0, data });
      });
    }
    const tool = service === 'dev' && options.developer && findRoute(developerTools, route);
    if (!tool) return { status: 404, body: new Uint8Array() };
    if (method !== 'POST' || isForeign(header('Origin'), header('Host')))
      return { status: 403, body: new Uint8Array() };
    try {
      return { status: 200, body: developerTools[tool](this, body) };
    } catch (error) {
      return { status: 400, body: new TextEncoder().encode(`${error}`) };
    }
  }

  close(): void {
    this.store.close();
  }
}

/** Ignores the trailing space of a route: clients send it as it is, encoded, or not at all. */
function findRoute<Name extends string>(handlers: Record<Name, unknown>, path: string): Name | undefined {
  return (Object.keys(handlers) as Name[]).find((name) => name.trimEnd() === path);
}

/** Returns the encoded reply of `work`, or an encoded refusal when it throws. */
async function answer(
  type: MessageType<{ code?: number; msg?: string }>,
  work: () => Uint8Array | Promise<Uint8Array>,
): Promise<Reply> {
  try {
    return { status: 200, body: await work() };
  } catch (error) {
    if (!(error instanceof Refusal)) console.error(error);
    const busy = [EGAME_ERROR_CODE.BUSY, '服务器繁忙，请稍后再试'] as const;
    const [code, msg] = error instanceof Refusal ? [error.code, error.message] : busy;
    return { status: 200, body: type.encode(type.create({ code, msg })) };
  }
}
