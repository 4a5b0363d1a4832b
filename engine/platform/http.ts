export interface HttpRequest {
  method?: 'GET' | 'POST';
  url: string;
  headers?: Record<string, string>;
  body?: Uint8Array;
  /** Given up after so many seconds, the reply's body included. */
  seconds?: number;
  /** Told of each piece of the reply that came: its bytes. */
  onPiece?: (bytes: number) => void;
}

export interface HttpReply {
  status: number;
  body: Uint8Array;
}

/** Bytes over HTTP. Resolves with whatever status came back; rejects when the network failed or took too long. */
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
