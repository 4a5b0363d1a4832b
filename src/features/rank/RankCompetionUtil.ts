import { ESystem_ID } from '#shell/data/SystemConst';
import { SystemManager } from '#shell/data/SystemManager';
import { ServeTimeUtils } from '#shell/net/ServeTimeUtils';
import { rankedWeek } from '#shell/rules/rankedWeek';
import { RankedJson } from '#shell/tables/RankedJson';
import { RankedMatchJson } from '#shell/tables/RankedMatchJson';
import { Language } from '#shell/text/Language';
import { toast } from '#shell/toast';
import { ui } from '#ui/panels/ui';
import { RankCompetionManager } from './RankCompetionManager.ts';

/** Tier names and rules of the ranked season, and its entry point. */
export const RankCompetionUtil = {
  getRankName(tier: number, season = 1): string {
    return Language.getStrByStr(RankedJson.getConfigBySeasonLv(tier, season)?.name ?? '');
  },

  /** The higher tiers have wider icons. */
  getRwardSeasonRankIconScale(tier: number): number {
    if (tier <= 3) return 0.9;
    return tier <= 5 ? 0.85 : 0.8;
  },

  /** The tier after a round that was finished at this rank. */
  getNextRenkedByCurRankedAndIndex(tier: number, rank: number): number {
    return rankedWeek.tierAfter(tier, rank, RankCompetionManager.getInstance().season);
  },

  /** Opens the season's main screen, or its preview, or shows a toast while a round is being settled. */
  openRankCompetionPanel(): void {
    const manager = RankCompetionManager.getInstance();
    const row = RankedMatchJson.getBySeason(manager.season);
    if (!row) return;
    if (!manager.isInRound()) {
      const hasBegun = ServeTimeUtils.Instance.isOver(manager.getRoundStartTime());
      if (!hasBegun && manager.round === 1 && SystemManager.getInstance().getServerOpenDay() <= row.point4) {
        ui.open('PrefabUI_RankCompeForetellPanel');
        return;
      }
      if (!hasBegun || !manager.isLastRound()) {
        toast('结算中，今日上午6:00开启');
        return;
      }
    }
    if (SystemManager.getInstance().isOpenSystem(ESystem_ID.RankCompetion)) {
      manager.reqRankMatch(() => ui.open('PrefabUI_RankCompePanel'));
    } else ui.open('PrefabUI_RankCompeForetellPanel');
  },
};
