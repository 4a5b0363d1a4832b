/*
 * Plays the return of a team in a fixed sequence: title, team, reward section, then the rewards
 * one at a time. Opening fills in the texts and heroes and hides the sections; the animation
 * starts in a scheduled callback. The back button stays without effect until the last reward has
 * rested. Disabling the panel stops the sequence, removes the reward nodes and clears the
 * manager's record of the team.
 */
import { HeroManager } from '#battle/heroes/HeroManager';
import { bindView, instantiate, type Prefab, ScrollView, tween, tweens } from '#engine';
import type { RewardEntry } from '#shell/data/RewardEntry';
import { time } from '#shell/net/time';
import { Language } from '#shell/text/Language';
import { playSound } from '#ui/audio';
import { UIBase } from '#ui/panels/UIBase';
import { RewardItem } from '#ui/widgets/RewardItem';
import type { auto_PrefabUI_ExploreSuccessPanel } from '#views';
import type { ExploreInfo } from './ExploreInfo.ts';
import { ExploreManager } from './ExploreManager.ts';
import { PrefabUI_ExploreAddHeroItem } from './PrefabUI_ExploreAddHeroItem.ts';

/** Seconds for the title, for each section below it, between rewards, and after the last reward. */
const PACE = { title: 0.3, part: 0.5, reward: 0.1, rest: 0.6 };
/** Number of rewards visible without scrolling. */
const IN_SIGHT = 10;

/** Shows a returned team and reveals its rewards one after the other. */
export class PrefabUI_ExploreSuccessPanel extends UIBase {
  /** The prefab of a reward. */
  rewareItem!: Prefab;

  private view!: auto_PrefabUI_ExploreSuccessPanel;
  private isBusy = false;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  override onUIOpen({ successInfo, rewards }: { successInfo: ExploreInfo; rewards: RewardEntry[] }): void {
    const { view } = this;
    const { c, heros } = successInfo;
    this.isBusy = true;
    this.setText(view.lb_name, `${Language.getStrByStr(c.name)}(${Language.getStrByStr('Lv.{lv}', { lv: c.advLv })})`);
    const heroes = heros.map((id) => HeroManager.getInstance().getInfoById(id));
    PrefabUI_ExploreAddHeroItem.showTeam(view.heroList, heroes, false);
    this.onTapEvent(view.btn_back, () => {
      if (!this.isBusy) this.closeSelf();
    });
    // Hidden before the callback is scheduled, so the sections do not show at full opacity before
    // their tweens begin.
    for (const part of [view.nd_title, view.nd_center, view.nd_reward]) part.opacity = 0;
    this.scheduleOnce(() => this.appear(rewards));
  }

  protected override onUIDisable(): void {
    const { nd_title, nd_center, nd_reward, content } = this.view;
    this.unscheduleAll();
    for (const part of [nd_title, nd_center, nd_reward]) tweens.stopTarget(part);
    // The reward nodes are created anew for each showing; without this the next one would add to
    // the old ones.
    content.destroyChildren();
    ExploreManager.getInstance().clearRecordsExploreInfoForGetReward();
  }

  private appear(rewards: readonly RewardEntry[]): void {
    const { nd_title, nd_center, nd_reward } = this.view;
    // Scale and opacity run as two tweens of equal length because only the scale is eased. The
    // opacity tween carries the sequence on.
    tween(nd_title.setScale(0)).to(PACE.title, { scale: 1 }, { easing: 'backOut' }).start();
    tween(nd_title)
      .to(PACE.title, { opacity: 255 })
      .call(() => {
        playSound('win');
        tween(nd_center).to(PACE.part, { opacity: 255 }).start();
        // Waits out the fade of the centre section. The rewards thus start 0.3 + 0.5 + 0.5 = 1.3
        // seconds after the title began.
        tween(nd_reward)
          .delay(PACE.part)
          .to(PACE.part, { opacity: 255 })
          .call(() => this.reveal(rewards))
          .start();
      })
      .start();
  }

  private reveal(rewards: readonly RewardEntry[]): void {
    rewards.forEach((reward, i) => {
      time.setTimeout(() => this.addReward(reward, i), this, PACE.reward * i, this._disposeArr);
    });
    const rested = (): void => {
      this.isBusy = false;
    };
    // With 12 rewards the last appears at 1.1 seconds and the button works from 1.7. The lower
    // bound of 0 covers an empty list, which would otherwise shorten the rest to 0.5.
    time.setTimeout(rested, this, PACE.reward * Math.max(0, rewards.length - 1) + PACE.rest, this._disposeArr);
  }

  private addReward(reward: RewardEntry, index: number): void {
    const { content, sc } = this.view;
    content.add(instantiate(this.rewareItem)).get(RewardItem)?.refreshView(reward);
    const list = sc.get(ScrollView);
    // Starts with the eleventh reward, at index 10. The maximum offset is read inside the
    // scheduled callback, not at the moment the item is added.
    if (index >= IN_SIGHT) this.scheduleOnce(() => list?.scrollTo({ y: list.maxOffset.y }, 0));
  }
}
