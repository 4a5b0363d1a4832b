import { defineHooks } from '../events/hooks.ts';
import type { EVipPrivilege } from './ShopConst.ts';

/** The privileges of the monthly cards, implemented by the shop. */
export const cardHooks = defineHooks('cards', {
  /** Sum of a privilege over the active cards. */
  privilege: (_kind: EVipPrivilege): number => 0,
  /** Shows a rewarded advertisement, unless a card spares the player that, and goes on by what came of it. */
  playAdVideo: (watched: () => void, _cancelled?: () => void): void => watched(),
});

declare module '#shell/events/hooks' {
  interface HookSets {
    cards: typeof cardHooks;
  }
}
