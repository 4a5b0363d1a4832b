import { Component, List, type Node, ScrollView } from '#engine';
import { ESystem_ID } from '#shell/data/SystemConst';
import { SystemManager } from '#shell/data/SystemManager';
import { SystemUnlockComponent } from '#shell/data/SystemUnlockComponent';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { showCopies } from '#ui/lists/showCopies';
import type { EActivityType } from './ActivityConst.ts';
import { ActivityEntrance } from './ActivityEntrance.ts';
import { ActivityManager } from './ActivityManager.ts';
import { ActivityUtil } from './ActivityUtil.ts';

const { SevenActive } = ESystem_ID;
/** The pages are repeated this many times, so that the banner can be swiped on and on in both directions. */
const ROUNDS = 400;
/** Seconds between two automatic page turns. */
const TURN = 5;

/** The new-player programme, or a big activity. */
type Page = typeof SevenActive | EActivityType;

/** The home banner: a carousel with one page for the new-player programme and each big activity. */
export class ActivityGroupComponent extends Component {
  private pages: readonly Page[] = [];
  private isTouched = false;

  override onLoad(): void {
    const list = this.list;
    list.render = (page, index) => this.undateItem(page, index);
    list.onPage = () => this.markPoints();
    list.node.on('scroll-ended', this.recentre, this);
    eventer.on(GameEvent.EVENT_UPDATE_ACTIVITY_MAIN_DATA, this.refresh, this);
    eventer.on(GameEvent.EVENT_REFRESH_SYSTEMUNLOCK, this.refresh, this);
    eventer.on(GameEvent.EVENT_HIDE_SYSTEMNODE, (id: number) => this.appear(id, false), this);
    eventer.on(GameEvent.EVENT_SHOW_SYSTEMNODE, (id: number) => this.appear(id, true), this);
    this.node.on('capture:touchstart', () => this.touch(true), this);
    for (const end of ['touchend', 'touchcancel']) this.node.on(`capture:${end}`, () => this.touch(false), this);
  }

  override onEnable(): void {
    SystemUnlockComponent.addSystemNode(SevenActive, this.node);
    this.touch(false);
    this.refresh();
  }

  override onDisable(): void {
    SystemUnlockComponent.removeSystemNode(SevenActive, this.node);
    this.unscheduleAll();
  }

  override onDestroy(): void {
    eventer.offTarget(this);
  }

  /** Rebuilds the pages. The current page stays when the set of pages is unchanged. */
  refresh(): void {
    const activities = ActivityManager.getInstance().getNeedShowActivitys();
    const big = activities.map(({ activityId }) => activityId).filter((id) => ActivityUtil.isBigActivity(id));
    const pages: Page[] = SystemManager.getInstance().isOpenSystem(SevenActive) ? [SevenActive, ...big] : big;
    this.node.active = pages.length > 0;
    if (`${pages}` === `${this.pages}` || !this.node.activeInTree) return;
    this.pages = pages;
    const { list } = this;
    const isMany = pages.length > 1;
    list.count = isMany ? ROUNDS * pages.length : pages.length;
    this.showInMiddle(0);
    const scroll = list.node.get(ScrollView);
    if (scroll) scroll.enabled = isMany;
    this.markPoints();
  }

  /** After each turn, returns to the same page in the middle round, so that the banner never reaches an end. */
  private recentre(): void {
    this.showInMiddle(this.list.page % this.pages.length);
  }

  private showInMiddle(page: number): void {
    const { length } = this.pages;
    this.list.scrollTo(length > 1 ? (ROUNDS / 2) * length + page : 0);
  }

  private get list(): List {
    return this.node.find('sc')?.get(List) as List;
  }

  private undateItem(row: Node, index: number): void {
    const page = this.pages[index % this.pages.length];
    for (const entrance of row.children) {
      entrance.active = (entrance.name === 'NewPlayerActivityEntrance') === (page === SevenActive);
      if (page !== undefined && page !== SevenActive) entrance.get(ActivityEntrance)?.refresh(page as EActivityType);
    }
  }

  private markPoints(): void {
    const points = this.node.find('nd_points');
    const first = points?.child('nd_point');
    if (!points || !first) return;
    points.active = this.pages.length > 1;
    const shown = this.list.page % this.pages.length;
    showCopies(first, [...this.pages.keys()], (point, i) => {
      const mark = point.child('sellected');
      if (mark) mark.active = i === shown;
    });
  }

  /** Pauses the automatic turning during a touch, and restarts its timer. */
  private touch(isTouched: boolean): void {
    this.isTouched = isTouched;
    this.unscheduleAll();
    this.schedule(() => this.turn(), TURN);
  }

  private turn(): void {
    if (!this.isTouched && this.pages.length > 1) this.list.page++;
  }

  /** Hides the banner while the programme's unlock animation plays. */
  private appear(id: number, isShown: boolean): void {
    if (id !== SevenActive) return;
    this.node.opacity = isShown ? 255 : 0;
    this.node.setScale(isShown ? 1 : 0.01);
  }
}
