import { hudHooks } from '#battle/core/hudHooks';
import type { HeroInfo } from '#battle/heroes/HeroInfo';
import { HeroManager } from '#battle/heroes/HeroManager';
import { AnalyseUtil } from '#battle/levels/AnalyseUtil';
import { say } from '#battle/levels/guidePanels';
import { bindView, ClipAnimation, type Node, Particles, tween, tweens } from '#engine';
import { heightShare } from '#shell/launch/WindowSize';
import { playSound } from '#ui/audio';
import { SpineDelegateComponent } from '#ui/motion/SpineDelegateComponent';
import { UIBase } from '#ui/panels/UIBase';
import { HeroUtil } from '#ui/widgets/HeroUtil';
import type { auto_HeroSummonShow } from '#views';
import { heroTitle } from './heroLooks.ts';

/** The first hero is a dog. */
const DOG = 1;
/** The hero who is freed in the second chapter. */
const FREED = 3;
/** New-player analytics steps by hero id: when the panel opens and when it closes. */
const STEPS: Record<number, [shown: number, seen: number]> = { 2: [3000, 3100], 3: [5800, 5900] };

/** Start and end of the hero's walk. */
const WALK = { from: { x: 551, y: -405 }, to: { x: 0, y: 6 }, seconds: 1 };
/** Seconds between the skills that pop up. */
const PACE = 0.12;

interface Opening {
  info: HeroInfo;
  cb?: () => void;
  /** True when the hero was freed in battle. */
  isDrop?: boolean;
}

/** Presents a new hero: it walks in and its skills are shown. */
export class HeroSummonShow extends UIBase {
  private view!: auto_HeroSummonShow;
  private opening: Opening | null = null;
  private isBusy = false;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
    this.view.Panel.on('size', this.place, this);
  }

  override onUIOpen(opening: Opening): void {
    const { info } = opening;
    const { view } = this;
    this.opening = opening;
    this.isBusy = true;
    report(info.id, 0);
    this.setText(view.lb_name, heroTitle(info));
    this.setText(view.lb_desc, info.instruction);
    this.setSpriteFrame(view.icon_hero, `heroIconBig_${info.id}`);
    this.setSpriteFrame(view.icon_quality, `heroQualityIcon_${info.quality}`);
    this.setSpriteFrame(view.img_dizuo, `heroQualityDizuo_${info.quality}`);
    this.setSpriteFrame(view.img_light, `heroQualityLight2_${info.quality}`);
    view.icon_hero.setScale(info.id === DOG ? 0.75 : 0.85);
    view.spine.setScale(info.id === DOG ? 1.3 : 1);
    for (const part of [view.bottom, view.nd_skills]) part.active = false;
    this.place();
    playSound('newHero');
    this.enter(opening);
  }

  protected override onUIClose(): boolean {
    return !this.isBusy;
  }

  protected override doUIclose(): void {
    const { opening } = this;
    this.opening = null;
    if (!opening) return;
    report(opening.info.id, 1);
    opening.cb?.();
    hudHooks.checkShowLimitGift();
  }

  private async enter(opening: Opening): Promise<void> {
    const { spine, nd_hero } = this.view;
    const figure = spine.get(SpineDelegateComponent);
    tweens.stopTarget(nd_hero);
    nd_hero.setPosition(WALK.from.x, WALK.from.y);
    figure?.play('walk');
    // Continue even without a figure: a battle may be waiting for this panel to close.
    await figure?.initArmature(`heroBigShow_${opening.info.id}`);
    if (this.opening !== opening) return;
    tween(nd_hero)
      .to(WALK.seconds, WALK.to)
      .call(() => this.arrive(opening))
      .start();
  }

  private arrive({ info, isDrop }: Opening): void {
    const { bottom, nd_skills, spine, effect } = this.view;
    this.isBusy = false;
    spine.get(SpineDelegateComponent)?.play('idle');
    for (const part of [bottom, nd_skills]) part.active = true;
    bottom.get(ClipAnimation)?.play();
    effect.get(Particles)?.play();
    HeroUtil.refreshHeroSkillIcons(nd_skills, info.id, true);
    nd_skills.children.forEach(popIn);
    const { data_all } = HeroManager.getInstance();
    if (isDrop && info.id === FREED && info.teamIndex <= 0 && data_all.hasEmptyTeamIndex() === 0) {
      say('啊哈，上阵人数满了，去训练营升级上阵人数吧！');
    }
  }

  /** Adapts the layout to the screen height. */
  private place(): void {
    const { nd_mid, Panel } = this.view;
    nd_mid.y = 34 * heightShare(Panel.height) - 134;
  }
}

const report = (hero: number, moment: 0 | 1): void => {
  const step = STEPS[hero]?.[moment];
  if (step) AnalyseUtil.doNewPlayerAnalytics(step);
};

function popIn(node: Node, index: number): void {
  tweens.stopTarget(node);
  tween(node.setScale(0))
    .delay(PACE * index)
    .to(0.25, { scale: 1 }, { easing: 'backOut' })
    .start();
}
