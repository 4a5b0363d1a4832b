import type { ItemCount } from '#shell/tables/ItemCount';

const COIN = 10002;
const COINS_A_TICKET = 200;

/** What the ball's parts pay is reckoned in tickets and given as coins, for there is nothing yet that takes tickets. */
export const ballPrize = (tickets: number): ItemCount => [COIN, COINS_A_TICKET * tickets];
