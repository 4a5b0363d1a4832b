/*
 * Shows how last week ended and pays out its reward. Opening starts the tier animation and the
 * claim together, and both report to checkShowReward, which goes on only when the later of the two
 * is done. Rewards then appear one by one, followed by the closing hint. Closing flies the shown
 * rewards off, empties the row and runs the callback given on opening.
 */
import { bindView, instantiate, type Prefab } from '#engine';
import type { RewardEntry } from '#shell/data/RewardEntry';
import { time } from '#shell/net/time';
import { prompt } from '#shell/prompt';
import { ERankZone, rankedWeek, WEEK_REWARD } from '#shell/rules/rankedWeek';
import { RankedJson, type RankedRow } from '#shell/tables/RankedJson';
import { Language } from '#shell/text/Language';
import { UIBase } from '#ui/panels/UIBase';
import { flyReward } from '#ui/widgets/flyReward';
import { RewardItem } from '#ui/widgets/RewardItem';
import type { auto_PrefabUI_RankCompeWeekLogPanel } from '#views';
import { RankCompetionManager } from './RankCompetionManager.ts';
import { RankCompetionUtil } from './RankCompetionUtil.ts';
import { TierChange } from './TierChange.ts';

/** Distance between two rewards, seconds between their appearances, and seconds from the last to the closing hint. */
const STEP = 128;
const [PACE, REST] = [0.15, 0.6];

interface WeekLog {
  /** Tier and rank of the last week. */
  rank: number;
  index: number;
  cb?: () => void;
}

/** The result of the last week. Opening it also claims the weekly reward. */
export class PrefabUI_RankCompeWeekLogPanel extends UIBase {
  /** Prefab of a reward cell. */
  rewareItem!: Prefab;

  private view!: auto_PrefabUI_RankCompeWeekLogPanel;
  /**
   * True while the tier animation runs; holds back both the rewards and closing.
   */
  private _isTween = false;
  /** Whether the claim succeeded; undefined until the server has replied. */
  private isPaid: boolean | undefined;
  private onClose: (() => void) | undefined;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  override onUIOpen({ rank, index, cb }: WeekLog): void {
    const { view } = this;
    const { season } = RankCompetionManager.getInstance();
    const row = RankedJson.getConfigBySeasonLv(rank, season);
    const zone = rankedWeek.zoneOf(row, index);
    this.onClose = cb;
    this._isTween = true;
    // Must be cleared before the claim is sent, or the answer of an earlier opening would let the
    // rewards through.
    this.isPaid = undefined;
    view.nd_showRewards.active = false;
    view.clickToClose001.active = false;
    this.showRank(RankCompetionUtil.getRankName(rank, season), index, zone);
    const nextTier = RankCompetionUtil.getNextRenkedByCurRankedAndIndex(rank, index);
    // Keep and down both pass false as the third argument; the zone images tell them apart.
    view.nd_tier.get(TierChange)?.play(rank, nextTier, zone === ERankZone.up, () => {
      this._isTween = false;
      this.checkShowReward(row, index);
    });
    this.claim(() => this.checkShowReward(row, index));
  }

  private showRank(name: string, index: number, zone: ERankZone): void {
    const { view } = this;
    const isDown = zone === ERankZone.down;
    this.setText(view.lb_finalRank, Language.getStrByStr('上周最终排名{name}组第', { name }));
    this.setText(view.lb_rankNumGreen, index);
    this.setText(view.lb_rankNumRed, index);
    // Keep counts as green: red is used for relegation alone.
    view.lb_rankNumGreen.active = !isDown;
    view.lb_rankNumRed.active = isDown;
    view.img_up.active = zone === ERankZone.up;
    view.img_baoji.active = zone === ERankZone.keep;
    view.img_down.active = isDown;
  }

  // ---- the reward --------------------------------------------------------------------------------------------------

  private claim(answered: () => void): void {
    // isPaid is set first because the answered callback reads it.
    const settle = (isPaid: boolean): void => {
      this.isPaid = isPaid;
      answered();
    };
    // A refusal still settles the claim, so the panel goes on to the closing hint, only without
    // rewards.
    const refused = (message: string): void => {
      prompt.toast(message);
      settle(false);
    };
    RankCompetionManager.getInstance().reqRankReward(WEEK_REWARD, () => settle(true), refused);
  }

  /** Shows the rewards once the tier animation has ended and the claim is answered. */
  private checkShowReward(row: RankedRow | undefined, index: number): void {
    // Both the animation and the claim call this, so the first call normally stops here. A panel
    // no longer in the tree draws nothing when a late reply comes.
    if (this._isTween || this.isPaid === undefined || !this.node.activeInTree) return;
    const rewards = this.isPaid ? rankedWeek.rewardOf(row, index).map(([id, num]) => ({ id, num })) : [];
    this.view.nd_showRewards.active = rewards.length > 0;
    rewards.forEach((reward, i) => {
      // Centres the row: three rewards get offsets -1, 0 and 1, so x is -128, 0 and 128, at 0,
      // 0.15 and 0.3 seconds.
      time.setTimeout(() => this.addReward(reward, i - (rewards.length - 1) / 2), this, PACE * i, this._disposeArr);
    });
    const hint = (): void => {
      this.view.clickToClose001.active = true;
    };
    // Three rewards give 0.15 * 2 + 0.6 = 0.9 seconds; an empty list gives 0.
    const seconds = rewards.length > 0 ? PACE * (rewards.length - 1) + REST : 0;
    time.setTimeout(hint, this, seconds, this._disposeArr);
  }

  private addReward(reward: RewardEntry, fromMiddle: number): void {
    const item = this.view.nd_reward.add(instantiate(this.rewareItem)).setPosition(STEP * fromMiddle, 0);
    item.get(RewardItem)?.refreshView(reward);
  }

  // ---- closing ------------------------------------------------------------------------------------------------------

  protected override onUIClose(): boolean {
    if (this._isTween) return false;
    // Loops over a copy, since destroying items can change the list of children.
    for (const item of [...this.view.nd_reward.children]) {
      const reward = item.get(RewardItem)?.proxy;
      if (reward) flyReward(reward, item);
      item.destroy();
    }
    return true;
  }

  protected override doUIclose(): void {
    const { onClose } = this;
    this._isTween = false;
    // Cleared before the call, so the callback runs once even if it leads back here.
    this.onClose = undefined;
    this.view.nd_reward.destroyChildren();
    onClose?.();
  }
}
