/*
 * Draws one game mode's row in the hub and opens the mode's panel on a tap. refreshView receives
 * the mode, stores it and hands over to that mode's draw method, which fills in the tries or
 * vouchers and the red dot. Item changes and a new day redraw the row for the stored mode. The
 * daily challenge is the one mode that needs server requests before its panel opens.
 */
import { LevelManager } from '#battle/levels/LevelManager';
import { bindView, Label, type Node } from '#engine';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { ESystem_ID } from '#shell/data/SystemConst';
import { SystemManager } from '#shell/data/SystemManager';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { Countdown } from '#shell/net/Countdown';
import type { PlainPanelName } from '#shell/PanelName';
import { Language } from '#shell/text/Language';
import { UIBase } from '#ui/panels/UIBase';
import { ui } from '#ui/panels/ui';
import type { auto_PrefabUI_StageItem } from '#views';
import { StageManager } from './StageManager.ts';

type ModeId = ESystem_ID.DailyClear | ESystem_ID.Tower | ESystem_ID.DailyChallenge;

/** A mode with a limited number of tries per day. */
interface DailyLevel {
  readonly triesADay: number;
  readonly endTime: number;
  getHasTimes(): number;
}

/**
 * Text colour while at least one try or voucher is left; the next one is for none.
 */
const LEFT = 0x94f73c;
const NONE_LEFT = 0xdcdcdc;

const NAMES: Record<ModeId, [name: string, panel: PlainPanelName]> = {
  [ESystem_ID.DailyClear]: ['清场挑战', 'PrefabUI_DailyClear'],
  [ESystem_ID.Tower]: ['无尽试炼', 'PrefabUI_TowerPanel'],
  [ESystem_ID.DailyChallenge]: ['每日挑战', 'PrefabUI_DailyChallenge'],
};

/** A mode's row in the hub: today's remaining tries, or its unlock condition. */
export class PrefabUI_StageItem extends UIBase {
  private view!: auto_PrefabUI_StageItem;
  private _systemId: ModeId = ESystem_ID.DailyClear;
  private _cd: Countdown | null = null;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  protected override onUIEnable(): void {
    this.onTapEvent(this.view.btn_go, () => this.enter());
    // The events carry no mode, so the row is redrawn for the one it was last given.
    this.initEvent(GameEvent.EVENT_REFRESH_NEWDAY, () => this.refreshView(this._systemId));
    this.initEvent(GameEvent.EVENT_REFRESH_ITEM, () => this.refreshView(this._systemId));
  }

  refreshView(mode: ModeId): void {
    const { view } = this;
    // Stored before anything is drawn, because lock() and enter() read the mode from this field.
    this._systemId = mode;
    // Disposed for every mode, since the tower starts no countdown of its own and an old one would
    // keep running if the row changed its mode.
    this._cd?.dispose();
    view.nd_dailyClear.active = mode === ESystem_ID.DailyClear;
    view.nd_tower.active = mode === ESystem_ID.Tower;
    view.nd_chollenge.active = mode === ESystem_ID.DailyChallenge;
    this.setText(view.lb_name, Language.getStrByStr(NAMES[mode][0]));
    // Puts the name and the enter button back first, as a previous mode may have hidden them. The
    // tower and the daily challenge then call lock() again with their own nodes; the daily clear
    // stays as it is here.
    this.lock(null, null);
    if (mode === ESystem_ID.Tower) this.drawTower();
    if (mode === ESystem_ID.DailyClear) this.drawDailyClear();
    if (mode === ESystem_ID.DailyChallenge) this.drawDailyChallenge();
  }

  /** Shows the unlock condition instead of the enter button while the mode is locked. */
  private lock(look: Node | null, reason: Node | null): void {
    const { name_bg, btn_go } = this.view;
    // Without a locked look the row counts as open, whatever the system manager would say.
    const isClosed = look !== null && !SystemManager.getInstance().isOpenSystem(this._systemId);
    for (const part of [name_bg, btn_go]) part.active = !isClosed;
    if (look) look.active = isClosed;
    this.setText(reason, SystemManager.getInstance().getOpenString(this._systemId));
  }

  private drawDailyClear(): void {
    const { lb_timesleft_clear, lb_cd_clear, redPoint } = this.view;
    this.drawTries(lb_timesleft_clear, lb_cd_clear, LevelManager.getInstance().level_DailyClear);
    redPoint.active = StageManager.getInstance().isDailyClearRed();
  }

  private drawDailyChallenge(): void {
    const { lb_timesleft_challange, lb_cd_challange, nd_disableChollenge, lb_lockChollange, redPoint } = this.view;
    this.lock(nd_disableChollenge, lb_lockChollange);
    this.drawTries(lb_timesleft_challange, lb_cd_challange, LevelManager.getInstance().level_dailyChallenge);
    redPoint.active = StageManager.getInstance().isDailyChallangeRed();
  }

  /** Shows the tries left today and a countdown to the reset. */
  private drawTries(tries: Node, left: Node, level: DailyLevel): void {
    const num = level.getHasTimes();
    this.setText(tries, Language.getStrByStr('(今日次数{num}/{num2})', { num, num2: level.triesADay }));
    this.setTextColor(tries, num > 0 ? LEFT : NONE_LEFT);
    this._cd = new Countdown({
      component: left.get(Label) as Label,
      endTime: level.endTime,
      format: Language.getStrByStr('剩余时间：hh:mm:ss'),
    });
    // Also handed to the base class's dispose list, as this class has no disable method that would
    // end the countdown.
    this._disposeArr.push(this._cd);
  }

  private drawTower(): void {
    const { lb_leftTower, lb_maxTowerLv, nd_disableTower, lb_lockTower, redPoint } = this.view;
    const items = ItemManager.getInstance();
    const num = items.getNum(EItemID.TowerVoucher);
    this.lock(nd_disableTower, lb_lockTower);
    // Relies on lock() having just switched nd_disableTower; called earlier, this would read the
    // state of the previous drawing.
    for (const label of [lb_leftTower, lb_maxTowerLv]) label.active = !nd_disableTower.active;
    this.setText(lb_leftTower, Language.getStrByStr('(剩余挑战券：{num})', { num }));
    this.setTextColor(lb_leftTower, num > 0 ? LEFT : NONE_LEFT);
    // Level 1 is shown while there is no tower record.
    this.setText(lb_maxTowerLv, Language.getStrByStr('最高层数：{lv}', { lv: items.towerProxy?.lvl ?? 1 }));
    redPoint.active = StageManager.getInstance().isTowerRed();
  }

  private enter(): void {
    const [, panel] = NAMES[this._systemId];
    // The daily clear and the tower open at once; only the daily challenge fetches its record
    // first.
    if (this._systemId === ESystem_ID.DailyChallenge) this.enterChallenge(() => ui.open(panel));
    else ui.open(panel);
  }

  /** Fetches today's record and, on a new day, selects the last difficulty. The hub does not refresh meanwhile. */
  private enterChallenge(open: () => void): void {
    const level = LevelManager.getInstance().level_dailyChallenge;
    const suspend = (on: boolean): void => eventer.emit(GameEvent.EVENT_IGNORE_REFRESH_STAGE, on);
    const ready = (): void => {
      suspend(false);
      open();
    };
    // Switched on before the first request and off again on each way out: success, a failed fetch
    // or a failed selection. A new path needs the same, or the hub would go on ignoring refreshes.
    // After a failure the panel does not open.
    suspend(true);
    level.reqProxy(
      () => {
        // A recorded difficulty is kept and the panel opens directly. Otherwise the one saved at
        // the last start is sent, and the panel waits for that answer, so it opens with a choice
        // already made.
        if (level.proxy?.difficulty) ready();
        else level.reqDifficultSellect(StageManager.getInstance().challengeDif, ready, () => suspend(false));
      },
      () => suspend(false),
    );
  }
}
