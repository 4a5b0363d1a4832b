/*
 * Starts one HTTP server on a temporary site and checks it from outside: files, game requests,
 * logging and the port. The tests share that server and its services, so each one that replaces
 * something has to leave them usable for the next.
 */
import { once } from 'node:events';
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { type IncomingMessage, request, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { srvMgr } from '#proto';
import { createServer, type Services } from './createServer.ts';
import { Files } from './files.ts';
import { listen } from './listen.ts';

const folder = mkdtempSync(join(tmpdir(), 'site-'));
let services: Services;
let server: Server;
let address: string;

// `secret.txt` lies beside the two served folders, so a path that climbs out of either by one step
// would find it. Port 0 lets the system choose a free port, which is read back for `address`.
beforeAll(async () => {
  for (const name of ['page', 'assets']) mkdirSync(join(folder, name));
  writeFileSync(join(folder, 'secret.txt'), 'secret');
  writeFileSync(join(folder, 'page', 'index.html'), '<p>play</p>'.repeat(100));
  writeFileSync(join(folder, 'assets', 'index.json'), '{}');
  services = createServer({ data: ':memory:' });
  server = await listen(services, new Files(join(folder, 'page'), join(folder, 'assets')), 0);
  address = `http://localhost:${(server.address() as AddressInfo).port}`;
});

afterAll(() => {
  server.close();
  services.close();
  rmSync(folder, { recursive: true });
});

// The query must not affect which file is found. `fetch` unpacks gzip itself, so `text()` gives
// the plain page, and the tag of the first reply makes the second one a 304 without content.
it('serves the page and the assets, and answers 304 for an unchanged file', async () => {
  const page = await fetch(`${address}/?x=1`);
  expect([page.status, page.headers.get('content-encoding')]).toEqual([200, 'gzip']);
  expect(await page.text()).toContain('play');
  const again = await fetch(`${address}/`, { headers: { 'If-None-Match': page.headers.get('etag') ?? '' } });
  expect(again.status).toBe(304);
  expect(await (await fetch(`${address}/assets/index.json`)).json()).toEqual({});
});

// The last path is a broken escape: it has to end as a 404 too, although `decodeURIComponent`
// would throw on it.
it('serves no file outside these folders', async () => {
  for (const path of [
    '/../secret.txt',
    '/assets/../../secret.txt',
    '/%2e%2e/secret.txt',
    '/..%2fsecret.txt',
    '/%E0%A4%A',
  ]) {
    // Sent unchanged: fetch would normalise the path first.
    const status = await new Promise((done) => request(address, { path }, (reply) => done(reply.statusCode)).end());
    // The path is compared along with the status so that a failure names it.
    expect([path, status]).toEqual([path, 404]);
  }
});

it('answers game requests from any origin, but rejects an oversized body', async () => {
  const post = (body: Uint8Array<ArrayBuffer>) =>
    fetch(`${address}/servicemgr/v1/game/status`, { method: 'POST', body });
  // An empty body is a valid Protobuf message in which no field is set.
  const reply = await post(new Uint8Array());
  expect(reply.headers.get('access-control-allow-origin')).toBe('*');
  const { data } = srvMgr.BaseRes.decode(new Uint8Array(await reply.arrayBuffer()));
  expect(data?.appStatus?.version).toBe('v0.0.7');
  expect((await fetch(address, { method: 'OPTIONS' })).status).toBe(204);
  expect((await post(new Uint8Array(300_000))).status).toBe(413);
});

// The first request announces 1000 bytes, sends 4 and is broken off. The second one fails inside
// the services. Just the second may appear in the log.
it('logs an error of the server, but not a request that the client has broken off', async () => {
  const logged = vi.spyOn(console, 'error').mockImplementation(() => {});
  const post = request(address, { method: 'POST', headers: { 'Content-Length': 1000 } }).on('error', () => {});
  post.write('half');
  // Without this wait the request could be destroyed before the server has seen it, and the test
  // would prove nothing.
  const [received] = (await once(server, 'request')) as [IncomingMessage];
  post.destroy();
  // The server must have noticed the break before the log is judged.
  await new Promise((done) => received.once('close', done));

  const cause = new Error('no such table');
  vi.spyOn(services, 'handle').mockRejectedValueOnce(cause);
  // The failed request gets no reply at all, so `fetch` itself rejects.
  await expect(fetch(address, { method: 'POST', body: 'whole' })).rejects.toThrow();
  expect(logged.mock.calls).toEqual([['POST /:', cause]]);
  logged.mockRestore();
});

// The second `listen` asks for the port that the shared server already holds, so it has to reject
// with a message that names it.
it('listens on loopback by default, and names a port that is taken', async () => {
  const { address, port } = server.address() as AddressInfo;
  expect(address).toBe('127.0.0.1');
  await expect(listen(services, new Files(folder, folder), port)).rejects.toThrow(`port ${port} (another program uses`);
});
