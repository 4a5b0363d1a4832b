/*
 * Supplies the base counter with the stamina count, its limit and the time of the next point.
 * Stamina, shop card and guide events lead to refreshStamina(), which reads state() again and
 * restarts the countdown. While enabled, the counter also registers its icon as the target for
 * flying stamina rewards.
 */
import type { Node } from '#engine';
import { cardHooks } from '#shell/data/cardHooks';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { EVipPrivilege } from '#shell/data/ShopConst';
import { worldHooks } from '#shell/data/worldHooks';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { time } from '#shell/net/time';
import { staminaRule } from '#shell/rules/stamina';
import { ui } from '../panels/ui.ts';
import { type Refill, RefillCounter } from './RefillCounter.ts';
import { UICommon_MyProp } from './UICommon_MyProp.ts';

/** The stamina counter, with a button to buy more. */
export class UICommon_MyStamina extends RefillCounter {
  btn_add: Node | null = null;

  override onLoad(): void {
    // Subscribed from load to destruction, so events also arrive while the node is disabled; the
    // base method returns early when the node is not active in the tree.
    eventer.on(GameEvent.EVENT_REFRESH_STAMINA, this.refreshStamina, this);
    eventer.on(GameEvent.EVENT_REFRESH_SHOPCARD, this.refreshStamina, this);
    eventer.on(GameEvent.EVENT_GUIDE_REFRESH_ID, this.refreshStamina, this);
    this.btn_add?.on('click', this.onAddHandler, this);
  }

  override onEnable(): void {
    super.onEnable();
    UICommon_MyProp.addPropFlyPos(EItemID.STAMINA, this.node.find('ItemIcon'));
  }

  override onDisable(): void {
    super.onDisable();
    // Must name the same item and icon as onEnable(), otherwise the target stays registered.
    UICommon_MyProp.removePropFlyPos(EItemID.STAMINA, this.node.find('ItemIcon'));
  }

  override onDestroy(): void {
    eventer.offTarget(this);
  }

  override refreshStamina(): void {
    super.refreshStamina();
    // Runs even if the base method returned early, so the button's state is kept up to date on an
    // inactive node too.
    if (this.btn_add) this.btn_add.active = worldHooks.isCanShowItemJump();
  }

  onAddHandler(): void {
    ui.open('PrefabTip_BuyStamina');
  }

  /**
   * The limit is the basic rule plus the card privilege: with 100 and 20, a count of 110 still
   * counts down.
   */
  protected state(): Refill {
    const items = ItemManager.getInstance();
    return {
      count: items.getNum(EItemID.STAMINA),
      max: staminaRule('max') + cardHooks.privilege(EVipPrivilege.maxHp),
      next: items.staminaNextTime,
    };
  }

  /**
   * Called at the end of the countdown, and only if isMain is set.
   */
  protected request(): void {
    ItemManager.getInstance().reqRefreshStamina();
  }

  protected timeText(seconds: number): string {
    return time.leftCountdown(seconds, 'mm:ss');
  }
}
