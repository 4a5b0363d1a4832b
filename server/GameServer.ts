import { game, type Init } from '#proto';
import { EGAME_ERROR_CODE } from '#shell/data/GameConsts';
import { features } from './features/index.ts';
import { type GameHandlers, gameHandlers } from './gameHandlers.ts';
import { Player } from './Player.ts';
import { must, Refusal } from './Refusal.ts';
import { findReply, fingerprint, keepReply } from './replies.ts';
import type { World } from './World.ts';

interface GameRequest {
  /** Method and path below "/game/v1/". */
  route: string;
  body: Uint8Array;
  /** The client's request number, by which a repeated request is recognised; 0 for none. */
  number: number;
}

/** Size of the player cache; other players are loaded from the store on demand. */
const MOST_PLAYERS = 1000;

/**
 * The game server: runs the route's handler on the player's record, and replies with all state that has changed. The
 * record and the reply are stored in one transaction before the reply is sent.
 */
export class GameServer {
  private readonly players = new Map<number, Player>();
  private readonly handlers: GameHandlers;

  constructor(
    private readonly world: World,
    developer: boolean,
  ) {
    this.handlers = gameHandlers(features, developer);
  }

  /** Returns the encoded reply. */
  answer(account: number, { route, body, number }: GameRequest): Uint8Array {
    const { store } = this.world;
    const request = fingerprint(number, route, body);
    const before = number > 0 && findReply(store, account, number, request);
    if (before) return before;

    const keep = (reply: Init<game.BaseRes>): Uint8Array => {
      const bytes = game.BaseRes.encode(game.BaseRes.create(reply));
      if (number > 0) keepReply(store, account, number, request, bytes);
      return bytes;
    };
    try {
      return store.transact(() => keep({ code: 0, data: this.work(this.player(account), route, body) }));
    } catch (error) {
      // The cached player may hold the changes of a half-finished request: undo them, or reload it from the store.
      if (!(error instanceof Refusal && this.players.get(account)?.undo())) this.players.delete(account);
      if (error instanceof Refusal) return keep({ code: error.code, msg: error.message });
      console.error(`${route}:`, error);
      return keep({ code: EGAME_ERROR_CODE.BUSY, msg: '服务器繁忙，请稍后再试' });
    }
  }

  private work(player: Player, route: string, body: Uint8Array): Init<game.BaseData> {
    player.beginRequest();
    const run = this.handlers.get(route);
    must(run, '功能暂未开放');
    if (player.entersNewDay()) {
      for (const feature of features) feature.beforeNewDay?.(player);
      for (const feature of features) feature.newDay?.(player);
    }
    const answer = run(player, body);
    const extras = features.map((feature) => feature.afterRequest?.(player));
    const updates = player.client.takeUpdates(player);
    const record = player.takeRecord();
    if (record) this.world.store.run('INSERT OR REPLACE INTO players VALUES (?, ?)', player.id, record);
    return Object.assign(updates, player.once, ...extras, answer);
  }

  private player(id: number): Player {
    let player = this.players.get(id);
    if (player) return player;
    const row = this.world.store.get<{ record: string }>('SELECT record FROM players WHERE id = ?', id);
    player = new Player(id, row?.record ?? '{}', this.world, features);
    // The client received this state in earlier replies; a client that has just started asks for all of it.
    player.client.takeUpdates(player);
    for (const oldest of this.players.keys()) if (this.players.size >= MOST_PLAYERS) this.players.delete(oldest);
    this.players.set(id, player);
    return player;
  }
}
