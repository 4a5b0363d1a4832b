import { ServeTimeUtils } from '#shell/net/ServeTimeUtils';
import { ActivityJson, type ActivityRow } from '#shell/tables/ActivityJson';
import type { EActivityType, ESubActivityType } from './ActivityConst.ts';

/** What the server tells of any part. */
export interface SubActivityRecord {
  entityId?: number;
  startTime?: number;
  endTime?: number;
}

export interface SubActivityIdentity {
  mainActId: EActivityType;
  mainEntityId: number;
  subActType: ESubActivityType;
}

/** A part of an activity. The server alone changes it. */
export class SubActivityBaseInfo<P extends SubActivityRecord = SubActivityRecord> {
  activityType!: ESubActivityType;
  mainActivityId!: EActivityType;
  mainActivityEntityId = 0;
  /** The row of its kind. */
  activeConfig: ActivityRow | undefined;
  /** None before the server has told it. */
  p: P | null = null;

  initInfo({ mainActId, mainEntityId, subActType }: SubActivityIdentity): void {
    this.mainActivityId = mainActId;
    this.mainActivityEntityId = mainEntityId;
    this.activityType = subActType;
    this.activeConfig = ActivityJson.getData(subActType);
    this.parseConf();
  }

  /** Once, before anything is told. */
  protected parseConf(): void {}

  resetProxy(p: P): void {
    this.p = p;
  }

  /** Something waits there for the player. */
  isRed(): boolean {
    return false;
  }

  get entityId(): number {
    return this.p?.entityId ?? 0;
  }

  /** Server seconds, as the end is. */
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
