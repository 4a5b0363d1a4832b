/*
 * Shows the hero behind a shard item: names, description, quality pictures, animated figure and
 * skill icons. The item id leads to the hero id through the item table, and the rest is filled
 * from that hero's row.
 */
import { bindView, EditBox } from '#engine';
import { HeroJson } from '#shell/tables/HeroJson';
import { ItemJson } from '#shell/tables/ItemJson';
import { Language } from '#shell/text/Language';
import type { auto_PrefabTip_HeroDetail } from '#views';
import { SpineDelegateComponent } from '../motion/SpineDelegateComponent.ts';
import { UIBase } from '../panels/UIBase.ts';
import { HeroUtil } from '../widgets/HeroUtil.ts';
import { giveItems, showsDeveloperTools } from './developerTools.ts';

/** The hero that a shard belongs to. */
export class PrefabTip_HeroDetail extends UIBase {
  override onUIOpen({ id }: { id: number }): void {
    const view = bindView<auto_PrefabTip_HeroDetail>(this.node);
    // The tools are set up before the hero lookup, so they also work for an item that leads to no
    // hero.
    view.nd_tools.active = showsDeveloperTools();
    this.onTapEvent(view.btn_add, () => giveItems(id, view.ed_txt.get(EditBox)));
    // The item's special column holds the hero id. A missing item becomes id 0, and without a hero
    // row the remaining nodes are left untouched.
    const hero = HeroJson.getData(ItemJson.getData(id)?.special ?? 0);
    if (!hero) return;
    // Class name and hero name are translated separately and then joined, so the pair needs no
    // text entry of its own.
    this.setText(view.lb_name, [hero.occName, hero.name].map((text) => Language.getStrByStr(text)).join('·'));
    this.setText(view.lb_inst, Language.getStrByStr(hero.instruction1));
    this.setSpriteFrame(view.img_di, `heroQualityDizuo_${hero.quality}`);
    this.setSpriteFrame(view.img_light2, `heroQualityLight2_${hero.quality}`);
    this.setSpriteFrame(view.img_light, `heroQualityLight_${hero.quality}`);
    const figure = view.spine.get(SpineDelegateComponent);
    figure?.initArmature(`heroBigShow_${hero.id}`);
    figure?.play('idle');
    HeroUtil.refreshHeroSkillIcons(view.nd_skills, hero.id, true);
  }
}
