import { GuideManager } from '#battle/levels/GuideManager';
import { game } from '#proto';
import type { RewardEntry } from '#shell/data/RewardEntry';
import { SystemManager } from '#shell/data/SystemManager';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { singleton } from '#shell/events/singleton';
import { netChannel } from '#shell/net/netChannel';
import { SaveManager } from '#shell/save/SaveManager';
import { ui } from '#ui/panels/ui';
import type { EActivityType, ESubActivityType } from './ActivityConst.ts';
import { ActivityMainInfo } from './ActivityMainInfo.ts';
import { ActivityUtil } from './ActivityUtil.ts';
import type { SubActivityBaseInfo, SubActivityRecord } from './SubActivityBaseInfo.ts';

/** Sub-activity messages that the server may push on their own. */
const SUB_MESSAGES = [
  game.ActOfDraw,
  game.ActOfSign,
  game.ActOfRank,
  game.ActOfShop,
  game.ActOfTask,
  game.ActOfGift,
  game.ActOfProgressRwd,
  game.ActOfDanceDraw,
  game.ActOfFund,
];

/** Earlier versions also stored "preview shown" on the server, as this guide value. It is still read. */
const markOf = (id: EActivityType): string => `preview_${id}`;

interface Section {
  activityPreviewShowedMap?: Record<number, number>;
}

/** The activities that the server runs, and the counts of their progress items, which the bag does not hold. */
export class ActivityManager {
  static getInstance(): ActivityManager {
    return singleton(ActivityManager);
  }

  private readonly activities = new Map<EActivityType, ActivityMainInfo>();
  private readonly items = new Map<number, number>();
  private oldItems: ReadonlyMap<number, number> = new Map();

  /** By activity id: 1 once its preview has popped up. */
  private previewsShown: Record<number, number> = {};

  parseConf(): void {
    this.items.clear();
    netChannel.subscribeHttp(game.ActivityMap, this.updateActivityMain, this);
    for (const part of SUB_MESSAGES) netChannel.subscribeHttp(part, this.updateSubActivity, this);
  }

  // ---- queries ------------------------------------------------------------------------------------------------------

  getActivityInfoByActivityType(id: EActivityType): ActivityMainInfo | undefined {
    return this.activities.get(id);
  }

  getSubInfoByIdAndType(id: EActivityType, kind: ESubActivityType): SubActivityBaseInfo | undefined {
    return this.activities.get(id)?.getSubActivityInfoBySubActivityType(kind);
  }

  isOpenActivityByActivityType(id: EActivityType): boolean {
    return this.activities.get(id)?.isOpenActivity() ?? false;
  }

  /** The activities that get an entrance on the home screen. */
  getNeedShowActivitys(): ActivityMainInfo[] {
    const shown = [...this.activities.values()].filter(({ activityId }) =>
      SystemManager.getInstance().isOpenSystem(activityId),
    );
    return shown.sort((a, b) => a.activityId - b.activityId);
  }

  // ---- previews ----------------------------------------------------------------------------------------------------

  /** Home pop-up: opens the preview of each activity that has not shown it yet. */
  checkShowActivityPreview(): void {
    for (const info of this.getNeedShowActivitys()) {
      const panel = ActivityUtil.getActivityPreviewPanelName(info.activityId);
      if (panel && !this.wasPreviewShown(info.activityId)) ui.open({ panel, data: { info } });
    }
  }

  setActivityPreviewShowed(id: EActivityType): void {
    this.previewsShown[id] = 1;
    SaveManager.getInstance().saveGame();
  }

  /** Lets the previews pop up again. The day change of the saved game does not call it. */
  newDay(): void {
    this.previewsShown = {};
  }

  private wasPreviewShown(id: EActivityType): boolean {
    return Boolean(this.previewsShown[id] || GuideManager.getInstance().getUnlockSystemGuideStepValue(markOf(id)));
  }

  getSaveObj(): Section {
    return { activityPreviewShowedMap: this.previewsShown };
  }

  setSaveObj(section?: Section): void {
    if (section) this.previewsShown = section.activityPreviewShowedMap ?? {};
  }

  // ---- items -------------------------------------------------------------------------------------------------------

  getItemNum(id: number): number {
    return this.items.get(id) ?? 0;
  }

  recordsCurNum(): void {
    this.oldItems = new Map(this.items);
  }

  /** The items gained since `recordsCurNum`. */
  doCheckRewardByRecords(): RewardEntry[] {
    const gains = [...this.items].map(([id, count]) => ({ id, num: count - (this.oldItems.get(id) ?? 0) }));
    return gains.filter(({ num }) => num > 0).sort((a, b) => a.id - b.id);
  }

  // ---- pushes -------------------------------------------------------------------------------------------------------

  private updateActivityMain({ map, processItems }: game.ActivityMap): void {
    const pushed = Object.entries(map);
    for (const [entityId, main] of pushed) this.updateOne(Number(entityId), main);
    if (pushed.length > 0) eventer.emit(GameEvent.EVENT_UPDATE_ACTIVITY_MAIN_DATA);
    if (!processItems) return;
    for (const [id, count] of Object.entries(processItems.items)) this.items.set(Number(id), count);
    eventer.emit(GameEvent.EVENT_ACTIVITY_ITEM_REFRESH);
  }

  /** The activity's feature counts as open from its announcement, even before its start, until its end. */
  private updateOne(entityId: number, main: game.ActivityMain): void {
    const id = main.configId ?? 0;
    const info = this.activities.get(id) ?? new ActivityMainInfo();
    this.activities.set(id, info);
    info.resetProxy(entityId, main);
    const system = SystemManager.getInstance();
    system.setSysStartTime(id, 0);
    system.setSysEndTime(id, info.activityEndTime);
  }

  private updateSubActivity(record: SubActivityRecord): void {
    for (const activity of this.activities.values()) activity.resetSubProxy(record);
  }
}
