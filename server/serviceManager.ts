/*
 * Answers a client's questions about the service: whether it is open, what the notice says, which
 * servers there are and where to reach one. The handlers combine the constants below with the
 * context of the request. `srv/realhost` accepts only the id that `game/srv/info` lists.
 */
import { type ManagerRoute, type RequestOf, srvMgr } from '#proto';
import { ServerConst } from '#shell/events/ServerConst';
import { ServerErrorCode } from '#shell/net/ServerErrorCode';
import { must } from './Refusal.ts';
import type { Sessions } from './Sessions.ts';
import type { World } from './World.ts';

interface ManagerContext {
  world: World;
  sessions: Sessions;
  /** Closed for maintenance. */
  closed: boolean;
  token: string;
  /** The address at which the client reached this server, without a trailing slash. */
  address: string;
}

/** Runs saved under a different version are not resumed. Raise it when the rules of the battle change. */
const BATTLE_VERSION = '1';
const CLIENT_VERSION = '1.0.5';
const NOTICE = '欢迎来到冒险世界！';
const SERVER = { id: 1, name: '启程', area: '冒险大陆' };

const OPEN = 1;
const CLOSED = 2;

export type Manage<Request> = (context: ManagerContext, request: Request) => srvMgr.BaseData;

export const serviceManager: { [R in ManagerRoute]: Manage<RequestOf<R>> } = {
  'game/status': ({ closed }) =>
    srvMgr.BaseData.create({
      appStatus: { version: ServerConst.ServerVersion, battleVersion: BATTLE_VERSION, status: closed ? CLOSED : OPEN },
    }),

  'game/notice': () =>
    srvMgr.BaseData.create({
      appNotice: { clientVersion: CLIENT_VERSION, clientUpUrl: '', list: [{ notice: NOTICE }] },
    }),

  'game/srv/info': ({ world, sessions, closed, token }) => {
    // During maintenance the list is refused, while `game/status` still answers and reports
    // CLOSED.
    must(!closed, '服务器维护中，请稍后再来', ServerErrorCode.SRV_MGR_ALL_Maintain);
    const { id, name, area } = SERVER;
    const server = { id, name, status: 0, openTime: world.openedAt, lastLogin: sessions.lastSeen(token) };
    return srvMgr.BaseData.create({ allBlock: { List: [{ BlockName: area, Srvs: [server] }] } });
  },

  'srv/realhost': ({ address }, { SrvId }) => {
    must(SrvId === SERVER.id, '服务器不存在');
    return srvMgr.BaseData.create({ srvHost: { url: address } });
  },
};
