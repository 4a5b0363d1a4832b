/*
 * Shows one row of the milestone list in a locked or an unlocked look and plays the change between
 * them. refreshView fills in the texts and puts the row at rest, unless the same goal is still
 * animating. showTween goes back to the locked look, shakes and fades the lock and hands over to
 * unroll, which widens the band and sends the light across. Both start from rest, which stops
 * running tweens and resets what they moved.
 */
import type { HeroInfo } from '#battle/heroes/HeroInfo';
import { bindView, type Node, tween, tweens } from '#engine';
import { Language } from '#shell/text/Language';
import { UINodeComponent } from '#ui/panels/UINodeComponent';
import type { auto_PrefabUI_HeroUpgradeItem } from '#views';
import { starLook } from './heroLooks.ts';

/** The two kinds of hero upgrade. */
export enum EHeroTab {
  /**
   * These values also serve as button positions in the panel and are compared with the result of
   * nextUpgradeType.
   */
  Level = 0,
  Star = 1,
}

/** Levels from one milestone to the next. */
export const MILESTONE = 5;

/**
 * Full width of the band, which rest sets and unroll grows to from 0.
 */
const BAND = 670;
/** Angles of the lock's shake in degrees, and seconds for each. */
const SHAKE = [-15, 15, -15, 15, 15];
const SWING = 0.06;
/** Range and duration of the light that sweeps over the band. */
const SWEEP = { from: -26, to: 700, seconds: 0.9 };

/** A row with the gain of a milestone or a star, locked until the hero reaches it. */
export class PrefabUI_HeroUpgradeItem extends UINodeComponent {
  private view!: auto_PrefabUI_HeroUpgradeItem;
  private _isTween = false;
  /** Key of the hero, tab and goal being shown. */
  private shown = '';

  override onLoad(): void {
    this.view = bindView(this.node);
  }

  override onEnable(): void {
    this.reuse();
  }

  override onDisable(): void {
    // Stops a half-played animation, so that it does not run on in a row that has left the list.
    this.stopTween();
    this.dispose();
  }

  refreshView(hero: HeroInfo, tab: EHeroTab, index: number): void {
    const { view } = this;
    const isLevel = tab === EHeroTab.Level;
    // Index 3 stands for level 20 on the level tab and for star 4 on the star tab.
    const goal = isLevel ? MILESTONE * (index + 1) : index + 1;
    const describe = (rich: boolean) => (isLevel ? hero.getLvDesc(goal, rich) : hero.getStarDesc(goal, rich));
    const { desc, isQuanju } = describe(false);
    this.setText(view.lb_descLock, desc);
    this.setRichText(view.rt_desc, describe(true).desc);
    for (const mark of [view.nd_quanjuLock, view.nd_quanjuUnlock]) mark.active = isQuanju;
    for (const label of [view.lb_lvLock, view.lb_lv]) label.active = isLevel;
    for (const star of [view.nd_starLock, view.nd_star]) star.active = !isLevel;
    if (isLevel) {
      const text = Language.getStrByStr('Lv.{lv}', { lv: goal });
      for (const label of [view.lb_lvLock, view.lb_lv]) this.setText(label, text);
    } else this.drawStar(goal);
    const shown = `${hero.id} ${tab} ${goal}`;
    // Redrawing the same goal in mid-animation leaves it running. A row that has been given
    // another hero, tab or goal is reset.
    const goesOn = this._isTween && shown === this.shown;
    this.shown = shown;
    if (!goesOn) this.rest(tab, (isLevel ? hero.lv : hero.star) >= goal);
  }

  /** Plays the unlock animation: the lock breaks and the band unrolls. */
  showTween(tab: EHeroTab): void {
    const { view } = this;
    // refreshView has already drawn the goal as reached, so the lock has to be brought back before
    // it can break.
    this.rest(tab, false);
    // Must follow rest, which clears the flag through stopTween. The same order holds in unroll.
    this._isTween = true;
    const shake = tween(view.nd_locked);
    // Five steps of 0.06 seconds make a shake of 0.3 seconds, before the lock fades in another
    // 0.1.
    for (const angle of SHAKE) shake.to(SWING, { angle });
    shake
      .call(() => {
        view.img_open.active = true;
      })
      .to(0.1, { opacity: 0, scale: 3 })
      .call(() => this.unroll(tab))
      .start();
  }

  private unroll(tab: EHeroTab): void {
    const { view } = this;
    this.rest(tab, true);
    this._isTween = true;
    const band = this.bandOf(tab);
    view.nd_unlock.active = false;
    // rest has just set the full width, so this must come after it.
    band.width = 0;
    tween(band)
      .to(0.2, { width: BAND })
      .call(() => {
        view.nd_unlock.active = true;
        view.nd_shaoguang.active = true;
        // Runs alongside the sweep. The sweep lasts longer, 0.9 against 0.3 seconds, so its end
        // clears the flag.
        tween(view.nd_unlock.setScale(4)).to(0.3, { scale: 1 }, { easing: 'backOut' }).start();
        tween(view.img_shaoguang)
          .to(SWEEP.seconds, { x: SWEEP.to }, { easing: 'quintIn' })
          .call(() => {
            this._isTween = false;
            view.nd_shaoguang.active = false;
          })
          .start();
      })
      .start();
  }

  /** Resets the animated parts and shows the locked or the unlocked look. */
  private rest(tab: EHeroTab, isReached: boolean): void {
    const { view } = this;
    // Comes first, as a tween still running would overwrite the values reset below.
    this.stopTween();
    view.back_Lv.active = tab === EHeroTab.Level;
    view.back_Star.active = tab === EHeroTab.Star;
    this.bandOf(tab).width = BAND;
    Object.assign(view.nd_locked.setScale(1), { angle: 0, opacity: 255 });
    view.nd_unlock.setScale(1);
    view.img_shaoguang.x = SWEEP.from;
    view.img_open.active = false;
    view.nd_shaoguang.active = false;
    for (const part of [view.nd_lockShow, view.nd_locked]) part.active = !isReached;
    for (const part of [view.nd_unlockShow, view.nd_unlock]) part.active = isReached;
  }

  private stopTween(): void {
    const { nd_locked, nd_unlock, img_shaoguang, back_Lv, back_Star } = this.view;
    // Covers the nodes that showTween and unroll animate. A tween on a further node needs an entry
    // here, or rest could not stop it.
    for (const part of [nd_locked, nd_unlock, img_shaoguang, back_Lv, back_Star]) tweens.stopTarget(part);
    this._isTween = false;
  }

  private bandOf(tab: EHeroTab): Node {
    return tab === EHeroTab.Level ? this.view.back_Lv : this.view.back_Star;
  }

  private drawStar(star: number): void {
    const { icon, count } = starLook(star);
    for (const part of [this.view.icon_starLock, this.view.icon_star]) this.setSpriteFrame(part, icon);
    for (const label of [this.view.lb_starLock, this.view.lb_star]) this.setText(label, `x${count}`);
  }
}
