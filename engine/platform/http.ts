export interface HttpRequest {
  method?: 'GET' | 'POST';
  url: string;
  headers?: Record<string, string>;
  body?: Uint8Array;
  /** Given up after so many seconds. */
  seconds?: number;
}

export interface HttpReply {
  status: number;
  body: Uint8Array;
}

/** Bytes over HTTP. Resolves with whatever status came back; rejects when none did. */
export const http = {
  send(_request: HttpRequest): Promise<HttpReply> {
    return Promise.reject(new Error('no network'));
  },
};
