/*
 * Draws one worn slot, either with its piece or with the icon of the empty slot type, and plays
 * sparks and a sweeping light when the piece is new. The owner calls refreshView for each redraw,
 * which first ends the effect still running, then sets every part again. Hiding the slot ends the
 * effect too. Taps are reported as a slot choice, and a filled slot also opens the details.
 */
import { bindView, Particles, tween, tweens } from '#engine';
import type { EEquipmentType } from '#shell/data/EquipmentConst';
import { GameConsts } from '#shell/data/GameConsts';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { Language } from '#shell/text/Language';
import { UIBase } from '#ui/panels/UIBase';
import { ui } from '#ui/panels/ui';
import type { auto_PrefabUI_EquipmentRoleItem } from '#views';
import type { EquipmentInfo } from './EquipmentInfo.ts';
import { EquipmentManager } from './EquipmentManager.ts';

/** Start and end of the light that sweeps over a newly equipped piece. */
const [FROM, TO] = [
  { x: -62, y: 52 },
  { x: 65, y: -54 },
];
/**
 * Duration of one pass; the two passes take 1.2 together, and then the sparks play again.
 */
const SWEEP = 0.6;

/** A slot beside the hero. */
export class PrefabUI_EquipmentRoleItem extends UIBase {
  private view!: auto_PrefabUI_EquipmentRoleItem;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  protected override onUIDisable(): void {
    this.stop();
  }

  refreshView(slot: EEquipmentType, piece: EquipmentInfo | undefined, isNew: boolean): void {
    const { view } = this;
    const equipment = EquipmentManager.getInstance();
    // Comes before the drawing, so an effect for the previous piece cannot go on over the new one.
    this.stop();
    for (const part of [view.img_bg, view.icon_equipType]) part.active = !piece;
    for (const part of [view.icon_quality, view.icon_equipment, view.lb_equipLv]) part.active = piece !== undefined;
    // Compared with true and false on purpose: without a piece the value is undefined, and both
    // lock icons stay hidden.
    view.img_lock.active = piece?.isLockEquip === true;
    view.img_unlock.active = piece?.isLockEquip === false;
    view.nd_redCanEquip.active = equipment.canFill(slot);
    view.nd_equipUpArrowRed.active = piece !== undefined && equipment.canImprove(slot);
    if (piece) this.drawPiece(piece);
    else this.setSpriteFrame(view.icon_equipType, `icon_${slot}`);
    if (piece && isNew) this.showEquipedEffect(piece.c.quality);
    this.onTapEvent(this.node, () => {
      // Sent for empty slots as well, so that a listener can show the pieces that fit.
      eventer.emit(GameEvent.EVENT_TOUCH_ROLE_EQUIP_POS, slot);
      if (!piece) return;
      const data = { equipmentInfo: piece, isEquipmentSystem: true, isBagSystem: false };
      ui.open({ panel: 'PrefabUI_EquipmentDetailPanel', data });
    });
  }

  private drawPiece({ c }: EquipmentInfo): void {
    const { icon_quality, icon_equipment, lb_equipLv } = this.view;
    this.setSpriteFrame(icon_quality, `itemQuality_${c.quality}`);
    // The picture depends on type and quality alone: a weapon of quality 3 uses weapon_3, whatever
    // its level.
    this.setSpriteFrame(icon_equipment, `${c.type}_${c.quality}`);
    this.setText(lb_equipLv, Language.getStrByStr('Lv.{lv}', { lv: c.level }));
  }

  /** Sparks, and a light that passes twice. */
  private showEquipedEffect(quality: number): void {
    const { nd_star, nd_mask, img_light } = this.view;
    const sparks = nd_star.get(Particles);
    nd_star.active = true;
    sparks?.play();
    this.scheduleOnce(() => {
      nd_mask.active = true;
      img_light.color = GameConsts.getColorByQuality(quality) ?? 0xffffff;
      tween(img_light)
        .set(FROM)
        .to(SWEEP, TO)
        .repeat(2)
        .call(() => sparks?.play())
        .start();
    });
  }

  private stop(): void {
    const { nd_star, nd_mask, img_light } = this.view;
    // Stopping the tween is not enough: a start that is still scheduled would show the light after
    // the slot was redrawn or hidden.
    this.unscheduleAll();
    tweens.stopTarget(img_light);
    for (const part of [nd_star, nd_mask]) part.active = false;
  }
}
