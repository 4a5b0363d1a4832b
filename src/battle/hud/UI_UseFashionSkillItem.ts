import { FashionJson } from '#shell/tables/FashionJson';
import { Language } from '#shell/text/Language';
import { SkillBanner } from './SkillBanner.ts';
import type { UsedFashionSkill } from './UI_UseFashionSkill.ts';

export class UI_UseFashionSkillItem extends SkillBanner<UsedFashionSkill> {
  protected override fill({ id, c }: UsedFashionSkill): void {
    this.setSpriteFrame(this.node.find('icon_fashion'), `fashionSkillIcon_${id}`);
    this.setSpriteFrame(this.node.find('icon_bg'), `skillQuality_${FashionJson.getData(c.id)?.quality ?? 1}`);
    this.setText(this.node.find('lb_name'), Language.getStrByStr(c.name));
  }
}
