/*
 * Presents a ranked match in a fixed order: the damage counts up, the week's maximum appears, then
 * the total, the rank and the zone mark together, and last the button back. countDamage and stamp
 * take the following step as a callback, so the timers in between start only once the count has
 * ended. Labels are filled in beforehand, while their parts are still hidden.
 */
import { bindView, type Node, tween } from '#engine';
import { EGame_StageType } from '#shell/data/GameConsts';
import { ERankZone, rankedWeek } from '#shell/rules/rankedWeek';
import { RankedJson } from '#shell/tables/RankedJson';
import { getNumStr } from '#shell/text/numbers';
import { pauseMusic, playSound, stopSound } from '#ui/audio';
import { ui } from '#ui/panels/ui';
import type { auto_PrefabUI_GameOver_Rank } from '#views';
import { battleHooks } from '../core/battleHooks.ts';
import type { GameOverData } from '../levels/GameOverData.ts';
import { LevelManager } from '../levels/LevelManager.ts';
import { GameOverPanel } from './GameOverPanel.ts';

/** Seconds that the damage counts up; `small` applies to a damage below `smallest`. */
const COUNT = { seconds: 1.5, small: 0.1, smallest: 10 } as const;
/** Seconds between two lines. */
const PACE = 0.3;
/** The scale from which an improved rank shrinks into position. */
const STAMP = 8;

/** The result panel of a ranked match: its damage, the week's figures and the new rank. */
export class PrefabUI_GameOver_Rank extends GameOverPanel {
  private view!: auto_PrefabUI_GameOver_Rank;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  override onUIOpen({ damage = 0, rank = 1, oldIndex = 0, newIndex = 0, oldMaxDmg = 0 }: GameOverData): void {
    const { view } = this;
    const { maxDamage, totalDamage, season } = battleHooks.rankedSeason();
    // A smaller index is the better place: moving from 12 to 9 is an improvement, while an equal
    // or larger index uses the plain label.
    const isBetter = newIndex < oldIndex;
    // The mark is chosen now from the new index, but switched on only in the last step; until then
    // all three marks are hidden.
    const zone = this.zoneMark(rankedWeek.zoneOf(RankedJson.getConfigBySeasonLv(rank, season), newIndex));
    pauseMusic();
    playSound('rewardShow');
    this.setText(view.lb_before, oldIndex);
    // Both labels get the number, since only one of them is made visible below.
    for (const label of [view.lb_afterSame, view.lb_afterUp]) this.setText(label, newIndex);
    view.lb_afterSame.active = !isBetter;
    view.lb_afterUp.active = isBetter;
    this.setText(view.lb_maxDamage, getNumStr(maxDamage));
    this.setText(view.lb_totalDamage, getNumStr(totalDamage));
    // Emptied so that no figure stands there before the count begins.
    this.setText(view.lb_damage, '');
    const { nd_maxDamage, img_new, nd_totalDamage, nd_rank, nd_up, nd_keep, nd_down } = view;
    for (const part of [nd_maxDamage, img_new, nd_totalDamage, nd_rank, nd_up, nd_keep, nd_down]) part.active = false;
    // The button is scaled to nothing instead of being deactivated; showBack lets it grow to full
    // size at the end.
    view.btn_back.setScale(0);
    this.onTapEvent(view.btn_back, () => this.goBack());

    this.countDamage(damage, () => {
      // Compares the season's maximum with the one from before the match, not with this match's
      // damage. A change from 500 to 800 shows the mark, 500 both times does not.
      img_new.active = maxDamage !== oldMaxDmg;
      this.scheduleOnce(() => {
        nd_maxDamage.active = true;
      }, PACE);
      // Both timers start together, so this step comes 0.6 seconds after the count and 0.3 seconds
      // after the maximum.
      this.scheduleOnce(() => {
        for (const part of [nd_totalDamage, nd_rank, zone]) part.active = true;
        if (isBetter) this.stamp(() => this.showBack());
        else this.showBack();
      }, 2 * PACE);
    });
  }

  private zoneMark(zone: ERankZone): Node {
    const { nd_up, nd_keep, nd_down } = this.view;
    // Each zone needs an entry here; a missing one would leave the caller without a node to
    // activate.
    return { [ERankZone.up]: nd_up, [ERankZone.keep]: nd_keep, [ERankZone.down]: nd_down }[zone];
  }

  private countDamage(damage: number, then: () => void): void {
    const { nd_damage, lb_damage } = this.view;
    // The tween runs on this plain object, and onUpdate copies its value, rounded down, into the
    // label. A damage of 9 counts for 0.1 seconds, one of 10 or more for 1.5 seconds.
    const counter = { value: 0 };
    const onUpdate = this.whileShown(() => this.setText(lb_damage, getNumStr(Math.floor(counter.value))));
    const count = this.whileShown(() => {
      playSound('exp', true);
      tween(counter)
        .to(damage < COUNT.smallest ? COUNT.small : COUNT.seconds, { value: damage }, { onUpdate })
        .call(
          this.whileShown(() => {
            // Ends the sound started with the count before the next step begins.
            stopSound('exp');
            then();
          }),
        )
        .start();
    });
    nd_damage.setScale(0.6).opacity = 0;
    tween(nd_damage).to(0.35, { scale: 1, opacity: 255 }, { easing: 'backOut' }).call(count).start();
  }

  /** Stamps an improved rank. */
  private stamp(then: () => void): void {
    playSound('rewardShow');
    tween(this.view.lb_afterUp.setScale(STAMP))
      .to(0.2, { scale: 1 }, { easing: 'backOut' })
      .delay(0.2)
      .call(this.whileShown(then))
      .start();
  }

  private showBack(): void {
    tween(this.view.btn_back).to(0.3, { scale: 1 }, { easing: 'backOut' }).start();
  }

  /** Returns to the camp and opens the refreshed ladder. */
  private goBack(): void {
    LevelManager.getInstance().startLevel_NormalBack(EGame_StageType.RANK);
    // The ladder opens only after the request has called back, and this panel closes once the
    // ladder reports that it was shown, so the result covers the change of screens.
    battleHooks.rankedSeason().reqRankMatch(() => {
      ui.open({ panel: 'PrefabUI_RankCompePanel', onShowed: () => this.closeSelf() });
    });
  }
}
