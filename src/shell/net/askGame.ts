import { game } from '#proto';
import { Consts } from '../launch/Consts.ts';
import { prompt } from '../prompt.ts';
import { netChannel } from './netChannel.ts';
import { ServerManager } from './ServerManager.ts';

export interface AskOptions {
  /** A GET, for which the message only names the kind of request. */
  get?: boolean;
  /** Gets the server's word on a refusal; without it the player is told. */
  refused?: (message: string, code: number) => void;
}

/**
 * A feature's request to the game server: `askGame('/game/v1/box', game.BoxOpenCnd.create({ boxId }), () => ...)`. When
 * `done` runs, everything that the reply pushed has reached its subscribers. A lost connection is none of its business:
 * the request is sent again until it is answered. Offline it succeeds at once.
 */
export function askGame(
  path: string,
  message: object,
  done?: (data: game.BaseData) => void,
  { get, refused }: AskOptions = {},
): void {
  if (!Consts.IS_USESERCER) {
    done?.(game.BaseData.create());
    return;
  }
  const answer = ({ code = 0, msg = '', data }: game.BaseRes) => {
    if (data && !code) done?.(data);
    else if (refused) refused(msg, code);
    else if (msg) prompt.toast(msg);
  };
  netChannel.sendHttpPOSTPb(ServerManager.getInstance().gameServerIP + path, message, answer, { get });
}
