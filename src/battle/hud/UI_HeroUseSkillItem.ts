/*
 * Fills one banner from the skill's owner: the id picks the icon, the quality picks the frame, and
 * the name becomes the label.
 */
import type { HeroSkill } from '../heroes/skills/HeroSkill.ts';
import { SkillBanner } from './SkillBanner.ts';

export class UI_HeroUseSkillItem extends SkillBanner<HeroSkill> {
  protected override fill({ owner }: HeroSkill): void {
    const { info } = owner.data;
    // Without info the icon, frame and name stay as they were.
    if (!info) return;
    this.setSpriteFrame(this.node.find('icon_hero'), `heroUseSkillIcon_${info.id}`);
    this.setSpriteFrame(this.node.find('toux_bg01'), `heroQualityKuang2_${info.quality}`);
    this.setText(this.node.find('lb_name'), info.name);
  }
}
