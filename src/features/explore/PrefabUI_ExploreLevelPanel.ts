/*
 * Sets the limits of the current reputation level beside those of the next and requests the
 * level-up. The tap only sends the request; new values are drawn when the player adventure event
 * arrives. Each draw remembers the level it showed, which lets the event handler tell a level-up
 * from a mere gain of experience and play the light and the pulses. Disabling the panel cancels
 * what is scheduled and stops the tweens.
 */
import { bindView, type Node, tween, tweens } from '#engine';
import { GameData } from '#shell/data/GameData';
import { GameEvent } from '#shell/events/GameEvent';
import { time } from '#shell/net/time';
import { unlessPending } from '#shell/net/unlessPending';
import { Language } from '#shell/text/Language';
import { sweepLight } from '#ui/motion/sweepLight';
import { UIBase } from '#ui/panels/UIBase';
import type { auto_PrefabUI_ExploreLevelPanel } from '#views';
import { EExploreType } from './ExploreConst.ts';
import type { ExploreData } from './ExploreData.ts';
import { ExploreManager } from './ExploreManager.ts';

/** The quality whose colour the level-up light uses. */
const BEST = 4;
/** Seconds between the pulses of two values, and the duration of one pulse. */
const PULSE = { step: 0.6, swell: 0.3 };

/** The explorer's reputation, and what its next level allows. */
export class PrefabUI_ExploreLevelPanel extends UIBase {
  private view!: auto_PrefabUI_ExploreLevelPanel;
  private level = 0;

  /**
   * The order here is the order in which the values pulse. Cleanup uses the same list, so a value
   * added here is also stopped and reset.
   */
  private get values(): Node[] {
    return [this.view.lb_levelLeft, this.view.lb_maxLvLeft, this.view.lb_maxNumLeft];
  }

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  override onUIOpen(): void {
    this.view.nd_mask.active = false;
    this.setSpriteFrame(this.view.icon_swBg, `fashion_qualityBg2_${BEST}`);
    this.onTapEvent(this.view.btn_up, () =>
      unlessPending(this, () => ExploreManager.getInstance().reqExploreLevelUp()),
    );
    this.initEvent(GameEvent.EVENT_UPDATE_PLAYER_ADVENTURE, () => {
      // Must be read before drawing, which overwrites the level. Going from 3 to 4 plays the
      // effect; gaining experience at level 3 compares 3 with 3 and does not.
      const before = this.level;
      this.draw();
      if (this.level > before) this.scheduleOnce(() => this.showLvUpSuccess());
    });
    // Drawn outside the handler, so opening the panel at level 5 does not count as a level-up.
    this.draw();
  }

  protected override onUIDisable(): void {
    this.unscheduleAll();
    for (const node of [...this.values, this.view.img_light]) tweens.stopTarget(node);
    // A pulse stopped halfway leaves its value enlarged, up to 1.5, and the next opening would
    // show it so.
    for (const node of this.values) node.setScale(1);
  }

  private draw(): void {
    const { view } = this;
    const reputation = ExploreManager.getInstance().playerExploreData;
    if (!reputation) return;
    const { c, curExploreLv, curExp, needExp, isMaxLv, isFull } = reputation;
    this.level = curExploreLv;
    this.setText(view.lb_levelLeft, curExploreLv);
    this.setText(view.lb_maxLvLeft, c.advLv);
    this.setText(view.lb_maxNumLeft, c.advNum);
    // Experience can exceed the need: 120 of 100 would give 1.2, so the bar stops at 1 while the
    // text still reads 120/100.
    this.setProgress(view.pb_exploreExp, Math.min(1, curExp / needExp));
    view.img_exploreExpBar.active = !isMaxLv && !isFull;
    view.img_exploreExpBar2.active = isMaxLv || isFull;
    this.setText(view.lb_progress, isMaxLv ? 'Max' : `${curExp}/${needExp}`);
    view.nd_max.active = isMaxLv;
    // At the maximum level both buttons are hidden; below it exactly one shows, depending on
    // whether the experience is full.
    view.btn_up.active = !isMaxLv && isFull;
    view.btn_up_gray.active = !isMaxLv && !isFull;
    this.drawNext(reputation);
  }

  private drawNext({ c, next, isMaxLv }: ExploreData): void {
    const { view } = this;
    for (const name of ['img_arrowLevel', 'img_arrowMaxLv', 'img_arrowMaxNum'] as const) view[name].active = !isMaxLv;
    for (const name of ['lb_levelRight', 'lb_maxLvRight', 'lb_maxNumRight'] as const) view[name].active = !isMaxLv;
    // These texts are set even at the maximum level, where they are hidden, so next must be an
    // object there too.
    this.setText(view.lb_levelRight, next.id);
    this.setText(view.lb_maxLvRight, next.advLv);
    this.setText(view.lb_maxNumRight, next.advNum);
    view.lb_needPlayerLv.active = !isMaxLv && GameData.getInstance().getPlayerLevel() < next.needLv;
    this.setText(view.lb_needPlayerLv, Language.getStrByStr('需要勇者等级{lv}级', { lv: next.needLv }));
    // A difficulty counts as unlocked only if the next level's list is longer, and its last entry
    // is taken. Two entries after one give the second; equal lengths give undefined, which hides
    // the notice.
    const unlocked = next.type.length > c.type.length ? next.type.at(-1) : undefined;
    view.nd_unlockDifficulty.active = unlocked !== undefined;
    view.lb_difficulty2.active = unlocked === EExploreType.normal2;
    view.lb_difficulty3.active = unlocked === EExploreType.normal3;
  }

  private showLvUpSuccess(): void {
    sweepLight(this.view.nd_mask, this.view.img_light, BEST);
    this.values.forEach((node, i) => {
      const swell = (): void => {
        tween(node).to(PULSE.swell, { scale: 1.5 }).to(PULSE.swell, { scale: 1 }).start();
      };
      // The pulses start at 0, 0.6 and 1.2 seconds. Each grows for 0.3 and shrinks for 0.3, so one
      // ends as the next begins.
      time.setTimeout(swell, this, PULSE.step * i, this._disposeArr);
    });
  }
}
