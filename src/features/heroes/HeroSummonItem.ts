/*
 * Draws one offered hero with its shards and plays its entry and its recruit. refreshView takes a
 * new site and either redraws it at once or drops the hero in, in which case the normal drawing
 * runs on landing. The recruit methods work on the site as last drawn, and showGet compares the
 * hero's present shards with the remembered count. Before a full redraw the running tweens and
 * callbacks are stopped, so that animations don't overlap.
 */
import type { HeroInfo } from '#battle/heroes/HeroInfo';
import { HeroManager } from '#battle/heroes/HeroManager';
import { bindView, ClipAnimation, type Node, Skeleton, tween, tweens } from '#engine';
import { playSound } from '#ui/audio';
import { SpineDelegateComponent } from '#ui/motion/SpineDelegateComponent';
import { UINodeComponent } from '#ui/panels/UINodeComponent';
import { ui } from '#ui/panels/ui';
import { NumberChangeComp } from '#ui/widgets/NumberChangeComp';
import type { auto_HeroSummonItem } from '#views';

/** What the tavern offers at one of its sites. */
export interface SummonSite {
  /**
   * An id without hero info leaves the site undrawn: refreshShow and doAppear return early.
   */
  heroId: number;
  /** Shards that a recruit gives. */
  piece: number;
  isGeted: boolean;
}

/** Entry delay of each site in seconds; the middle one is first. */
const DELAYS = [0.1, 0, 0.2];
/** Height and duration in seconds of a hero's drop. */
const FALL = { from: 400, seconds: 0.2 };
/** The light swings between these heights. */
const LIGHT = { low: 220, high: 290, seconds: 1, wait: 0.5 };
const GONE = 0x727272;
/** Scale of a figure, and that of the first hero, a small dog. */
const SIZE = 0.62;
const DOG = { id: 1, size: 0.8 };

/** One site of the tavern: the offered hero, its shard count, and the recruit animation. */
export class HeroSummonItem extends UINodeComponent {
  index = 0;

  private view!: auto_HeroSummonItem;
  private site: SummonSite = { heroId: 0, piece: 0, isGeted: false };
  /** State at the last draw: the shards held, and whether the hero was not owned. */
  private shards = 0;
  private wasMissing = false;
  /** Counts draws, so that pending callbacks of an earlier draw are ignored. */
  private turn = 0;

  override onLoad(): void {
    this.view = bindView(this.node);
    this.node.on('click', this.tell, this);
  }

  override onEnable(): void {
    this.reuse();
  }

  /**
   * Raising the turn makes a doAppear that still waits for its figure give up; stopping the tweens
   * would not reach it, since its entry tween doesn't exist yet.
   */
  override onDisable(): void {
    this.turn++;
    this.stopAll();
    this.dispose();
  }

  refreshView(site: SummonSite, isMultiple: boolean, appears: boolean, index: number): void {
    const { view } = this;
    this.site = site;
    this.index = index;
    // A new multiplier changes nothing but the shard count, so a running entry animation goes on
    // and the turn stays as it is.
    if (isMultiple) {
      this.drawPieces();
      grow(view.lb_partNum);
      return;
    }
    this.turn++;
    this.stopAll();
    view.img_light2.active = false;
    if (appears && !site.isGeted) this.doAppear();
    else {
      this.loadFigure();
      this.refreshShow();
    }
  }

  // ---- the roulette ------------------------------------------------------------------------------------------------

  /** Hides everything but the hero, for the roulette. */
  hideLine(): void {
    const { view } = this;
    this.stopAll();
    // stopAll may have frozen the pop-in halfway, so the badge gets its full scale back.
    view.img_new.setScale(1);
    for (const part of [view.suipian, view.level]) tween(part).to(0.2, { scale: 0 }).start();
    for (const part of [view.xingxing, view.img_light, view.img_light2]) part.active = false;
  }

  hideLine2(): void {
    this.setLight(false);
  }

  /**
   * A site already recruited stays dark whatever is asked.
   */
  setLight(on: boolean): void {
    for (const light of [this.view.light_di, this.view.light_ding]) light.active = on && !this.site.isGeted;
  }

  /** Switches the roulette's highlight on or off. */
  getIsHightLine(on: boolean): boolean {
    return on && !this.site.isGeted;
  }

  showSuiPian(): void {
    for (const part of [this.view.suipian, this.view.level]) tween(part).to(0.2, { scale: 1 }).start();
  }

  /** Animates the shard gain. `onNew` receives the hero's id if it was newly unlocked, otherwise 0. */
  showGet(onCounted: () => void, onNew: (heroId: number) => void): void {
    // Reads wasMissing before the counting starts, so that a redraw in the meantime can't change
    // what onNew reports.
    const { view, hero, wasMissing } = this;
    const effect = view.spine_effect.get(Skeleton);
    const need = hero?.getNextPart() ?? 0;
    const now = hero?.partNum ?? 0;
    this.setLight(true);
    this.scheduleOnceExtend(() => this.setLight(false), 0.06);
    playSound('zhaomu_get');
    view.img_light2.active = true;
    tween(view.img_light2.setScale(0)).to(0.2, { scaleX: 1, scaleY: 2 }).start();
    this.showSuiPian();
    view.spine_effect.active = true;
    effect?.play('idle', {
      times: 1,
      done: () => {
        view.spine_effect.active = false;
        view.img_light2.active = false;
      },
    });
    view.lb_partNum.get(NumberChangeComp)?.setNumber(0, 1, true, undefined, 'x');
    // Counts from the shards of the last draw to the present number. With a need of 0 the present
    // number serves as the full length, and the minimum of 1 avoids an empty range: 0 shards give
    // 0 of 1, 37 give 37 of 37.
    view.nd_progress.get(NumberChangeComp)?.setProgress(this.shards, need || Math.max(1, now), now, 1, () => {
      onCounted();
      this.scheduleOnceExtend(() => onNew(wasMissing ? this.site.heroId : 0), 0.3);
    });
  }

  // ---- drawing -----------------------------------------------------------------------------------------------------

  private get hero(): HeroInfo | null {
    return HeroManager.getInstance().getInfoById(this.site.heroId);
  }

  private tell(): void {
    if (this.hero) ui.open({ panel: 'PrefabTip_HeroDetail', data: { id: this.hero.partId } });
  }

  private async loadFigure(): Promise<void> {
    const figure = this.view.spine_hero.get(SpineDelegateComponent);
    figure?.play('idle');
    await figure?.initArmature(`heroBigShow_${this.site.heroId}`);
  }

  private drawPieces(): void {
    this.setText(this.view.lb_partNum, `x${this.site.isGeted ? 0 : this.site.piece}`);
  }

  private refreshShow(): void {
    const { view, hero } = this;
    const { isGeted, heroId } = this.site;
    if (!hero) return;
    const { quality } = hero;
    // These two keep the state before the recruit, which showGet needs once the hero has received
    // its shards.
    this.shards = hero.partNum;
    this.wasMissing = hero.lv === 0;
    view.spine_hero.setPosition(0, 0).setScale(heroId === DOG.id ? DOG.size : SIZE);
    view.spine_hero.color = isGeted ? GONE : 0xffffff;
    this.drawPieces();
    for (const part of [view.img_dizuo, view.level, view.spine_hero]) part.active = true;
    for (const part of [view.spine_effect, view.img_light2]) part.active = false;
    this.setLight(false);
    view.nd_get.active = isGeted;
    for (const part of [view.suipian, view.xingxing, view.img_light]) part.active = !isGeted;
    for (const part of [view.suipian, view.level]) part.setScale(1);
    this.setSpriteFrame(view.img_dizuo, `heroQualityDizuo_${quality}`);
    this.setSpriteFrame(view.img_light, `heroQualityLight_${quality}`);
    this.setSpriteFrame(view.icon_partQuality, `heroSummPartQuality_${quality}`);
    this.setSpriteFrame(view.icon_part, `heroSummonIcon_${heroId}`);
    this.setText(view.lb_level, hero.lv);
    view.img_new.active = this.wasMissing;
    this.drawProgress(hero);
    if (!isGeted) this.swingLight();
  }

  /** Draws the shard progress. A fully upgraded hero needs no more. */
  private drawProgress({ partNum }: HeroInfo): void {
    // 45 shards with a need of 30 read 45/30 while the bar stops at 1. A need of 0 shows the bare
    // count and a full bar.
    const need = this.hero?.getNextPart() ?? 0;
    this.setText(this.view.lb_partPb, need > 0 ? `${partNum}/${need}` : partNum);
    this.setProgress(this.view.pb_part, need > 0 ? Math.min(1, partNum / need) : 1);
  }

  private swingLight(): void {
    const { img_light } = this.view;
    img_light.height = LIGHT.low;
    const swing = (height: number) => tween(img_light).to(LIGHT.seconds, { height }, { easing: 'sineInOut' });
    // The wait sits in a tween of its own, so that it happens once and isn't repeated by the
    // endless swing. Both act on img_light, so stopAll ends either.
    tween(img_light)
      .delay(LIGHT.wait)
      .call(() => {
        swing(LIGHT.high).to(LIGHT.seconds, { height: LIGHT.low }, { easing: 'sineInOut' }).forever().start();
      })
      .start();
  }

  /** Drops the light, then the hero. */
  private async doAppear(): Promise<void> {
    const { turn, view, hero } = this;
    // Everything stays hidden until the figure is loaded; land() shows the parts again through
    // refreshShow.
    for (const part of this.node.children) part.active = false;
    if (!hero) return;
    this.setSpriteFrame(view.img_light2, `heroQualityLight2_${hero.quality}`);
    await this.loadFigure();
    // Loading may outlast this draw: a later refreshView or onDisable has then raised the turn,
    // and going on would animate an outdated state.
    if (turn !== this.turn) return;
    // The delay counts from the end of loading. The figure grows to 0.62 × 1.15 = 0.713 during the
    // drop, and refreshShow then sets the final scale.
    tween(view.spine_hero)
      .delay(DELAYS[this.index] ?? 0)
      .call(() => {
        playSound('zhaomu_show');
        view.img_light2.active = true;
        view.spine_hero.active = true;
        view.spine_hero.color = 0xffffff;
        view.spine_hero.setPosition(0, FALL.from).setScale(0);
        tween(view.img_light2.setScale(1, 0)).to(FALL.seconds, { scaleY: 1 }).start();
      })
      .to(FALL.seconds, { y: 0, scale: SIZE * 1.15 })
      .call(() => this.land())
      .start();
  }

  private land(): void {
    const { view } = this;
    // Must come first: refreshShow makes the parts visible at full scale, and the tweens below
    // then start them from 0.
    this.refreshShow();
    view.img_dizuo.get(ClipAnimation)?.play();
    tween(view.img_light.setScale(0, 1)).to(0.2, { scaleX: 1 }).start();
    popIn(view.suipian, 0.3);
    popIn(view.level, 0.3);
    popIn(view.img_new, 0.5);
  }

  private stopAll(): void {
    const { view } = this;
    // A part that gets a new tween in this class belongs in this list, or its old movement would
    // run on into the next draw.
    const moving = [view.img_new, view.img_light, view.img_light2, view.suipian, view.level, view.spine_hero];
    for (const part of [...moving, view.lb_partNum]) tweens.stopTarget(part);
    this.unscheduleAllCallbacksExtend();
  }
}

function popIn(node: Node, delay: number): void {
  tween(node.setScale(0)).delay(delay).to(0.25, { scale: 1 }, { easing: 'backOut' }).start();
}

/** Pulses a label whose value has changed. */
export function grow(label: Node): void {
  // Quick taps on the multiplier would otherwise run several pulses on one label at once.
  tweens.stopTarget(label);
  tween(label.setScale(0.5)).to(0.5, { scale: 1 }, { easing: 'backOut' }).start();
}
