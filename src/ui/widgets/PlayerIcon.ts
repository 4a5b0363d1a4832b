/*
 * Draws the current player's avatar while the component is enabled. Enabling subscribes to avatar
 * changes and draws once; disabling ends the subscription.
 */
import { GameData } from '#shell/data/GameData';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { AsyncSpritFrame } from '../panels/AsyncSpritFrame.ts';
import { GameUtil } from '../texts/GameUtil.ts';

/** The player's avatar; it follows changes. */
export class PlayerIcon extends AsyncSpritFrame {
  m_isShowKuang = false;

  override onEnable(): void {
    this.reuse();
    eventer.on(GameEvent.EVENT_REFRESH_AVATAR, this.refresh, this);
    // A change made while the icon was disabled sent no call here, so the current avatar is read
    // again.
    this.refresh();
  }

  override onDisable(): void {
    eventer.offTarget(this);
    this.dispose();
  }

  private refresh(): void {
    const frame = this.node.child('icon_playerBg');
    if (frame) frame.active = this.m_isShowKuang;
    this.setSpriteFrame(this.node.child('icon_player'), GameUtil.getPlayerIconUrl(GameData.getInstance().currAvatar));
  }
}
