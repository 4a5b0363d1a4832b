import type { FieldsOf, GameRoute } from '#proto';
import { Consts } from '#shell/launch/Consts';
import { askGame } from '#shell/net/askGame';
import { prompt } from '#shell/prompt';
import { type Claimable, isClaimable } from './Claimable.ts';

export interface Claims<R extends GameRoute> {
  route: R;
  /** Asks for one. */
  request: (id: number) => FieldsOf<R>;
  /** What there is, in the order in which it is claimed; asked again after every reply. */
  list: () => readonly Claimable[];
  done?: () => void;
  refused?: (message: string) => void;
}

/** One tap claims everything that can be claimed: a request for each, one after another. */
export class ClaimLoop {
  private isRunning = false;

  /** A second call while one runs does nothing. */
  run<R extends GameRoute>(claims: Claims<R>): void {
    if (this.isRunning) return;
    this.isRunning = true;
    this.next(claims, new Set());
  }

  private next<R extends GameRoute>(claims: Claims<R>, asked: Set<number>): void {
    const { route, request, list, done, refused = (message) => prompt.toast(message) } = claims;
    const one = Consts.IS_USESERCER ? list().find(isClaimable) : undefined;
    // What was granted and is still not marked as claimed would be asked for again for ever.
    if (!one || asked.has(one.id)) {
      this.isRunning = false;
      done?.();
      return;
    }
    askGame(route, request(one.id), () => this.next(claims, asked.add(one.id)), {
      refused: (message) => {
        this.isRunning = false;
        refused(message);
      },
    });
  }
}
