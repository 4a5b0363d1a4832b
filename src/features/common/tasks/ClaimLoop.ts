import { Consts } from '#shell/launch/Consts';
import { askGame } from '#shell/net/askGame';
import { prompt } from '#shell/prompt';
import { type Claimable, isClaimable } from './Claimable.ts';

export interface Claims {
  /** Below "/game/v1/". */
  route: string;
  /** Asks for one. */
  request: (id: number) => object;
  /** What there is, in the order in which it is claimed; asked again after every reply. */
  list: () => readonly Claimable[];
  done?: () => void;
  refused?: (message: string) => void;
}

/** One tap claims everything that can be claimed: a request for each, one after another. */
export class ClaimLoop {
  private isRunning = false;

  /** A second call while one runs does nothing. */
  run(claims: Claims): void {
    if (this.isRunning) return;
    this.isRunning = true;
    this.next(claims, new Set());
  }

  private next(claims: Claims, asked: Set<number>): void {
    const { route, request, list, done, refused = (message) => prompt.toast(message) } = claims;
    const one = Consts.IS_USESERCER ? list().find(isClaimable) : undefined;
    // What was granted and is still not marked as claimed would be asked for again for ever.
    if (!one || asked.has(one.id)) {
      this.isRunning = false;
      done?.();
      return;
    }
    askGame(`/game/v1/${route}`, request(one.id), () => this.next(claims, asked.add(one.id)), {
      refused: (message) => {
        this.isRunning = false;
        refused(message);
      },
    });
  }
}
