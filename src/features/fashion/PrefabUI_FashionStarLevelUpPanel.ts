/*
 * Sets a fashion's present star beside the next one, with bullet, skill, attributes and the two
 * items to pay, and requests the upgrade on a tap. Opening fills the whole panel from the fashion
 * it is given. When the request calls back, the panel closes and hands the same fashion object to
 * the success panel.
 */
import { bindView, type Node } from '#engine';
import type { EAttribute } from '#shell/data/GameConsts';
import { ItemManager } from '#shell/data/ItemManager';
import { unlessPending } from '#shell/net/unlessPending';
import { ItemJson } from '#shell/tables/ItemJson';
import { toast } from '#shell/toast';
import { showCopies } from '#ui/lists/showCopies';
import { UIBase } from '#ui/panels/UIBase';
import { ui } from '#ui/panels/ui';
import { GameUtil } from '#ui/texts/GameUtil';
import type { auto_PrefabUI_FashionStarLevelUpPanel } from '#views';
import { drawStars, fashionName, levelText } from './drawFashion.ts';
import type { FashionInfo } from './FashionInfo.ts';
import { FashionManager } from './FashionManager.ts';
import { FashionSkillComponent } from './FashionSkillComponent.ts';

/** Compares a fashion's current and next star, and sells the upgrade. */
export class PrefabUI_FashionStarLevelUpPanel extends UIBase {
  private view!: auto_PrefabUI_FashionStarLevelUpPanel;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  override onUIOpen({ fashion }: { fashion: FashionInfo }): void {
    const { view } = this;
    // The star is read once for the comparison: the nodes ending in 0 show it and those ending in
    // 1 show one more. A fashion at star 2 gives two lit stars against three.
    const { c, configId, fashionStarLevel: star } = fashion;
    this.setSpriteFrame(view.icon_qualityBg, `fashion_qualityBg2_${c.quality}`);
    this.setSpriteFrame(view.icon_fashion, `fashion_icon_${configId}`);
    this.setText(view.lb_fashionName, fashionName(fashion));
    drawStars(view.starList0, star);
    drawStars(view.starList1, star + 1);
    this.setText(view.lb_bulletLv0, levelText(star));
    this.setText(view.lb_bulletLv1, levelText(star + 1));
    const bullet = { id: c.bulletId, quality: c.quality, isBullet: true };
    view.fashionBullet0.get(FashionSkillComponent)?.show(bullet);
    // `nextLv` is what sets this icon apart from the one before it, which is shown without it.
    view.fashionBullet1.get(FashionSkillComponent)?.show({ ...bullet, nextLv: star + 1 });
    this.setText(view.lb_skillLv0, levelText(star));
    this.setText(view.lb_skillLv1, levelText(star + 1));
    const skill = { id: c.skillId, quality: c.quality };
    view.fashionSkill0.get(FashionSkillComponent)?.show(skill);
    view.fashionSkill1.get(FashionSkillComponent)?.show({ ...skill, nextLv: star + 1 });
    this.drawAttributes(fashion);
    // Both items cost the same amount, the fashion's `price`; only the item id and the nodes
    // differ.
    this.drawPrice(fashion, c.starUpItem[0], [view.icon_itemQuality0, view.icon_item0, view.rt_num0]);
    this.drawPrice(fashion, c.starUpItem[1], [view.icon_itemQuality1, view.icon_item1, view.rt_num1]);
    this.onTapEvent(view.btn_starLvUp, () => this.raise(fashion));
  }

  private drawAttributes(fashion: FashionInfo): void {
    // The lines follow the attributes the fashion has now, and the next star's values are looked
    // up by type. An attribute absent from the next star is therefore formatted as 0, through the
    // default of `amount`.
    const next = fashion.getFashionAttrMapBySatrLv(fashion.fashionStarLevel + 1);
    const value = (key: EAttribute, amount = 0): string => `+${GameUtil.getAttrValStrByAttrType(key, amount)}`;
    showCopies(this.view.attr, fashion.getFashionAttrDataArray(), (line, { attrType, attrVal }) => {
      this.setText(line.child('lb_attrName'), GameUtil.getAttrNameStr(attrType));
      this.setText(line.child('lb_attrVal0'), value(attrType, attrVal));
      this.setText(line.child('lb_attrVal1'), value(attrType, next[attrType]));
    });
  }

  private drawPrice({ price }: FashionInfo, id: number, [back, icon, label]: [Node, Node, Node]): void {
    const held = ItemManager.getInstance().getNum(id);
    // Holding exactly the price is enough. With 5 held of 10, the 5 turns red, while the /10
    // stands outside the colour tag.
    const color = held >= price ? '#FFFFFF' : '#FA3D2A';
    // An item without a table row gets the frame of quality 1.
    this.setSpriteFrame(back, `itemQuality_${ItemJson.getData(id)?.quality ?? 1}`);
    this.setSpriteFrame(icon, `itemIcon_${id}`);
    this.setRichText(label, `<outline color=#2a1b3d width=2><color=${color}>${held}</color>/${price}</outline>`);
  }

  private raise(fashion: FashionInfo): void {
    // Checked at the tap rather than on opening, so the button stays active and an upgrade that
    // cannot be made sends no request.
    if (!fashion.isCanStarLevelUp) {
      toast('道具不足');
      return;
    }
    unlessPending(this, () =>
      FashionManager.getInstance().reqFashionUp(fashion.configId, () => {
        // Closing waits for the callback, so the panel stays open until the request has been
        // answered.
        this.closeSelf();
        ui.open({ panel: 'PrefabUI_FashionStarLevelUpSuccess', data: { fashion } });
      }),
    );
  }
}
