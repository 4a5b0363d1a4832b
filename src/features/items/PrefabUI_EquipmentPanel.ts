/*
 * Draws the worn slots, the list for one chosen slot, the scores and the bag count, and redraws
 * them on equipment events. Tabs, taps on a worn slot and the tutorial all set the chosen slot and
 * then rebuild the pieces that the list rows read. Changes of worn pieces take another path: they
 * are compared with the pieces of the last record, and the differences play effects and announce
 * sets. That comparison must come before the slots are drawn, because drawing uses up its marks.
 */
import { battleHooks } from '#battle/core/battleHooks';
import { GuideManager } from '#battle/levels/GuideManager';
import { mustTap } from '#battle/levels/guidePanels';
import { bindView, List, type Node, Widget } from '#engine';
import type { EEquipmentType } from '#shell/data/EquipmentConst';
import { GameData } from '#shell/data/GameData';
import { GameEvent } from '#shell/events/GameEvent';
import { EquipmentGroupJson } from '#shell/tables/EquipmentGroupJson';
import { Language } from '#shell/text/Language';
import { toast } from '#shell/toast';
import { playSound } from '#ui/audio';
import { SpineDelegateComponent } from '#ui/motion/SpineDelegateComponent';
import { showSpine } from '#ui/motion/showSpine';
import { UIBase } from '#ui/panels/UIBase';
import { ui } from '#ui/panels/ui';
import { setTabArr, TabComponent } from '#ui/widgets/TabComponent';
import type { auto_PrefabUI_EquipmentPanel } from '#views';
import type { EquipmentInfo } from './EquipmentInfo.ts';
import { EquipmentManager } from './EquipmentManager.ts';
import { EquipmentUtil, SHOWN_TYPES } from './EquipmentUtil.ts';
import { PrefabUI_EquipmentItem } from './PrefabUI_EquipmentItem.ts';
import { PrefabUI_EquipmentRoleItem } from './PrefabUI_EquipmentRoleItem.ts';

const [RED, WHITE] = [0xff0000, 0xffffff];
/** Space below the list for the back button, standalone and as a tab. */
const FOOT = { alone: 146, inTabs: 16 };

/** Shows the worn and the available equipment, as a tab of the statue's panel or standalone. */
export class PrefabUI_EquipmentPanel extends UIBase {
  private view!: auto_PrefabUI_EquipmentPanel;
  private slot: EEquipmentType = 'weapon';
  private pieces: EquipmentInfo[] = [];
  /** The worn pieces at the last draw; null right after opening. */
  private worn: Map<EEquipmentType, number> | null = null;
  /** Slots whose new piece still has to play its effect. */
  private fresh = new Set<EEquipmentType>();

  private get equipment(): EquipmentManager {
    return EquipmentManager.getInstance();
  }

  protected override onUILoad(): void {
    this.view = bindView(this.node);
    const list = this.view.equipList.get(List) as List;
    // Rows look up their piece by index when they are drawn, so the pieces must be replaced before
    // the list gets its new count. An index past the end is skipped.
    list.render = (row, i) => {
      const piece = this.pieces[i];
      if (piece) row.get(PrefabUI_EquipmentItem)?.onBaseRender(piece);
    };
  }

  override onUIOpen(): void {
    const { view } = this;
    // Must come before onWornChange below: with no earlier record nothing counts as changed, so
    // pieces that were already worn play no effect on opening.
    this.worn = null;
    // Directly under the UI layer the panel stands alone; under any other parent it is treated as
    // a tab.
    this.standAlone(this.node.parent === ui.getLayerNode(this.layerZIndex));
    this.drawHero();
    this.drawTabs();
    this.onWornChange();
    this.updateEquipmentBag();
    this.initEvent(GameEvent.EVENT_TOUCH_ROLE_EQUIP_POS, this.chooseSlot);
    this.initEvent(GameEvent.EVENT_ROLE_EQUIPMENT_CHANGE, this.onWornChange);
    this.initEvent(GameEvent.EVENT_REFRESH_EQUIPMENTLIST, this.onPiecesChange);
    this.initEvent(GameEvent.EVENT_EQUIPMENT_CHANGE, this.onPiecesChange);
    this.onTapEvent(view.btn_view, () => ui.open('PrefabUI_EquipmentAllAttrPanel'));
    this.onTapEvent(view.btn_bag, () => ui.open({ panel: 'PrefabUI_BagPanel', data: { tabSelectIdx: 1 } }));
    this.onTapEvent(view.btn_quickEquip, this.onBtnQuickEquip);
    for (const place of view.roleEquipList2.children) this.onTapEvent(place, () => toast('敬请期待'));
    this.scheduleOnce(() => this.doCheckGuide());
  }

  protected override onUIDisable(): void {
    this.pieces = [];
    // Marks that were not drawn yet are dropped, so they cannot play at the next opening.
    this.fresh.clear();
    this.view.spine_lvup.active = false;
  }

  /** Shows the back button only when standalone, as the statue's panel has its own. */
  private standAlone(isAlone: boolean): void {
    const { btn_back, equips } = this.view;
    const widget = equips.get(Widget) as Widget;
    btn_back.active = isAlone;
    widget.bottom = isAlone ? FOOT.alone : FOOT.inTabs;
  }

  // ---- drawing -----------------------------------------------------------------------------------------------------

  private drawHero(): void {
    const fashion = battleHooks.upFashionId();
    const figure = this.view.spine_role.get(SpineDelegateComponent);
    // Fashion 3, for example, shows heroBigShow_0_3, while 0 or less shows the plain
    // heroBigShow_0.
    figure?.initArmature(fashion > 0 ? `heroBigShow_0_${fashion}` : 'heroBigShow_0');
    figure?.play('idle');
  }

  private drawTabs(): void {
    const { nd_tabContent } = this.view;
    // The position of a tab node is its id and also the index into SHOWN_TYPES, so the nodes must
    // stand in the same order as that list.
    const itemOpts = nd_tabContent.children.map((node, id) => {
      const text = EquipmentUtil.getEquipTypeStr(SHOWN_TYPES[id] ?? '');
      return { id, node, text };
    });
    const selectFunc = (id?: string | number): void => {
      // The id may come as a string, so '2' becomes 2. A missing id becomes NaN, finds no slot and
      // falls back to the weapon.
      this.slot = SHOWN_TYPES[Number(id)] ?? 'weapon';
      this.drawList(true);
    };
    setTabArr({ container: nd_tabContent, itemOpts, selectFunc, selectIndex: 0, useContainerItems: true });
  }

  /** Selects the tab of a slot. */
  private chooseSlot(slot: EEquipmentType): void {
    (this.view.nd_tabContent.get(TabComponent) as TabComponent).defaultSellect = SHOWN_TYPES.indexOf(slot);
    this.slot = slot;
    this.drawList(true);
  }

  /**
   * Refills the list for the current slot. Without fromTop it doesn't scroll, so a refresh caused
   * by an event does not send the player back to the top.
   */
  private drawList(fromTop = false): void {
    const { equipment, slot } = this;
    this.showPieces(equipment.getEquipmentInfosBySort(equipment.getAllList(), slot), fromTop);
  }

  private showPieces(pieces: EquipmentInfo[], fromTop: boolean): void {
    const list = this.view.equipList.get(List) as List;
    // Set before the count, because the row renderer reads from this array.
    this.pieces = pieces;
    list.count = pieces.length;
    this.view.lb_none.active = pieces.length === 0;
    if (fromTop) list.scrollTo(0);
  }

  private onPiecesChange(): void {
    this.drawList();
    this.drawSlots();
    this.updateEquipmentBag();
  }

  private drawSlots(): void {
    SHOWN_TYPES.forEach((slot, i) => {
      const place = this.view.roleEquipList.children[i] as Node;
      const piece = this.equipment.getRoleEquipInfoByEquipType(slot);
      // Set.delete returns true only if the slot was marked, so reading the mark also clears it
      // and the next redraw passes false.
      place.get(PrefabUI_EquipmentRoleItem)?.refreshView(slot, piece, this.fresh.delete(slot));
    });
  }

  private updateText(): void {
    const { lb_zhanli, lb_equipAllScore } = this.view;
    this.setText(lb_zhanli, Language.getStrByStr('{score}', { score: GameData.getInstance().score }));
    this.setText(lb_equipAllScore, this.equipment.getAllRoleEquipmentScore());
  }

  private updateEquipmentBag(): void {
    const { lb_equipmentNum, lb_maxNum } = this.view;
    const { packItemNum } = this.equipment;
    const count = this.equipment.getAllList().length;
    this.setText(lb_equipmentNum, count);
    // A full bag is already red: 250 of 250 is red, 249 of 250 is white.
    this.setTextColor(lb_equipmentNum, count >= packItemNum ? RED : WHITE);
    this.setText(lb_maxNum, `/${packItemNum}`);
  }

  // ---- wearing -----------------------------------------------------------------------------------------------------

  private onWornChange(): void {
    // Marks the new pieces first; drawSlots then hands the marks to the slots.
    this.recordCurRoleEquip();
    this.drawSlots();
    this.updateText();
  }

  /** Records the worn pieces and marks the changes for their effects. */
  private recordCurRoleEquip(): void {
    const before = this.worn;
    // Empty slots give an empty array, which flatMap drops, so only worn pieces remain.
    const pieces = SHOWN_TYPES.flatMap((slot) => this.equipment.getRoleEquipInfoByEquipType(slot) ?? []);
    this.worn = new Map(pieces.map(({ c, id }) => [c.type, id]));
    // Compares the piece ids slot by slot. If the weapon goes from id 5 to id 9, the weapon is
    // marked; a slot that was just emptied has no piece here and is not marked.
    const changed = before ? pieces.filter(({ c, id }) => before.get(c.type) !== id) : [];
    this.fresh = new Set(changed.map(({ c }) => c.type));
    if (changed.length === 0) return;
    // Scheduled once for the whole change, so replacing six pieces plays one sound and one
    // animation.
    this.scheduleOnce(() => this.celebrate());
    // The Set merges equal group ids, so several new pieces of one set lead to a single
    // announcement.
    for (const set of new Set(changed.map(({ c }) => c.groupId))) this.announceSet(set);
  }

  private celebrate(): void {
    playSound('yingxiongshengji');
    showSpine(this.view.spine_lvup);
  }

  /** Announces a set bonus, which improves with every second piece. */
  private announceSet(set: number): void {
    const hasNum = this.equipment.getEquipCountByEquipGroupId(set);
    // Group 0 means no set. With three pieces the odd count stays silent, and the fourth announces
    // 4/6.
    if (!set || hasNum % 2 === 1) return;
    const groupName = EquipmentGroupJson.getData(set)?.name ?? '';
    toast('激活套装效果: {groupName} ({hasNum}/6)', { groupName, hasNum });
  }

  /** Puts on the strongest piece of every slot. */
  private onBtnQuickEquip(): void {
    const changes: Record<number, number> = {};
    for (const slot of SHOWN_TYPES) {
      const pieces = this.equipment.getEquipInfoForEquipScoreByEquipType(slot);
      // Takes the first match, so it relies on the manager returning the strongest piece first.
      // Pieces that fail either flag are passed over in favour of the next one.
      const best = pieces.find((piece) => piece.isCheckEquip && piece.isRoleCanEquip);
      const index = EquipmentUtil.getTypeIndexByType(slot);
      // Slots whose best piece is already worn are left out of the request. The index is compared
      // with undefined so that an index of 0 would still count.
      if (best && !best.isRoleEquip && index !== undefined) changes[index] = best.id;
    }
    if (Object.keys(changes).length === 0) toast('没有可替换的装备');
    else this.equipment.reqEquipmentChangeAll(changes, () => this.onWornChange());
  }

  // ---- tutorial ----------------------------------------------------------------------------------------------------

  private doCheckGuide(): void {
    // Only step 0 starts the tutorial, and only if the manager offers a piece for it.
    if (GuideManager.getInstance().equipmentGuideStep !== 0) return;
    const piece = this.equipment.getGuideEquipmentInfo();
    if (!piece) return;
    // Must come first, as it fills the pieces of the slot that the next line reorders.
    this.chooseSlot(piece.c.type);
    // Moves the piece to the front without listing it twice, so that row 0, the target below, is
    // certain to show it.
    this.showPieces([piece, ...this.pieces.filter((other) => other !== piece)], true);
    const cell = (this.view.equipList.get(List) as List).rowAt(0);
    // The forced tap goes through the row's own ontapSelf, which clicks the icon's button.
    if (cell) mustTap({ target: cell, compFunc: () => cell.get(PrefabUI_EquipmentItem)?.ontapSelf() });
  }
}
