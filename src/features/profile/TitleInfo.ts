import type { game } from '#proto';
import type { AttributeMap } from '#shell/data/battleSources';
import type { EAttribute } from '#shell/data/GameConsts';
import type { Disposable } from '#shell/events/Disposable';
import { ServeTimeUtils } from '#shell/net/ServeTimeUtils';
import { time } from '#shell/net/time';
import type { TitleRow } from '#shell/tables/TitleJson';
import { getLongNumber } from '#shell/text/numbers';
import { ETitleTimeType } from './TitleConst.ts';
import { TitleManager } from './TitleManager.ts';

/** Title ids start at this number plus 1. */
const ID_BASE = 500000;

/** A title, owned or not. */
export class TitleInfo {
  private lapse: Disposable | null = null;

  constructor(
    readonly c: TitleRow,
    /** The server's record; null until the title is won. */
    private p: game.TitleInfo | null = null,
  ) {}

  get configId(): number {
    return this.c.id;
  }

  get icon(): string {
    return `title_icon_${this.configId}`;
  }

  /** Whether the title lasts a number of days, as opposed to forever or until a date. */
  get lastsDays(): boolean {
    return this.c.timeType === ETitleTimeType.limit_days;
  }

  get isTitleUnlock(): boolean {
    return this.p !== null;
  }

  /** In server seconds; -1 when the server sent none. */
  get titleEndTime(): number {
    return getLongNumber(this.p?.ExpireAt) || -1;
  }

  /** Also true for a time-limited title that was never won. */
  get isTitleTimeOver(): boolean {
    return this.c.timeType !== ETitleTimeType.all_time && this.titleEndTime <= ServeTimeUtils.Instance.getTime();
  }

  get isValid(): boolean {
    return this.isTitleUnlock && !this.isTitleTimeOver;
  }

  /** A snapshot that later pushes do not change. */
  copy(): TitleInfo {
    return new TitleInfo(this.c, this.p);
  }

  getTitleAttrArray(): { type: EAttribute; value: number }[] {
    return (this.c.attr ?? []).map((type, i) => ({ type, value: this.c.value[i] ?? 0 }));
  }

  getTitleAttrMap(): AttributeMap {
    return Object.fromEntries(this.getTitleAttrArray().map(({ type, value }) => [type, value]));
  }

  /** Whether the player wears this title. */
  get isTitleEquip(): boolean {
    return TitleManager.getInstance().curRoleTitle?.configId === this.configId;
  }

  /** Ascending order: the worn title, then valid ones by id, then all others by id. */
  get sortScore(): number {
    if (this.isTitleEquip) return -this.configId;
    return this.isValid ? this.configId - ID_BASE : this.configId;
  }

  resetProxy(record: game.TitleInfo): void {
    this.p = record;
  }

  /** Starts the timer for the expiry of a title that lasts a number of days. */
  checkTitleTimeout(): void {
    this.clearTitleTimeout();
    if (!this.lastsDays || this.isTitleTimeOver) return;
    this.lapse = time.when(this.titleEndTime, () => this.checkTitleSelf());
  }

  /** Fetches the title list when this title has expired, so that the expiry is detected and announced. */
  checkTitleSelf(): void {
    if (this.isTitleTimeOver) TitleManager.getInstance().reqTitleInfo();
  }

  clearTitleTimeout(): void {
    this.lapse?.dispose();
    this.lapse = null;
  }
}
