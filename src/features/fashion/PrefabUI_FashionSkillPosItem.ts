/*
 * Draws a skill slot as a tile with its number, flag, pips and badge, and reports a tap as an
 * event carrying the slot's index. The tap does not change the tile itself: `isSelected` arrives
 * with the data, so a new selection shows at the next render.
 */
import { bindView } from '#engine';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { Language } from '#shell/text/Language';
import { ListItemRender } from '#ui/lists/ListItemRender';
import { HeroUtil } from '#ui/widgets/HeroUtil';
import type { auto_PrefabUI_FashionSkillPosItem } from '#views';
import { drawStars } from './drawFashion.ts';
import { FashionManager } from './FashionManager.ts';

export interface SkillSlot {
  /** 0 to 2. */
  index: number;
  skills: readonly number[];
  isSelected?: boolean;
}

/** One of the three skill slots. A tap selects it. */
export class PrefabUI_FashionSkillPosItem extends ListItemRender<SkillSlot> {
  protected override onItemEnable(): void {
    // The data is read at the tap, not when the handler is set, so the event names the slot shown
    // at that moment. The test is on the data, so index 0 is sent too.
    this.onTapEvent(this.node, () => this.data && eventer.emit(GameEvent.EVENT_READY_EQUIP_FASHION, this.data.index));
  }

  protected override onRender({ index, skills, isSelected = false }: SkillSlot): void {
    const view = bindView<auto_PrefabUI_FashionSkillPosItem>(this.node);
    const fashions = FashionManager.getInstance();
    const flag = fashions.getSkillSlotFashionSkillFlagByPosIdx(index + 1);
    this.setText(view.lb_pos, index + 1);
    view.nd_empty.active = !flag;
    view.nd_full.active = Boolean(flag);
    if (flag) {
      this.setSpriteFrame(view.img_flagBg, `fashion_flagBg_${flag}`);
      this.setSpriteFrame(view.icon_flag, `attr_bigFlag_${flag}`);
      this.setText(view.lb_flag, Language.getStrByStr('{flagName}技能', { flagName: HeroUtil.getFlagName(flag) }));
    }
    // One lit pip per skill: two skills light the first two pips.
    drawStars(view.nd_pips, skills.length);
    view.img_selected.active = isSelected;
    view.nd_red.active = fashions.hasSkillForSlot(index + 1);
  }
}
