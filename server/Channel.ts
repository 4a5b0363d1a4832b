import type { World } from './World.ts';

/** Entries kept per channel. */
const KEPT = 500;

/** A broadcast log for all players, such as the chat. Each reader stores the id of the last entry that it has read. */
export class Channel<Entry extends object> {
  constructor(private readonly name: string) {}

  post(world: World, entry: Entry): void {
    const { store } = world;
    store.run('INSERT INTO spoken (channel, entry) VALUES (?, ?)', this.name, JSON.stringify(entry));
    store.run('DELETE FROM spoken WHERE channel = ? AND id <= ?', this.name, this.idBefore(world, KEPT));
  }

  /** Returns the oldest entry with a greater id. */
  after({ store }: World, number: number): { number: number; entry: Entry } | null {
    const query = 'SELECT id, entry FROM spoken WHERE id > ? AND channel = ? ORDER BY id LIMIT 1';
    const row = store.get<{ id: number; entry: string }>(query, number, this.name);
    return row ? { number: row.id, entry: JSON.parse(row.entry) } : null;
  }

  newest({ store }: World): Entry | null {
    const query = 'SELECT entry FROM spoken WHERE channel = ? ORDER BY id DESC LIMIT 1';
    const row = store.get<{ entry: string }>(query, this.name);
    return row ? JSON.parse(row.entry) : null;
  }

  /** Returns the id after which that many entries follow; 0 when there are not more than that. */
  idBefore({ store }: World, entries: number): number {
    const query = 'SELECT id FROM spoken WHERE channel = ? ORDER BY id DESC LIMIT 1 OFFSET ?';
    return store.get<{ id: number }>(query, this.name, entries)?.id ?? 0;
  }
}

/** Returns the entries after `cursor.last`, and advances the cursor. */
export function readNew<Entry extends object>(
  world: World,
  channel: Channel<Entry>,
  cursor: { last: number },
): Entry[] {
  const entries: Entry[] = [];
  for (let next = channel.after(world, cursor.last); next; next = channel.after(world, cursor.last)) {
    cursor.last = next.number;
    entries.push(next.entry);
  }
  return entries;
}
