import { game } from '#proto';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { askGame } from '#shell/net/askGame';
import { DanceDrawJson, type DanceDrawRow } from '#shell/tables/DanceDrawJson';
import { SubActivityBaseInfo } from './SubActivityBaseInfo.ts';

/** State of a balloon of the ball's draw. */
export enum EBalloon {
  locked = 1,
  whole = 2,
  burst = 3,
}

type Refused = (message: string) => void;

/** The ball's draw: floors of balloons, each with a premium gift box that leads to the next. */
export class SubActivityDanceDrawInfo extends SubActivityBaseInfo<game.ActOfDanceDraw> {
  /** The row of the current floor. */
  c: DanceDrawRow | undefined;
  /** Floors with a grand prize for passing them. */
  private milestones: readonly DanceDrawRow[] = [];

  protected override parseConf(): void {
    const floors = DanceDrawJson.getConfigsByActivityId(this.mainActivityId);
    this.milestones = floors.filter(({ grandPrize }) => grandPrize.length > 0);
  }

  override resetProxy(p: game.ActOfDanceDraw): void {
    super.resetProxy(p);
    this.c = DanceDrawJson.getConfigByActivityIdAndFloors(this.mainActivityId, this.floors);
    eventer.emit(GameEvent.EVENT_ACTIVITY_DANCESDRAW_REFRESH);
  }

  get floors(): number {
    return this.p?.floors ?? 0;
  }

  /** The highest floor reached. */
  get maxFloors(): number {
    return this.p?.maxFloors ?? 0;
  }

  get costItemId(): number {
    return this.p?.itemId || EItemID.WuhuiVoucher;
  }

  /** The next floor whose grand prize was not claimed yet. */
  get nextSuperConfig(): DanceDrawRow | undefined {
    return this.milestones.find(({ lv }) => lv > (this.p?.superDraw ?? 0));
  }

  isCanGetBigBox(): boolean {
    const next = this.nextSuperConfig;
    return next !== undefined && this.maxFloors > next.lv;
  }

  /** Cells are numbered from 1. */
  getItemState(cell: number): EBalloon {
    if (this.p?.rwdIndex.includes(cell)) return EBalloon.burst;
    return cell <= (this.c?.num ?? 0) ? EBalloon.whole : EBalloon.locked;
  }

  /** Whether the player holds enough tickets for another balloon. */
  override isRed(): boolean {
    const { c, costItemId } = this;
    return this.isActive() && c !== undefined && ItemManager.getInstance().getNum(costItemId) >= c.needNum;
  }

  /** `done` receives whether the draw found the premium box and so moved to another floor. */
  reqDanceDraw(index: number, done?: (isNewFloor: boolean) => void, refused?: Refused): void {
    const { entityId, mainActivityEntityId: mainEntityId, floors } = this;
    const request = game.ReqActDraw.create({ entityId, mainEntityId, index });
    askGame('POST activity/danceDraw', request, () => done?.(this.floors !== floors), { refused });
  }

  /** Claims the grand prize of the next milestone. */
  reqSingReward(done?: () => void, refused?: Refused): void {
    const request = game.ReqActivity.create({ entityId: this.entityId, id: this.nextSuperConfig?.lv });
    askGame('POST activity/superRwd', request, done, { refused });
  }
}
