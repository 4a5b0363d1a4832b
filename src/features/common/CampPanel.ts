import { GuideManager } from '#battle/levels/GuideManager';
import { UIBase } from '#ui/panels/UIBase';

/** A screen that belongs to the camp: when the player leaves it, the tutorial goes on there. */
export abstract class CampPanel extends UIBase {
  /** By himself, rather than on the way to another screen. */
  private isLeft = false;

  override closeSelf(): boolean {
    this.isLeft = true;
    const isClosed = super.closeSelf();
    if (!isClosed) this.isLeft = false;
    return isClosed;
  }

  protected override doUIclose(): void {
    const { isLeft } = this;
    this.isLeft = false;
    if (isLeft) GuideManager.getInstance().checkSysGuide();
  }
}
