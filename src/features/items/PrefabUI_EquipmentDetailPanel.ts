/*
 * Shows an identified piece and offers to lock, equip, take off or dismantle it. The request holds
 * the piece and the calling screen, and refreshView derives the visible buttons from both. Each
 * action sends a request and emits an event on success, so that other screens can redraw. Locking
 * keeps the card open and redraws it, while the other actions close it. In the tutorial this card
 * follows the identification card and ends with equipping the piece.
 */
import { GuideManager } from '#battle/levels/GuideManager';
import { mustTap } from '#battle/levels/guidePanels';
import { bindView } from '#engine';
import { ItemManager } from '#shell/data/ItemManager';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { unlessPending } from '#shell/net/unlessPending';
import { Language } from '#shell/text/Language';
import { toast } from '#shell/toast';
import { playSound } from '#ui/audio';
import { showSpine } from '#ui/motion/showSpine';
import type { auto_PrefabUI_EquipmentDetailPanel } from '#views';
import { confirmFine, isFine } from './confirmFine.ts';
import { EquipmentCard } from './EquipmentCard.ts';
import type { EquipmentInfo } from './EquipmentInfo.ts';
import { EquipmentManager } from './EquipmentManager.ts';

/** The opening data. The screen that opens the card determines its buttons. */
interface PieceRequest {
  equipmentInfo: EquipmentInfo;
  isEquipmentSystem?: boolean;
  isBagSystem?: boolean;
  /** True when the piece has just been identified. */
  isPlayAnim?: boolean;
}

/** The card of an owned, identified piece. */
export class PrefabUI_EquipmentDetailPanel extends EquipmentCard {
  declare protected view: auto_PrefabUI_EquipmentDetailPanel;
  private request!: PieceRequest;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  override onUIOpen(request: PieceRequest): void {
    const { view } = this;
    this.request = request;
    this.refreshView();
    if (request.isPlayAnim) this.scheduleOnce(() => this.playAnim());
    // The handlers are passed unbound although they use `this`, so onTapEvent has to call them
    // with the panel. Both lock buttons share one handler, as the request switches the state
    // either way.
    for (const lock of [view.btn_lock, view.btn_unlock]) this.onTapEvent(lock, this.onBtnLockOrBtnUnlock);
    // Wrapped so that no argument from the tap can end up in the optional `done` parameter.
    this.onTapEvent(view.btn_equip, () => this.onBtnEquip());
    this.onTapEvent(view.btn_off, this.onBtnOff);
    this.onTapEvent(view.btn_fenjie, this.onBtnFenJie);
  }

  protected override onUIOpend(): void {
    this.onCheckGuide();
  }

  protected override onUIDisable(): void {
    // Hides the effect when the card is disabled, so it isn't still visible at the next opening.
    this.view.spine_lvup.active = false;
  }

  private get piece(): EquipmentInfo {
    return this.request.equipmentInfo;
  }

  private refreshView(): void {
    const { view, piece } = this;
    const { isEquipmentSystem = false, isBagSystem = false } = this.request;
    const { isRoleEquip, isRoleCanEquip, isLockEquip } = piece;
    this.drawPiece(piece);
    view.btn_lock.active = isLockEquip;
    view.btn_unlock.active = !isLockEquip;
    view.nd_needLv.active = !isRoleCanEquip;
    this.setText(view.lb_needLv, Language.getStrByStr('需要玩家等级达到{lv}', { lv: piece.c.level }));
    // A worn piece gets this label on other screens, but the take-off button on the equipment
    // screen. The equip button also needs a sufficient player level, so a piece above that level
    // shows just the level note.
    view.lb_equiped.active = isRoleEquip && !isEquipmentSystem;
    view.btn_off.active = isRoleEquip && isEquipmentSystem;
    view.btn_equip.active = !isRoleEquip && isEquipmentSystem && isRoleCanEquip;
    view.btn_fenjie.active = !isRoleEquip && (isEquipmentSystem || isBagSystem);
    // Runs after the single buttons have been set, because the group is hidden when none of its
    // children is active. A worn piece opened from the bag, for example, has neither an equip, a
    // take-off nor a dismantle button.
    view.nd_btns.active = view.nd_btns.children.some(({ active }) => active);
    this.fit();
  }

  // ---- actions ------------------------------------------------------------------------------------------------------

  private onBtnLockOrBtnUnlock(): void {
    unlessPending(this, () =>
      EquipmentManager.getInstance().reqEquipmentLock(this.piece.id, () => {
        // The message reads the lock state after the request, so the manager must have updated
        // this same piece object by then.
        toast(this.piece.isLockEquip ? '已锁定' : '取消锁定');
        eventer.emit(GameEvent.EVENT_EQUIPMENT_CHANGE);
        this.refreshView();
      }),
    );
  }

  private onBtnEquip(done?: () => void): void {
    const { id, c } = this.piece;
    unlessPending(this, () =>
      EquipmentManager.getInstance().reqPartChange(id, 1, c.type, () => {
        this.closeSelf();
        // Called only on success, which lets the tutorial report its progress once the piece is
        // really worn.
        done?.();
        eventer.emit(GameEvent.EVENT_ROLE_EQUIPMENT_CHANGE);
      }),
    );
  }

  private onBtnOff(): void {
    const { id, c } = this.piece;
    unlessPending(this, () =>
      EquipmentManager.getInstance().reqPartChange(id, 2, c.type, () => {
        this.closeSelf();
        eventer.emit(GameEvent.EVENT_ROLE_EQUIPMENT_CHANGE);
      }),
    );
  }

  private async onBtnFenJie(): Promise<void> {
    const { id, c, isLockEquip } = this.piece;
    // A locked piece is refused before any question is asked or request sent.
    if (isLockEquip) {
      toast('装备已锁定,无法分解');
      return;
    }
    if (isFine(c.quality) && !(await confirmFine())) return;
    unlessPending(this, () => {
      // Recorded before the piece is dismantled, because the reward display in the callback works
      // from these records.
      ItemManager.getInstance().recordsCurNum();
      EquipmentManager.getInstance().ReqCutSingle(id, () => {
        this.closeSelf();
        eventer.emit(GameEvent.EVENT_REFRESH_EQUIPMENTLIST);
        ItemManager.getInstance().doShowGetRewardByRecords();
      });
    });
  }

  // ---- animations ---------------------------------------------------------------------------------------------------

  private playAnim(): void {
    playSound('yingxiongshengji');
    showSpine(this.view.spine_lvup);
  }

  /** Runs the tutorial's last step, in which the piece is equipped. */
  private onCheckGuide(): void {
    const { btn_equip } = this.view;
    const guide = GuideManager.getInstance();
    // The equip button is inactive if the player's level is too low or the card was opened outside
    // the equipment screen; the tutorial then doesn't force a tap.
    if (!btn_equip.active || guide.equipmentGuideStep !== 0) return;
    if (EquipmentManager.getInstance().getGuideEquipmentInfo()?.id !== this.piece.id) return;
    const learned = () => guide.reqDoUnlockSystemGuide('guideEquipment', 1);
    // The forced tap runs the same code as the button, with the tutorial's completion added as the
    // callback.
    mustTap({ target: btn_equip, compFunc: () => this.onBtnEquip(learned) });
  }
}
