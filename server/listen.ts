import { createServer as createHttp, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import type { Services } from './createServer.ts';
import type { Files, ServedFile } from './files.ts';
import { LOOPBACK } from './network.ts';

/** In bytes; far more than any request of the game. */
const LONGEST_BODY = 256 * 1024;

/** CORS headers. Any origin may call the services, because requests are authenticated by a token, not by a cookie. */
const CORS_HEADERS = {
  'Access-Control-Allow-Origin': '*',
  'Access-Control-Allow-Headers': 'Content-Type, Authorization',
  'Access-Control-Max-Age': '86400',
};

/** Serves the services and the game's files on one port. */
export function listen(services: Services, files: Files, port: number, host = LOOPBACK): Promise<Server> {
  const server = createHttp((request, response) => {
    answer(services, files, request, response).catch((error) => {
      // An incomplete request is one that the client has broken off.
      if (request.complete) console.error(`${request.method} ${request.url}:`, error);
      response.destroy();
    });
  });
  return new Promise((done, fail) => {
    server.once('error', ({ code, message }: NodeJS.ErrnoException) => {
      const reason = code === 'EADDRINUSE' ? 'another program uses that port' : message;
      fail(new Error(`Cannot listen on ${host}, port ${port} (${reason}). Choose another PORT or HOST.`));
    });
    server.listen(port, host, () => done(server));
  });
}

async function answer(services: Services, files: Files, request: IncomingMessage, response: ServerResponse) {
  const { method = 'GET', headers } = request;
  const [path = '/'] = (request.url ?? '/').split('?');
  if (method === 'OPTIONS') {
    response.writeHead(204, CORS_HEADERS).end();
    return;
  }
  const file = method === 'GET' ? await files.find(path) : null;
  if (file) {
    sendFile(path, file, request, response);
    return;
  }
  const body = await read(request);
  if (!body) {
    response.writeHead(413, { Connection: 'close' }).end();
    return;
  }
  const reply = await services.handle(method, path, headers, body, request.socket.remoteAddress);
  const fields = {
    'Content-Type': 'application/protobuf',
    'Content-Length': reply.body.length,
    'Cache-Control': 'no-store',
  };
  response.writeHead(reply.status, { ...CORS_HEADERS, ...fields }).end(reply.body);
}

/** Sends the file, or 304 when the browser's cached copy is current. */
function sendFile(path: string, file: ServedFile, { headers }: IncomingMessage, response: ServerResponse): void {
  // The names of scripts and atlases change with their content; other files are revalidated each time.
  const caching = /^\/code\/|\.[0-9a-f]{8}\.webp$/.test(path) ? 'max-age=31536000, immutable' : 'no-cache';
  const fields = { 'Content-Type': file.type, ETag: file.tag, 'Cache-Control': caching, Vary: 'Accept-Encoding' };
  if (headers['if-none-match'] === file.tag) {
    response.writeHead(304, fields).end();
    return;
  }
  const accepted = String(headers['accept-encoding']).split(/[,;\s]+/);
  const [encoding, packed] = file.packed.find(([name]) => accepted.includes(name)) ?? [];
  const bytes = packed ?? file.bytes;
  const size = { 'Content-Length': bytes.length, ...(encoding && { 'Content-Encoding': encoding }) };
  response.writeHead(200, { ...fields, ...size }).end(bytes);
}

/**
 * Reads the body; null when it is too long. Uses events, because async iteration costs a tenth of the request's time.
 */
function read(request: IncomingMessage): Promise<Buffer | null> {
  return new Promise((done, fail) => {
    const chunks: Buffer[] = [];
    let length = 0;
    request.on('data', (chunk: Buffer) => {
      length += chunk.length;
      if (length > LONGEST_BODY) done(null);
      else chunks.push(chunk);
    });
    request.on('end', () => done(Buffer.concat(chunks)));
    request.on('error', fail);
  });
}
