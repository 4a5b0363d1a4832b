import type { Disposable } from '../events/Disposable.ts';

/** What every service answers: `data` on success, `msg` on refusal. */
export interface Reply {
  code: number;
  msg: string;
  // biome-ignore lint/suspicious/noExplicitAny: typed by the schema.
  data?: any;
}

export interface SendOptions {
  /** Called when no answer came; without it the request is sent again, and at last the player is asked. */
  failed?: () => void;
  /** A GET without a body. */
  get?: boolean;
  /** Without a request number: logins and the service manager. */
  unnumbered?: boolean;
  /** Goes out even when the token is due for renewal. */
  ignoreTokenCheck?: boolean;
}

class NetChannelManager {
  /** Queues one request; `done` runs after everything that the reply pushed has been announced. */
  sendHttpPOSTPb(_route: string, _message: object, _done?: (reply: Reply) => void, _options: SendOptions = {}): void {}

  /** Hears every pushed message of a type, such as "game.UserInfo", and the name of the field that held it. */
  // biome-ignore lint/suspicious/noExplicitAny: typed by the schema.
  subscribeHttp(_type: string, _callback: (message: any, field: string) => void, _target?: unknown): Disposable {
    return { dispose() {} };
  }

  /** Sends the request that waits at the head of the queue again. */
  reConnectPost(): void {}

  /** Drops every waiting request. */
  clear(): void {}
}

export const netChannel = new NetChannelManager();
