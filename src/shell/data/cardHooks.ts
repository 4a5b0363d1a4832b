import { defineHooks } from '../events/hooks.ts';
import type { EVipPrivilege } from './ShopConst.ts';

/** The privileges of the monthly cards, implemented by the shop. */
export const cardHooks = defineHooks('cards', {
  /** Sum of a privilege over the active cards. */
  privilege: (_kind: EVipPrivilege): number => 0,
  /** Shows a rewarded ad, unless a card waives it, then calls `watched` or `cancelled`. */
  playAdVideo: (watched: () => void, _cancelled?: () => void): void => watched(),
});

declare module '#shell/events/hooks' {
  interface HookSets {
    cards: typeof cardHooks;
  }
}
