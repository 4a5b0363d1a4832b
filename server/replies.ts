import { createHash } from 'node:crypto';
import type { Store } from './Store.ts';

/**
 * The last replies of each player. A request that comes again, because its reply was lost on the way, gets the same one
 * and does nothing a second time. Late doubles can overtake a few newer requests, so a few are kept.
 */
const KEPT = 16;

/** What tells one request from another: its number, where it goes and what it holds. */
export function fingerprint(number: number, route: string, body: Uint8Array): Uint8Array {
  return createHash('sha256').update(`${number} ${route}\n`).update(body).digest();
}

export function findReply(store: Store, player: number, number: number, request: Uint8Array): Uint8Array | undefined {
  const query = 'SELECT reply FROM replies WHERE id = ? AND request = ?';
  return store.get<{ reply: Uint8Array }>(query, place(player, number), request)?.reply;
}

export function keepReply(store: Store, player: number, number: number, request: Uint8Array, reply: Uint8Array): void {
  store.run('INSERT OR REPLACE INTO replies VALUES (?, ?, ?)', place(player, number), request, reply);
}

export function forgetReplies(store: Store, player: number): void {
  store.run('DELETE FROM replies WHERE id BETWEEN ? AND ?', place(player, 0), place(player, KEPT - 1));
}

function place(player: number, number: number): number {
  return player * KEPT + (number % KEPT);
}
