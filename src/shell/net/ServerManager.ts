import { storage, type Timer, timers } from '#engine';
import {
  type centerApiPb,
  createRequest,
  type FieldsOf,
  type GameRoute,
  type game,
  type LoginRoute,
  type ManagerRoute,
  type srvMgr,
} from '#proto';
import { Language } from '#shell/text/Language';
import { eventer } from '../events/eventer.ts';
import { GameEvent } from '../events/GameEvent.ts';
import { ServerConst } from '../events/ServerConst.ts';
import { singleton } from '../events/singleton.ts';
import { Consts } from '../launch/Consts.ts';
import { GameRoot } from '../launch/GameRoot.ts';
import { prompt } from '../prompt.ts';
import { httpRequest } from './HttpRequest.ts';
import { DEVELOPMENT_HOSTS, PUBLIC_HOST } from './hosts.ts';
import { netChannel } from './netChannel.ts';
import { ServerErrorCode } from './ServerErrorCode.ts';
import { type ServerEntry, ServerList } from './ServerList.ts';
import { ServeTimeUtils } from './ServeTimeUtils.ts';

/** The host's reply to a channel login. */
export interface ChannelLogin {
  openid: string;
  sign: string;
  timestamp: string | number;
}

const HEARTBEAT_SECONDS = 30;
/** Minimum seconds between two reports of the online time. */
const ONLINE_SECONDS = 55;
/** Network dialogs in a row, without a heartbeat reply, after which only a restart is offered. */
const MAX_NET_ERRORS = 3;

/** The client's connection to the services: hosts, login, server choice, heartbeat and connection errors. */
export class ServerManager {
  static getInstance(): ServerManager {
    return singleton(ServerManager);
  }

  /** Address of the chosen game server; every game route is this and a path under "/game/v1/". */
  gameServerIP = '';
  /** A saved run is resumed only under the same battle version. */
  battleVersion = '';

  private version = '';
  private account = '';
  private password = '';
  private hostIndex = -1;
  private loginPort = '';
  private port = '';
  private servers = new ServerList([]);
  private netErrors = 0;
  private heartbeat: Timer | null = null;
  /** Server seconds of the last report; -1 before the first stamp. */
  private onlineSince = -1;
  private cleared = false;
  /** The dialog that ends the session has been shown. */
  private isOver = false;

  init(): void {
    eventer.on(ServerConst.EVENT_NET_ERROR, this.doNetError, this);
    eventer.on(ServerConst.EVENT_OLD_TOKEN, this.doOldToken, this);
    eventer.on(ServerConst.EVENT_GET_NEWTOKEN, this.reGetToken, this);
    eventer.on(ServerConst.EVENT_SERVER_MAINTAINDOWN, this.doGmDown, this);
    ServeTimeUtils.Instance.fetchNewDay = (done) =>
      this.getUserInfo(
        () => done(true),
        () => done(false),
      );
  }

  clear(): void {
    this.cleared = true;
    this.heartbeat?.dispose();
  }

  // ---- hosts -------------------------------------------------------------------------------------------------------

  getHostIndex(): number {
    if (this.hostIndex < 0) this.hostIndex = Number(storage.get(`${Consts.APP_CODE}curr_hostIndex`) ?? 1);
    return this.hostIndex;
  }

  sellectHostIndex(index = 0): void {
    const development = DEVELOPMENT_HOSTS[index];
    if (index === PUBLIC_HOST) this.setHost(Consts.Is_OutPro ? Consts.HOST_PRODUCTION : Consts.HOST_TEST, '', '');
    else if (development) this.setHost(development, '1001', '1003');
    this.hostIndex = index;
    storage.set(`${Consts.APP_CODE}curr_hostIndex`, String(index));
  }

  private setHost(server: string, loginPort: string, port: string): void {
    httpRequest.server = server;
    this.loginPort = loginPort;
    this.port = port;
  }

  // ---- service manager ---------------------------------------------------------------------------------------------

  /** Offline, `done` is called without an argument. */
  getGameVersion(done: (status?: srvMgr.ResSrvStatus) => void, failed: () => void): void {
    const request = { appCode: Consts.APP_CODE };
    if (!Consts.IS_USESERCER) done();
    else
      this.askManager('game/status', request, failed, ({ data }) => {
        this.version = data?.appStatus?.version ?? '';
        this.battleVersion = data?.appStatus?.battleVersion ?? '';
        if (data?.appStatus) done(data.appStatus);
        else failed();
      });
  }

  getNotice(done: (notice?: srvMgr.ResSrvNotice) => void, failed: () => void): void {
    const request = { appCode: Consts.APP_CODE };
    if (!Consts.IS_USESERCER) done();
    else
      this.askManager('game/notice', request, failed, ({ data }) => {
        if (data?.appNotice) done(data.appNotice);
        else failed();
      });
  }

  /** Fetches the server list and selects the server chosen last, or else the newest. */
  getServerRegion(done: () => void): void {
    const request = { appCode: Consts.APP_CODE };
    this.askManager('game/srv/info', request, loginFailed, ({ code, msg, data }) => {
      this.servers = new ServerList(data?.allBlock?.List ?? []);
      if (this.servers.all.length > 0) done();
      else if (data?.allBlock) loginFailed(msg || '服务器列表为空');
      else if (code === ServerErrorCode.SRV_MGR_ALL_Maintain) eventer.emit(ServerConst.EVENT_SERVER_MAINTAIN, msg);
      else loginFailed(msg);
    });
  }

  sellectServerIndexKey(key: string): void {
    this.servers.choose(key);
  }

  /** Asks for the address of the current server and enters it. */
  realhost(done: () => void): void {
    const request = { SrvId: this.curServerId };
    this.askManager('srv/realhost', request, loginFailed, ({ msg, data }) => {
      this.gameServerIP = data?.srvHost?.url ?? '';
      if (data?.srvHost) this.getUserInfo(done, loginFailed);
      else loginFailed(msg);
    });
  }

  /** Sends an unnumbered request to the service manager; the caller handles transport failures. */
  private askManager<R extends ManagerRoute>(
    route: R,
    fields: FieldsOf<R>,
    failed: () => void,
    done: (reply: srvMgr.BaseRes) => void,
  ): void {
    netChannel.sendHttpPOSTPb(`${this.port}/servicemgr/v1/${route}`, createRequest(route, fields), done, {
      unnumbered: true,
      failed: () => failed(),
    });
  }

  /** The newest first. */
  getServerList(): readonly ServerEntry[] {
    return this.servers.all;
  }

  getServerAreaMap(): ReadonlyMap<string, readonly ServerEntry[]> {
    return this.servers.areas;
  }

  getServerName(id: number): string {
    return this.servers.all.find((server) => server.id === id)?.name ?? '';
  }

  get currServerIndexKey(): string {
    return this.servers.currentKey;
  }

  get curServerInfo(): ServerEntry | undefined {
    return this.servers.current;
  }

  get curServerId(): number {
    return this.servers.current?.id ?? 0;
  }

  get curServerName(): string {
    return this.servers.current?.name ?? '';
  }

  // ---- logins ------------------------------------------------------------------------------------------------------

  /** Account login. Failures are emitted as `EVENT_LOGIN_ERROR` or `EVENT_SERVER_MAINTAIN`. */
  login(account: string, password: string, done: () => void): void {
    this.account = account;
    this.password = password;
    this.firstLogin('user/login', this.loginRequest(), done);
  }

  /** Channel login, with the host's reply. */
  ovLogin({ openid, sign, timestamp }: ChannelLogin, done: () => void): void {
    const request = {
      openid,
      sign,
      timestamp: String(timestamp),
      zrAppCode: Consts.APP_CODE,
      version: this.version,
    };
    this.firstLogin('ov-login ', request, done);
  }

  /** Renews the token ahead of the request that is waiting for it. */
  reGetToken(): void {
    if (!Consts.IS_USESERCER || this.isOver) return;
    if (Consts.ISORVO) {
      GameRoot.loginOut();
      return;
    }
    const answer = ({ data }: centerApiPb.BaseRes) => {
      if (data?.tokenResp) {
        this.takeToken(data.tokenResp);
        return;
      }
      netChannel.clear();
      this.endSession('token失效，请重新登录');
    };
    const request = createRequest('user/login', this.loginRequest());
    netChannel.sendPostPbFirst(this.loginAddress('user/login'), request, answer, { ignoreTokenCheck: true });
  }

  private firstLogin<R extends LoginRoute>(route: R, fields: FieldsOf<R>, done: () => void): void {
    if (!Consts.IS_USESERCER) {
      done();
      return;
    }
    if (this.version !== ServerConst.ServerVersion) {
      loginFailed('版本已更新，请联系gm');
      return;
    }
    const answer = ({ msg, data }: centerApiPb.BaseRes) => {
      if (!data?.tokenResp) {
        loginFailed(msg);
        return;
      }
      this.takeToken(data.tokenResp);
      this.getServerRegion(done);
    };
    netChannel.sendHttpPOSTPb(this.loginAddress(route), createRequest(route, fields), answer, {
      unnumbered: true,
      failed: () => loginFailed(),
    });
  }

  private loginAddress(route: LoginRoute): string {
    return `${this.loginPort}/center/v1/${route}`;
  }

  private loginRequest(): centerApiPb.LoginReq {
    return {
      authType: 1,
      authKey: this.account,
      password: this.password,
      zrAppCode: Consts.APP_CODE,
      version: this.version,
      cuuid: '234234234',
    };
  }

  private takeToken(token: centerApiPb.TokenResp): void {
    netChannel.resetToken(token);
    ServeTimeUtils.Instance.initServeTime(token.serverNow ?? 0);
  }

  // ---- game server -------------------------------------------------------------------------------------------------

  /** Sends a request to the chosen game server. Features use `askGame`, which also handles refusals and offline mode. */
  sendToGame<R extends GameRoute>(
    route: R,
    fields: FieldsOf<R>,
    done?: (reply: game.BaseRes) => void,
    failed?: () => void,
  ): void {
    const [method, path] = route.split(' ');
    const address = `${this.gameServerIP}/game/v1/${path}`;
    netChannel.sendHttpPOSTPb(address, createRequest(route, fields), done, { get: method === 'GET', failed });
  }

  /** Requests the player's state, which arrives as pushes. Called at login and at every server midnight. */
  getUserInfo(done?: () => void, failed?: (message?: string) => void): void {
    this.sendToGame(
      'POST user/info',
      null,
      ({ code, msg }) => {
        if (code) {
          failed?.(msg);
          return;
        }
        done?.();
        this.doHearBeat();
        this.resetOnlineTime();
        eventer.emit(GameEvent.EVENT_DO_FIRST_REQUEST);
      },
      () => failed?.(),
    );
  }

  /** Arms the next heartbeat; there is never more than one. */
  doHearBeat(): void {
    this.heartbeat?.dispose();
    if (!this.cleared) this.heartbeat = timers.afterReal(HEARTBEAT_SECONDS, () => this.beat());
  }

  private beat(): void {
    this.sendToGame('POST heartbeat', { r: 1 }, ({ data }) => {
      this.netErrors = 0;
      if (data?.heartbeat?.serverNow) ServeTimeUtils.Instance.initServeTime(data.heartbeat.serverNow);
      this.resetOnlineTime();
      this.doHearBeat();
    });
  }

  /** Reports the time online since the last report, once enough has passed. */
  resetOnlineTime(): void {
    const now = ServeTimeUtils.Instance.getTime();
    if (this.onlineSince > 0) {
      const passed = now - this.onlineSince;
      if (passed < ONLINE_SECONDS) return;
      this.reqStatistical({ onlineTime: Math.floor(passed) });
    }
    this.onlineSince = now;
  }

  /** Reports seconds online, watched advertisements or a taken revive. */
  reqStatistical(fields: game.ReqStatistical, done?: () => void): void {
    if (!Consts.IS_USESERCER) return;
    this.sendToGame(
      'POST statistical',
      fields,
      ({ msg, data }) => {
        if (data) done?.();
        else if (msg) console.warn(msg);
      },
      () => console.warn('上报统计接口失败'),
    );
  }

  /** For developers: changes the player's gold by `num`. */
  testChangeGold(num: number): void {
    if (Consts.IS_USESERCER) this.sendToGame('POST gold/change', { num });
  }

  // ---- lost connections --------------------------------------------------------------------------------------------

  private doNetError(): void {
    eventer.emit(ServerConst.EVENT_NET_DO_NET_ERROR);
    this.netErrors++;
    if (this.netErrors > MAX_NET_ERRORS) this.endSession('网络错误，请重启游戏试试', '网络错误');
    else showMessage('网络不稳定，请重新连接', '网络错误').then(() => netChannel.reConnectPost());
  }

  /** Before the main scene, the login screen shows the reply's message instead. */
  private doOldToken(): void {
    eventer.emit(ServerConst.EVENT_NET_DO_NET_ERROR);
    const token = netChannel.tolenData;
    if (!token) loginFailed('无效账号');
    else if (prompt.isReady) {
      const expired = ServeTimeUtils.Instance.isOver(token.accessExpire ?? 0);
      this.endSession(expired ? '连接服务器失败' : '账号在别处登录，请重新登录');
    }
  }

  private doGmDown(): void {
    if (prompt.isReady) this.endSession('连接服务器失败，请重新登陆');
  }

  private endSession(text: string, title?: string): void {
    if (this.isOver) return;
    this.isOver = true;
    showMessage(text, title).then(() => GameRoot.loginOut());
  }
}

function showMessage(text: string, title = '提示'): Promise<void> {
  return prompt.message(Language.getStrByStr(text), { title: Language.getStrByStr(title) });
}

function loginFailed(message?: string): void {
  eventer.emit(ServerConst.EVENT_LOGIN_ERROR, message);
}
