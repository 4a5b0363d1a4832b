import { mkdtempSync, rmSync } from 'node:fs';
import { Agent, request } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { game } from '#proto';
import { createServer } from '../../server/createServer.ts';
import { Files } from '../../server/files.ts';
import { listen } from '../../server/listen.ts';
import { TestPlayer } from '../../server/TestPlayer.ts';
import { type Measurement, median } from './Measurement.ts';

const PLAYERS = 8;
const REQUESTS = 400;

/** Requests a second over HTTP from players who wait for each answer; every request changes the stored record. */
async function rate(): Promise<number> {
  const folder = mkdtempSync(join(tmpdir(), 'bench-'));
  const services = createServer({ data: folder });
  const server = await listen(services, new Files(folder, folder), 0);
  const agent = new Agent({ keepAlive: true });
  const { port } = server.address() as AddressInfo;
  const names = Array.from({ length: PLAYERS }, (_, index) => `player${index}`);
  const players = await Promise.all(names.map((name) => new TestPlayer(services, name).enter()));

  const rates: number[] = [];
  for (let round = 0; round < 5; round++) {
    const start = performance.now();
    await Promise.all(players.map(({ token }) => play({ agent, port }, token, round * REQUESTS)));
    rates.push((PLAYERS * REQUESTS * 1000) / (performance.now() - start));
  }
  agent.destroy();
  server.close();
  services.close();
  rmSync(folder, { recursive: true });
  return median(rates);
}

async function play(address: object, token: string, first: number): Promise<void> {
  for (let step = first + 1; step <= first + REQUESTS; step++) {
    const headers = { 'Content-Type': `application/protobuf;x=${step}`, Authorization: token };
    const body = game.ReqNewPlayerMax.encode({ maxStep: step });
    const reply = await send({ ...address, path: '/game/v1/new-player/max', method: 'POST', headers }, body);
    if (!game.BaseRes.decode(reply).data) throw new Error('a request was refused');
  }
}

function send(options: object, body: Uint8Array): Promise<Buffer> {
  return new Promise((done, fail) => {
    const call = request(options, (reply) => {
      const chunks: Buffer[] = [];
      reply.on('data', (chunk) => chunks.push(chunk));
      reply.on('end', () => done(Buffer.concat(chunks)));
    });
    call.on('error', fail);
    call.end(body);
  });
}

export default [{ name: 'services.rate', unit: '/s', measure: rate }] satisfies Measurement[];
