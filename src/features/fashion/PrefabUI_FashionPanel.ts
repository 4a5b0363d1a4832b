/*
 * Shows the fashions as a list with one of them drawn large, and sends the requests to unlock and
 * wear it. Opening the panel sorts the fashions and selects the first; after that the data, item
 * and selection events all end in updateView, which redraws the counter, the list and the selected
 * fashion from the live FashionInfo objects. The actions work on the selected fashion too, so what
 * is drawn and what is requested stay the same thing. A short guide runs on top and picks its next
 * step from the current state.
 */
import { GuideManager } from '#battle/levels/GuideManager';
import { mustTap, say } from '#battle/levels/guidePanels';
import { bindView, List, type Node } from '#engine';
import { ItemManager } from '#shell/data/ItemManager';
import { GameEvent } from '#shell/events/GameEvent';
import { unlessPending } from '#shell/net/unlessPending';
import { Language } from '#shell/text/Language';
import { toast } from '#shell/toast';
import { playSound } from '#ui/audio';
import { visibleRedPoint } from '#ui/badges/visibleRedPoint';
import { showSpine } from '#ui/motion/showSpine';
import { UIBase } from '#ui/panels/UIBase';
import { ui } from '#ui/panels/ui';
import { ItemComponent } from '#ui/widgets/ItemComponent';
import type { auto_PrefabUI_FashionPanel } from '#views';
import {
  drawAttributes,
  drawFigure,
  drawSkillAndBullet,
  drawStars,
  fashionName,
  fashionTotals,
  fitFigure,
} from './drawFashion.ts';
import type { FashionInfo } from './FashionInfo.ts';
import { FashionManager } from './FashionManager.ts';
import { FASHION_GUIDE } from './fashionGuide.ts';
import { PrefabUI_FashionItem } from './PrefabUI_FashionItem.ts';

/**
 * Each rule is passed through getStrByStr whole, with its markup, and the results are joined by
 * line breaks when the rules button is tapped.
 */
const RULES = [
  '1.时装提供连携技能和专属子弹。',
  '2.连携技能可进行装配，<color=#159535>装配的连携技能全部生效。</color>',
  '3.专属子弹穿戴对应的时装后生效。 ',
  '4.合理搭配时装和上阵伙伴，可极大提升战斗力！ ',
];

/**
 * Shared by the button and the guide, so both lead to the same panel.
 */
const openSkills = (): void => void ui.open('PrefabUI_FashionSkillPanel');

/** The fashion tab of the statue's screen, where fashions are unlocked, upgraded and worn. */
export class PrefabUI_FashionPanel extends UIBase {
  private view!: auto_PrefabUI_FashionPanel;
  /** Sorted on opening only. */
  private fashions: FashionInfo[] = [];
  /**
   * An index into the sorted list, not a config id. It stays on the same fashion while data
   * changes because the list is not sorted again until the next opening.
   */
  private selected = 0;

  private get list(): List {
    return this.view.fashionList.get(List) as List;
  }

  /**
   * Needs a list that is not empty. The index itself stays in range, since changeFashion refuses
   * positions without a fashion.
   */
  private get shown(): FashionInfo {
    return this.fashions[this.selected] as FashionInfo;
  }

  protected override onUILoad(): void {
    this.view = bindView(this.node);
    // The callback reads the list and the selection when a row is rendered, so it is set once here
    // and stays right for later openings. An index without a fashion leaves the row as it is.
    this.list.render = (row, index) => {
      const fashion = this.fashions[index];
      if (!fashion) return;
      row.get(PrefabUI_FashionItem)?.onBaseRender({ fashion, index, isSelected: index === this.selected });
    };
  }

  override onUIOpen(): void {
    const { view } = this;
    // Index 0 goes with the sort below: the panel opens on a fashion that can be unlocked if there
    // is one, otherwise on the worn one.
    this.selected = 0;
    fitFigure(view.nd_show, view.nd_figure);
    // Must come before updateView, which reads the selected fashion at once.
    this.fashions = inOrder(FashionManager.getInstance());
    this.updateView();
    this.initEvent(GameEvent.EVENT_UPDATE_FASHION_DATA, this.updateView);
    // Item counts decide the cost line, so a change of items redraws the panel as well.
    this.initEvent(GameEvent.EVENT_REFRESH_ITEM, this.updateView);
    this.initEvent(GameEvent.EVENT_SELECTED_FASHION, this.changeFashion);
    // Neither arrow checks the range. At index 0 this passes -1, which changeFashion ignores.
    this.onTapEvent(view.btn_left, () => this.changeFashion(this.selected - 1));
    this.onTapEvent(view.btn_right, () => this.changeFashion(this.selected + 1));
    this.onTapEvent(view.btn_levelUp, () =>
      ui.open({ panel: 'PrefabUI_FashionStarLevelUpPanel', data: { fashion: this.shown } }),
    );
    this.onTapEvent(view.btn_unlock, () => this.unlock());
    this.onTapEvent(view.btn_unlock_grey, () => toast('暂未获得该时装!'));
    this.onTapEvent(view.btn_wear, this.wear);
    this.onTapEvent(view.btn_takeOff, () => this.dress(() => toast('卸下成功!')));
    this.onTapEvent(view.btn_attrAll, () => ui.open({ panel: 'PrefabTip_AllAttrShow', data: fashionTotals() }));
    this.onTapEvent(view.btn_rule, () => {
      const txt = RULES.map((rule) => Language.getStrByStr(rule)).join('\n');
      ui.open({ panel: 'PrefabTip_Rule', data: { txt } });
    });
    this.onTapEvent(view.btn_skillEquip, openSkills);
    this._disposeArr.push(
      visibleRedPoint('时装需要穿戴', view.nd_redWear),
      visibleRedPoint('时装可装备技能', view.nd_redEquipSkill),
    );
    this.scheduleOnce(() => this.doCheckGuide());
  }

  protected override onUIDisable(): void {
    this.fashions = [];
    // The effect is switched off here so that it is not still visible when the panel is opened
    // again.
    this.view.spine_lvup.active = false;
  }

  // ---- drawing ------------------------------------------------------------------------------------------------------

  private updateView(): void {
    const owned = this.fashions.filter(({ isUnlock }) => isUnlock).length;
    this.setText(this.view.lb_unlockFashion, `${owned}/${this.fashions.length}`);
    this.list.count = this.fashions.length;
    this.updateViewForCurShowFashion();
  }

  private changeFashion(index: number): void {
    // Also stops the redraw when the selected cell is tapped again.
    if (index === this.selected || !this.fashions[index]) return;
    this.selected = index;
    this.updateView();
  }

  private updateViewForCurShowFashion(): void {
    const { view, shown } = this;
    const { c, isUnlock, isMaxFashionStarLevel, isCanUnlock, isRoleWear: isWorn } = shown;
    view.btn_left.active = this.selected > 0;
    view.btn_right.active = this.selected < this.fashions.length - 1;
    drawFigure(view.spine_role, shown);
    drawStars(view.fashionStarList, shown.fashionStarLevel);
    drawAttributes(this, view.attr, shown, '');
    this.drawSkillBlock(shown);
    this.setText(view.lb_fashionName, fashionName(shown));
    this.setSpriteFrame(view.img_flagBg, `fashion_flagBg_${c.flag}`);
    this.setSpriteFrame(view.icon_flag, `attr_icon_${c.flag}`);
    // An owned fashion offers either wearing or taking off, plus the star upgrade until it has the
    // most stars.
    view.btn_levelUp.active = isUnlock && !isMaxFashionStarLevel;
    view.btn_wear.active = isUnlock && !isWorn;
    view.btn_takeOff.active = isUnlock && isWorn;
    view.btn_unlock.active = isCanUnlock;
    // The grey button stands in for a fashion that is neither owned nor unlockable; a tap on it
    // only shows a message.
    view.btn_unlock_grey.active = !isUnlock && !isCanUnlock;
    view.nd_redUnlock.active = isCanUnlock;
    // With the most stars there is no further price, so the cost line is hidden and not filled.
    view.nd_item.active = !isMaxFashionStarLevel;
    if (!isMaxFashionStarLevel) this.drawCost(shown);
  }

  /** A locked fashion shows a lock layer in place of the names and levels of its skill and bullet. */
  private drawSkillBlock(fashion: FashionInfo): void {
    const { view } = this;
    const { c, isUnlock } = fashion;
    drawSkillAndBullet(this, view, fashion);
    const isEquipped = FashionManager.getInstance().isEquipFashionSkill(c.skillId);
    this.setText(view.lb_skillState, Language.getStrByStr(isEquipped ? '已装备' : '未装备'));
    this.setSpriteFrame(view.img_skillFlagBg, `fashion_flagSmallBg_${c.flag}`);
    this.setSpriteFrame(view.icon_skillFlag, `attr_icon_${c.flag}`);
    const { lb_skillName, lb_skillState, lb_skillLv, lb_bulletName, lb_bulletState, lb_bulletLv } = view;
    for (const label of [lb_skillName, lb_skillState, lb_skillLv, lb_bulletName, lb_bulletState, lb_bulletLv]) {
      label.active = isUnlock;
    }
    view.nd_skillLock.active = !isUnlock;
    for (const mask of [view.img_skillMask, view.img_bulletMask])
      this.setSpriteFrame(mask, `bulletQuality_${c.quality}`);
  }

  /** Shows the item that can pay for the next star, or the fashion's own item when none can. */
  private drawCost({ c, isUnlock, isCanUnlock, payableStarItem, price }: FashionInfo): void {
    const { view } = this;
    const [own] = c.starUpItem;
    // The two cases pay for different things: an owned fashion needs an item that covers the next
    // star, a locked one needs what unlocks it.
    const isPayable = isUnlock ? payableStarItem !== undefined : isCanUnlock;
    const item = isUnlock ? (payableStarItem ?? own) : c.itemId;
    const held = ItemManager.getInstance().getNum(item);
    view.nd_item.find('ItemIcon')?.get(ItemComponent)?.show({ id: item });
    // The red dot appears only when the fashion's own star item can pay. If another item has to
    // pay, the number is white but the dot stays off.
    view.nd_redLvUp.active = isUnlock && payableStarItem === own;
    view.lb_num_white.active = isPayable;
    view.lb_num_red.active = !isPayable;
    // For an owned fashion with 12 items held and a price of 30 that nothing covers, this gives a
    // red 12 followed by /30. A locked fashion that cannot be unlocked shows a red 0 whatever is
    // held.
    this.setText(isPayable ? view.lb_num_white : view.lb_num_red, isUnlock || isPayable ? held : 0);
    this.setText(view.lb_need, `/${price}`);
  }

  // ---- actions ------------------------------------------------------------------------------------------------------

  private unlock(onClosed?: () => void): void {
    // Kept in a constant because the reply arrives later: the success panel must show the fashion
    // that was requested, even if another one has been selected meanwhile.
    const fashion = this.shown;
    if (!ItemManager.getInstance().hasEnough(fashion.c.itemId, fashion.price, true)) return;
    unlessPending(this, () =>
      FashionManager.getInstance().reqFashionUp(fashion.configId, () =>
        ui.open({ panel: 'PrefabUI_FashionUnlockSuccessPanel', data: { fashion }, onClosed }),
      ),
    );
  }

  private wear(): void {
    this.dress(() => {
      playSound('yingxiongshengji');
      showSpine(this.view.spine_lvup);
      toast('穿戴成功!');
    });
  }

  private dress(done: () => void): void {
    // Wearing and taking off send the same request with the same id; the two callers differ only
    // in what they do on success.
    unlessPending(this, () => FashionManager.getInstance().reqFashionDress(this.shown.configId, done));
  }

  // ---- tutorial ----------------------------------------------------------------------------------------------------

  /** The guide: unlock the first fashion, wear it, and open the skill slots. */
  private doCheckGuide(): void {
    const { btn_unlock, btn_wear, btn_skillEquip } = this.view;
    // The first fashion is also the selected one when the guide starts on opening. The buttons act
    // on the selected fashion, so the steps below rely on the two being the same.
    const [first] = this.fashions;
    const guide = GuideManager.getInstance();
    // A value above 0 means that the guide has been completed. The last step stores 1.
    if (guide.getUnlockSystemGuideStepValue(FASHION_GUIDE) > 0 || !first) return;
    const fashions = FashionManager.getInstance();
    // Each message leads back here, and the state then selects the following step. Once the first
    // fashion is unlocked it takes the wear branch, and once one is worn it takes the skill
    // branch.
    const next = (): void => this.doCheckGuide();
    const lead = (target: Node, compFunc: () => void): void => mustTap({ target, touchEffctNode: target, compFunc });
    if (fashions.curRoleWearFashion) {
      // A skill that is already in a slot completes the guide without another tap.
      if (fashions.getSkillSlotFashionSkills(false).length > 0) guide.reqDoUnlockSystemGuide(FASHION_GUIDE, 1);
      else lead(btn_skillEquip, openSkills);
    } else if (first.isCanUnlock) {
      // The message waits until the success panel has been closed, since unlock hands this
      // callback on as onClosed.
      lead(btn_unlock, () => this.unlock(() => say('时装可以提供属性加成，无需穿戴也会生效。', next, 0.2)));
    } else if (first.isUnlock) {
      lead(btn_wear, () => {
        this.wear();
        say('时装的外观和专属子弹需要穿戴后才会生效。', next, 0.5);
      });
    }
  }
}

/** Sorts the fashions: unlockable ones, the worn one, other owned ones, and then the locked ones. */
function inOrder(manager: FashionManager): FashionInfo[] {
  // The lowest group comes first. Being unlockable is tested before anything else, so it wins over
  // the other states.
  const group = (fashion: FashionInfo): number => {
    if (fashion.isCanUnlock) return 0;
    return fashion.isRoleWear ? 1 : fashion.isUnlock ? 2 : 3;
  };
  // Equal groups give 0, and the manager's own order then decides. The worn fashion against a
  // locked one gives 1 - 3 = -2, so the worn one comes first.
  return manager.fashionInfoList.sort((a, b) => group(a) - group(b) || manager.fashionSortCompareFn(a, b));
}
