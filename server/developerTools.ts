import { DAY } from '#shell/rules/durations';
import type { Services } from './createServer.ts';

const FARTHEST = 100 * 366 * DAY;

/** Routes for tests and developers, by path below "/dev/". Requests and replies are JSON. */
export const developerTools = {
  /** `{ "add": 86400 }` advances the clock by a day. */
  clock(services, body) {
    const { add = 0 } = parse(body) as { add?: number };
    if (!(add <= FARTHEST)) throw new Error('"add" takes seconds, at most a hundred years of them');
    services.world.moveClock(add);
    return write({ now: services.world.now() });
  },

  /** `{ "on": true }` starts maintenance mode. */
  maintenance(services, body) {
    services.maintenance = (parse(body) as { on?: boolean }).on === true;
    return write({ on: services.maintenance });
  },
} satisfies Record<string, (services: Services, body: Uint8Array) => Uint8Array>;

/**
 * Whether a request comes from a web page that this server did not serve. Browsers send `Origin` with every POST; other
 * programs need not. A domain name counts as foreign, because its owner can point it at this machine.
 */
export function isForeign(origin: string, host: string): boolean {
  return origin !== '' && !(origin === `http://${host}` && /^(localhost|[\d.]+|\[[\da-f:]+\])(:\d+)?$/.test(host));
}

function parse(body: Uint8Array): unknown {
  return (body.length > 0 && JSON.parse(new TextDecoder().decode(body))) || {};
}

function write(value: unknown): Uint8Array {
  return new TextEncoder().encode(JSON.stringify(value));
}
