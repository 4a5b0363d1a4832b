/*
 * Draws one tier of the season reward list: name, icon, up to five items and a title, in a look
 * chosen by the claim state. The state is worked out again on each render from what the manager
 * holds, except for a preview row. A tap on the button passes the row's tier to the manager's
 * request; nothing is redrawn here afterwards, so a new look needs another render.
 */
import { bindView, type Node } from '#engine';
import { claim } from '#features/common/claim';
import { EItemType } from '#shell/data/ItemConst';
import { ItemUtil } from '#shell/data/ItemUtil';
import type { ItemCount } from '#shell/tables/ItemCount';
import type { RankedRow } from '#shell/tables/RankedJson';
import { ListItemRender } from '#ui/lists/ListItemRender';
import { ItemComponent } from '#ui/widgets/ItemComponent';
import type { auto_PrefabUI_RankCompeRewardSeasonItem } from '#views';
import { RankCompetionManager } from './RankCompetionManager.ts';
import { RankCompetionUtil } from './RankCompetionUtil.ts';
import { ERankRewardState } from './RankRewardInfo.ts';
import { showTitle } from './showTitle.ts';

const SLOTS = [0, 1, 2, 3, 4] as const;

interface TierReward {
  row: RankedRow;
  isPreView: boolean;
}

/** The reward for reaching a tier, which can be claimed once per season. */
export class PrefabUI_RankCompeRewardSeasonItem extends ListItemRender<TierReward> {
  private view!: auto_PrefabUI_RankCompeRewardSeasonItem;

  protected override readyNodeTree(): void {
    this.view = bindView(this.node);
  }

  protected override onItemEnable(): void {
    this.onTapEvent(this.view.btn_recive, () => this.onBtnRecive());
  }

  protected override onRender({ row, isPreView }: TierReward): void {
    const { view } = this;
    const { ranked, season, reward } = row;
    // A preview counts as unreached, so its button stays hidden whatever the player has claimed.
    const state = isPreView
      ? ERankRewardState.unreached
      : RankCompetionManager.getInstance().getRankRewardState(ranked);
    // The state doubles as the suffix of the background, so its values must stay within 0 to 2 and
    // match the order of the images.
    for (const each of [0, 1, 2] as const) view[`img_bg${each}`].active = each === state;
    view.img_light.active = view.btn_recive.active = view.nd_red.active = state === ERankRewardState.claimable;
    view.img_got.active = state === ERankRewardState.claimed;
    this.setText(view.lb_rankLv, RankCompetionUtil.getRankName(ranked, season));
    this.setSpriteFrame(view.icon_rankLv, `rankLvIcon_${ranked}`);
    view.icon_rankLv.setScale(RankCompetionUtil.getRwardSeasonRankIconScale(ranked));

    const isTitle = ([id]: ItemCount): boolean => ItemUtil.getItemTypeByItemId(id) === EItemType.title;
    // Titles are taken out before the slots are filled, so the others close up: a title followed
    // by two items fills slots 0 and 1 and hides 2 to 4.
    const items = reward.filter((item) => !isTitle(item));
    for (const slot of SLOTS) this.drawItem(view[`ndItem${slot}`], items[slot], state === ERankRewardState.claimed);
    showTitle(this, view.icon_title, reward.find(isTitle)?.[0] ?? 0);
  }

  private drawItem(slot: Node, item: ItemCount | undefined, isClaimed: boolean): void {
    slot.active = item !== undefined;
    const shade = slot.child('img_duck');
    if (shade) shade.active = isClaimed;
    if (item) slot.child('ItemIcon')?.get(ItemComponent)?.show({ id: item[0], num: item[1] });
  }

  private onBtnRecive(): void {
    // A missing row or tier 0 sends nothing.
    const tier = this.data?.row.ranked;
    if (tier) claim((done) => RankCompetionManager.getInstance().reqRankReward(tier, done));
  }
}
