/*
 * Shows one of several states of the ranked season, chosen on opening from two facts: whether the
 * system is open to the player and whether a round is running. Only when both hold does the go
 * button appear at once; when just the round is missing, a countdown reveals it later. The go
 * button requests the match data first and moves on to the main ranked panel in the callback.
 */
import { bindView, Label } from '#engine';
import { ESystem_ID } from '#shell/data/SystemConst';
import { SystemManager } from '#shell/data/SystemManager';
import { Countdown } from '#shell/net/Countdown';
import { ServeTimeUtils } from '#shell/net/ServeTimeUtils';
import { RankedMatchJson } from '#shell/tables/RankedMatchJson';
import { UIBase } from '#ui/panels/UIBase';
import { ui } from '#ui/panels/ui';
import type { auto_PrefabUI_RankCompeForetellPanel } from '#views';
import { RankCompetionManager } from './RankCompetionManager.ts';

/** The preview of the ranked season: its tiers, and when the player can take part. */
export class PrefabUI_RankCompeForetellPanel extends UIBase {
  private view!: auto_PrefabUI_RankCompeForetellPanel;

  private get season() {
    return RankCompetionManager.getInstance();
  }

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  override onUIOpen(): void {
    const { view } = this;
    // Without a table row for the season, nothing below is set up, including the tap handlers.
    if (!RankedMatchJson.getBySeason(this.season.season)) return;
    const isOpen = SystemManager.getInstance().isOpenSystem(ESystem_ID.RankCompetion);
    const isInRound = this.season.isInRound();
    // A locked system shows the level condition, plus the unlock time if no round is running. An
    // open system shows either the time left or the go button.
    view.nd_unclockLv.active = !isOpen;
    view.nd_unlockTime.active = !isOpen && !isInRound;
    view.nd_timeLeft.active = isOpen && !isInRound;
    this.showGo(isOpen && isInRound);
    if (isOpen && !isInRound) this.countDown();
    this.onTapEvent(view.btn_go, () => this.go());
    this.onTapEvent(view.btn_award, () =>
      ui.open({ panel: 'PrefabUI_RankCompeRewardPanel', data: { isPreView: true } }),
    );
    this.onTapEvent(view.btn_wfsm, () => this.showRules());
  }

  private showGo(on: boolean): void {
    this.view.btn_go.active = on;
    this.view.nd_lock.active = !on;
  }

  /**
   * Counts down to the next round. After a season's last round the button shows at once, and opens the final standings.
   */
  private countDown(): void {
    const { season } = this;
    const component = this.view.lb_timeLeft.get(Label) as Label;
    // This runs only outside a round, so a last round whose start has passed is already played
    // out. Before that start there is still something to wait for.
    const isOver = season.isLastRound() && ServeTimeUtils.Instance.isOver(season.getRoundStartTime());
    // 0 is a time long past, so there is nothing left to count.
    const endTime = isOver ? 0 : season.getNextRoundStartTime();
    this._disposeArr.push(new Countdown({ component, endTime, format: 'hh:mm:ss', complete: () => this.showGo(true) }));
  }

  private go(): void {
    // The panel is opened and this one closed only in the callback, so a request that never calls
    // back leaves the preview in place.
    this.season.reqRankMatch(() => {
      ui.open('PrefabUI_RankCompePanel');
      ui.clearQueueUIs();
      this.closeSelf();
    });
  }

  private showRules(): void {
    const data = { systemId: ESystem_ID.RankCompetion, spId: this.season.season, index: 1 };
    ui.open({ panel: 'PrefabTip_RulePic', data });
  }
}
