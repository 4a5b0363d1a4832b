import { bindView, Label } from '#engine';
import { type Disposable, dispose } from '#shell/events/Disposable';
import { Countdown } from '#shell/net/Countdown';
import { time } from '#shell/net/time';
import { Language } from '#shell/text/Language';
import { ListItemRender } from '#ui/lists/ListItemRender';
import { ui } from '#ui/panels/ui';
import type { auto_PrefabUI_NewPlayerActiveItem } from '#views';
import { E_NewPlayerActiveType, NewPlayerActiveManager } from './NewPlayerActiveManager.ts';
import { socialHooks } from './socialHooks.ts';

const { Task, Gift, Sign } = E_NewPlayerActiveType;

/** The way into one part of the new players' programme. */
export class PrefabUI_NewPlayerActiveItem extends ListItemRender<E_NewPlayerActiveType> {
  private view!: auto_PrefabUI_NewPlayerActiveItem;
  private countdown: Disposable[] = [];

  protected override readyNodeTree(): void {
    this.view = bindView(this.node);
  }

  protected override onItemEnable(): void {
    this.onTapEvent(this.node, () => this.onTapSelf());
  }

  protected override onItemDisable(): void {
    this.countdown = dispose(this.countdown);
  }

  protected override onRender(part: E_NewPlayerActiveType): void {
    const { icon_back, lb_name, lb_intro, lb_time, red } = this.view;
    const programme = NewPlayerActiveManager.getInstance();
    const { name, intro } = programme.activeInfoMap[part];
    this.setSpriteFrame(icon_back, `newPlayerActiveItemBg_${part}`);
    this.setText(lb_name, Language.getStrByStr(name));
    this.setText(lb_intro, Language.getStrByStr(intro));
    const reds = {
      [Task]: () => programme.isTaskRed(),
      [Gift]: () => programme.isStartGiftRed(),
      [Sign]: () => programme.isSevenSignRed(),
    };
    red.active = reds[part]();
    lb_time.active = part !== Sign;
    this.countdown = dispose(this.countdown);
    if (part === Sign) return;
    const endTime = part === Task ? programme.getTaskEndTime() : programme.getGiftEndTime();
    const textFlowKey = (seconds: number): string =>
      Language.getStrByStr('剩余时间: {time}', { time: time.commonLeftTimeFromat(seconds) });
    this.countdown.push(new Countdown({ component: lb_time.get(Label) as Label, endTime, textFlowKey }));
  }

  private onTapSelf(): void {
    if (this.data === Task) ui.open('PrefabUI_NewPlayerTaskPanel');
    else if (this.data === Gift) socialHooks.openStarterGifts();
    else ui.open('PrefabUI_NewPlayerSignPanel');
  }
}
