import { guard, timers } from '#engine';
import type { MessageName } from '#proto';
import { type centerApiPb, type game, type MessageType, presentFields, typeOf } from '#proto';
import type { Disposable } from '../events/Disposable.ts';
import type { Events, EventTaking, Listener } from '../events/eventer.ts';
import { eventer } from '../events/eventer.ts';
import { GameEvent } from '../events/GameEvent.ts';
import { ServerConst } from '../events/ServerConst.ts';
import { LogTarg, logger } from '../logger.ts';
import { httpRequest } from './HttpRequest.ts';
import { ProtobufUtil } from './ProtobufUtil.ts';
import { ServerErrorCode } from './ServerErrorCode.ts';
import { ServeTimeUtils } from './ServeTimeUtils.ts';
import { traceText } from './traceText.ts';

/** The reply of every service: `data` on success, `msg` on refusal; in both cases it may carry changed state. */
export interface Reply {
  code?: number;
  msg?: string;
  data?: object;
}

interface SendOptions {
  /** Called after a transport failure. Without it the request is resent, and finally a dialog is shown. */
  failed?: () => void;
  /** A GET without a body. */
  get?: boolean;
  /** Without a request number: logins and the service manager. */
  unnumbered?: boolean;
  /** Send even if the token is due for renewal. */
  ignoreTokenCheck?: boolean;
  /** The reply to a `ReqX` is a bare `ResX` instead of a `BaseRes`; it is emitted under its own type name. */
  isNotBaseResp?: boolean;
}

interface Request extends SendOptions {
  /** 0 for none. A resent request keeps its number, so that the server can recognize it. */
  readonly number: number;
  readonly route: string;
  readonly message: object;
  readonly done?: (reply: never) => void;
  /** Set before the callback runs; the request leaves the queue only after it. */
  isAnswered?: boolean;
}

/** Request numbers wrap to 1 after this one. */
const LAST_NUMBER = 30000;
/** Resends before the network dialog is shown. */
const MAX_RESENDS = 3;
const SECONDS_TO_RESEND = 0.5;

/** Scalar fields of a reply, and how each is dispatched. */
const PLAIN_FIELDS: Record<string, (value: never) => void> = {
  combat: (value) => eventer.emit(GameEvent.EVENT_REFRESH_SCORE, value),
  isNewUser: (value) => value && eventer.emit(GameEvent.EVENT_LOGIN_NEWPLAYER, value),
  srvOpenTime: (value) => eventer.emit(GameEvent.EVENT_REFRESH_SEROPENTIME, value),
  emailNoRead: (value) => eventer.emit(GameEvent.EVENT_REFRESH_MAILNOREAD, value),
  emailNoClaim: (value) => eventer.emit(GameEvent.EVENT_REFRESH_MAILNORECIVE, value),
  zeroClockTimestamp: (value) => ServeTimeUtils.Instance.initZeroTime(value),
  createTime: (value) => eventer.emit(GameEvent.EVENT_REFRESH_CRESATEROLETIME, value),
  adventureId: (value) => eventer.emit(GameEvent.EVENT_UPDATE_ADVENTURE_DELETE, value),
  totalAmount: (value) => eventer.emit(GameEvent.RESET_TOTAL_AMOUNT, value),
};

/** Reply codes that end the session, and the event emitted for each. */
const SESSION_END_EVENTS: Record<number, EventTaking<[]>> = {
  [ServerErrorCode.oldToken]: ServerConst.EVENT_OLD_TOKEN,
  [ServerErrorCode.errToken]: ServerConst.EVENT_OLD_TOKEN,
  [ServerErrorCode.OtherLogin]: ServerConst.EVENT_OLD_TOKEN,
  [ServerErrorCode.errGmDown]: ServerConst.EVENT_SERVER_MAINTAINDOWN,
};

export const endsSession = (code = 0): boolean => code in SESSION_END_EVENTS;

/**
 * Sends all requests to the services, one at a time and in order. The messages in a reply are dispatched to their
 * subscribers before the caller's callback runs, so that it sees the new state.
 */
class NetChannelManager {
  /** Token of the last login; null before the first. */
  tolenData: centerApiPb.TokenResp | null = null;

  private lastNumber = 1;
  /** The first request is in flight, waiting for a resend, or waiting for the network dialog. */
  private queue: Request[] = [];
  private resends = 0;

  sendHttpPOSTPb<Res extends Reply = game.BaseRes>(
    route: string,
    message: object,
    done?: (reply: Res) => void,
    options: SendOptions = {},
  ): void {
    this.lastNumber = this.lastNumber >= LAST_NUMBER ? 1 : this.lastNumber + 1;
    this.queue.push({ ...options, route, message, done, number: options.unnumbered ? 0 : this.lastNumber });
    if (this.queue.length === 1) this.sendHead();
  }

  /** For token renewal only: sends at once, ahead of the request that is waiting for the new token. */
  sendPostPbFirst<Res extends Reply>(
    route: string,
    message: object,
    done: (reply: Res) => void,
    options: SendOptions = {},
  ): void {
    this.queue.unshift({ ...options, route, message, done, number: ++this.lastNumber });
    this.sendHead();
  }

  /** Resends the request that the network dialog is about. */
  reConnectPost(): void {
    this.sendHead();
  }

  /** Subscribes to pushed messages of a type. The callback also receives the name of the reply's field. */
  subscribeHttp<T extends object>(
    type: MessageType<T>,
    callback: (message: T, field: string) => void,
    target?: unknown,
  ): Disposable {
    return eventer.on(type.name, callback as Listener<Events, MessageName>, target);
  }

  /** Runs `send` and returns a function that reports whether a request queued by it is still unanswered. */
  track(send: () => void): () => boolean {
    const before = this.queue.length;
    send();
    const queued = this.queue.slice(before);
    return () => queued.some((request) => !request.isAnswered && this.queue.includes(request));
  }

  resetReqIndex(): void {
    this.lastNumber = 1;
  }

  resetToken(token: centerApiPb.TokenResp): void {
    this.tolenData = token;
  }

  /** Drops all requests without calling back; a reply in flight is ignored. */
  clear(): void {
    this.queue = [];
    this.resends = 0;
    httpRequest.abort();
  }

  private sendHead(): void {
    const request = this.queue[0];
    if (!request) return;
    const token = this.tolenData;
    if (token && !request.ignoreTokenCheck && ServeTimeUtils.Instance.isOver(token.refreshAfter ?? 0)) {
      eventer.emit(ServerConst.EVENT_GET_NEWTOKEN);
      return;
    }
    const address = httpRequest.addressOf(request.route);
    logger.tagLog(LogTarg.NetWork, request.get ? '请求get' : '请求post', address, traceText(request.message));
    eventer.emit('showLoading', 1);
    this.exchange(request, token?.accessToken).then(
      (reply) => this.settle(request, () => this.take(request, reply)),
      (error) => {
        console.warn(error instanceof Error ? error.message : error);
        this.settle(request, () => this.miss(request));
      },
    );
  }

  private async exchange({ number, route, message, get, isNotBaseResp }: Request, token?: string): Promise<Reply> {
    const bytes = await (get
      ? httpRequest.get(number, route, token)
      : httpRequest.post(number, route, ProtobufUtil.PbEncode(message), token));
    const name = ProtobufUtil.GetPbNameByPb(message);
    const replyName = isNotBaseResp ? name.replace('.Req', '.Res') : name.replace(/\..*/, '.BaseRes');
    const reply = ProtobufUtil.PbDecode(replyName, bytes);
    if (!reply) throw new Error(`${route}: the reply is not a ${replyName}`);
    return reply;
  }

  private settle(request: Request, work: () => void): void {
    eventer.emit('hideLoading');
    if (this.queue[0] === request) work();
  }

  private take(request: Request, reply: Reply): void {
    logger.tagLog(LogTarg.NetWork, '返回数据:', traceText(reply));
    this.resends = 0;
    request.isAnswered = true;
    if (request.isNotBaseResp) announce('', reply);
    else for (const [field, value] of presentFields(reply.data ?? {})) announce(field, value);
    const ending = request.isNotBaseResp ? undefined : SESSION_END_EVENTS[reply.code ?? 0];
    if (ending) eventer.emit(ending);
    guard(
      () => `answer to ${request.route}`,
      () => request.done?.(reply as never),
    );
    if (ending) this.queue = [];
    else this.next(request);
  }

  private miss(request: Request): void {
    if (request.failed) {
      guard(() => `failure of ${request.route}`, request.failed);
      this.next(request);
      return;
    }
    this.resends++;
    if (this.resends > MAX_RESENDS) {
      this.resends = 0;
      eventer.emit(ServerConst.EVENT_NET_ERROR);
      return;
    }
    eventer.emit('showLoading', 1);
    timers.afterReal(SECONDS_TO_RESEND, () => {
      eventer.emit('hideLoading');
      if (this.queue[0] === request) this.sendHead();
    });
  }

  /** Sends the next request, unless a callback has cleared the queue. */
  private next(request: Request): void {
    if (this.queue[0] !== request) return;
    this.queue.shift();
    this.sendHead();
  }
}

function announce(field: string, value: unknown): void {
  const plain = PLAIN_FIELDS[field];
  const type = typeOf(value);
  if (plain) plain(value as never);
  else if (type) eventer.emit(type.name, value as object, field);
}

export const netChannel = new NetChannelManager();
