import type { Feature } from '../Feature.ts';

/**
 * First states of features whose requests are not answered yet: the home screen and its badges read them without asking.
 * A feature that is built tells its own, and its lines here go.
 */
export const unbuilt: Feature = {
  tell: () => ({
    adventure: { lvl: 1, exp: 0, dailyAd: 0 },
  }),
};
