import type { game, Init, MessageType } from '#proto';
import type { Player } from './Player.ts';
import { Refusal } from './Refusal.ts';
import type { Strength } from './strength.ts';

/** Parts of the reply beyond what the features tell by themselves. */
export type Answer = Init<game.BaseData> | undefined;

export type Route = (player: Player, body: Uint8Array) => Answer;

/** A feature of the game server. Everything in it is optional; `features/index.ts` names them all. */
export interface Feature {
  /**
   * What the client holds of this feature, complete and absolute. Each part that differs from what the client was
   * told last goes out with the reply. It is asked after every request that changes a section, or the time, it has read.
   */
  tell?: (player: Player) => Init<game.BaseData>;
  /** What others have said since the player's last request. It goes out with this reply and never again. */
  hear?: (player: Player) => Answer;
  /** Runs before the first request of a new day. */
  newDay?: (player: Player) => void;
  /** What it adds to the player's strength, of which the power score is made. */
  strength?: (player: Player) => Strength[];
  /** By method and path below "/game/v1/": `'POST stamina/recover': post(game.StaminaRecover, (player, request) => ...)`. */
  routes?: Record<string, Route>;
  /** Routes that answer only on a developers' server. */
  developerRoutes?: Record<string, Route>;
}

/** A route that reads its request. */
export function post<Request extends object>(
  type: MessageType<Request>,
  run: (player: Player, request: Request) => Answer,
): Route {
  return (player, body) => run(player, read(type, body));
}

export function read<Request extends object>(type: MessageType<Request>, body: Uint8Array): Request {
  try {
    return type.decode(body);
  } catch {
    throw new Refusal('请求无法识别');
  }
}
