/*
 * Finds the beast through the shard's item row and shows its name, pictures and skill, with a
 * button that leads to the skill's details. The developer tools work on the item itself.
 */
import { bindView, EditBox } from '#engine';
import { ItemJson } from '#shell/tables/ItemJson';
import { MythicalBeastJson } from '#shell/tables/MythicalBeastJson';
import { Language } from '#shell/text/Language';
import type { auto_PrefabTip_BeastDetail } from '#views';
import { UIBase } from '../panels/UIBase.ts';
import { ui } from '../panels/ui.ts';
import { uiHooks } from '../uiHooks.ts';
import { giveItems, showsDeveloperTools } from './developerTools.ts';

/** The beast that a shard belongs to. */
export class PrefabTip_BeastDetail extends UIBase {
  override onUIOpen({ id }: { id: number }): void {
    const view = bindView<auto_PrefabTip_BeastDetail>(this.node);
    // Set up before the lookup, so the tools are also there for an item that has no beast.
    view.nd_tools.active = showsDeveloperTools();
    this.onTapEvent(view.btn_add, () => giveItems(id, view.ed_txt.get(EditBox)));
    // The item's special field holds the beast's id. A missing item gives 0, and if no beast is
    // found the rest of the view stays as it was.
    const beast = MythicalBeastJson.getData(ItemJson.getData(id)?.special ?? 0);
    if (!beast) return;
    this.setText(view.lb_name, Language.getStrByStr(beast.name));
    this.setText(view.lb_inst, Language.getStrByStr(beast.desc));
    this.setSpriteFrame(view.icon, `beastIconBig_${beast.id}`);
    this.setSpriteFrame(view.img_di, `heroQualityDizuo_${beast.quality}`);
    this.setSpriteFrame(view.img_light2, `heroQualityLight2_${beast.quality}`);
    this.setSpriteFrame(view.img_light, `heroQualityLight_${beast.quality}`);
    this.setText(view.lb_skillName, Language.getStrByStr('技能天赋（{lv}阶）', { lv: 1 }));
    // Uses level 1, the same as the heading above; the two must agree.
    this.setRichText(view.rt_desc, uiHooks.beastSkillText(beast.skillId, 1));
    this.onTapEvent(view.btn_skillDetail, () => {
      // Passes the beast's id, not the item id that this tip was opened with.
      ui.open({ panel: 'PrefabUI_MythicalBeastDetailSkillPanel', data: { id: beast.id } });
    });
  }
}
