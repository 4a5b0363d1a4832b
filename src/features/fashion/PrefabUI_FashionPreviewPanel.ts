/*
 * Looks up the fashion that belongs to an item and draws its figure, stars, attributes, skill and
 * bullet on one card. Nothing is requested from here; the buttons lead on to the skill preview or
 * to the fashion screen. The view is drawn once on opening and does not follow later changes of
 * the data.
 */
import { bindView } from '#engine';
import { worldHooks } from '#shell/data/worldHooks';
import { Language } from '#shell/text/Language';
import { UIBase } from '#ui/panels/UIBase';
import { ui } from '#ui/panels/ui';
import { resizeFoot } from '#ui/tips/fitCard';
import { HeroUtil } from '#ui/widgets/HeroUtil';
import { ItemComponent } from '#ui/widgets/ItemComponent';
import type { auto_PrefabUI_FashionPreviewPanel } from '#views';
import { drawAttributes, drawFigure, drawSkillAndBullet, drawStars, fashionName } from './drawFashion.ts';
import { FashionManager } from './FashionManager.ts';

interface Preview {
  itemId: number;
  /** Shows the button that leads to the fashion screen; set when opened from the bag. */
  isShowBtnGo: boolean;
}

/** Height of the card with and without that button. */
const HEIGHT = { withButton: 1116, plain: 1006 };

/** The preview of a fashion, opened from its item. */
export class PrefabUI_FashionPreviewPanel extends UIBase {
  override onUIOpen({ itemId, isShowBtnGo }: Preview): void {
    const view = bindView<auto_PrefabUI_FashionPreviewPanel>(this.node);
    const fashion = FashionManager.getInstance().getFashionInfoByItemId(itemId);
    // An item that belongs to no fashion closes the panel before anything is drawn.
    if (!fashion) {
      this.closeSelf();
      return;
    }
    const { c, isUnlock } = fashion;
    view.nd_item.find('ItemIcon')?.get(ItemComponent)?.show({ id: itemId });
    drawFigure(view.spine_role, fashion);
    drawStars(view.starList, fashion.fashionStarLevel);
    drawAttributes(this, view.attr, fashion);
    drawSkillAndBullet(this, view, fashion);
    this.setText(view.lb_fashionName, fashionName(fashion));
    this.setText(view.lb_quality, HeroUtil.getQualityName(c.quality));
    this.setSpriteFrame(view.icon_quality, `fashion_qualityBg3_${c.quality}`);
    this.setSpriteFrame(view.icon_flag, `attr_icon_${c.flag}`);
    view.btn_jnyl.active = worldHooks.isHome(); // the skill preview uses the battlefield
    this.onTapEvent(view.btn_jnyl, () =>
      ui.open({ panel: 'PrefabUI_FashionSkillPreviewPanel', data: { ids: [fashion.configId] } }),
    );
    view.btn_go.active = isShowBtnGo;
    // The card is 110 units shorter without the button, so the height has to follow the same flag
    // as the button's visibility.
    resizeFoot(view.Panel, isShowBtnGo ? HEIGHT.withButton : HEIGHT.plain);
    this.setText(view.lb_go, Language.getStrByStr(isUnlock ? '去升星' : '去解锁'));
    this.onTapEvent(view.btn_go, () => {
      // Must come before the call below. In the other order the screen that was just opened would
      // be closed too.
      ui.closeAllUI();
      ui.open({ panel: 'PrefabUI_MythicalBeastPanel', data: { selectTabIndex: 2 } });
    });
  }
}
