/*
 * Keeps two counters from the server's push and derives from them whether a reward waits, whether
 * the gift is still open and whether its badge shows. A claim only sends a request; the counters
 * change in `updateQianChouGift`.
 */
import type { game } from '#proto';
import { ESystem_ID } from '#shell/data/SystemConst';
import { SystemManager } from '#shell/data/SystemManager';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { askGame } from '#shell/net/askGame';
import { DrawSignInJson } from '#shell/tables/DrawSignInJson';

/** The login-day gift: one reward for each day on which the player logged in. */
export class LoginDayGift {
  /** Number of login days, and the last day whose reward is claimed. */
  qianChouGiftLoginNum = 0;
  qianChouGiftAwardId = 0;

  updateQianChouGift({ loginNum = 0, awardId = 0 }: game.DrawSignIn): void {
    this.qianChouGiftLoginNum = loginNum;
    this.qianChouGiftAwardId = awardId;
    eventer.emit(GameEvent.EVENT_UPDATE_QIAN_CHOU_GIFT);
  }

  get isQianChouGiftCanGetAll(): boolean {
    // Rewards are claimed in order, so two numbers are enough: with 5 login days and day 3 claimed
    // last, days 4 and 5 are waiting.
    return this.qianChouGiftLoginNum > this.qianChouGiftAwardId;
  }

  get isQianChouGiftGotAllReward(): boolean {
    // Compares a day with the number of table rows, which relies on the days counting up from 1
    // without gaps.
    return this.qianChouGiftAwardId === DrawSignInJson.jsonData.length;
  }

  get isOpenQianChouGift(): boolean {
    return SystemManager.getInstance().isOpenSystem(ESystem_ID.QianChouGift) && !this.isQianChouGiftGotAllReward;
  }

  isQianChouGiftRed(): boolean {
    return this.isOpenQianChouGift && this.isQianChouGiftCanGetAll;
  }

  reqQianChouGiftGetAllReward(done?: () => void, refused?: (message: string) => void): void {
    askGame('POST drawSignIn/award', null, done, { refused });
  }
}
