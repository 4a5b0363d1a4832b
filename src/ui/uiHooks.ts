import { defineHooks } from '#shell/events/hooks';
import type { BulletRow } from '#shell/tables/BulletJson';
import type { HeroRow } from '#shell/tables/HeroJson';

/** The fields of a hero that its skill icons need. */
export interface HeroIconInfo {
  readonly quality: number;
  readonly config: Pick<HeroRow, 'skillId'>;
  readonly bulletConf?: Pick<BulletRow, 'id' | 'quality' | 'name' | 'awakeName'>;
  readonly bullet?: { readonly lv: number };
  readonly skill: { readonly lv: number; readonly config?: { readonly name: string; readonly awakeName: string } };
}

/** What the interface layer needs from the battle and the features. */
export const uiHooks = defineHooks('ui', {
  /** Converts seconds of game time to real seconds at the current game speed. */
  timeBySpeed: (seconds: number): number => seconds,
  heroInfo: (_id: number): HeroIconInfo | null => null,
  /** What a beast's skill does at a stage, as rich text. */
  beastSkillText: (_skillId: number, _stage: number): string => '',
  isTitleTimeOver: (_titleId: number): boolean => false,

  /** Suppresses the offers that follow a lost battle, for the next return to the camp. */
  dropOffers: (): void => {},
  /** Fetches the tavern's state, then calls `ready`. */
  fetchTavern: (ready: () => void): void => ready(),

  /** Advance the main tutorial and the beast tutorial. */
  nextGuideStep: (): void => {},
  beastGuideStep: (_step: number): void => {},
  /** Shows the tutorial finger on the dungeon building. */
  pointAtDungeon: (): void => {},
});

declare module '#shell/events/hooks' {
  interface HookSets {
    ui: typeof uiHooks;
  }
}
