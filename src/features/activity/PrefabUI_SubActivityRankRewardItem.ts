/*
 * Draws one row of a ranking's reward list from a reward row and the ranking's info. The first
 * rank in `special2` decides between a medal icon and a text label, and `showCopies` lays out an
 * icon per reward.
 */
import { bindView } from '#engine';
import type { ActivityRewardRow } from '#shell/tables/ActivityRewardJson';
import { ListItemRender } from '#ui/lists/ListItemRender';
import { showCopies } from '#ui/lists/showCopies';
import { ItemComponent } from '#ui/widgets/ItemComponent';
import type { auto_PrefabUI_WuhuiRankRewardItem } from '#views';
import { coversRank, type SubActivityRankInfo } from './SubActivityRankInfo.ts';

/** Number of ranks that get a medal. */
export const MEDALS = 3;

interface Entry {
  row: ActivityRewardRow;
  info: SubActivityRankInfo;
}

/** The rewards of one rank or a range of ranks. */
export class PrefabUI_SubActivityRankRewardItem extends ListItemRender<Entry> {
  protected override onRender({ row, info }: Entry): void {
    const view = bindView<auto_PrefabUI_WuhuiRankRewardItem>(this.node);
    const [first = 0] = row.special2;
    const hasMedal = first <= MEDALS;
    // Ranks 1 to 3 have their own background and later ones share number 4: a row starting at rank
    // 2 uses `_2`, one starting at 11 uses `_4`.
    this.setSpriteFrame(view.icon_rankBg, `${info.rankPrefixUrl}_rankBg2_${Math.min(first, MEDALS + 1)}`);
    view.icon_rank.active = hasMedal;
    if (hasMedal) this.setSpriteFrame(view.icon_rank, `${info.rankPrefixUrl}_rankIocn2_${first}`);
    this.setText(view.lb_rank, hasMedal ? '' : row.special2.join('-'));
    view.img_me.active = coversRank(row, info.myRank);
    showCopies(view.ItemIcon, row.reward, (icon, [id, num]) => icon.get(ItemComponent)?.show({ id, num }));
  }
}
