import { ServeTimeUtils } from '#shell/net/ServeTimeUtils';
import { ActivityJson, type ActivityRow } from '#shell/tables/ActivityJson';
import type { EActivityType, ESubActivityType } from './ActivityConst.ts';

/** The fields that all sub-activity messages share. */
export interface SubActivityRecord {
  entityId?: number;
  startTime?: number;
  endTime?: number;
}

interface SubActivityIdentity {
  mainActId: EActivityType;
  mainEntityId: number;
  subActType: ESubActivityType;
}

/** Base of the sub-activities. Their state changes only through pushes. */
export class SubActivityBaseInfo<P extends SubActivityRecord = SubActivityRecord> {
  activityType!: ESubActivityType;
  mainActivityId!: EActivityType;
  mainActivityEntityId = 0;
  /** The `Activity` row of its kind. */
  activeConfig: ActivityRow | undefined;
  /** The last push, or null before the first. */
  p: P | null = null;

  initInfo({ mainActId, mainEntityId, subActType }: SubActivityIdentity): void {
    this.mainActivityId = mainActId;
    this.mainActivityEntityId = mainEntityId;
    this.activityType = subActType;
    this.activeConfig = ActivityJson.getData(subActType);
    this.parseConf();
  }

  /** Runs once, before the first push is applied. */
  protected parseConf(): void {}

  resetProxy(p: P): void {
    this.p = p;
  }

  /** Whether its badge is on. */
  isRed(): boolean {
    return false;
  }

  get entityId(): number {
    return this.p?.entityId ?? 0;
  }

  /** In server seconds, like the end time. */
  get activityStartTime(): number {
    return this.p?.startTime ?? 0;
  }

  get activityEndTime(): number {
    return this.p?.endTime ?? 0;
  }

  isActive(): boolean {
    const now = ServeTimeUtils.Instance.getTime();
    return this.p !== null && this.activityStartTime <= now && now < this.activityEndTime;
  }
}
