import { ui } from '#ui/panels/ui';

/** What tasks and messages ask of other features. `src/main.ts` fills it. */
export const socialPlaces = {
  /** The ranked season opens by rules of its own. */
  openRankedSeason: () => {},
  /** They have a window of their own as long as the welfare screen has no page for them. */
  openStarterGifts: () => ui.open('PrefabUI_NewPlayerGiftWindow'),
};
