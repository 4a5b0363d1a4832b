/*
 * Draws one row for a skill slot: its flag or an empty mark, and below that a line for each skill
 * position. Everything is redrawn from the row's data on each render. The last step sets the row's
 * own height from the laid-out skills.
 */
import { bindView, Layout } from '#engine';
import { SKILLS_PER_SLOT } from '#shell/rules/fashionGrowth';
import { ListItemRender } from '#ui/lists/ListItemRender';
import { showCopies } from '#ui/lists/showCopies';
import type { auto_PrefabUI_FashionSkillPosDetailItem } from '#views';
import { FashionManager } from './FashionManager.ts';
import { FashionUtil } from './FashionUtil.ts';
import { PrefabUI_FashionSkillDescItem } from './PrefabUI_FashionSkillDescItem.ts';
import type { SkillSlot } from './PrefabUI_FashionSkillPosItem.ts';

/** Vertical padding around the skills, top and bottom together. */
const MARGIN = 24;

/** A row of the overview: the descriptions of the skills in one slot. */
export class PrefabUI_FashionSkillPosDetailItem extends ListItemRender<SkillSlot> {
  protected override onRender({ index, skills }: SkillSlot): void {
    const view = bindView<auto_PrefabUI_FashionSkillPosDetailItem>(this.node);
    const fashions = FashionManager.getInstance();
    // The manager counts slots from 1 and `index` from 0, so index 2 asks for position 3.
    const flag = fashions.getSkillSlotFashionSkillFlagByPosIdx(index + 1);
    view.img_empty.active = !flag;
    view.img_flagBg.active = Boolean(flag);
    if (flag) {
      this.setSpriteFrame(view.img_flagBg, `fashion_flagBg_${flag}`);
      this.setSpriteFrame(view.icon_flag, `attr_bigFlag_${flag}`);
    }
    // Always SKILLS_PER_SLOT entries, however few skills there are; a position without a skill
    // looks up id 0.
    const positions = Array.from({ length: SKILLS_PER_SLOT }, (_, i) => ({
      fashion: FashionUtil.getFashionInfoByFashionSkillId(skills[i] ?? 0),
    }));
    showCopies(view.skill, positions, (line, position) =>
      line.get(PrefabUI_FashionSkillDescItem)?.onBaseRender(position),
    );
    // The layout has to run before the height is read, or the row would be sized for its former
    // content. Skills 200 high give a row of 224.
    view.nd_skills.get(Layout)?.refresh();
    this.node.height = view.nd_skills.height + MARGIN;
  }
}
