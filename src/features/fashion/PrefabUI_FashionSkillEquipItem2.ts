import { bindView, Layout } from '#engine';
import { ListItemRender } from '#ui/lists/ListItemRender';
import { showCopies } from '#ui/lists/showCopies';
import type { auto_PrefabUI_FashionSkillEquipItem2 } from '#views';
import { PrefabUI_FashionSkillEquipItem, type SkillCandidate } from './PrefabUI_FashionSkillEquipItem.ts';

/** Vertical padding around the skills, top and bottom together. */
const MARGIN = 16;

/** A group of skills of one element, which can share a slot. */
export class PrefabUI_FashionSkillEquipItem2 extends ListItemRender<readonly SkillCandidate[]> {
  protected override onRender(candidates: readonly SkillCandidate[]): void {
    const view = bindView<auto_PrefabUI_FashionSkillEquipItem2>(this.node);
    showCopies(view.skill, candidates, (line, one) => line.get(PrefabUI_FashionSkillEquipItem)?.onBaseRender(one));
    view.nd_skills.get(Layout)?.refresh();
    this.node.height = view.nd_skills.height + MARGIN;
  }
}
