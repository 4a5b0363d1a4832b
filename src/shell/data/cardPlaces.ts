import { API } from '../host/API.ts';

/** What monthly cards grant. */
export enum EVipPrivilege {
  doubleSpeed = 1,
  /** More stamina at most; counts together with `maxHp2`. */
  maxHp = 2,
  /** More sweeps a day; counts together with `addSweep2`. */
  addSweep = 3,
  addTansuo = 4,
  addTansuoTime = 5,
  freeAd = 6,
  addSweep2 = 7,
  maxHp2 = 8,
}

/** What everybody asks of the monthly cards; the shop registers itself. */
export const cardPlaces = {
  /** Sum of a privilege over the active cards. */
  privilege: (_kind: EVipPrivilege): number => 0,
  /** Shows a rewarded advertisement, unless a card spares the player that, and goes on by what came of it. */
  playAdVideo: (watched: () => void, cancelled?: () => void): void =>
    API.ad_IncentiveVideo_Open((isEarned) => (isEarned ? watched() : cancelled?.())),
};
