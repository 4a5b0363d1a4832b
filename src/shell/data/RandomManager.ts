/*
 * Keeps one seeded generator per name in `STREAMS`. `setSaveObj` must run first, since it creates
 * them; `getSaveObj` then collects their seeds by name.
 */
import { clock } from '#engine';
import { SeedRandom } from './SeedRandom.ts';

const STREAMS = ['shopHeroRand', 'shopEquipRand', 'shopHeroLimitRand', 'shopEquipLimitRand'] as const;
type Section = { [stream in (typeof STREAMS)[number]]?: number };

/** Random streams whose state is stored in the saved game. */
export class RandomManager {
  private static instance: RandomManager | null = null;

  static getInstance(): RandomManager {
    RandomManager.instance ??= new RandomManager();
    return RandomManager.instance;
  }

  /** Empty until the saved game is read. */
  private readonly streams = new Map<string, SeedRandom>();

  getSaveObj(): Section {
    return Object.fromEntries([...this.streams].map(([name, { seed }]) => [name, seed]));
  }

  /**
   * Replaces all four generators, so a `SeedRandom` obtained earlier is no longer the one saved.
   */
  setSaveObj(section: Section = {}): void {
    for (const name of STREAMS) {
      const fresh = clock.now() + Math.floor(Math.random() * 10000);
      // `||` makes a saved 0 count as missing, like an absent name.
      this.streams.set(name, new SeedRandom(section[name] || fresh));
    }
  }
}
