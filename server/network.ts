import type { AddressInfo } from 'node:net';
import { networkInterfaces } from 'node:os';

/** The default address to listen on: only programs on this machine can connect. */
export const LOOPBACK = '127.0.0.1';

/** The lines that the start prints: where to open the game, on this machine and on a phone. */
export function describeAddress({ address, port }: AddressInfo): string {
  const url = (host: string) => `http://${host.includes(':') ? `[${host}]` : host}:${port}`;
  if (address === LOOPBACK || address === '::1') return `The game is at ${url('localhost')} (this machine only)`;
  if (address !== '0.0.0.0' && address !== '::') return `The game is at ${url(address)}`;
  const external = Object.values(networkInterfaces())
    .flatMap((addresses) => addresses ?? [])
    .filter(({ family, internal }) => family === 'IPv4' && !internal);
  const phones = external.map((each) => `On a phone in the same network: ${url(each.address)}`);
  return [`The game is at ${url('localhost')}`, ...phones].join('\n');
}
