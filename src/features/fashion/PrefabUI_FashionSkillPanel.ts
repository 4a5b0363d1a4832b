/*
 * Shows the skill slots above one of two areas: details of all slots, or the skills that fit the
 * selected slot. The choice between the areas is stored in the visibility of the nodes, which
 * choose sets before it calls updateView. A slot is selected through EVENT_READY_EQUIP_FASHION,
 * and every change of the fashion data redraws the slots and the visible area. Slots are counted
 * from 0 in this class and from 1 in the manager's slot look-ups and requests. The guide that
 * began in the fashion panel ends here.
 */
import { GuideManager } from '#battle/levels/GuideManager';
import { mustTap } from '#battle/levels/guidePanels';
import { bindView, ScrollView } from '#engine';
import { GameEvent } from '#shell/events/GameEvent';
import { Language } from '#shell/text/Language';
import { playSound } from '#ui/audio';
import { showCopies } from '#ui/lists/showCopies';
import { showSpine } from '#ui/motion/showSpine';
import { UIBase } from '#ui/panels/UIBase';
import { ui } from '#ui/panels/ui';
import type { auto_PrefabUI_FashionSkillPanel } from '#views';
import { drawFigure, drawStars, fashionName, fitFigure } from './drawFashion.ts';
import type { FashionInfo } from './FashionInfo.ts';
import { FashionManager } from './FashionManager.ts';
import { FashionUtil } from './FashionUtil.ts';
import { FASHION_GUIDE } from './fashionGuide.ts';
import { PrefabUI_FashionSkillEquipItem } from './PrefabUI_FashionSkillEquipItem.ts';
import { PrefabUI_FashionSkillEquipItem2 } from './PrefabUI_FashionSkillEquipItem2.ts';
import { PrefabUI_FashionSkillPosDetailItem } from './PrefabUI_FashionSkillPosDetailItem.ts';
import { PrefabUI_FashionSkillPosItem } from './PrefabUI_FashionSkillPosItem.ts';

const RULES = [
  '1.时装连携技能可进行装配，<color=#159535>装配的连携技能全部生效。</color> ',
  '2.同一槽位只能装配相同属性的技能。 ',
  '3.每个槽位最多可装配3个技能。 ',
];
/**
 * Matches no slot index, so no slot is highlighted after opening.
 */
const NONE = -1;

/** The three skill slots. It shows either an overview of all slots or the candidates for the selected one. */
export class PrefabUI_FashionSkillPanel extends UIBase {
  private view!: auto_PrefabUI_FashionSkillPanel;
  /** Index of the selected slot. It stays highlighted in the overview. */
  private selected = NONE;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  override onUIOpen(): void {
    const { view } = this;
    this.selected = NONE;
    fitFigure(view.nd_show, view.nd_figure);
    this.drawHero();
    // Also draws the slots for the first time, through updateView.
    this.choose(false);
    this.initEvent(GameEvent.EVENT_READY_EQUIP_FASHION, this.readyEquipFashionSkill);
    this.initEvent(GameEvent.EVENT_UPDATE_FASHION_DATA, this.updateView);
    this.initEvent(GameEvent.EVENT_EQUIP_FASHION_SKILL_SUCCESS, () => {
      playSound('yingxiongshengji');
      showSpine(view.spine_lvup);
    });
    this.onTapEvent(view.btn_rule, () => {
      const txt = RULES.map((rule) => Language.getStrByStr(rule)).join('\n');
      ui.open({ panel: 'PrefabTip_Rule', data: { txt } });
    });
    this.onTapEvent(view.btn_return, () => this.closeSelf());
    this.onTapEvent(view.btn_back, () => this.choose(false));
    this.scheduleOnce(() => this.doCheckGuide());
  }

  protected override onUIDisable(): void {
    this.view.spine_lvup.active = false;
  }

  private drawHero(): void {
    const { view } = this;
    const worn = FashionManager.getInstance().curRoleWearFashion;
    drawFigure(view.spine_role, worn);
    view.lb_defaultName.active = !worn;
    // Both belong to a worn fashion; without one the default name takes their place.
    view.img_flagBg.active = view.sc_star.active = Boolean(worn);
    if (!worn) return;
    this.setText(view.lb_fashionName, fashionName(worn));
    this.setSpriteFrame(view.img_flagBg, `fashion_flagBg_${worn.c.flag}`);
    this.setSpriteFrame(view.icon_flag, `attr_icon_${worn.c.flag}`);
    drawStars(view.sc_star, worn.fashionStarLevel);
  }

  // ---- slots -------------------------------------------------------------------------------------------------------

  private get isChoosing(): boolean {
    // Read from the node, so there is no second flag that could disagree with what is visible.
    return this.view.nd_equipFashionSkill.active;
  }

  /** Switches between the candidates for the selected slot and the overview. */
  private choose(isChoosing: boolean): void {
    const { view } = this;
    view.nd_equipFashionSkill.active = view.btn_back.active = isChoosing;
    view.nd_skillDetail.active = view.btn_return.active = !isChoosing;
    this.updateView();
  }

  private readyEquipFashionSkill(index: number): void {
    // A second tap on the slot being edited changes nothing and keeps the scroll position. From
    // the overview the same slot opens its candidates again.
    if (this.isChoosing && index === this.selected) return;
    this.selected = index;
    this.choose(true);
  }

  private updateView(): void {
    const { view, selected } = this;
    // The slots are read afresh on every draw, so the cells follow the manager's data. The
    // position in the list becomes the index that is compared with the selection.
    const slots = FashionManager.getInstance()
      .getSkillSlotFashionSkills()
      .map((skills, index) => ({ skills, index, isSelected: index === selected }));
    showCopies(view.slot, slots, (cell, slot) => cell.get(PrefabUI_FashionSkillPosItem)?.onBaseRender(slot));
    // Only the visible area is filled; choose draws the other one when it switches.
    if (this.isChoosing) this.updateViewForEquipFashionSkill();
    else {
      showCopies(view.slotDetail, slots, (row, slot) =>
        row.get(PrefabUI_FashionSkillPosDetailItem)?.onBaseRender(slot),
      );
    }
  }

  private updateViewForEquipFashionSkill(): void {
    const { view, selected } = this;
    // The first slot has index 0 here and number 1 for the manager and the candidates.
    const slot = selected + 1;
    const groups = candidatesFor(slot);
    this.setText(view.lb_posName, FashionUtil.getFashionSkillPosName(selected));
    // The star row serves as a counter here: a slot with 2 skills lights 2 marks.
    drawStars(view.skillNumList, FashionManager.getInstance().getSkillSlotFashionSkills()[selected]?.length ?? 0);
    view.lb_emptySkill.active = groups.length === 0;
    view.fashionSkillList.active = groups.length > 0;
    // Each group becomes a row of its own. Within a group, every skill but the first is marked as
    // lying below another, which draws the separator.
    showCopies(view.group, groups, (row, group) =>
      row
        .get(PrefabUI_FashionSkillEquipItem2)
        ?.onBaseRender(group.map((fashion, i) => ({ fashion, slot, isBelow: i > 0 }))),
    );
    // Every redraw of the candidates returns to the top, where the skills already in the slot
    // stand.
    view.fashionSkillList.get(ScrollView)?.scrollTo({ x: 0, y: 0 });
  }

  // ---- tutorial ----------------------------------------------------------------------------------------------------

  /** The guide: select the first slot and equip a skill. */
  private doCheckGuide(): void {
    const { slot } = this.view;
    const fashions = FashionManager.getInstance();
    const guide = GuideManager.getInstance();
    // The same guide value as in the fashion panel, so completing it in either place ends it in
    // both.
    if (guide.getUnlockSystemGuideStepValue(FASHION_GUIDE) > 0) return;
    const end = (): void => guide.reqDoUnlockSystemGuide(FASHION_GUIDE, 1);
    // A skill in any slot means there is nothing left to teach, and the guide is recorded as done.
    if (fashions.getSkillSlotFashionSkills(false).length > 0) end();
    else if (fashions.hasUnlockFashion() && slot.active) {
      // The tap does what a tap on the first slot does. The next step is deferred, because it
      // needs the rows of candidates that this selection draws.
      const compFunc = (): void => {
        this.readyEquipFashionSkill(0);
        this.scheduleOnce(() => this.leadToSkill(end));
      };
      mustTap({ target: slot, touchEffctNode: slot, compFunc });
    }
  }

  private leadToSkill(end: () => void): void {
    const { fashionSkillList, group } = this.view;
    // The search starts at view.group itself, which has to be the row of the first group.
    const first = group.find('skill')?.get(PrefabUI_FashionSkillEquipItem);
    // With no candidate to point at, the guide stops without being recorded, so it can start again
    // on a later opening.
    if (!first || !fashionSkillList.active) return;
    // The end is passed as the success callback. Declining the dialog or a failed request
    // therefore does not complete the guide.
    mustTap({ target: first.button, touchEffctNode: first.button, compFunc: () => void first.equip(end) });
  }
}

/** Groups of skills for a slot: its own with those of the same element, then each skill whose element is in no slot. */
function candidatesFor(slot: number): FashionInfo[][] {
  // If slot 1 holds a skill of flag 1, slot 2 one of flag 2, and skills of flags 1, 2 and 3 are
  // idle, slot 1 gets two groups: its own skill with the idle one of flag 1, then the idle one of
  // flag 3. Flag 2 is left out because it belongs to another slot.
  const fashions = FashionManager.getInstance();
  const flag = fashions.getSkillSlotFashionSkillFlagByPosIdx(slot);
  const taken = fashions.getSkillSlotFashionSkillFlags();
  const idle = fashions.idleSkillFashions;
  // The equipped skills come first, then the idle ones of the same element. An id without a
  // fashion is dropped. An empty slot has no flag, so nothing matches it.
  const own = (fashions.getSkillSlotFashionSkills()[slot - 1] ?? [])
    .flatMap((id) => FashionUtil.getFashionInfoByFashionSkillId(id) ?? [])
    .concat(idle.filter(({ c }) => c.flag === flag));
  // Each of these stands in a group of its own, even when two share an element.
  const others = idle.filter(({ c }) => !taken[c.flag]).map((fashion) => [fashion]);
  // An empty group is left out, so that the list does not begin with a blank row and its length
  // tells whether there is anything to equip.
  return own.length > 0 ? [own, ...others] : others;
}
