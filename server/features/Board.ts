import type { World } from '../World.ts';

/** Who somebody is to the others. */
export interface Face {
  nickName: string;
  avatar: number;
  title: number;
}

export interface Placed extends Face {
  suid: number;
  score: number;
}

/** A list of players by score; of two equals the first to get there stands higher. */
export class Board {
  constructor(readonly id: number) {}

  /** Takes note of a player's score as it is now. */
  enter(world: World, player: number, score: number, face: Face): void {
    const query = `INSERT INTO scores VALUES (?, ?, ?, ?, ?) ON CONFLICT (board, player) DO UPDATE SET
      since = CASE score WHEN excluded.score THEN since ELSE excluded.since END, score = excluded.score, face = excluded.face`;
    world.store.run(query, this.id, player, score, world.now(), JSON.stringify(face));
  }

  /** The best, at most so many. */
  best({ store }: World, count: number): Placed[] {
    const query = 'SELECT player, score, face FROM scores WHERE board = ? ORDER BY score DESC, since LIMIT ?';
    const rows = store.all<{ player: number; score: number; face: string }>(query, this.id, count);
    return rows.map(({ player, score, face }) => ({ ...(JSON.parse(face) as Face), suid: player, score }));
  }
}
