import type { FieldsOf, GameRoute } from '#proto';
import { Consts } from '#shell/launch/Consts';
import { askGame } from '#shell/net/askGame';
import { prompt } from '#shell/prompt';
import { type Claimable, isClaimable } from './Claimable.ts';

export interface Claims<R extends GameRoute> {
  route: R;
  /** Builds the request that claims one entry. */
  request: (id: number) => FieldsOf<R>;
  /** Returns the entries in claim order. Called again after every reply. */
  list: () => readonly Claimable[];
  done?: () => void;
  refused?: (message: string) => void;
}

/** Claims every claimable entry of a list, with one request each, in sequence. */
export class ClaimLoop {
  private isRunning = false;

  /** Does nothing while an earlier run is still in progress. */
  run<R extends GameRoute>(claims: Claims<R>): void {
    if (this.isRunning) return;
    this.isRunning = true;
    this.next(claims, new Set());
  }

  private next<R extends GameRoute>(claims: Claims<R>, asked: Set<number>): void {
    const { route, request, list, done, refused = (message) => prompt.toast(message) } = claims;
    const one = Consts.IS_USESERCER ? list().find(isClaimable) : undefined;
    // `asked` prevents an endless loop when the server grants an entry without marking it as claimed.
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
