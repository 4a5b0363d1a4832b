import { type Node, tween, tweens } from '#engine';
import { GameEvent } from '#shell/events/GameEvent';
import { SpinnerType } from '../panels/Spinner.ts';
import { UIBase } from '../panels/UIBase.ts';

/** Seconds of waiting before the player sees that something is waited for. */
const PATIENCE = 2;

/** Covers the screen while something is waited for, and says so when it takes long. */
export class LoadingPanel extends UIBase {
  loadingSpriteNode!: Node;

  override onUIOpen({ type }: { type: SpinnerType }): void {
    const { loadingSpriteNode: sign } = this;
    sign.opacity = 0;
    tween(sign).delay(PATIENCE).to(0.2, { opacity: 255 }, { easing: 'sineOut' }).start();
    this.initEvent(GameEvent.REFRESH_LOADING, this.refreshLoadingShow);
    this.refreshLoadingShow(type);
  }

  protected override onUIDisable(): void {
    tweens.stopTarget(this.loadingSpriteNode);
  }

  private refreshLoadingShow(type: SpinnerType): void {
    const { loadingSpriteNode: sign } = this;
    const [network, other] = [sign.child('view1'), sign.child('view2')];
    if (network) network.active = type === SpinnerType.network;
    if (other) other.active = type !== SpinnerType.network;
  }
}
