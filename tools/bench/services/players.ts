/**
 * The clients of the services bench, in their own process so that they do not slow the services: `players.ts PORT
 * TOKEN...` prints the requests per second of each round.
 */
import { Agent, request } from 'node:http';
import { game } from '#proto';

const REQUESTS = 400;
const ROUNDS = 5;

const [port, ...tokens] = process.argv.slice(2);
const agent = new Agent({ keepAlive: true });
for (let round = 0; round < ROUNDS; round++) {
  const start = performance.now();
  await Promise.all(tokens.map((token) => play({ agent, port }, token, round * REQUESTS)));
  console.log((tokens.length * REQUESTS * 1000) / (performance.now() - start));
}
agent.destroy();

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
