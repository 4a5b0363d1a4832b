/*
 * Fills one banner from a fashion skill: icon by the skill's own id, frame by table quality, name
 * through the language lookup.
 */
import { FashionJson } from '#shell/tables/FashionJson';
import { Language } from '#shell/text/Language';
import type { FashionSkill } from '../heroes/FashionSkill.ts';
import { SkillBanner } from './SkillBanner.ts';

export class UI_UseFashionSkillItem extends SkillBanner<FashionSkill> {
  protected override fill({ id, c }: FashionSkill): void {
    this.setSpriteFrame(this.node.find('icon_fashion'), `fashionSkillIcon_${id}`);
    // The quality is looked up by `c.id`, not by the skill's id; without a table row the frame is
    // `skillQuality_1`.
    this.setSpriteFrame(this.node.find('icon_bg'), `skillQuality_${FashionJson.getData(c.id)?.quality ?? 1}`);
    this.setText(this.node.find('lb_name'), Language.getStrByStr(c.name));
  }
}
