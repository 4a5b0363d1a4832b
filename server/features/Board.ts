import type { World } from '../World.ts';

/** What other players see of a player. */
export interface Profile {
  nickName: string;
  avatar: number;
  title: number;
}

export interface BoardEntry extends Profile {
  suid: number;
  score: number;
}

/** A leaderboard. Of two equal scores, the one reached first ranks higher. */
export class Board {
  constructor(readonly id: number) {}

  /** Stores a player's current score and profile. */
  enter(world: World, player: number, score: number, face: Profile): void {
    const query = `INSERT INTO scores VALUES (?, ?, ?, ?, ?) ON CONFLICT (board, player) DO UPDATE SET
      since = CASE score WHEN excluded.score THEN since ELSE excluded.since END, score = excluded.score, face = excluded.face`;
    world.store.run(query, this.id, player, score, world.now(), JSON.stringify(face));
  }

  /** Returns the top `count` entries, the best first. */
  best({ store }: World, count: number): BoardEntry[] {
    const query = 'SELECT player, score, face FROM scores WHERE board = ? ORDER BY score DESC, since LIMIT ?';
    const rows = store.all<{ player: number; score: number; face: string }>(query, this.id, count);
    return rows.map(({ player, score, face }) => ({ ...(JSON.parse(face) as Profile), suid: player, score }));
  }
}
