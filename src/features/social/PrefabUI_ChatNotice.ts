import { bindView, RichText, tween, tweens } from '#engine';
import { worldHooks } from '#shell/data/worldHooks';
import { UIBase } from '#ui/panels/UIBase';
import type { auto_PrefabUI_ChatNotice } from '#views';
import { ChatManager } from './ChatManager.ts';
import type { ChatNoticeInfo } from './ChatNoticeInfo.ts';

/** Scroll speed, in units per second. */
const SPEED = 100;
/** Distance beyond the edge of the strip at which the text starts and ends. */
const BEYOND = 10;
/** Seconds of the first fade-in, of each fade between two passes, and of the pause between them. */
const FADE = { first: 0.5, between: 0.4, gap: 3 };

/** The strip that scrolls the notices across the home screen, one after another. */
export class PrefabUI_ChatNotice extends UIBase {
  private view!: auto_PrefabUI_ChatNotice;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  override onUIOpen(): void {
    this.view.rt_notice.x = this.startX;
    this.takeNotice();
  }

  protected override onUIDisable(): void {
    this.unscheduleAll();
    tweens.stopTarget(this.view.nd_notice);
    tweens.stopTarget(this.view.rt_notice);
  }

  private get startX(): number {
    return Math.ceil(this.view.mask.width / 2 + BEYOND);
  }

  private takeNotice(): void {
    const notice = ChatManager.getInstance().getOneNoticeInfo();
    if (!notice) {
      this.scheduleOnce(() => this.closeSelf(), 0);
      return;
    }
    const { nd_notice, rt_notice } = this.view;
    tweens.stopTarget(nd_notice);
    nd_notice.opacity = 0;
    tween(nd_notice)
      .to(FADE.first, { opacity: 255 })
      .call(() => {
        this.setRichText(rt_notice, notice.getRichTextStr());
        this.pass(notice, 1);
      })
      .start();
  }

  /** Scrolls the text from right to left, and repeats that `cycleNum` times. */
  private pass(notice: ChatNoticeInfo, number: number): void {
    const { rt_notice, nd_notice } = this.view;
    const width = rt_notice.get(RichText)?.measure().width ?? 0;
    const end = Math.ceil(-this.view.mask.width / 2 - width - BEYOND);
    tweens.stopTarget(rt_notice);
    rt_notice.x = this.startX;
    tween(rt_notice)
      .to((this.startX - end) / SPEED, { x: end })
      .call(() => {
        rt_notice.x = this.startX;
        if (!worldHooks.isHome()) this.closeSelf();
        else if (number >= notice.cycleNum) this.takeNotice();
        else {
          tween(nd_notice)
            .to(FADE.between, { opacity: 0 })
            .delay(FADE.gap)
            .to(FADE.between, { opacity: 255 })
            .call(() => this.pass(notice, number + 1))
            .start();
        }
      })
      .start();
  }
}
