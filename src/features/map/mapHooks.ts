import { defineHooks } from '#shell/events/hooks';

/** What the map needs from the shop. */
export const mapHooks = defineHooks('map', {
  /** A monthly card that is not active could be bought: it brings more sweeps. */
  isCardOnOffer: (): boolean => false,
  /** The fund of the chapters is on offer, and something in it can be claimed. */
  isFoundOpen: (): boolean => false,
  isFoundRed: (): boolean => false,
});

declare module '#shell/events/hooks' {
  interface HookSets {
    map: typeof mapHooks;
  }
}
