/*
 * Shows one reward, either as an item or, when the entry has an addition, as equipment. Without
 * animation the cell is simply filled. With it, the cell turns transparent, its icon is handed to
 * fallInto, and land() then fills the cell and starts the extras: sparkle, conversion, expiry mark
 * and mail label. These run as scheduled callbacks and tweens, which stop() cancels before the
 * next entry is shown or when the cell is disabled.
 */
import { type Node, Particles, tween, tweens } from '#engine';
import { EItemType } from '#shell/data/ItemConst';
import { ItemUtil } from '#shell/data/ItemUtil';
import type { RewardEntry } from '#shell/data/RewardEntry';
import { EquipmentJson } from '#shell/tables/EquipmentJson';
import { ItemJson } from '#shell/tables/ItemJson';
import type { auto_RewardItem } from '#views';
import { playSound } from '../audio.ts';
import { fallInto } from '../motion/fallInto.ts';
import { sweepLight } from '../motion/sweepLight.ts';
import { UIBase } from '../panels/UIBase.ts';
import { uiHooks } from '../uiHooks.ts';
import { EquipmentComponent, type EquipmentFacts } from './EquipmentComponent.ts';
import { ItemComponent } from './ItemComponent.ts';
import { partsOf } from './partsOf.ts';

/** From this quality on a reward sparkles. */
const PRECIOUS = 3;

/** One cell of a reward list; it appears with a zoom. */
export class RewardItem extends UIBase {
  /** The reward shown. */
  proxy: RewardEntry | null = null;

  refreshView(entry: RewardEntry, animated = true): void {
    // Besides holding the data, this marks the current entry: zoom() compares it when the flight
    // ends.
    this.proxy = entry;
    this.stop();
    for (const name of ['star', 'nd_mask', 'lb_itemConversion', 'lb_outOfDate', 'lb_pullEmail'] as const)
      this.parts.toggle(name, false);
    if (!animated) {
      this.fill(entry);
      return;
    }
    playSound('rewardShow');
    // The cell stays transparent until land() calls fill(), which sets the opacity back to 255.
    this.node.opacity = 0;
    this.scheduleOnce(() => this.zoom(entry));
  }

  protected override onUIDisable(): void {
    this.stop();
  }

  private stop(): void {
    // Drops a zoom, light sweep, conversion or mail label that is still waiting, so it cannot
    // touch the next reward.
    this.unscheduleAll();
    for (const node of [
      this.node,
      this.parts.get('lb_pullEmail'),
      this.parts.get('lb_equipLv'),
      this.parts.get('img_light'),
    ]) {
      if (node) tweens.stopTarget(node);
    }
    // A flip stopped halfway leaves scaleX anywhere down to 0. The flip does not change scaleY, so
    // copying it restores the width; this needs a cell with equal scales.
    this.node.scaleX = this.node.scaleY;
  }

  private fill({ id, num, addition }: RewardEntry): void {
    this.node.opacity = 255;
    this.node.active = true;
    // Exactly one of the two icons is visible, and equipment shows no amount.
    this.parts.toggle('ItemIcon', !addition);
    this.parts.toggle('EquipmentIcon', Boolean(addition));
    this.parts.toggle('lb_num', !addition);
    this.setText(this.parts.get('lb_num'), `x${num}`);
    if (addition) showEquipment(this.parts.get('EquipmentIcon'), id, addition as EquipmentFacts);
    else this.parts.get('ItemIcon')?.get(ItemComponent)?.show({ id });
  }

  private zoom(entry: RewardEntry): void {
    const icon = this.parts.get(entry.addition ? 'EquipmentIcon' : 'ItemIcon');
    // Without an icon there is nothing to fly, but the cell must still be filled and made visible.
    if (!icon) {
      this.land(entry);
      return;
    }
    const draw = (copy: Node): void => {
      if (entry.addition) showEquipment(copy, entry.id, entry.addition as EquipmentFacts);
      else copy.get(ItemComponent)?.show({ id: entry.id, isShowKuang: true, isShowNum: false, isShowTip: false });
    };
    fallInto(icon, draw, () => {
      // By the time the flight ends the cell may be destroyed, hidden or showing another entry;
      // landing then would overwrite the newer reward.
      if (this.isValid && this.proxy === entry && this.node.activeInTree) this.land(entry);
    });
  }

  private land(entry: RewardEntry): void {
    this.fill(entry);
    const row = entry.addition ? EquipmentJson.getData(entry.id) : ItemJson.getData(entry.id);
    // An id without a table row counts as quality 0 and does not sparkle; quality 3 does, 2 does
    // not.
    const quality = row?.quality ?? 0;
    if (quality >= PRECIOUS) this.sparkle(quality);
    // Leaves the original reward visible for a second before it flips to the converted item.
    if (entry.id2) this.scheduleOnce(() => this.convert(entry.id2 as number), 1);
    const isTitle = ItemUtil.getItemTypeByItemId(entry.id) === EItemType.title;
    this.parts.toggle('lb_outOfDate', isTitle && uiHooks.isTitleTimeOver(entry.id));
    if (entry.addition && !(entry.addition as EquipmentFacts).p) this.scheduleOnce(() => this.markAsMailed());
  }

  // ---- marks -------------------------------------------------------------------------------------------------------

  private sparkle(quality: number): void {
    const sparks = this.parts.get('star')?.get(Particles);
    const light = this.parts.get('img_light');
    this.parts.toggle('star', true);
    sparks?.play();
    const mask = this.parts.get('nd_mask');
    if (!light || !mask) return;
    // The light starts 0.2 seconds before the particle life ends: a life of 1 gives a delay of
    // 0.8. A life below 0.2, or no particles, gives 0 rather than a negative delay.
    this.scheduleOnce(() => sweepLight(mask, light, quality), Math.max(0, (sparks?.life ?? 0) - 0.2));
  }

  /** Flips the icon to the item that the reward was converted to. */
  private convert(id: number): void {
    // Read before the flip starts, because the second half has to return to this width.
    const scaleX = this.node.scaleX;
    tween(this.node)
      .to(0.2, { scaleX: 0 })
      .call(() => this.parts.get('ItemIcon')?.get(ItemComponent)?.show({ id, isShowKuang: true, isShowNum: false }))
      .to(0.2, { scaleX })
      .call(() => this.parts.toggle('lb_itemConversion', true))
      .start();
  }

  /** The bag was full: alternates the "sent by mail" label with the level. */
  private markAsMailed(): void {
    const [word, level] = [this.parts.get('lb_pullEmail'), this.parts.get('lb_equipLv')];
    if (!word || !level) return;
    word.active = true;
    word.opacity = 0;
    level.opacity = 0;
    // Both loops last four seconds and take turns: the word fades in and out during seconds 0 to
    // 2, the level during seconds 2 to 4. Changing one duration alone would make them drift into
    // each other.
    tween(word).to(1, { opacity: 255 }).to(1, { opacity: 0 }).delay(2).forever().start();
    tween(level).delay(2).to(1, { opacity: 255 }).to(1, { opacity: 0 }).forever().start();
  }

  private get parts() {
    return partsOf<auto_RewardItem>(this.node);
  }
}

function showEquipment(icon: Node | null, equipmentId: number, equipmentInfo: EquipmentFacts): void {
  icon?.get(EquipmentComponent)?.show({ equipmentId, equipmentInfo });
}
