/*
 * Puts itself into the fashion skill manager's `ui` slot on load and empties that slot on
 * destruction; `SkillBanners` supplies the rest.
 */
import type { FashionSkill } from '../heroes/FashionSkill.ts';
import { FashionSkillManager } from '../heroes/FashionSkillManager.ts';
import { SkillBanners } from './SkillBanners.ts';

/** The banners of fashion skills. */
export class UI_UseFashionSkill extends SkillBanners<FashionSkill> {
  override onLoad(): void {
    FashionSkillManager.getInstance().ui = this;
  }

  override onDestroy(): void {
    const manager = FashionSkillManager.getInstance();
    // Leaves the slot alone if another instance has taken it since.
    if (manager.ui === this) manager.ui = null;
  }
}
