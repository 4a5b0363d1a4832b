import { createHash } from 'node:crypto';
import type { Store } from './Store.ts';

/**
 * The number of replies stored per player. A request that is repeated because its reply was lost gets the stored reply
 * and has no second effect. Several are kept because a delayed duplicate can arrive after newer requests.
 */
const KEPT = 16;

/** Identifies a request by its number, route and body. */
export function fingerprint(number: number, route: string, body: Uint8Array): Uint8Array {
  return createHash('sha256').update(`${number} ${route}\n`).update(body).digest();
}

export function findReply(store: Store, player: number, number: number, request: Uint8Array): Uint8Array | undefined {
  const query = 'SELECT reply FROM replies WHERE id = ? AND request = ?';
  return store.get<{ reply: Uint8Array }>(query, slot(player, number), request)?.reply;
}

export function keepReply(store: Store, player: number, number: number, request: Uint8Array, reply: Uint8Array): void {
  store.run('INSERT OR REPLACE INTO replies VALUES (?, ?, ?)', slot(player, number), request, reply);
}

export function forgetReplies(store: Store, player: number): void {
  store.run('DELETE FROM replies WHERE id BETWEEN ? AND ?', slot(player, 0), slot(player, KEPT - 1));
}

function slot(player: number, number: number): number {
  return player * KEPT + (number % KEPT);
}
