/*
 * Draws the avatar and title passed to show() and remembers them, so that enabling the node again
 * can redraw them after onDisable() has called dispose().
 */
import { AsyncSpritFrame } from '../panels/AsyncSpritFrame.ts';
import { GameUtil } from '../texts/GameUtil.ts';

/** Another player's avatar and title. */
export class PlayerIconAndTitle extends AsyncSpritFrame {
  private look: { avatar?: number; title?: number } | null = null;

  show(look: { avatar?: number; title?: number }): void {
    this.look = look;
    this.setSpriteFrame(this.node.find('playerIcon'), GameUtil.getPlayerIconUrl(look.avatar));
    const title = this.node.child('nd_title');
    // A title of 0 or none hides the title node, and no title image is requested.
    if (title) title.active = Boolean(look.title);
    if (look.title) this.setSpriteFrame(this.node.find('icon_title'), `title_icon_${look.title}`);
  }

  override onEnable(): void {
    this.reuse();
    if (this.look) this.show(this.look);
  }

  override onDisable(): void {
    this.dispose();
  }
}
