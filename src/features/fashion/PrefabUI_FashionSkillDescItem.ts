import { bindView } from '#engine';
import { ListItemRender } from '#ui/lists/ListItemRender';
import type { auto_PrefabUI_FashionSkillDescItem } from '#views';
import type { FashionInfo } from './FashionInfo.ts';
import { FashionSkillComponent } from './FashionSkillComponent.ts';

const EMPTY = 70;
/** Vertical padding around the text, top and bottom together. */
export const MARGIN = 40;

/** The description of one equipped skill, or an empty position. Its height follows its text. */
export class PrefabUI_FashionSkillDescItem extends ListItemRender<{ fashion?: FashionInfo }> {
  protected override onRender({ fashion }: { fashion?: FashionInfo }): void {
    const view = bindView<auto_PrefabUI_FashionSkillDescItem>(this.node);
    view.nd_skill.active = Boolean(fashion);
    view.nd_empty.active = !fashion;
    this.node.height = EMPTY;
    if (!fashion) return;
    const { c, skillDesc } = fashion;
    view.FashionSkillIcon.get(FashionSkillComponent)?.show({ id: c.skillId, quality: c.quality });
    this.setRichText(view.rt_desc, skillDesc);
    this.node.height = Math.ceil(view.rt_desc.height + MARGIN);
  }
}
