import { bindView, Component, type Node, tween } from '#engine';
import type { auto_FirstNotice } from '#views';
import { STATEMENT, WELCOME } from './launchTexts.ts';
import { setText } from './setText.ts';
import { showTabs } from './showTabs.ts';

/** The login screen's notice panel: the service notice, a welcome text and the fair-play statement. */
export class FirstNotice extends Component {
  private view!: auto_FirstNotice;
  private tab = 0;
  private notice = '';

  override onLoad(): void {
    this.view = bindView<auto_FirstNotice>(this.node);
    for (const [i, tab] of this.tabs.entries()) tab.on('click', () => this.showTab(i));
    this.view.btn_back.on('click', () => {
      this.node.active = false;
    });
  }

  /** Opens the panel with the service's notice, which may be empty. */
  refresh(notice: string): void {
    this.notice = notice;
    this.node.active = true;
    this.view.Panel.scale = 0;
    tween(this.view.Panel).to(0.2, { scale: 1 }, { easing: 'backOut' }).start();
    this.view.nd_tab1.active = notice !== '';
    this.showTab(notice === '' ? 1 : this.tab);
  }

  private get tabs(): Node[] {
    return [this.view.nd_tab1, this.view.nd_tab2, this.view.nd_tab3];
  }

  private showTab(tab: number): void {
    this.tab = tab;
    showTabs(this.tabs, tab);
    setText(this.view.lb_notice, [this.notice, WELCOME, STATEMENT][tab] ?? '');
  }
}
