/*
 * Plays two animations side by side when a season starts: the season label fades from the old
 * season to the new one while TierChange moves the tier. The end of the tier change, not that of
 * the label, shows the closing hint and lets onUIClose return true.
 */
import { bindView, tween, tweens } from '#engine';
import { Language } from '#shell/text/Language';
import { UIBase } from '#ui/panels/UIBase';
import type { auto_PrefabUI_RankCompeSeasonStartPane } from '#views';
import { RankCompetionManager } from './RankCompetionManager.ts';
import { CHANGE, TierChange } from './TierChange.ts';

interface SeasonStart {
  rank: number;
  /** The tier at the end of the last season. */
  oldRank: number;
}

/** Animates the change from the last season's final tier to the new season's starting tier. */
export class PrefabUI_RankCompeSeasonStartPane extends UIBase {
  private view!: auto_PrefabUI_RankCompeSeasonStartPane;
  private isPlaying = false;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  override onUIOpen({ rank, oldRank }: SeasonStart): void {
    const { nd_tier, clickToClose001 } = this.view;
    this.isPlaying = true;
    clickToClose001.active = false;
    this.playSeason(RankCompetionManager.getInstance().season);
    nd_tier.get(TierChange)?.play(oldRank, rank, true, () => {
      this.isPlaying = false;
      clickToClose001.active = true;
    });
  }

  protected override onUIClose(): boolean {
    return !this.isPlaying;
  }

  protected override onUIDisable(): void {
    // Without this the pending call could still write the label after the panel is disabled.
    tweens.stopTarget(this.view.nd_season);
    this.isPlaying = false;
  }

  private playSeason(season: number): void {
    const { nd_season } = this.view;
    // For season 5 the label reads S4 first, and changes to S5 while its opacity is 0, so the swap
    // is not seen.
    this.showSeason(season - 1, '段位结算');
    nd_season.opacity = 0;
    tween(nd_season)
      .to(CHANGE.grow, { opacity: 255 })
      .delay(CHANGE.stay)
      .to(CHANGE.shrink, { opacity: 0 })
      .call(() => this.showSeason(season, '起始段位'))
      .to(CHANGE.grow, { opacity: 255 })
      .start();
  }

  private showSeason(season: number, what: string): void {
    this.setText(this.view.lb_season, `S${season}`);
    this.setText(this.view.lb_what, Language.getStrByStr(what));
  }
}
