import { defineHooks } from '#shell/events/hooks';

/** What the map needs from the shop. */
export const mapHooks = defineHooks('map', {
  /** A monthly card that adds sweeps can be bought and is not active. */
  isCardOnOffer: (): boolean => false,
  /** Whether the chapter fund is on offer, and whether it has something to claim. */
  isFoundOpen: (): boolean => false,
  isFoundRed: (): boolean => false,
});

declare module '#shell/events/hooks' {
  interface HookSets {
    map: typeof mapHooks;
  }
}
