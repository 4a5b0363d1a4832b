/*
 * Draws a skill as a candidate for one slot and sends the request that equips or removes it. Three
 * buttons share the place, and onRender shows exactly one: take off, equip, or a grey one for a
 * full slot. Equipping a skill of another element first asks for consent, because the slot's
 * present skills would be removed. Success is announced by an event, which
 * PrefabUI_FashionSkillPanel answers with sound and effect.
 */
import { bindView, type Node } from '#engine';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { unlessPending } from '#shell/net/unlessPending';
import { Language } from '#shell/text/Language';
import { toast } from '#shell/toast';
import { ListItemRender } from '#ui/lists/ListItemRender';
import { confirm } from '#ui/tips/confirm';
import type { auto_PrefabUI_FashionSkillEquipItem } from '#views';
import type { FashionInfo } from './FashionInfo.ts';
import { FashionManager } from './FashionManager.ts';
import { FashionSkillComponent } from './FashionSkillComponent.ts';
import { MARGIN } from './PrefabUI_FashionSkillDescItem.ts';

export interface SkillCandidate {
  fashion: FashionInfo;
  /** 1 to 3. */
  slot: number;
  /** Whether it follows another skill of the same group, and so needs a separator. */
  isBelow: boolean;
}

const REPLACES = '已装备其他属性技能, 继续装备将卸下当前槽位其他技能，是否继续?';

/** A skill that can be equipped in the selected slot, or already is. */
export class PrefabUI_FashionSkillEquipItem extends ListItemRender<SkillCandidate> {
  private view!: auto_PrefabUI_FashionSkillEquipItem;

  protected override readyNodeTree(): void {
    this.view = bindView(this.node);
  }

  /**
   * Lets the guide of the skill panel point at the button.
   */
  get button(): Node {
    return this.view.btn_equip;
  }

  protected override onItemEnable(): void {
    const { view } = this;
    this.onTapEvent(view.btn_equip, () => void this.equip());
    this.onTapEvent(view.btn_equip_grey, () => toast('当前槽位已满，请先卸下一个技能!'));
    this.onTapEvent(view.btn_takeOff, () => this.send(() => toast('卸下成功!')));
  }

  protected override onRender({ fashion, slot, isBelow }: SkillCandidate): void {
    const { view } = this;
    const { c, skillDesc } = fashion;
    const fashions = FashionManager.getInstance();
    view.FashionSkillIcon.get(FashionSkillComponent)?.show({ id: c.skillId, quality: c.quality });
    this.setSpriteFrame(view.img_flagBg, `fashion_flagSmallBg_${c.flag}`);
    this.setSpriteFrame(view.icon_flag, `attr_icon_${c.flag}`);
    this.setRichText(view.rt_desc, skillDesc);
    const isIn = fashions.isEquipFashionSkill(c.skillId);
    // A full slot refuses only skills of its own element. If it holds three skills of flag 1,
    // another of flag 1 gets the grey button, while one of flag 2 can still be equipped by
    // replacing them.
    const isRefused = !isIn && fashions.isFashionSkillSlotFull(slot) && !this.replaces(this.data as SkillCandidate);
    view.btn_takeOff.active = isIn;
    view.btn_equip_grey.active = isRefused;
    view.btn_equip.active = !isIn && !isRefused;
    view.img_line.active = isBelow;
    // Measured after the text is set, since the height depends on it.
    this.node.height = Math.ceil(view.rt_desc.height + MARGIN);
  }

  async equip(done?: () => void): Promise<void> {
    // Taken before the dialog is awaited and handed to send, so the request fits the skill that
    // was confirmed even if the row has been given other data by then.
    const { data } = this;
    if (!data) return;
    // The dialog appears only when something would be replaced. Any answer but yes ends here, and
    // done is not called.
    if (this.replaces(data) && (await confirm({ text: Language.getStrByStr(REPLACES) })) !== 'yes') return;
    this.send(() => {
      eventer.emit(GameEvent.EVENT_EQUIP_FASHION_SKILL_SUCCESS);
      toast('装备成功!');
      done?.();
    }, data);
  }

  /** Whether the slot holds skills of another element, which equipping this one would remove. */
  private replaces({ fashion, slot }: SkillCandidate): boolean {
    const flag = FashionManager.getInstance().getSkillSlotFashionSkillFlagByPosIdx(slot);
    // An empty slot has no flag and so nothing to replace.
    return flag !== undefined && flag !== fashion.c.flag;
  }

  /**
   * Equipping and taking off use the same request with slot and skill id; only the callback
   * differs.
   */
  private send(done: () => void, data = this.data): void {
    if (data)
      unlessPending(this, () =>
        FashionManager.getInstance().reqFashionSkillUp(data.slot, data.fashion.c.skillId, done),
      );
  }
}
