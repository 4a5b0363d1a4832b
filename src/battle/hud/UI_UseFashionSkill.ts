import type { FashionSkillRow } from '#shell/tables/FashionSkillJson';
import { SkillBanners } from './SkillBanners.ts';

/** What a banner tells of a skill of the worn fashion. */
export interface UsedFashionSkill {
  id: number;
  c: Pick<FashionSkillRow, 'id' | 'name'>;
}

/** Skills of the worn fashion that fire. */
export class UI_UseFashionSkill extends SkillBanners<UsedFashionSkill> {
  private static instance: UI_UseFashionSkill | null = null;

  static getInstance(): UI_UseFashionSkill | null {
    return UI_UseFashionSkill.instance;
  }

  override onLoad(): void {
    UI_UseFashionSkill.instance = this;
  }

  override onDestroy(): void {
    if (UI_UseFashionSkill.instance === this) UI_UseFashionSkill.instance = null;
  }
}
