/*
 * Opens the programme's panel on a click and keeps the red dot of the banner page up to date.
 */
import { Component } from '#engine';
import { ShopManager } from '#features/shop/ShopManager';
import { ui } from '#ui/panels/ui';
import { NewPlayerActiveManager } from './NewPlayerActiveManager.ts';

/** The new-player programme's page of the home banner. */
export class NewPlayerActivityEntrance extends Component {
  override onLoad(): void {
    this.node.on('click', () => ui.open('PrefabUI_NewPlayerActivePanel'), this);
  }

  override onEnable(): void {
    this.refreshBadge();
    // The dot is polled every second while the page is enabled, so no refresh event has to be
    // subscribed to here.
    this.schedule(this.refreshBadge, 1);
  }

  override onDisable(): void {
    this.unscheduleAll();
  }

  private refreshBadge(): void {
    const { giftPacks } = ShopManager.getInstance();
    const red = this.node.find('red');
    if (red) red.active = giftPacks.isStartGiftRed() || NewPlayerActiveManager.getInstance().isRed();
  }
}
