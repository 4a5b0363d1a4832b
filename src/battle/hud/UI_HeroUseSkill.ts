/*
 * Publishes itself as the `ui` of the skill manager on load and withdraws on destruction; the
 * banner handling itself is inherited from `SkillBanners`.
 */
import { HeroSkillManager } from '../heroes/HeroSkillManager.ts';
import type { HeroSkill } from '../heroes/skills/HeroSkill.ts';
import { SkillBanners } from './SkillBanners.ts';

/** The banners of partners' skills. */
export class UI_HeroUseSkill extends SkillBanners<HeroSkill> {
  override onLoad(): void {
    HeroSkillManager.getInstance().ui = this;
  }

  override onDestroy(): void {
    const manager = HeroSkillManager.getInstance();
    // A newer instance may already hold the slot; clearing it unconditionally would cut that one
    // off.
    if (manager.ui === this) manager.ui = null;
  }
}
