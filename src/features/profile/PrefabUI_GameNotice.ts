/*
 * Shows one of three texts, chosen by tab: the service's notices, a welcome and a statement. The
 * index of a tab is also the index of its text, and each change of tab redraws the tab states, the
 * text and the scroll area together.
 */
import { bindView, type Node, ScrollView } from '#engine';
import { GameData } from '#shell/data/GameData';
import { API } from '#shell/host/API';
import { UIBase } from '#ui/panels/UIBase';
import { fitScroll } from '#ui/tips/fitCard';
import { ClickEventHandler } from '#ui/touch/ClickEventHandler';
import type { auto_PrefabUI_GameNotice } from '#views';
import { STATEMENT, WELCOME } from './noticeTexts.ts';

/** Links come from the service's notice, so only web addresses are opened. */
const isWebPage = (address: string): boolean => /^https?:\/\//i.test(address);

/** The notice panel: the service's notice, and two fixed texts. */
export class PrefabUI_GameNotice extends UIBase {
  private view!: auto_PrefabUI_GameNotice;
  /**
   * The first entry is a placeholder that each opening fills with the current notices.
   */
  private readonly tabStr = ['', WELCOME, STATEMENT];
  /**
   * Not reset on opening, so a panel that is reused returns to the tab last chosen.
   */
  private chosen = 0;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
    this.view.rt_text.get(ClickEventHandler)?.setClockFuction((address) => {
      if (isWebPage(address)) API.openURL(address);
    });
  }

  override onUIOpen(): void {
    const news = GameData.getInstance().resSrvNotice?.list ?? [];
    this.tabStr[0] = news.map(({ notice }) => `${notice}\n`).join('');
    this.view.nd_tab1.active = this.tabStr[0] !== '';
    // Without notices the first tab is hidden, so the choice moves to the welcome text, even if
    // the statement was chosen before.
    if (!this.tabStr[0]) this.chosen = 1;
    this.tabs.forEach((tab, index) => {
      this.onTapEvent(tab, () => this.choose(index));
    });
    this.refreshView();
  }

  private get tabs(): Node[] {
    const { nd_tab1, nd_tab2, nd_tab3 } = this.view;
    return [nd_tab1, nd_tab2, nd_tab3];
  }

  private choose(index: number): void {
    // Tapping the current tab keeps the reader's place, as a redraw would scroll back to the top.
    if (index === this.chosen) return;
    this.chosen = index;
    this.refreshView();
  }

  private refreshView(): void {
    this.tabs.forEach((tab, index) => {
      const [normal, selected] = [tab.child('normal'), tab.child('selected')];
      if (normal) normal.active = index !== this.chosen;
      if (selected) selected.active = index === this.chosen;
    });
    this.setRichText(this.view.rt_text, this.tabStr[this.chosen] ?? '');
    fitScroll(this.view.Panel, this.view.sc_text, [560, 1060]);
    // The previous text may have been scrolled down, so the new one is put back to its beginning.
    this.view.sc_text.get(ScrollView)?.scrollTo({ y: 0 }, 0);
  }
}
