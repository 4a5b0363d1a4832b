import { API } from '../host/API.ts';
import type { EVipPrivilege } from './ShopConst.ts';

/** What everybody asks of the monthly cards; the shop registers itself. */
export const cardHooks = {
  /** Sum of a privilege over the active cards. */
  privilege: (_kind: EVipPrivilege): number => 0,
  /** Shows a rewarded advertisement, unless a card spares the player that, and goes on by what came of it. */
  playAdVideo: (watched: () => void, cancelled?: () => void): void =>
    API.ad_IncentiveVideo_Open((isEarned) => (isEarned ? watched() : cancelled?.())),
};
