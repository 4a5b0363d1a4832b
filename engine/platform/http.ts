export interface HttpRequest {
  method?: 'GET' | 'POST';
  url: string;
  headers?: Record<string, string>;
  body?: Uint8Array;
  /** Given up after so many seconds, the reply's body included. */
  seconds?: number;
}

export interface HttpReply {
  status: number;
  body: Uint8Array;
}

/** Bytes over HTTP. Resolves with whatever status came back; rejects when the network failed or took too long. */
export const http = {
  async send({ method = 'GET', url, headers, body, seconds = 10 }: HttpRequest): Promise<HttpReply> {
    const signal = AbortSignal.timeout(seconds * 1000);
    const reply = await fetch(url, { method, headers, body: body as BodyInit | undefined, signal });
    return { status: reply.status, body: new Uint8Array(await reply.arrayBuffer()) };
  },
};
