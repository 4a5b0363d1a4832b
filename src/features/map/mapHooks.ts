/** What the map asks of the shop. `src/main.ts` fills it. */
export const mapHooks = {
  /** A monthly card that is not active could be bought: it brings more sweeps. */
  isCardOnOffer: () => false,
  /** The fund of the chapters is on offer, and something in it can be claimed. */
  isFoundOpen: () => false,
  isFoundRed: () => false,
};
