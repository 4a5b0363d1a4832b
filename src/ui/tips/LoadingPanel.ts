/*
 * Starts with an invisible spinner and fades it in after the delay, so a shorter wait shows none.
 * Its look follows the type given on opening and later REFRESH_LOADING events, which do not
 * restart the delay.
 */
import { type Node, tween, tweens } from '#engine';
import { GameEvent } from '#shell/events/GameEvent';
import { SpinnerType } from '../panels/Spinner.ts';
import { UIBase } from '../panels/UIBase.ts';

/** Seconds before the spinner becomes visible. */
const SHOW_DELAY = 2;

/** Blocks the screen during a wait, and shows a spinner after a delay. */
export class LoadingPanel extends UIBase {
  loadingSpriteNode!: Node;

  override onUIOpen({ type }: { type: SpinnerType }): void {
    const { loadingSpriteNode: sign } = this;
    sign.opacity = 0;
    tween(sign).delay(SHOW_DELAY).to(0.2, { opacity: 255 }, { easing: 'sineOut' }).start();
    this.initEvent(GameEvent.REFRESH_LOADING, this.refreshLoadingShow);
    this.refreshLoadingShow(type);
  }

  protected override onUIDisable(): void {
    // Ends a pending fade, which could otherwise still raise the opacity after the panel has gone.
    tweens.stopTarget(this.loadingSpriteNode);
  }

  private refreshLoadingShow(type: SpinnerType): void {
    const { loadingSpriteNode: sign } = this;
    const [network, other] = [sign.child('view1'), sign.child('view2')];
    if (network) network.active = type === SpinnerType.network;
    if (other) other.active = type !== SpinnerType.network;
  }
}
