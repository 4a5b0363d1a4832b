import { bindView, tween, tweens } from '#engine';
import { UIBase } from '#ui/panels/UIBase';
import type { auto_PrefabTip_GetBonusTxt } from '#views';
import { timeBySpeed } from '../core/SpeedManager.ts';
import type { BonusInfo } from '../heroes/BonusInfo.ts';

/** Seconds of game time in which the strip slides in from the top, and for which it stays. */
const SLIDE = 0.3;
const STAY = 1.5;
const AWAY = 260;

/** A strip that announces the bonuses just taken, one after another. */
export class PrefabTip_GetBonusTxt extends UIBase {
  private view!: auto_PrefabTip_GetBonusTxt;
  private top = 0;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
    this.top = this.view.nd_show.y;
  }

  override onUIOpen({ infos }: { infos: BonusInfo[] }): void {
    this.showOne([...infos]);
  }

  private showOne(waiting: BonusInfo[]): void {
    const info = waiting.shift();
    if (!info) {
      this.closeSelf();
      return;
    }
    const { nd_show, lb_name, rt_effect } = this.view;
    this.setText(lb_name, info.getName());
    this.setRichText(rt_effect, info.getDesc().replace('#ff7132', '#00ff00'));
    tweens.stopTarget(nd_show);
    nd_show.y = this.top + AWAY;
    nd_show.opacity = 100;
    tween(nd_show)
      .to(timeBySpeed(SLIDE), { y: this.top, opacity: 255 }, { easing: 'quadOut' })
      .delay(timeBySpeed(STAY))
      .call(() => this.showOne(waiting))
      .start();
  }
}
