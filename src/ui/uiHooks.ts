import { defineHooks } from '#shell/events/hooks';
import type { BulletRow } from '#shell/tables/BulletJson';
import type { HeroRow } from '#shell/tables/HeroJson';

/** A hero as its skill icons see it. */
export interface HeroIconInfo {
  readonly quality: number;
  readonly config: Pick<HeroRow, 'skillId'>;
  readonly bulletConf?: Pick<BulletRow, 'id' | 'quality' | 'name' | 'awakeName'>;
  readonly bullet?: { readonly lv: number };
  readonly skill: { readonly lv: number; readonly config?: { readonly name: string; readonly awakeName: string } };
}

/** What the interface layer needs from the battle and the features. */
export const uiHooks = defineHooks('ui', {
  /** Seconds of the game as seconds of the clock, at the speed of the moment. */
  timeBySpeed: (seconds: number): number => seconds,
  heroInfo: (_id: number): HeroIconInfo | null => null,
  /** What a beast's skill does at a stage, as rich text. */
  beastSkillText: (_skillId: number, _stage: number): string => '',
  isTitleTimeOver: (_titleId: number): boolean => false,

  /** Offers that follow a lost battle stay away from the next return home. */
  dropOffers: (): void => {},
  /** Fetches what the tavern offers, and goes on when that is here. */
  fetchTavern: (ready: () => void): void => ready(),

  /** The tutorial's step is done; or the step of its beast part. */
  nextGuideStep: (): void => {},
  beastGuideStep: (_step: number): void => {},
  /** The camp points at its dungeon building. */
  pointAtDungeon: (): void => {},
});

declare module '#shell/events/hooks' {
  interface HookSets {
    ui: typeof uiHooks;
  }
}
