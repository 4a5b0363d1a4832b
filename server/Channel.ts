import type { World } from './World.ts';

/** Entries kept per channel. */
const KEPT = 500;

/** What is said to everybody, in its order. Each listener remembers the number of the last entry that he heard. */
export class Channel<Entry extends object> {
  constructor(private readonly name: string) {}

  say(world: World, entry: Entry): void {
    const { store } = world;
    store.run('INSERT INTO spoken (channel, entry) VALUES (?, ?)', this.name, JSON.stringify(entry));
    store.run('DELETE FROM spoken WHERE channel = ? AND id <= ?', this.name, this.backBy(world, KEPT));
  }

  /** The oldest entry after that number. */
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

  /** The number after which so many entries follow. */
  backBy({ store }: World, entries: number): number {
    const query = 'SELECT id FROM spoken WHERE channel = ? ORDER BY id DESC LIMIT 1 OFFSET ?';
    return store.get<{ id: number }>(query, this.name, entries)?.id ?? 0;
  }
}

/** Everything after `heard.last`, which moves on. */
export function hearAll<Entry extends object>(world: World, channel: Channel<Entry>, heard: { last: number }): Entry[] {
  const entries: Entry[] = [];
  for (let next = channel.after(world, heard.last); next; next = channel.after(world, heard.last)) {
    heard.last = next.number;
    entries.push(next.entry);
  }
  return entries;
}
