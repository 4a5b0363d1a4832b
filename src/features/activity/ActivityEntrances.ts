/*
 * Rebuilds the column of side buttons from the current activity list whenever the component is
 * enabled, the activity data changes or a system unlocks. The listeners stay from load until
 * destruction, so updates are also handled while the component is disabled.
 */
import { Component } from '#engine';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { showCopies } from '#ui/lists/showCopies';
import { ActivityEntrance } from './ActivityEntrance.ts';
import { ActivityManager } from './ActivityManager.ts';
import { ActivityUtil } from './ActivityUtil.ts';

/** Keeps one button per open small activity in a column of the home screen's side buttons. */
export class ActivityEntrances extends Component {
  override onLoad(): void {
    eventer.on(GameEvent.EVENT_UPDATE_ACTIVITY_MAIN_DATA, this.refresh, this);
    eventer.on(GameEvent.EVENT_REFRESH_SYSTEMUNLOCK, this.refresh, this);
  }

  override onEnable(): void {
    this.refresh();
  }

  override onDestroy(): void {
    eventer.offTarget(this);
  }

  private refresh(): void {
    const first = this.node.child('ActivityEntrance');
    const ids = ActivityManager.getInstance()
      .getNeedShowActivitys()
      .map(({ activityId }) => activityId);
    // Big activities have their page in the banner: of 10001 and 10002, only 10002 gets a button
    // here.
    const small = ids.filter((id) => !ActivityUtil.isBigActivity(id));
    if (first) showCopies(first, small, (tile, id) => tile.get(ActivityEntrance)?.refresh(id));
  }
}
