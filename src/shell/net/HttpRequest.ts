import { http } from '#engine';

/** Kinds of transport failure. */
export enum HttpEvent {
  NO_NETWORK = 'http_request_no_network',
  UNKNOWN_ERROR = 'http_request_unknown_error',
  TIMEOUT = 'http_request_timout',
}

/** What a failed request rejects with. */
class HttpFailure extends Error {
  constructor(
    readonly event: HttpEvent,
    readonly url: string,
    readonly params: unknown,
    reason: string,
  ) {
    super(`${url}: ${reason}`);
  }
}

interface Sending {
  method: 'GET' | 'POST';
  route: string;
  /** The request number; 0 for none. */
  index?: number;
  token?: string;
  /** Bytes are sent as protobuf; any other object is sent as a form, and the reply is then parsed as JSON. */
  params?: Uint8Array | object;
}

/** The HTTP transport of the request channel. */
class HttpRequest {
  /** Base address for routes that do not begin with "http". */
  server = '';
  /** Milliseconds. */
  timeout = 10_000;

  /** Requests in flight, by address and body. */
  private readonly inFlight = new Map<string, { url: string; abort(): void }>();

  post(index: number, route: string, params: Uint8Array, token?: string): Promise<Uint8Array> {
    return this.sendRequest({ method: 'POST', route, index, token, params });
  }

  get(index: number, route: string, token?: string): Promise<Uint8Array> {
    return this.sendRequest({ method: 'GET', route, index, token });
  }

  /** Rejects the requests in flight for a route, or all of them; their replies are ignored. */
  abort(route?: string): void {
    for (const { url, abort } of [...this.inFlight.values()]) if (!route || url === this.addressOf(route)) abort();
  }

  addressOf(route: string): string {
    return /^http/i.test(route) ? route : this.server + route;
  }

  /** "a=1&b=2". A nested object contributes its own pairs. */
  getParamString(params: object): string {
    return Object.entries(params)
      .map(([key, value]) =>
        value && typeof value === 'object'
          ? this.getParamString(value)
          : `${encodeURIComponent(key)}=${encodeURIComponent(value)}`,
      )
      .filter(Boolean)
      .join('&');
  }

  /** Resolves with the reply's bytes, or for a form with its `data`. Refuses a duplicate of a request in flight. */
  sendRequest(sending: Sending & { params?: Uint8Array }): Promise<Uint8Array>;
  sendRequest(sending: Sending): Promise<unknown>;
  sendRequest(sending: Sending): Promise<unknown> {
    const { route, params } = sending;
    const url = this.addressOf(route);
    const form = params && !(params instanceof Uint8Array) ? this.getParamString(params) : undefined;
    const key = `${url} ${form ?? params}`;
    const failure = (reason: string) => new HttpFailure(HttpEvent.UNKNOWN_ERROR, url, params, reason);
    if (!route) return Promise.reject(failure('请求地址不能为空'));
    if (this.inFlight.has(key)) return Promise.reject(failure(`地址【${url}】已正在请求中，不能重复请求`));
    return new Promise((resolve, reject) => {
      const end = (settle: (result: unknown) => void) => (result: unknown) => {
        if (this.inFlight.get(key) === request) this.inFlight.delete(key);
        settle(result);
      };
      const request = { url, abort: () => end(reject)(failure('aborted')) };
      this.inFlight.set(key, request);
      const reply = form === undefined ? this.sendBytes(url, sending) : this.sendForm(url, form, sending);
      reply.then(end(resolve), end(reject));
    });
  }

  private sendBytes(url: string, sending: Sending): Promise<Uint8Array> {
    const { index = 0, params } = sending;
    const type = `application/protobuf${index > 0 ? `;x=${index}` : ''}`;
    return this.exchange(url, type, params instanceof Uint8Array ? params : undefined, sending);
  }

  /** A reply with a `code` resolves with its `data` if the code is 0, and rejects with the whole reply otherwise. */
  private async sendForm(url: string, form: string, sending: Sending): Promise<unknown> {
    const address = sending.method === 'GET' ? `${url}${url.includes('?') ? '&' : '?'}${form}` : url;
    const type = 'application/x-www-form-urlencoded;charset=utf-8';
    const bytes = await this.exchange(address, type, new TextEncoder().encode(form), sending);
    const reply = JSON.parse(new TextDecoder().decode(bytes));
    if (reply?.code) throw reply;
    return reply?.code === 0 ? reply.data : reply;
  }

  private async exchange(
    url: string,
    type: string,
    body: Uint8Array | undefined,
    sending: Sending,
  ): Promise<Uint8Array> {
    const { method, token, params } = sending;
    const headers = { 'Content-Type': type, ...(token && { Authorization: token }) };
    const reply = await http
      .send({ method, url, headers, body: method === 'GET' ? undefined : body, seconds: this.timeout / 1000 })
      .catch((error: Error) => {
        const event = error.name === 'TimeoutError' ? HttpEvent.TIMEOUT : HttpEvent.NO_NETWORK;
        throw new HttpFailure(event, url, params, error.message);
      });
    if (reply.status === 200) return reply.body;
    const event = reply.status === 500 ? HttpEvent.NO_NETWORK : HttpEvent.UNKNOWN_ERROR;
    throw new HttpFailure(event, url, params, `status ${reply.status}`);
  }
}

export const httpRequest = new HttpRequest();
