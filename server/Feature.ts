import type { GameRoute, game, Init, RequestOf } from '#proto';
import type { Player } from './Player.ts';
import type { Strength } from './strength.ts';

/** Fields that a handler adds to the reply, besides the changed state that is sent automatically. */
export type Answer = Init<game.BaseData> | undefined;

export type Handler<Request> = (player: Player, request: Request) => Answer;

/** A feature of the game server. Every member is optional; hooks run in the order of the list in `features/index.ts`. */
export interface Feature {
  /**
   * The complete client-side state of this feature, in fields of `BaseData` (proto/game.proto). Each field that differs
   * from what the client last received is sent with the reply. The result is cached until a section or the time that it
   * read changes, so it may read nothing else.
   */
  state?: (player: Player) => Init<game.BaseData>;
  /** Runs after every request's handler; its result is sent once, with that reply (new chat messages, for example). */
  afterRequest?: (player: Player) => Answer;
  /** Runs before every `newDay`, to finish what was still pending on the day of the player's last request. */
  beforeNewDay?: (player: Player) => void;
  /** Runs before the first request of a new day. */
  newDay?: (player: Player) => void;
  /** Settles a finished run of an event. It runs during `newDay`, before the run's sections are reset. */
  onRunEnd?: (player: Player, event: number) => void;
  /** Runs after the player has gained an item. */
  onGain?: (player: Player, item: number, count: number) => void;
  /** Runs after a payment has been counted. */
  onPaid?: (player: Player) => void;
  /** The feature's contribution to the player's strength, from which the power score is computed. */
  strength?: (player: Player) => Strength[];
  /** Handlers for routes of `proto/routes.ts`. */
  routes?: { [R in GameRoute]?: Handler<RequestOf<R>> };
}
