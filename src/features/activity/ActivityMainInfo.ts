import type { game } from '#proto';
import { ServeTimeUtils } from '#shell/net/ServeTimeUtils';
import { ActivityJson, type ActivityRow } from '#shell/tables/ActivityJson';
import type { EActivityType, ESubActivityType } from './ActivityConst.ts';
import type { SubActivityBaseInfo, SubActivityRecord } from './SubActivityBaseInfo.ts';
import { createSubActivityInfo, getSubActivityTypeByProperty } from './subActivityKinds.ts';

/** One activity, in the run that the server announced last, with its sub-activities. */
export class ActivityMainInfo {
  c: ActivityRow | undefined;
  p: game.ActivityMain | null = null;
  entityId = 0;
  private readonly byKind = new Map<ESubActivityType, SubActivityBaseInfo>();
  /** Includes the sub-activities of earlier runs, which an open panel may still show. */
  private readonly byEntity = new Map<number, SubActivityBaseInfo>();

  get activityId(): EActivityType {
    return this.p?.configId ?? 0;
  }

  /** In server seconds, like the end time. */
  get activityStartTime(): number {
    return this.p?.startTime ?? 0;
  }

  get activityEndTime(): number {
    return this.p?.endTime ?? 0;
  }

  /** Whether the activity is running: it has started and not ended. */
  get isActivityDuration(): boolean {
    const now = ServeTimeUtils.Instance.getTime();
    return this.activityStartTime <= now && now < this.activityEndTime;
  }

  isOpenActivity(): boolean {
    return this.isActivityDuration;
  }

  getSubActivityInfoBySubActivityType(kind: ESubActivityType): SubActivityBaseInfo | undefined {
    return this.byKind.get(kind);
  }

  resetProxy(entityId: number, p: game.ActivityMain): void {
    this.entityId = entityId;
    this.p = p;
    this.c = ActivityJson.getData(this.activityId);
    for (const [name, record] of Object.entries(p.group ?? {})) {
      if (record) this.resetPart(name, record);
    }
  }

  /** Applies a sub-activity message that was pushed on its own. */
  resetSubProxy(record: SubActivityRecord): void {
    this.byEntity.get(record.entityId ?? 0)?.resetProxy(record);
  }

  private resetPart(name: string, record: SubActivityRecord): void {
    const entityId = record.entityId ?? 0;
    const kind = getSubActivityTypeByProperty(name);
    if (!kind) return;
    let part = this.byEntity.get(entityId);
    if (!part) {
      part = createSubActivityInfo(kind);
      if (!part) return;
      part.initInfo({ mainActId: this.activityId, mainEntityId: this.entityId, subActType: kind });
      // Registered before `resetProxy`, because the listeners of its event look it up here.
      this.byKind.set(kind, part);
      this.byEntity.set(entityId, part);
    }
    part.resetProxy(record);
  }
}
