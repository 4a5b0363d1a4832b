import { GuideManager } from '#battle/levels/GuideManager';
import { UIBase } from '#ui/panels/UIBase';

/** Base of the screens opened from a camp building. When the player closes one, the camp's guides are checked again. */
export abstract class CampPanel extends UIBase {
  /** Whether the player closed the panel, as opposed to code that closes it to open another screen. */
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
