import { type FieldsOf, type GameRoute, game } from '#proto';
import { Consts } from '../launch/Consts.ts';
import { prompt } from '../prompt.ts';
import { endsSession } from './netChannel.ts';
import { ServerManager } from './ServerManager.ts';

interface AskOptions {
  /**
   * Receives the server's text and code when it refuses; by default the text is shown as a toast. Not called when the
   * login has ended: the request was not judged, and a dialog leads to the login screen.
   */
  refused?: (message: string, code: number) => void;
}

/**
 * Sends a request to the game server: `askGame('POST box', { boxId }, () => ...)`, with a route of `proto/routes.ts`.
 * When `done` runs, the state in the reply has reached its subscribers. After a lost connection the request is sent
 * again until it is answered. Offline it succeeds at once.
 */
export function askGame<R extends GameRoute>(
  route: R,
  fields: FieldsOf<R>,
  done?: (data: game.BaseData) => void,
  { refused }: AskOptions = {},
): void {
  if (!Consts.IS_USESERCER) {
    done?.(game.BaseData.create());
    return;
  }
  const answer = (reply: game.BaseRes) => {
    if (reply.data && !reply.code) done?.(reply.data);
    else if (!endsSession(reply.code)) checkNetErr(reply, refused);
  };
  ServerManager.getInstance().sendToGame(route, fields, answer);
}

/** Passes a refusal to the caller's handler, or shows the server's text as a toast. */
function checkNetErr({ code = 0, msg = '' }: game.BaseRes, refused: AskOptions['refused']): void {
  if (refused) refused(msg, code);
  else if (msg) prompt.toast(msg);
}
