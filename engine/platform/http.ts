export interface HttpRequest {
  method?: 'GET' | 'POST';
  url: string;
  headers?: Record<string, string>;
  body?: Uint8Array;
  /** Timeout in seconds, including the reading of the response body. */
  seconds?: number;
  /** Called with the size in bytes of each received chunk. */
  onPiece?: (bytes: number) => void;
}

export interface HttpReply {
  status: number;
  body: Uint8Array;
}

/** Binary HTTP requests. Resolves with any status; rejects on a network failure or a timeout. */
export const http = {
  async send({ method = 'GET', url, headers, body, seconds = 10, onPiece }: HttpRequest): Promise<HttpReply> {
    const signal = AbortSignal.timeout(seconds * 1000);
    const reply = await fetch(url, { method, headers, body: body as BodyInit | undefined, signal });
    const counted = reply.body?.pipeThrough(
      new TransformStream<Uint8Array, Uint8Array>({
        transform(piece, stream) {
          onPiece?.(piece.length);
          stream.enqueue(piece);
        },
      }),
    );
    return { status: reply.status, body: new Uint8Array(await new Response(counted).arrayBuffer()) };
  },
};
